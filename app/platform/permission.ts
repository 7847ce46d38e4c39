type PermissionStatus = { granted: boolean; canAskAgain: boolean };

/**
 * Requests a permission only where the answer is still open: Android pauses the app for every request, and whoever comes
 * back is taken for having been away.
 */
export async function ensurePermission(
  read: () => Promise<PermissionStatus>,
  request: () => Promise<PermissionStatus>,
) {
  const { granted, canAskAgain } = await read();
  return granted || (canAskAgain && (await request()).granted);
}
