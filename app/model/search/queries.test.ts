/*
 * Checks how stored filters, saved searches and recommendation groups become requests, and how
 * many filters the app counts in them. Most tests run a builder and compare the plain data that it
 * would send, often from a table with one case in each row. The clock is faked for the whole file,
 * so each expected day or age depends on that one moment.
 */
import { texts } from '../../texts/texts';
import { getActiveAndInactiveListings } from './activeListings';
import { getGroupFiltersCount, getListingsFiltersCount, getProfilesFiltersCount } from './filtersCount';
import { getGeohashFacet } from './geohashFacet';
import { createListingsGroupQuery } from './listingGroups';
import { createListingsSearchQuery } from './listingsQuery';
import {
  HOME_FILTERS,
  HOME_TYPES,
  LOCAL_ATTRACTIONS,
  PETS,
  PROFILE_FILTERS,
  TRUST_AND_SAFETIES,
} from './options';
import { createProfilesGroupQuery } from './profileGroups';
import { createProfilesSearchQuery, mostTrustedFirst } from './profilesQuery';
import {
  codeIsIncludedInFeatureVariable,
  filtersToOpen,
  filtersToSave,
  publishedSince,
} from './savedSearches';
import type { ListingsFilters, Place, ProfilesFilters } from './storedFilters';

/**
 * Must be the local day of the faked clock below. Expected values that are written out, such as
 * "2027-01-03" or the ages 21 to 26, have to change with it.
 */
const TODAY = '2026-12-27';
// Late enough to be the next day in Greenwich.
beforeAll(() => jest.useFakeTimers({ now: new Date(2026, 11, 27, 23, 30) }));
// Gives the real clock back once the last test is done.
afterAll(() => jest.useRealTimers());

/**
 * The two flags that accompany dates in a search for sits, unless a date option sets one of them
 * or past sits are wanted.
 */
const open = { reviewing: false, confirmed: false };
/**
 * Longitude 0 catches code that takes 0 for a missing value. The distance must equal
 * `DEFAULT_DISTANCE`, because the search around the phone is expected to give this same point.
 */
const point = { latitude: 51, longitude: 0, distance: '40km' };
/**
 * Four different numbers, so that mixed-up sides would show.
 */
const bounds = { north: 2, south: 1, east: 4, west: 3 };
const france = { countrySlug: 'france' };
/**
 * Every kind chosen and none excluded, which a search treats like no choice of pets at all.
 */
const allPets = PETS.map(({ type }) => ({ type, exclude: false }));
/**
 * Gives undefined if there is no condition on pets, but an empty list if every kind is excluded.
 * The tests of the groups rely on that difference.
 */
const included = (filters?: { pets?: readonly { type: string; exclude?: boolean }[] }) =>
  filters?.pets?.filter(({ exclude }) => !exclude).map(({ type }) => type);

