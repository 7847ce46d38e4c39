import type { Ref } from 'react';
import { Platform, StyleSheet, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { Font, Palette, Size } from '../design/tokens';
import { uiConstants } from '../design/uiConstants';
import { texts } from '../texts/texts';

export type MessageFieldProps = TextInputProps & { ref?: Ref<TextInput> };

/**
 * A multiline field without a frame. It grows with its text, up to a `maxHeight` if its style has one:
 * `<MessageField value={message} onChangeText={setMessage} placeholder={hint} />`
 */
export function MessageField({ style, ...props }: MessageFieldProps) {
  return (
    <TextInput
      multiline
      allowFontScaling={false}
      aria-label={props.placeholder?.trim() || texts.placeholder.writeYourMessage}
      placeholderTextColor={Palette.Utility.Grey.color(300)}
      underlineColorAndroid={uiConstants.TRANSPARENT}
      {...props}
      style={[styles.field, style]}
    />
  );
}

/** On phones a multiline field grows without this. */
const growing = Platform.OS === 'web' ? ({ fieldSizing: 'content' } as TextStyle) : null;

const styles = StyleSheet.create({
  field: {
    ...growing,
    paddingHorizontal: Size.Padding.Big,
    paddingVertical: 0,
    color: Palette.Utility.Grey.color(900),
    fontSize: Font.Body.size(),
    lineHeight: 26,
    textAlignVertical: 'top',
    // Hides the browser's focus ring, because the caret already shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
    ...Font.GetPlatformFontFamilyAndWeight(),
  },
});
