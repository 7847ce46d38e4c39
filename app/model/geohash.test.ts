import { decode, encode, findNeighbour, findNeighbours, getBounds } from './geohash';

test('a geohash is decoded in upper and lower case', () => {
  expect(getBounds('u')).toEqual({ sw: { lat: 45, lon: 0 }, ne: { lat: 90, lon: 45 } });
  expect(getBounds('GC')).toEqual({ sw: { lat: 50.625, lon: -11.25 }, ne: { lat: 56.25, lon: 0 } });
  expect(decode('gcpu')).toEqual({ lat: 51.42, lon: -0.18 });
});

test.each([undefined, '', 'gca'])('%p is no geohash', (text) => {
  expect(getBounds(text)).toBeNull();
  expect(decode(text)).toEqual({ lat: 0, lon: 0 });
});

test('a point is encoded with any precision, and a point between cells belongs to the south-western one', () => {
  expect(encode(57.64911, 10.40744, 11)).toBe('u4pruydqqvj');
  expect(encode(0, 0, 0)).toBe('7zzzzzzzzzzz');
});

test('neighbours reach across larger cells and around the globe', () => {
  expect(findNeighbours('gcpu', true)).toEqual('gcpt gcpv u10j gcps gcpu u10h gcpe gcpg u105'.split(' '));
  expect([findNeighbour('z', 'e'), findNeighbour('u', 'n')]).toEqual(['b', 'h']);
});