describe('the query of a listing search', () => {
  const sent = (filters: ListingsFilters, options = {}) =>
    createListingsSearchQuery({ filters, ...options }).getRequestData();
  // Zero at both ends means no limit on the length, so no `durationInDays` is expected in the
  // request.
  const noDuration = { assignments: { durationInDays: { minimum: 0, maximum: 0 } } };

  // Each row has the stored filters, the options of the builder and the expected `assignments`. A
  // duration of zeros still makes the search start today, unless "length" is ignored. The
  // unreadable day "soon" is left out, while a time is cut off from its day. For past sits the
  // start disappears and today becomes the end.
  test.each<[ListingsFilters, object, object]>([
    [noDuration, {}, { ...open, dateFrom: TODAY }],
    [noDuration, { ignoredFilters: ['length'] }, {}],
    [{}, { isForActiveTotal: true }, { ...open, dateFrom: TODAY }],
    [
      { assignments: { dateFrom: '2027-02-01' } },
      { isForActiveTotal: true },
      { ...open, dateFrom: '2027-02-01' },
    ],
    [
      { assignments: { dateFrom: 'soon', dateTo: '2027-02-09T23:00:00' } },
      {},
      { ...open, dateTo: '2027-02-09' },
    ],
    [{ assignments: { dateFrom: '2027-02-01' } }, { searchPastAssignments: true }, { dateTo: TODAY }],
    [
      { assignments: { durationInDays: { minimum: 4, maximum: null }, dateOptions: ['reviewing'] } },
      {},
      { dateFrom: TODAY, reviewing: true, confirmed: false, durationInDays: { minimum: 4 } },
    ],
    [
      { assignments: { numberOfApplicants: { minimum: 0, maximum: 3 } } },
      {},
      { numberOfApplicants: { maximum: 3 } },
    ],
  ])('the filters %j with the options %j search for the sits %j', (filters, options, sits) => {
    // The strict comparison also fails on a key that is present but undefined, so conditions left
    // out must be truly absent.
    expect(sent(filters, options).filters.assignments).toStrictEqual(sits);
  });

  // The first two rows hold values that add nothing: all pets, empty lists, false, null and
  // `christmasFilter`. Excluding a single pet is enough to send the list, and "basic" wifi is sent
  // as "high speed". Of several places only one survives: bounds win over a region, and a region
  // wins over a point.
  test.each<[ListingsFilters, object]>([
    [{ pets: allPets }, {}],
    [
      {
        pets: [],
        homeType: [],
        wifiAvailable: [],
        carIncluded: false,
        geoPoint: null,
        christmasFilter: true,
      },
      {},
    ],
    [
      { pets: [{ type: 'dog' }, { type: 'cat', exclude: true }] },
      { pets: [{ type: 'dog' }, { type: 'cat', exclude: true }] },
    ],
    [{ wifiAvailable: ['basic'] }, { wifiAvailable: ['high speed'] }],
    [
      { published: { after: '2026-01-01T10:00:00', before: '' } },
      { published: { after: '2026-01-01T10:00:00' } },
    ],
    [{ geoPoint: point, geoHierarchy: france }, { geoHierarchy: france }],
    [{ geoPoint: point, geoHierarchy: france, geoBounds: bounds }, { geoBounds: bounds }],
    // The server may send the numbers of a saved search as texts.
    [
      JSON.parse('{"geoPoint": {"latitude": "51.0", "longitude": "0", "distance": "40km"}}'),
      { geoPoint: point },
    ],
    [
      JSON.parse('{"geoBounds": {"north": "2", "south": "1", "east": "4", "west": "3"}}'),
      { geoBounds: bounds },
    ],
  ])('the filters %j search for %j', (filters, conditions) => {
    // These two keys are expected in each request, even when no filter is set.
    expect(sent(filters).filters).toStrictEqual({ activeMembership: true, assignments: {}, ...conditions });
  });

  test('the newest come first unless the filters have another order, and page 0 counts as page 1', () => {
    // Here 100 is `RESULTS_PER_PAGE`, which replaces the 12 that a bare query starts with.
    expect(sent({}, { page: 0 })).toMatchObject({
      sort: [{ published: 'desc' }],
      page: 1,
      resultsPerPage: 100,
    });
    // One stored entry with two fields becomes two entries, in the same order.
    expect(sent({ sort: [{ a: 'asc', b: 'desc' }] }, { page: 3 })).toMatchObject({
      sort: [{ a: 'asc' }, { b: 'desc' }],
      page: 3,
    });
  });
});

test('the smaller the area, the finer the clusters', () => {
  // With south and west at 0, the arguments are simply the height and width in degrees.
  const ofArea = (north: number, east: number) => getGeohashFacet({ north, south: 0, east, west: 0 }, {});
  // The first two areas differ by one degree and lie on either side of the limit between levels 1
  // and 2. In the last one the east lies west of the west side, which gives the finest level.
  expect([ofArea(46, 45), ofArea(45, 45), ofArea(7, 9), ofArea(1, 1), ofArea(50, -50)]).toEqual(
    [1, 2, 3, 4, 4].map((level) => `geohash${level}`),
  );
  // Without bounds the place decides. An empty place gives the coarsest level, no place the same
  // as a country, a state of the US one level more, and a place of class "P" the finest.
  const places: (Place | null)[] = [
    {},
    null,
    { featureClass: 'A', featureCode: 'PCLI' },
    { featureClass: 'A', featureCode: 'ADM1', countryCode: 'US', countryName: 'United States' },
    { featureClass: 'P' },
  ];
  expect(places.map((place) => getGeohashFacet(null, place))).toEqual(
    [1, 2, 2, 3, 4].map((level) => `geohash${level}`),
  );
});

