import { useEffect } from 'react';
import { Platform, View } from 'react-native';
import { screenReader } from '../platform/screenReader';
import { Body } from './Body';
import { fieldName } from './form/fieldName';
import { Palette, Size } from './tokens';

type Props = {
  label?: string;
  /** Stands in for the label, and is told as soon as it comes. */
  error?: string | false;
  /** For the field's `accessibilityLabelledBy`. */
  nativeID?: string;
  testID?: string;
};

/** What stands above a field. */
export function FieldLabel({ label, error, nativeID, testID }: Props) {
  const name = fieldName(label, error);
  useEffect(() => {
    // iOS has no live regions. By now the reader may be at the next field.
    if (error && name && Platform.OS === 'ios') screenReader.announce(name);
  }, [error, name]);
  if (!name) return null;
  return (
    // Android leaves out a view that draws nothing, and then has no live region.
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
