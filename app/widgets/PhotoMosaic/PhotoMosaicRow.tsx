import { StyleSheet, TouchableOpacity } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { Column } from '../../design/Column';
import { Row } from '../../design/Row';
import { Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import type { Media } from '../../model/records/common';
import { texts } from '../../texts/texts';
import { FastImage } from '../FastImage';
import { imageTransformations } from '../FastImage/imageService';
import { photoSizes } from './photoSizes';

const SIZES = photoSizes(AppConfig.window.width);

const { GOLDEN_SMALL, GOLDEN, GOLDEN_BIG } = imageTransformations;
const TRANSFORMATIONS = { small: GOLDEN_SMALL, medium: GOLDEN, big: GOLDEN_BIG, full: GOLDEN_BIG };

/** A single photo, a pair, or a big photo beside a column of two small ones. */
export type MosaicLayout = 'full' | 'pair' | 'bigLeft' | 'bigRight';

export type PhotoMosaicRowProps = {
  layout: MosaicLayout;
  /** All photos of the gallery. The row shows as many as its layout has places for, from the index `start` on. */
  photos: readonly Media[];
  start: number;
  /** Receives the index in `photos`. */
  onItemPress: (index: number) => void;
};

/**
 * A row of a photo mosaic. The caller chooses the layout of each row, and leaves `Size.Padding.Small` beside and
 * between the rows:
 * `<PhotoMosaicRow layout="bigRight" photos={photos} start={0} onItemPress={openViewer} />`
 */
export function PhotoMosaicRow({ layout, photos, start, onItemPress }: PhotoMosaicRowProps) {
  function photo(size: keyof typeof SIZES, index: number) {
    const source = photos[index];
    return (
      <TouchableOpacity
        accessibilityRole="button"
        aria-label={texts.format(texts.label.photoOf, index + 1, photos.length)}
        activeOpacity={uiConstants.OPACITY}
        onPress={() => onItemPress(index)}
      >
        <FastImage
          source={source}
          transformation={TRANSFORMATIONS[size]}
          {...SIZES[size]}
          style={[styles.photo, SIZES[size]]}
        />
      </TouchableOpacity>
    );
  }

  const column = (index: number) => (
    <Column style={styles.apart}>
      {photo('small', index)}
      {photo('small', index + 1)}
    </Column>
  );

  const sides = {
    full: () => [photo('full', start)],
    pair: () => [photo('medium', start), photo('medium', start + 1)],
    bigLeft: () => [photo('big', start), column(start + 1)],
    bigRight: () => [column(start), photo('big', start + 2)],
  };
  const [left, right] = sides[layout]();
  return (
    <Row style={styles.apart}>
      {left}
      {right}
    </Row>
  );
}

const styles = StyleSheet.create({
  apart: { gap: Size.Padding.Small },
  /** The same radius as that of the shadow which `FastImage` puts over the photo. */
  photo: { borderRadius: uiConstants.BORDER_RADIUS },
});
