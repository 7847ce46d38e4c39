import { StatusBar, StyleSheet, View } from 'react-native';
import { AppConfig } from '../config/AppConfig';
import { Palette } from '../design/tokens';
import { Loaded, type LoadedProps } from './Loaded';
import { NavigationHeaderView } from './NavigationHeader';

/** Replaces a whole page, including its header, while the page's record is loading or unavailable. */
export function InventoryLoadingState({
  loadState,
  noData,
}: LoadedProps & Required<Pick<LoadedProps, 'loadState'>>) {
  return (
    <View style={styles.container}>
      <StatusBar animated translucent={AppConfig.isAndroid} />
      <NavigationHeaderView grey />
      <Loaded loadState={loadState} noData={noData} />
    </View>
  );
}

export const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: Palette.Utility.White.color() },
});
