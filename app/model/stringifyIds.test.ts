import { stringifyIds } from './stringifyIds';

test('ids become texts, except in records that are sent back to the server unchanged', () => {
  const unchanged = { file: { id: 8, file: 'media/8' }, review: { id: 9 } };
  expect(stringifyIds({ id: 7, rows: [7, { listingId: 7 }], ...unchanged })).toEqual({
    id: '7',
    rows: ['7', { listingId: '7' }],
    ...unchanged,
  });
});
