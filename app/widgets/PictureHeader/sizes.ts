import { AppConfig } from '../../config/AppConfig';
import { Size } from '../../design/tokens';

/**
 * The sizes of a header whose picture is as wide as the window and has the aspect ratio `width`:`height`. The header reaches
 * `overhang` points below the picture.
 */
export function pictureHeaderSizes(width: number, height: number, overhang = 0) {
  const IMAGE_WIDTH = AppConfig.window.width;
  const IMAGE_HEIGHT = Math.trunc((IMAGE_WIDTH * height) / width);
  const HEADER_MIN_SIZE = Size.TopNavigation.TotalHeight;
  const HEADER_MAX_SIZE = IMAGE_HEIGHT + overhang;
  const HEADER_HEIGHT_DIFF = HEADER_MAX_SIZE - HEADER_MIN_SIZE;
  return { IMAGE_WIDTH, IMAGE_HEIGHT, HEADER_MIN_SIZE, HEADER_MAX_SIZE, HEADER_HEIGHT_DIFF };
}

export type PictureHeaderSizes = ReturnType<typeof pictureHeaderSizes>;

/** Half of the owner's avatar hangs below the photos. */
export const listingHeader = pictureHeaderSizes(13, 8, Size.Avatar.Small / 2);

/** Also used on the page of a sitter's sit. */
export const petHeader = pictureHeaderSizes(3, 2);
