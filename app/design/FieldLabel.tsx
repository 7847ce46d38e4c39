import { useEffect } from 'react';
import { Platform, View } from 'react-native';
import { screenReader } from '../platform/screenReader';
import { Body } from './Body';
import { fieldName } from './form/fieldName';
import { Palette, Size } from './tokens';

type Props = {
  label?: string;
  /** Shown in place of the label, and announced by screen readers as soon as it appears. */
  error?: string | false;
  /** For the field's `accessibilityLabelledBy`. */
  nativeID?: string;
  testID?: string;
};

/** The label above a field, or the field's error. */
export function FieldLabel({ label, error, nativeID, testID }: Props) {
  const name = fieldName(label, error);
  useEffect(() => {
    // iOS has no live regions. The announcement names the field, because the focus may be on the next one by now.
    if (error && name && Platform.OS === 'ios') screenReader.announce(name);
  }, [error, name]);
  if (!name) return null;
  return (
    // Without `collapsable={false}` Android removes a view that draws nothing, and the live region with it.
    <View
      accessibilityLiveRegion="polite"
      collapsable={false}
      style={{ paddingBottom: Size.Padding.Tiny }}
      testID={testID}
    >
      <Body small darkGrey nativeID={nativeID} color={error ? Palette.Utility.Error.color() : undefined}>
        {error || label}
      </Body>
    </View>
  );
}
