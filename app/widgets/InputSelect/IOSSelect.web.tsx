import { StyleSheet } from 'react-native';
import { Font } from '../../design/tokens';
import { Picker } from '../../platform/picker';
import type { IOSSelectProps } from './types';

/** A browser's own select field that looks like plain text. On a phone it opens the phone's own list of options. */
export function IOSSelect({ label, style, labelStyle, ...props }: IOSSelectProps) {
  return <Picker {...props} accessibilityLabel={label} style={[styles.select, labelStyle, style]} />;
}

const styles = StyleSheet.create({
  select: {
    flex: 1,
    borderWidth: 0,
    fontSize: Font.Body.size(),
    ...Font.GetPlatformFontFamilyAndWeight(),
    ...{ appearance: 'none', textOverflow: 'ellipsis' },
  },
});
