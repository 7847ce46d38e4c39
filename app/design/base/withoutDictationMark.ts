/**
 * While an iPhone listens to dictation, it keeps the character U+FFFC in the field, and React Native doesn't remove it. Call
 * this when the text is saved or sent. Not in `onChangeText`, because changing the field's text would end the dictation.
 */
export const withoutDictationMark = (typed: string) => typed.replaceAll('\uFFFC', '');
