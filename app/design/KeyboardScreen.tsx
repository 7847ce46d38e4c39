import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { KeyboardView } from './KeyboardView';
import { Palette } from './tokens';

/** A `Screen` that ends where the keyboard begins. */
export const KeyboardScreen = (props: { testID?: string; children: ReactNode }) => (
  <KeyboardView {...props} style={styles.screen} />
);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Palette.Utility.White.color() } });
