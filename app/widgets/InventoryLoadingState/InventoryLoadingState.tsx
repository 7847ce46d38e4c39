import type { ComponentProps } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { Loader } from '../../design/Loader';
import { Palette } from '../../design/tokens';
import { NavigationHeaderView } from '../NavigationHeader';

type Navigation = ComponentProps<typeof NavigationHeaderView>['navigation'];

/** Stands in for a listing or profile until it has loaded. */
export function InventoryLoadingState({ navigation }: { navigation?: Navigation }) {
  return (
    <View style={styles.container}>
      <StatusBar animated translucent={AppConfig.isAndroid} />
      <NavigationHeaderView grey navigation={navigation} />
      <Loader white />
    </View>
  );
}

export const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: Palette.Utility.White.color() },
});
