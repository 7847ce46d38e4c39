/*
 * Writes each row as its layout and first photo. With 5 photos, one is left where `bigLeft` needs
 * three, so it becomes a `full` row.
 */
import { mosaicRows } from './mosaicRows';

test.each([
  [0, ''],
  [1, 'full@0'],
  [2, 'pair@0'],
  [3, 'bigRight@0'],
  [5, 'bigRight@0 full@3 full@4'],
  [6, 'bigRight@0 full@3 pair@4'],
  [7, 'bigRight@0 full@3 bigLeft@4'],
  [9, 'bigRight@0 full@3 bigLeft@4 full@7 full@8'],
  [10, 'bigRight@0 full@3 bigLeft@4 full@7 pair@8'],
  [11, 'bigRight@0 full@3 bigLeft@4 full@7 bigRight@8'],
])('%d photos', (count, rows) => {
  expect(
    mosaicRows(count)
      .map(({ layout, start }) => `${layout}@${start}`)
      .join(' '),
  ).toBe(rows);
});
