import { StyleSheet, View } from 'react-native';

/** Takes the free space of its row or column, so that its neighbours are pushed apart. */
export function Filler() {
  return <View style={styles.container} />;
}

export const styles = StyleSheet.create({ container: { flex: 1 } });