test('a listing is active with a sit from today on that is not paused', () => {
  // In turn: a sit that began yesterday, one that starts tomorrow but is paused, one that starts
  // today, and a listing without any sits.
  const listings = [
    { openAssignments: [{ id: '1', startDate: '2026-12-26' }] },
    { openAssignments: [{ id: '2', startDate: '2026-12-28', isReviewing: true }] },
    { openAssignments: [{ id: '3', startDate: TODAY }] },
    {},
  ] as Parameters<typeof getActiveAndInactiveListings>[0];
  const [begun, paused, startingToday, bare] = listings;
  // Each listing lands in exactly one of the two lists, and both keep the original order.
  expect(getActiveAndInactiveListings(listings)).toEqual([[startingToday], [begun, paused, bare]]);
  // With true as the second argument, a paused sit counts as active as well; one that has begun
  // still doesn't.
  expect(getActiveAndInactiveListings(listings, true)[0]).toEqual([paused, startingToday]);
});

describe('the query of a sitter search', () => {
  // The same spot as `point`, but without a distance, as the phone would report it.
  const here = { latitude: 51, longitude: 0 };

  // Nothing in the first row adds a condition: the end of the stay is missing, "verifications" has
  // no filter and the list of animals is empty. The third row shows that a list of blanks is sent
  // as an empty list instead. The companion options send empty objects.
  test.each<[ProfilesFilters, object]>([
    [{ availability: { dateFrom: TODAY }, trustAndSafeties: ['verifications'], animalExperience: [] }, {}],
    [{ age: { minimum: '65+', maximum: null } }, { age: { minimum: '65+' } }],
    [JSON.parse('{"animalExperience": [null, false]}'), { animalExperience: [] }],
    [
      { trustAndSafeties: ['memberReviews', 'houseSittingExperience'] },
      { reviews: { quantityMinimum: 1 }, hasExperience: true },
    ],
    [
      { profileFilters: ['familyFriendly', 'travellingWithPartner'] },
      { travellingWithChildren: {}, travellingWithPartner: {} },
    ],
    [{ geoPoint: point, geoHierarchy: france }, { geoHierarchy: france }],
  ])('the filters %j search for %j', (filters, conditions) => {
    // Page 0 stands for a page that isn't set, and the order is the default one, since no row has
    // its own.
    expect(createProfilesSearchQuery(0, filters).getRequestData()).toMatchObject({
      sort: [{ indexed_date: 'desc' }],
      page: 1,
    });
    // Compared strictly and apart from the rest, so that an unexpected condition can't slip
    // through.
    expect(createProfilesSearchQuery(0, filters).getRequestData().filters).toStrictEqual({
      activeMembership: true,
      ...conditions,
    });
  });

  test('without a place it searches around the phone, even at longitude 0', () => {
    // The expected distance comes from the default, as the phone gives only coordinates.
    expect(createProfilesSearchQuery(3, {}, here).getRequestData()).toMatchObject({
      filters: { geoPoint: point },
      page: 3,
    });
  });

  test('the sort fields for trust depend on the country', () => {
    // Reduces the entries to their field names, in order of priority; the direction isn't checked
    // here.
    const fields = (country?: string) => mostTrustedFirst([], country).flatMap(Object.keys);
    // A country outside the primary markets and a missing country give the same result.
    expect([fields('FR'), fields()]).toEqual([['reviews_count'], ['reviews_count']]);
    expect(fields('NZ')).toEqual(['verification_level', 'reviews_count']);
    expect(fields('US')).toEqual([
      expect.stringContaining('criminal'),
      'verification_level',
      'reviews_count',
    ]);
  });
});

