import { convertIdsAndPositions } from './convertIdsAndPositions';

test('ids become texts, except in records that are sent back to the server unchanged', () => {
  const unchanged = { file: { id: 8, file: 'media/8' }, review: { id: 9 } };
  expect(convertIdsAndPositions({ id: 7, rows: [7, { listingId: 7 }], ...unchanged })).toEqual({
    id: '7',
    rows: ['7', { listingId: '7' }],
    ...unchanged,
  });
});

test.each([
  [{ coordinates: { lat: '51.5', lon: '-0.10' } }, { coordinates: { lat: 51.5, lon: -0.1 } }],
  [{ location: { lat: '0', lon: 0 } }, { location: { lat: 0, lon: 0 } }],
  [{ coordinates: {} }, {}],
  [{ coordinates: { lat: '', lon: '' } }, {}],
  [{ location: { lat: null, lon: null } }, {}],
  // Other records may have these fields too.
  [{ cafe: { name: 'Lily’s', lat: null, lon: null } }, { cafe: { name: 'Lily’s', lat: null, lon: null } }],
])('the position in %j becomes %j', (sent, converted) => {
  expect(convertIdsAndPositions(sent)).toEqual(converted);
});
