import type { MosaicLayout } from '../../../widgets/PhotoMosaic';

const PHOTOS_IN = { full: 1, pair: 2, bigLeft: 3, bigRight: 3 };

/**
 * Rows of three photos, with the big one alternately on the right and on the left. Between them is one photo of full
 * width.
 */
const PATTERN: readonly MosaicLayout[] = ['bigRight', 'full', 'bigLeft', 'full'];

/** `start` is the position of a row's first photo. */
export function mosaicRows(count: number) {
  const rows: { layout: MosaicLayout; start: number }[] = [];
  for (let start = 0; start < count; ) {
    const left = count - start;
    const planned = PATTERN[rows.length % PATTERN.length];
    const layout = PHOTOS_IN[planned] <= left ? planned : left === 2 ? 'pair' : 'full';
    rows.push({ layout, start });
    start += PHOTOS_IN[layout];
  }
  return rows;
}
