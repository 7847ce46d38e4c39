import { Image, StyleSheet, View } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { Size } from '../../design/tokens';
import { images } from '../../texts/assets';

/** Shown opposite the header's back button. */
export const Logo = () => (
  <View style={styles.place}>
    <Image source={images.logoFull} resizeMode="contain" style={styles.picture} />
  </View>
);

const width = AppConfig.window.width / 2 - Size.Padding.Base;

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    // Above the header, which has a `zIndex` of its own.
    zIndex: 2,
    top: Size.SafeArea.Top + Size.Padding.Tiny,
    right: 0,
    paddingRight: Size.Padding.Base,
    pointerEvents: 'none',
  },
  picture: { width, height: width / 7.2 },
});
