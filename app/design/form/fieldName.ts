/** The name that screen readers say for a field: its label and its error. On the screen the error replaces the label. */
export const fieldName = (label: string | undefined, error: string | false | undefined) =>
  [label, error].filter(Boolean).join(', ') || undefined;
