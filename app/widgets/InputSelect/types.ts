import type { Ref } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

/** The select input of the iOS layout: a text that opens the choices. */
export type IOSSelectProps = {
  labels: readonly string[];
  /** Position of the chosen label; -1 when none is. */
  selected: number;
  onSelect: (position: number) => void;
  /** What is chosen, for screen readers. */
  label?: string;
  style?: StyleProp<TextStyle>;
  labelStyle?: StyleProp<TextStyle>;
  testID?: string;
  ref?: Ref<unknown>;
};
