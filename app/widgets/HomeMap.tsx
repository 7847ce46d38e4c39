import { Platform, StyleSheet, View } from 'react-native';
import { Icon } from '../design/Icon';
import { DefaultDropShadowStyle, Palette, Size } from '../design/tokens';
import type { MapPoint } from '../platform/map/types';
import { PlacesMap } from './Map';

type Props = {
  id: string;
  point: MapPoint;
  title: string;
  /** The name for screen readers of a pin whose title is empty. */
  label?: string;
};

/** Shows where a home is, on a map as wide as the screen with one pin in its middle. */
export function HomeMap({ id, point, title, label }: Props) {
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
  // A browser would add the shadow to the square around the glyph.
  pin: Platform.OS === 'web' ? {} : DefaultDropShadowStyle,
});
