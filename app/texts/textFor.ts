/**
 * Returns a section's text for a key that comes from data, such as the type of a notification, or undefined if there is
 * none. Ignores inherited properties, because the server may send any key.
 */
export function textFor<Section extends object>(
  section: Section,
  key: string | null | undefined,
): Section[keyof Section] | undefined {
  return key && Object.hasOwn(section, key) ? section[key as keyof Section] : undefined;
}
