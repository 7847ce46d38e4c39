/**
 * Removes the character U+FFFC, which an iPhone puts into a text field while it listens to dictation. Call this for the text
 * that is saved or sent, but not for the field's `value`: changing that would end the dictation.
 */
export const withoutDictationMark = (typed: string) => typed.replaceAll('\uFFFC', '');
