import {
  Animated,
  type ImageSourcePropType,
  type ImageStyle,
  LayoutAnimation,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { LinearSlow } from '../design/animation/layoutAnimations';
import { Component, type TestIDProps } from '../design/base/Component';
import { IsRecycledContext } from '../design/scrolling/recycling';
import type { SizeFlag } from '../design/theme/colorProps';
import { Palette, Size } from '../design/tokens';
import type { Media } from '../model/records/common';
import { images, isStaticPicture } from '../texts/assets';
import { FastImage } from './FastImage';
import { isSamePicture, type PictureSource } from './FastImage/FastImage';
import { imageTransformations } from './FastImage/imageService';

export type AvatarPhotoType = { [flag in SizeFlag]?: boolean } & {
  photo?: PictureSource | null;
  /** Shown while the photo loads, or if there is none. */
  placeholder?: ImageSourcePropType | null;
  border?: boolean;
  borderColor?: string;
  borderWidth?: number;
  /** Turns the border into a thin grey ring. Takes effect only with `border`. */
  showAvatarRing?: boolean;
  style?: StyleProp<ViewStyle & ImageStyle>;
};

export const BORDER_WIDTH = 4;

/** The last size flag of this table that is set wins. */
const SIZES = {
  smaller: { border: 'borderSmaller', transformation: imageTransformations.SQUARE_SMALL },
  small: { border: 'borderSmall', transformation: imageTransformations.SQUARE_SMALL },
  medium: { border: 'borderMedium', transformation: imageTransformations.SQUARE },
  big: { border: 'borderBig', transformation: imageTransformations.SQUARE_BIG },
  bigger: { border: 'borderBigger', transformation: imageTransformations.SQUARE_BIG },
} as const;
const sizeFlags = Object.keys(SIZES) as SizeFlag[];

/** A member's or pet's photo in a circle. */
export class AvatarPhoto extends Component<AvatarPhotoType> {
  static componentName = 'AvatarPhoto';
  static override contextType = IsRecycledContext;

  override componentDidUpdate(previous: AvatarPhotoType & TestIDProps) {
    const { photo } = this.props;
    if (photo && !this.context && !isSamePicture(photo, previous.photo)) {
      LayoutAnimation.configureNext(LinearSlow);
    }
  }

  override render() {
    const { props } = this;
    const { photo, placeholder, style } = props;
    const size = sizeFlags.filter((flag) => props[flag]).pop();
    const isUsable = isStaticPicture(photo) || Boolean((photo as Media | undefined)?.publicId);
    const picture = (
      <FastImage
        hasTopShadow={false}
        placeholder={placeholder || images.placeholderProfile}
        source={isUsable ? photo : placeholder}
        style={[styles.container, size && styles[size], style]}
        transformation={size && SIZES[size].transformation}
      />
    );
    if (!props.border) {
      return picture;
    }
    const { borderColor = Palette.Utility.White.color(), borderWidth = BORDER_WIDTH } = props;
    return (
      <View
        style={[
          styles.wrapper,
          size && styles[SIZES[size].border],
          { borderColor, borderWidth },
          props.showAvatarRing && styles.ring,
          style,
          styles.centred,
        ]}
        testID={this.testID()}
      >
        {picture}
      </View>
    );
  }
}

/**
 * Takes animated values in any property.
 * @public
 */
export const AnimatedAvatarPhoto = Animated.createAnimatedComponent(AvatarPhoto);

const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });
const { Avatar } = Size;

export const styles = StyleSheet.create({
  container: { width: Avatar.Base, height: Avatar.Base, borderRadius: 999 },
  wrapper: { borderRadius: 999 },
  smaller: circle(Avatar.Smaller),
  small: circle(Avatar.Small),
  medium: circle(Avatar.Medium),
  big: circle(Avatar.Double),
  bigger: circle(Avatar.Big),
  borderSmaller: circle(Avatar.Smaller + BORDER_WIDTH),
  borderSmall: circle(Avatar.Small + BORDER_WIDTH),
  borderMedium: circle(Avatar.Medium + BORDER_WIDTH),
  borderBig: circle(Avatar.Double + BORDER_WIDTH),
  borderBigger: circle(Avatar.Big + BORDER_WIDTH),
  ring: { padding: 2, borderWidth: 1, borderColor: Palette.Utility.Grey.color(200) },
  centred: { alignItems: 'center', justifyContent: 'center' },
});
