/**
 * The name that screen readers say for a field: its label and its error. On the screen the error replaces the label. If a
 * screen reader doesn't say the field's value by itself, pass that too.
 */
export const fieldName = (...parts: (string | false | undefined)[]) =>
  parts.filter(Boolean).join(', ') || undefined;
