/*
 * Checks the query builder and the filter classes on their own, without stored filters or groups.
 * The tests cover the exact shape of the request, how filters that meet in one query combine, and
 * which arguments are rejected. Most compare data after a trip through JSON, since that is the
 * form in which a query is sent.
 */
import { ActiveMembership, GeoBounds, GeoHierarchy, GeoPoint, IdsFilter } from './filters';
import { Assignments, Pet } from './listingFilters';
import { Age, Availability, References, TravellingWithPartner, Worldwide } from './profileFilters';
import { Query } from './query';

/**
 * The trip through JSON drops undefined keys, so only what would really be sent is compared.
 */
const filtersOf = (...filters: Parameters<Query['filter']>) =>
  JSON.parse(JSON.stringify(new Query().filter(...filters).getRequestData().filters));

test('a query has its keys in this order, and none that was not set', () => {
  // Comparing texts also checks the order of the keys, which `toEqual` would ignore.
  // `facetResultSize` is absent until it is set.
  expect(JSON.stringify(new Query().getRequestData())).toBe(
    '{"filters":{},"facets":[],"sort":[],"page":1,"resultsPerPage":12,"debug":false}',
  );
  // The repeated facet must appear once, and a sort function without a direction gets "asc".
  const query = new Query()
    .facet('length', 'geohash2', 'length')
    .sort('published', 'desc')
    .sortFunction('LOCAL_SITS')
    .page(2)
    .facetResultSize(5);
  expect(query.getRequestData()).toMatchObject({
    facets: ['length', 'geohash2'],
    sort: [{ published: 'desc' }, { function: { name: 'LOCAL_SITS', order: 'asc' } }],
    page: 2,
    facetResultSize: 5,
  });
});

test('a search has only the last place that was added', () => {
  const point = new GeoPoint(1, 2);
  // The order of the arguments is north, south, east, west.
  const bounds = new GeoBounds(4, 3, 2, 1);
  expect(filtersOf(point)).toEqual({ geoPoint: { latitude: 1, longitude: 2 } });
  expect(filtersOf(point, bounds)).toEqual({ geoBounds: { north: 4, south: 3, east: 2, west: 1 } });
  // The type of the place doesn't matter, only which one came last.
  expect(filtersOf(bounds, new GeoHierarchy({ countrySlug: 'france' }))).toEqual({
    geoHierarchy: { countrySlug: 'france' },
  });
});

test('filters send their values unchanged, even false and 0', () => {
  expect(filtersOf(new Assignments())).toEqual({ assignments: {} });
  expect(filtersOf(new Assignments({ reviewing: false, maximumDurationInDays: 0 }))).toEqual({
    assignments: { reviewing: false, durationInDays: { maximum: 0 } },
  });
  // Pets add up to one list, unlike places, where the last one replaces the others.
  expect(filtersOf(new Pet('dog'), new Pet('cat', { exclude: false }))).toEqual({
    pets: [{ type: 'dog' }, { type: 'cat', exclude: false }],
  });
  // Each of these is built without arguments, so the expected values are the defaults.
  expect(filtersOf(new ActiveMembership(), new Worldwide(), new IdsFilter(), new References())).toEqual({
    activeMembership: true,
    worldwide: false,
    ids: [],
    references: {},
  });
  expect(filtersOf(new TravellingWithPartner({ age: new Age({ minimum: '25' }) }))).toEqual({
    travellingWithPartner: { age: { minimum: '25' } },
  });
  // The second day is 23:00 local time and must not move to the next day.
  expect(filtersOf(new Availability('2024-05-01', new Date(2024, 4, 9, 23)))).toEqual({
    availability: { dateFrom: '2024-05-01', dateTo: '2024-05-09' },
  });
});

test('invalid values from stored filters cause an error', () => {
  // `JSON.parse` returns `any`, so the wrong types get past the compiler, as they would from
  // storage.
  const stored = JSON.parse('{"text": "2", "direction": {"order": "up"}, "latitude": null}');
  expect(() => new Query().page(stored.text)).toThrow(TypeError);
  expect(() => new Query().sort('published', stored.direction)).toThrow(TypeError);
  expect(() => new Query().filter(stored.text)).toThrow('must be filters');
  expect(() => new Query().debug(stored.text)).toThrow(TypeError);
  expect(() => new GeoPoint(stored.latitude, 2)).toThrow(TypeError);
  expect(() => new GeoPoint(1, 2, stored.direction)).toThrow(TypeError);
  // The constructor only keeps the dates, so the error comes from `add`.
  expect(() => new Availability('soon', '2024-05-01').add({})).toThrow();
});
