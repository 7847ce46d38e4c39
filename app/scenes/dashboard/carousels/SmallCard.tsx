/*
 * Provides the narrow card that applications and their placeholders share: a photo on top, then an
 * optional title and whatever the caller puts below. Its width is a fixed share of the window's,
 * and the photo's height follows from that width. The row of applications uses the exported width
 * to work out its page size.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { AppConfig } from '../../../config/AppConfig';
import { Body } from '../../../design/Body';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import type { Media } from '../../../model/records/common';
import { images } from '../../../texts/assets';
import { FastImage } from '../../../widgets/FastImage';
import { imageTransformations } from '../../../widgets/FastImage/imageService';
import { CardFrame } from '../CardFrame';

/**
 * Computed once, when the module loads. A window 400 wide gives 238.8, cut to 238.
 */
export const SMALL_CARD_WIDTH = Math.trunc(AppConfig.window.width * 0.597);
/**
 * Height divided by width: a photo 238 wide becomes 100.9, cut to 100 high.
 */
const IMAGE_ASPECT_RATIO = 0.424;

/**
 * `photo` and `title` may both be missing, as they are for a placeholder.
 */
type SmallCardProps = { photo?: Media | null; title?: string; children: ReactNode };

/** A home's photo with a title and further content below it. */
export function SmallCard({ photo, title, children }: SmallCardProps) {
  // Without a title, its text element is left out altogether, so its minimum height and margin
  // don't push the content down.
  return (
    <CardFrame style={styles.card}>
      <FastImage
        source={photo}
        placeholder={images.placeholderListing}
        transformation={imageTransformations.GOLDEN}
        hasTopShadow={false}
        style={styles.photo}
      />
      <Spacer padding={Size.Padding.Small}>
        {title ? (
          <Body bold darkGrey lines={2} ellipsize="tail" style={styles.title}>
            {title}
          </Body>
        ) : null}
        {children}
      </Spacer>
    </CardFrame>
  );
}

/**
 * The minimum height makes a short title take up the same space as a slightly taller one, so that
 * the content below starts level across cards.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, width: SMALL_CARD_WIDTH, marginTop: Size.Padding.Small },
  photo: { width: SMALL_CARD_WIDTH, height: Math.trunc(SMALL_CARD_WIDTH * IMAGE_ASPECT_RATIO) },
  title: { minHeight: 2 * Size.Padding.Base, marginBottom: Size.Padding.Small },
});
