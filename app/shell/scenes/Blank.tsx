import { StyleSheet, View } from 'react-native';
import { Palette } from '../../design/tokens';

/** The scene below the agreement pages, which need one to open over. */
export const Blank = () => <View style={styles.container} />;

export const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: Palette.Utility.White.color() },
});