describe('groups', () => {
  const ofListings = (id: string, sitter = {}) =>
    createListingsGroupQuery(id, sitter)?.getRequestData().filters;
  // The builder reads `listings` for some groups without checking it, so an empty list is the
  // default here.
  const ofProfiles = (id: string, owner = {}) =>
    createProfilesGroupQuery(id, { listings: [], ...owner })?.getRequestData();

  // The word "constructor" is here because plain objects inherit a property of that name; a
  // careless lookup would find it. Both builders must give undefined, not throw.
  test.each(['savedSearch', 'theseMightBeBack', 'zooTastic', 'couldBeTheRightOnes', 'constructor', ''])(
    '"%s" has no query',
    (id) => expect([ofListings(id), ofProfiles(id)]).toEqual([undefined, undefined]),
  );

  test('"canYouHelp" finds sits within a week, even across the new year', () => {
    // Seven days after 27 December is 3 January, so month and year both have to roll over.
    expect(ofListings('canYouHelp')?.assignments).toEqual({
      ...open,
      dateFrom: TODAY,
      dateTo: '2027-01-03',
      numberOfApplicants: { maximum: 3 },
    });
  });

  test('"nearYou" searches around the phone or else the home, and further if the sitter has reviews', () => {
    // The home has `lat` and `lon`, the phone `latitude` and `longitude`. Different numbers show
    // which of them was used.
    const profile = { location: { coordinates: { lat: 3, lon: 4 } } };
    const nearYou = (sitter: object) => ofListings('nearYou', sitter)?.geoPoint;
    // The phone wins although the home is known, and one review raises the distance from 50 to
    // 100.
    expect(
      nearYou({ profile: { ...profile, reviewsCount: 1 }, location: { latitude: 1, longitude: 2 } }),
    ).toEqual({
      latitude: 1,
      longitude: 2,
      distance: 100,
    });
    // A phone position of nulls counts as unknown, so the home is used.
    expect(nearYou({ profile, location: { latitude: null, longitude: null } })).toEqual({
      latitude: 3,
      longitude: 4,
      distance: 50,
    });
    // Without any position there is no condition on the place.
    expect(nearYou({})).toBeUndefined();
  });

  test('groups by pet send all nine kinds, and exclude those that are not wanted', () => {
    // The parameter is `unknown` so that null can be passed as well as a list or nothing.
    const loved = (animals?: unknown) => ofListings('petsYouLove', { profile: { animals } });
    // The profile names the cat first, but the result follows the order of `PETS`.
    expect(included(loved([{ slug: 'cat' }, { slug: 'dog' }]))).toEqual(['dog', 'cat']);
    // A profile without `animals` still sends nine kinds, all of them excluded, whereas null sends
    // no condition on pets.
    expect([loved()?.pets?.length, included(loved()), loved(null)]).toEqual([9, [], undefined]);
    // Listings use "farm animal" with a space, the sitter groups "farm-animal" with a hyphen. Each
    // spelling belongs to its own search.
    expect(included(ofListings('farmLife'))).toEqual(['farm animal']);
    expect(ofProfiles('experiencedWithFarmAnimals')?.filters.animalExperience).toEqual(['farm-animal']);
  });

  test('"yourKindOfSitters" finds sitters of the owner’s age, but at least 21, who know their pets', () => {
    // The middle listing has no animals and the dog occurs twice, which covers both the gap and
    // the repeat.
    const listings = [{ animals: [{ slug: 'dog' }] }, {}, { animals: [{ slug: 'cat' }, { slug: 'dog' }] }];
    // In 2026 the owner counts as 21. Five years less would be 16, so the minimum is raised to 21,
    // and the maximum is 26. The group has no order of its own, not even the latest first.
    expect(ofProfiles('yourKindOfSitters', { listings, yearOfBirth: 2005 })).toMatchObject({
      filters: { age: { minimum: 21, maximum: 26 }, animalExperience: ['dog', 'cat'] },
      sort: [],
    });
    // An age of 44 is far enough above the limit to give the full five years on both sides.
    expect(ofProfiles('yourKindOfSitters', { yearOfBirth: 1982 })?.filters.age).toEqual({
      minimum: 39,
      maximum: 49,
    });
  });
});

test('a saved search keeps a range of dates, but no start without an end', () => {
  const range = { dateFrom: '2027-07-01', dateTo: '2027-07-14' };
  // The flags are added on saving, although the range didn't have them.
  expect(filtersToSave({ assignments: range }).assignments).toEqual({ ...range, ...open });
  // A start alone is dropped together with the flags, which leaves an empty object.
  expect(filtersToSave({ assignments: { dateFrom: range.dateFrom } }).assignments).toEqual({});
});

