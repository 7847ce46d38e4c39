type PermissionStatus = { granted: boolean; canAskAgain: boolean };

/**
 * Requests a permission only if it is missing and the phone still shows its question. On Android every request pauses the app,
 * which then behaves as if the member had left and returned.
 */
export async function ensurePermission(
  read: () => Promise<PermissionStatus>,
  request: () => Promise<PermissionStatus>,
) {
  const { granted, canAskAgain } = await read();
  return granted || (canAskAgain && (await request()).granted);
}
