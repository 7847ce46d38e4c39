import { StatusBar, StyleSheet, View } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { Loader } from '../../design/Loader';
import { Palette } from '../../design/tokens';
import { NavigationHeaderView } from '../NavigationHeader';

/** Stands in for a listing or profile until it has loaded. */
export function InventoryLoadingState() {
  return (
    <View style={styles.container}>
      <StatusBar animated translucent={AppConfig.isAndroid} />
      <NavigationHeaderView grey />
      <Loader white />
    </View>
  );
}

export const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: Palette.Utility.White.color() },
});
