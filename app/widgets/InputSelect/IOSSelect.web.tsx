import { StyleSheet } from 'react-native';
import { Font } from '../../design/tokens';
import { Picker } from '../../platform/picker';
import type { IOSSelectProps } from './types';

/** A browser on a phone opens the phone's own choices; the field itself looks like plain text. */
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
