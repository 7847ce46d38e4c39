import { stringifyIds } from './stringifyIds';

test('ids are texts, but for those that go back to the server as it gave them', () => {
  const kept = { file: { id: 8, file: 'media/8' }, review: { id: 9 } };
  expect(stringifyIds({ id: 7, rows: [7, { listingId: 7 }], ...kept })).toEqual({
    id: '7',
    rows: ['7', { listingId: '7' }],
    ...kept,
  });
});
