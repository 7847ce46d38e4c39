import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Size } from '../../../design/tokens';
import { images } from '../../../texts/assets';
import { ImageButton } from './ImageButton';

/** The marker of a cluster, with the number of homes in that part of the map. */
export function ClusterPin({ count }: { count: number }) {
  return (
    <View>
      <ImageButton forceRerenderOnLoad noTouch image={images.mapClusterPin} imageSize={2 * Size.Icon.Base} />
      <View style={styles.count}>
        <Body bold white xSmall>
          {String(count)}
        </Body>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  count: { ...StyleSheet.absoluteFill, top: -5, bottom: 5, alignItems: 'center', justifyContent: 'center' },
});
