import { StyleSheet, View } from 'react-native';
import { Palette } from '../../design/tokens';

/** Lies behind the agreement pages, so that they have something to open over. */
export const Blank = () => <View style={styles.container} />;

export const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: Palette.Utility.White.color() },
});
