import { StatusBar, StyleSheet, View } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { Loader } from '../../design/Loader';
import { Palette } from '../../design/tokens';
import { LoadFailed } from '../LoadFailed';
import { NavigationHeaderView } from '../NavigationHeader';

/** Stands in for a listing or profile until it has loaded, and tells when that has failed. */
export function InventoryLoadingState({ hasFailed }: { hasFailed?: boolean }) {
  return (
    <View style={styles.container}>
      <StatusBar animated translucent={AppConfig.isAndroid} />
      <NavigationHeaderView grey />
      {hasFailed ? <LoadFailed /> : <Loader white />}
    </View>
  );
}

export const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: Palette.Utility.White.color() },
});
