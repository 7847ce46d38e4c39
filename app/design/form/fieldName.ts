/**
 * The name that screen readers say for a field. Its parts are the label and the error, which replaces the label on the screen.
 * Where a screen reader doesn't say the field's value by itself, that is the last part.
 */
export const fieldName = (...parts: (string | false | undefined)[]) =>
  parts.filter(Boolean).join(', ') || undefined;
