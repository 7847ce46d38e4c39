import { Platform, StyleSheet, View } from 'react-native';
import { Icon } from '../design/Icon';
import { DefaultDropShadowStyle, Palette, Size } from '../design/tokens';
import type { MapPoint } from '../platform/map/types';
import { PlacesMap } from './Map';

type Props = {
  id: string;
  point: MapPoint;
  title: string;
  /** What screen readers call a pin whose title is empty. */
  label?: string;
};

/** Where a home is: a map as wide as the screen, with one pin in its middle. */
export function HomeMap({ id, point: { latitude, longitude }, title, label }: Props) {
  // The server may write them as texts, which a phone's map refuses.
  const point = { latitude: Number(latitude), longitude: Number(longitude) };
  const view = (
    <View style={styles.pin}>
      <Icon name="pin" size={Size.Icon.Bigger} color={Palette.Accent.color()} />
    </View>
  );
  return (
    <PlacesMap
      centerCoordinate={point}
      items={[{ id, location: point, title, label, view }]}
      style={styles.map}
    />
  );
}

const styles = StyleSheet.create({
  map: { width: '100%', height: 250 },
  // A browser would shade the square around the glyph.
  pin: Platform.OS === 'web' ? {} : DefaultDropShadowStyle,
});
