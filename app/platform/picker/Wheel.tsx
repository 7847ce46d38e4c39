// @ts-expect-error The library has no types for this file.
import NativeWheel from '@react-native-picker/picker/js/RNCPickerNativeComponent';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

type Props = {
  labels: readonly string[];
  /**
   * Returns the index at which the wheel starts, each time it mounts. After another scene has covered the wheel, it mounts
   * again although its parent doesn't re-render, so a plain index would be out of date.
   */
  selected: () => number;
  onSelect: (position: number) => void;
  testID?: string;
};

/**
 * The wheel of an iPhone, which keeps its own position. The library's `Picker` would send each position back to the wheel.
 * That reloads the wheel, which can crash the app while a finger turns it.
 */
export function Wheel({ labels, selected, onSelect, testID }: Props) {
  const [start] = useState(selected);
  return (
    <NativeWheel
      items={labels.map((label) => ({ label }))}
      numberOfLines={1}
      onChange={({ nativeEvent }: { nativeEvent: { newIndex: number } }) => onSelect(nativeEvent.newIndex)}
      selectedIndex={start}
      style={styles.wheel}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({ wheel: { height: 216 } });
