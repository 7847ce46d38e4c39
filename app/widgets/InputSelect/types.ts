import type { Ref } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

/** Props of `IOSSelect`, a text that opens the options. */
export type IOSSelectProps = {
  labels: readonly string[];
  /** Index of the chosen label; -1 if there is none. */
  selected: number;
  onSelect: (position: number) => void;
  /** The name of the field for screen readers. */
  label?: string;
  style?: StyleProp<TextStyle>;
  labelStyle?: StyleProp<TextStyle>;
  testID?: string;
  ref?: Ref<unknown>;
};
