/** What screen readers call a field. On the screen its error takes the label's place; they are told both. */
export const fieldName = (label: string | undefined, error: string | false | undefined) =>
  [label, error].filter(Boolean).join(', ') || undefined;