// Each row has a name, the saved dates and the dates after opening. A start in the past moves to
// today; an end in the past is dropped, since today can't lie after it. An end that is today still
// counts and stays.
test.each([
  [
    'partly past',
    { dateFrom: '2026-12-18', dateTo: '2027-01-05' },
    { dateFrom: TODAY, dateTo: '2027-01-05' },
  ],
  ['past', { dateFrom: '2026-12-18', dateTo: '2026-12-26' }, { dateFrom: TODAY }],
  ['ending today', { dateTo: TODAY }, { dateTo: TODAY }],
  ['missing', undefined, undefined],
])(
  'a saved search whose dates are %s opens without past days, and is not changed itself',
  (_dates, saved, opened) => {
    // Freezing makes a write to the saved filters throw. It reaches only one level deep, so the
    // dates are frozen separately; for the row without dates, `Object.freeze` returns undefined as
    // it is.
    const filters = Object.freeze({
      assignments: Object.freeze(saved),
      carIncluded: true,
      published: { after: '2026-12-24' },
    });
    // The opened filters also lose `published`, while other conditions such as `carIncluded` stay.
    expect(filtersToOpen(filters)).toEqual({ assignments: opened, carIncluded: true });
  },
);

test('the search for new results begins a little before the last one, in local time', () => {
  // Month 5 is June, so the last search was on 1 June at 10:00 and the new one begins 11 minutes
  // earlier. The text has no zone, as it is local time.
  expect(publishedSince({}, new Date(2026, 5, 1, 10).getTime()).published).toEqual({
    after: '2026-06-01T09:49:00',
  });
});

test('the countries of a feature must be listed without spaces', () => {
  const lists = (featureVariable?: string) =>
    codeIsIncludedInFeatureVariable({ featureVariable, countryCode: 'US' });
  // The space in "GB, US" prevents the match, and a missing variable includes no country.
  expect([lists('GB,US'), lists('GB, US'), lists()]).toEqual([true, false, false]);
});

// The columns are the filters, the count in the default search and the count in a group. A start
// without an end, an empty list and map bounds count nowhere. All pets and a point count only in a
// group, where they are part of what defines it. Two excluded pets are one filter, not two.
test.each<[ListingsFilters | undefined, number, number]>([
  [undefined, 0, 0],
  [{ assignments: { dateFrom: TODAY }, homeType: [], geoBounds: bounds }, 0, 0],
  [{ pets: allPets, geoPoint: point }, 0, 2],
  [
    {
      pets: [
        { type: 'dog', exclude: true },
        { type: 'cat', exclude: true },
      ],
    },
    1,
    1,
  ],
  [{ assignments: { dateFrom: TODAY, dateTo: TODAY, durationInDays: {} }, wifiAvailable: ['basic'] }, 3, 3],
])('%j counts as %i filters in the default search and as %i in a group', (listingsFilters, own, group) => {
  expect([getListingsFiltersCount({ listingsFilters }), getGroupFiltersCount({ listingsFilters })]).toEqual([
    own,
    group,
  ]);
});

test('each part of the sitter filters counts once', () => {
  // Three parts are set: the days, the age and the companions. The two companion options count as
  // one.
  const profilesFilters = {
    availability: { dateFrom: TODAY, dateTo: TODAY },
    age: { minimum: '25' },
    profileFilters: ['familyFriendly', 'travellingWithPartner'],
  };
  expect(getProfilesFiltersCount({ profilesFilters })).toBe(3);
  // A start without an end doesn't count, just as the search doesn't send it.
  expect(getProfilesFiltersCount({ profilesFilters: { availability: { dateFrom: TODAY } } })).toBe(0);
});

test('every option has its label', () => {
  const { pets, localAttractions, homeFilters, homeTypes, trustAndSafeties, profileFilters } =
    texts.scene.search;
  // Pairs each list of options with the table that must label it; a new list needs a row here to
  // be checked.
  const tables: [readonly { type: string }[], object][] = [
    [PETS, pets],
    [LOCAL_ATTRACTIONS, localAttractions],
    [HOME_FILTERS, homeFilters],
    [HOME_TYPES, homeTypes],
    [TRUST_AND_SAFETIES, trustAndSafeties],
    [PROFILE_FILTERS, profileFilters],
  ];
  // Collects the options without a label instead of only counting them, so a failure shows which
  // ones they are.
  expect(tables.flatMap(([options, labels]) => options.filter(({ type }) => !(type in labels)))).toEqual([]);
});
