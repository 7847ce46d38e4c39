import type { ReactNode } from 'react';
import { Animated, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import type { TestID } from '../../design/base/useTestID';
import { Size } from '../../design/tokens';
import { useCollapse } from '../../hooks/useCollapse';
import { images } from '../../texts/assets';
import { AvatarPhoto } from '../AvatarPhoto';
import type { PictureSource } from '../FastImage/FastImage';
import { isContentReady, type LoadedProps } from '../Loaded';
import { ScrollViewWithHeaderView } from '../ScrollViewWithHeaderView';
import { ParallaxHeaderImage } from './ParallaxHeaderImage';
import { PhotoPager } from './PhotoPager';
import { PictureBar, type PictureBarProps } from './PictureBar';
import type { PictureHeaderSizes } from './sizes';

/** Until the content is ready, a loader, an error or `noData` replaces picture and content. The bar stays. */
export type PictureHeaderProps = PictureBarProps &
  LoadedProps & {
    /** `listingHeader`, `petHeader`, or a table of the scene's own from `pictureHeaderSizes`. */
    sizes: PictureHeaderSizes;
    /** The pages to swipe through. Without any photo, the placeholder is shown. */
    photos: readonly PictureSource[];
    /** The default is the placeholder for listings. */
    placeholder?: ImageSourcePropType;
    /** Guarded against double presses. */
    onPhotoPress?: (index: number) => void;
    /** Shown at the lower left of the photos, such as `ListingLabels`. */
    labels?: ReactNode;
    /** Shown at the lower right of the photos, half of it below them. */
    avatar?: PictureSource | null;
    /** Free space after the content, so that nothing pinned to the bottom covers it. */
    footerSize?: number;
    /** The scene's `testID` function, for the test IDs of the photos. */
    testID?: TestID;
    children?: ReactNode;
  };

/** In points, more than a page can be pulled down beyond its top. */
const MAX_OVERSCROLL = 2000;

/**
 * A scrolling page with photos at its top, which collapse into the bar. The photos are part of the scrolling content,
 * so a drag may begin on them.
 *
 *     <PictureHeaderView sizes={petHeader} photos={pet.photos} heading={pet.name}>{sections}</PictureHeaderView>
 */
export function PictureHeaderView(props: PictureHeaderProps) {
  const {
    sizes,
    photos,
    placeholder,
    onPhotoPress,
    labels,
    avatar,
    footerSize,
    loadState,
    noData,
    onRetry,
    testID,
    children,
    ...bar
  } = props;
  const collapse = useCollapse(sizes.HEADER_MAX_SIZE, sizes.HEADER_MIN_SIZE);
  const { scrollY, distance, interpolateNative } = collapse;
  const photoProps = {
    imageWidth: sizes.IMAGE_WIDTH,
    imageHeight: sizes.IMAGE_HEIGHT,
    placeholder: placeholder ?? images.placeholderListing,
  };
  const isPaged = photos.length > (onPhotoPress ? 0 : 1);
  const pinnedToTop = {
    transform: [{ translateY: interpolateNative(-MAX_OVERSCROLL, distance, [-MAX_OVERSCROLL, distance]) }],
  };
  const avatarStyle = {
    top: sizes.IMAGE_HEIGHT - Size.Avatar.Small / 2,
    opacity: interpolateNative(1, 0, [distance - 60, distance - 20]),
    transform: [{ translateY: interpolateNative(0, -distance) }],
  };
  return (
    <ScrollViewWithHeaderView
      headerMaxSize={sizes.HEADER_MAX_SIZE}
      footerSize={footerSize}
      loadState={loadState}
      noData={noData}
      onRetry={onRetry}
      scrollY={scrollY}
    >
      <PictureBar {...bar} collapse={collapse} hasPicture={isContentReady({ loadState })} />
      <Animated.View style={[styles.picture, { height: sizes.HEADER_MAX_SIZE }, pinnedToTop]}>
        <ParallaxHeaderImage
          headerMaxSize={sizes.HEADER_MAX_SIZE}
          headerMinSize={sizes.HEADER_MIN_SIZE}
          {...photoProps}
          pager={
            isPaged ? (
              <PhotoPager {...photoProps} onPress={onPhotoPress} photos={photos} testID={testID} />
            ) : null
          }
          photo={photos[0]}
          scrollY={scrollY}
        >
          <View style={styles.labels}>{labels}</View>
        </ParallaxHeaderImage>
        {avatar ? (
          <Animated.View style={[styles.avatar, avatarStyle]}>
            <AvatarPhoto border small photo={avatar} />
          </Animated.View>
        ) : null}
      </Animated.View>
      {children}
    </ScrollViewWithHeaderView>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  labels: { position: 'absolute', left: 0, bottom: Size.Padding.Base, pointerEvents: 'none' },
  avatar: { position: 'absolute', right: Size.Padding.Base, pointerEvents: 'none' },
});
