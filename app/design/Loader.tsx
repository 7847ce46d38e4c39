import { PureComponent } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { texts } from '../texts/texts';
import { Animation } from './Animation';
import { transparentize } from './theme/colors';
import { Palette, Size } from './tokens';
import { uiConstants } from './uiConstants';

export type LoaderProps = {
  small?: boolean;
  big?: boolean;
  /** The grey paw instead of the pink one. */
  whiteLoader?: boolean;
  /** A white background. */
  white?: boolean;
  /** A translucent layer over the parent. */
  absoluteFill?: boolean;
  style?: StyleProp<ViewStyle>;
};

export class Loader extends PureComponent<LoaderProps> {
  override render() {
    const { small, big, whiteLoader, white, absoluteFill, style } = this.props;
    return (
      <View
        accessible
        accessibilityRole="progressbar"
        aria-label={texts.text.loading}
        style={[styles.container, absoluteFill && styles.absoluteFill, white && styles.white, style]}
      >
        <Animation
          center
          loop
          size={big ? 300 : small ? 100 : 200}
          loaderPawGrey={whiteLoader}
          loaderPawPink={!whiteLoader}
        />
      </View>
    );
  }
}

const { White } = Palette.Utility;

export const styles = StyleSheet.create({
  container: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: Size.ButtonHeight.Base,
  },
  absoluteFill: {
    ...StyleSheet.absoluteFill,
    height: 'auto',
    backgroundColor: transparentize(White.color(), uiConstants.OPACITY),
  },
  white: { backgroundColor: White.color() },
});
