import { Size } from '../../design/tokens';

const ASPECT_RATIO = 2 / 3;
const GAP = Size.Padding.Small;

const landscape = (width: number) => ({ width, height: Math.floor(width * ASPECT_RATIO) });

/** Every row of a mosaic fills the window but for a gap at either edge. */
export function photoSizes(windowWidth: number) {
  const small = landscape(Math.floor(windowWidth / 3 - (3 * GAP) / 2));
  return {
    small,
    /** Two side by side, as high as two small ones stacked. */
    medium: { width: (windowWidth - 3 * GAP) / 2, height: 2 * small.height + GAP },
    /** Beside a column of small ones. */
    big: landscape(windowWidth - (3 * GAP + small.width)),
    full: landscape(windowWidth - 2 * GAP),
  };
}
