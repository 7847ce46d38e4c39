import type { ReactNode } from 'react';
import { Animated, type ImageSourcePropType, StyleSheet } from 'react-native';
import { useCollapse } from '../../hooks/useCollapse';
import { FastImage } from '../FastImage';
import type { PictureSource } from '../FastImage/FastImage';
import { type ImageTransformation, imageTransformations } from '../FastImage/imageService';

type PhotoProps = {
  imageWidth: number;
  imageHeight: number;
  photo?: PictureSource | null;
  placeholder?: ImageSourcePropType;
  transformation?: ImageTransformation;
};

type Props = PhotoProps & {
  headerMaxSize?: number;
  headerMinSize?: number;
  scrollY?: Animated.Value;
  /** Replaces the single photo. */
  pager?: ReactNode;
  /** Rendered on top of the picture, and moves with its frame. */
  children?: ReactNode;
};

export function HeaderPhoto({ imageWidth: width, imageHeight: height, photo, ...props }: PhotoProps) {
  return (
    <FastImage
      height={height}
      placeholder={props.placeholder}
      source={photo}
      style={{ width, height }}
      transformation={props.transformation ?? imageTransformations.GOLDEN_BIG}
      width={width}
    />
  );
}

/**
 * The picture of a `PictureHeaderView`. Its frame moves up with the content and fades out, while the photo inside
 * follows at half speed.
 */
export function ParallaxHeaderImage(props: Props) {
  const { headerMaxSize = 0, headerMinSize = 0, imageWidth: width, imageHeight: height } = props;
  const { distance, interpolateNative } = useCollapse(headerMaxSize, headerMinSize, props.scrollY);
  const rising = {
    opacity: interpolateNative(1, 0),
    transform: [{ translateY: interpolateNative(0, -distance) }],
  };
  return (
    <Animated.View style={[styles.frame, { width, height }, rising]}>
      <Animated.View
        style={{ width, height, transform: [{ translateY: interpolateNative(0, distance / 2) }] }}
      >
        {props.pager ?? <HeaderPhoto {...props} />}
      </Animated.View>
      {props.children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
