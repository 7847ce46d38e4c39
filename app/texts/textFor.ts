/**
 * The text that a section holds for a value from data, such as a notification's type: undefined when there is
 * none. Only the section's own keys count, whatever word a server sent.
 */
export function textFor<Section extends object>(
  section: Section,
  key: string | null | undefined,
): Section[keyof Section] | undefined {
  return key && Object.hasOwn(section, key) ? section[key as keyof Section] : undefined;
}
