/*
 * Sends searches, place lookups and sign-ins to a sandbox and checks the replies. Many expected
 * values are worked out from the sandbox's own records, which `control` gives access to, so they
 * follow the data of the default world. Others are fixed, such as ids, place names and numbers of
 * days, and need an update when that data changes.
 */
import type { Listing } from './marketplace/records';
import { sandboxForTests } from './testing';
import { SIGN_INS } from './worlds/signIns';

const { as, control, send } = sandboxForTests('default');

/**
 * The whole query travels as JSON in one parameter. `more` is appended as it stands, for
 * parameters outside that JSON, so it has to start with "&".
 */
const search = async (kind: 'listings' | 'profiles', query: Record<string, unknown>, more = '') => {
  const sitter = await as('sitter@example.com');
  return sitter.get(`search/${kind}/?query=${encodeURIComponent(JSON.stringify(query))}${more}`);
};

// Each case pairs a filter with a plain predicate that says the same about a listing, and both
// must pick the same homes.
test('every filter for homes finds only those that match', async () => {
  const { clock, marketplace } = control();
  // A home without coordinates counts as 0, 0, which the southern box below excludes because it
  // asks for a latitude under 0. That box runs from 160 east across the 180th meridian to 170
  // west, so its west is greater than its east.
  const coordinatesOf = (listing: Listing) => listing.location?.coordinates ?? { lat: 0, lon: 0 };
  const cases: [Record<string, unknown>, (listing: Listing) => boolean][] = [
    [{ localAttractions: ['beach'] }, ({ localAttractions }) => localAttractions.includes('beach')],
    [{ homeType: ['apartment'] }, ({ homeType }) => homeType === 'apartment'],
    [{ pets: [{ type: 'bird' }] }, ({ pets }) => pets.some(({ animal }) => animal === 'bird')],
    [{ pets: [{ type: 'dog', exclude: true }] }, ({ pets }) => pets.every(({ animal }) => animal !== 'dog')],
    [{ geoHierarchy: { countrySlug: 'italy' } }, ({ location }) => location?.countryName === 'Italy'],
    [
      { geoPoint: { latitude: 51.5, longitude: -0.1, distance: '40km' } },
      ({ location }) => location?.name === 'London',
    ],
    [
      { geoBounds: { north: 0, south: -60, east: -170, west: 160 } },
      (one) => coordinatesOf(one).lat < 0 && coordinatesOf(one).lon > 160,
    ],
    [
      { assignments: { dateFrom: clock.today(), confirmed: false, durationInDays: { maximum: 3 } } },
      ({ id }) =>
        marketplace.sitsOf(id).some(({ startDate, endDate, profileId, isPrivate }) => {
          // Milliseconds to days: 259,200,000 / 86,400,000 = 3, which still passes the maximum of
          // 3.
          const length = (Date.parse(endDate) - Date.parse(startDate)) / 86_400_000;
          return !profileId && !isPrivate && startDate >= clock.today() && length <= 3;
        }),
    ],
  ];
  for (const [filters, matches] of cases) {
    // All matches have to fit on one page, or the comparison of ids below would fail.
    const { results, total } = await search('listings', { filters, resultsPerPage: 200 });
    const expected = marketplace.listings.where((listing) => !!listing.publishedDate && matches(listing));
    // Both sides are sorted because this test is about which homes are found, not about their
    // order.
    expect(results.map(({ id }: Listing) => id).sort()).toEqual(expected.map(({ id }) => id).sort());
    // The filters stand on both sides so that a failure shows which case it was.
    expect([filters, total]).toEqual([filters, expected.length]);
    // These two limits keep a case from passing without proof: a filter has to find some homes and
    // leave out others.
    expect(total).toBeGreaterThan(0);
    expect(total).toBeLessThan(marketplace.listings.all().length);
  }
});

test('pages follow each other without gaps, and the map’s cells count every home', async () => {
  const query = { facets: ['geohash2', 'length'], resultsPerPage: 60 };
  const first = await search('listings', query);
  // The last of the 60 homes on the first page, after which the second page starts.
  const last = first.results[59].id;
  const second = await search('listings', { ...query, page: 2 }, `&starting_after=${last}`);
  const ids = [...first.results, ...second.results].map(({ id }) => id);
  // A set drops repeated ids, so its size reaches the total only if the two pages together hold
  // every home. This also means that the world may have at most 120 published homes.
  expect(new Set(ids).size).toBe(first.total);
  // The sum reaches the total only if every home found has coordinates, because a home without
  // them is in no cell.
  const counted = first.facets.geohash2.reduce((sum: number, { count }: { count: number }) => sum + count, 0);
  expect(counted).toBe(first.total);
  expect(first.facets.length.map(({ slug }: { slug: string }) => slug)).toContain('4-7-days');
});

test('sitters are found by their skills and free dates, but never for dates when they are busy', async () => {
  const { clock } = control();
  // Takes days counted from the sandbox's today, and tells whether one particular sitter is among
  // those found.
  const free = async (from: number, to: number) => {
    const availability = { dateFrom: clock.day(from), dateTo: clock.day(to) };
    const { results } = await search('profiles', { filters: { availability }, resultsPerPage: 200 });
    return results.some(({ user }: { user: { firstName: string } }) => user.firstName === 'Calendula');
  };
  // The same sitter is free in the first window and busy in the other two, so the dates alone make
  // the difference.
  expect([await free(32, 36), await free(41, 43), await free(105, 109)]).toEqual([true, false, false]);

  const { results } = await search('profiles', {
    filters: { animalExperience: ['farm-animal'], verificationLevel: ['enhanced'] },
    sort: [{ reviews_count: 'desc' }],
  });
  const counts = results.map(({ reviewsCount }: { reviewsCount: number }) => reviewsCount);
  // With fewer results the check of the order would prove little.
  expect(counts.length).toBeGreaterThan(2);
  // Compares with a sorted copy, since `sort` would otherwise change `counts` itself and the check
  // would pass for any order.
  expect(counts).toEqual([...counts].sort((a, b) => b - a));
});

test('an invalid search gets an error', async () => {
  const { token } = await as('sitter@example.com');
  // Broken JSON, wrong types, unknown names and a fractional page. `toString` and `constructor`
  // exist on every plain object, so a lookup that accepts inherited properties would let them
  // through.
  const queries = [
    '{',
    '[]',
    '{"filters":{"toString":1}}',
    '{"sort":[{"constructor":"asc"}]}',
    '{"facets":["moon"]}',
    '{"page":1.5}',
    '{"sort":"published"}',
    '{"filters":{"homeType":"house"}}',
    '{"filters":{"freeText":{"toString":1}}}',
    '{"filters":{"assignments":{"durationInDays":{"minimum":"long"}}}}',
  ];
  for (const query of queries) {
    // Uses `send` instead of the helper above, because "{" has to arrive as it is and the test
    // needs the status.
    const reply = await send('GET', `/api/v3/search/listings/?query=${encodeURIComponent(query)}`, {
      token,
    });
    expect([query, reply.status]).toEqual([query, 400]);
  }
});

test('saved searches can be sorted newest first, and an owner sees who saved the home', async () => {
  const sitter = await as('sitter@example.com');
  const { results } = await sitter.get('search/listings/saved/?limit=50&order_by=-id');
  // As text "10000" would come after "9999" in descending order, so this also shows that ids are
  // compared as numbers. An array given to `toMatchObject` must have the same length, so there are
  // exactly two.
  expect(results).toMatchObject([{ id: '10000' }, { id: '9999' }]);

  const owner = await as('owner@example.com');
  const query = encodeURIComponent('{"facets":{},"sort":[],"filters":{},"resultsPerPage":100,"page":1}');
  expect((await owner.get(`search/profiles/favourited-you/?query=${query}`)).total).toBe(3);
});

test('the first result for a place is the one that people most likely mean', async () => {
  // Gives the first suggestion as one string, or `undefined` if there is none, as for the last
  // case.
  const first = async (search: string, more = '') => {
    const [place] = (await send('GET', `/locis/v1/predictions?search=${encodeURIComponent(search)}${more}`))
      .data;
    // `join` turns a missing region into an empty string, hence the two commas in a row in
    // "Iceland,,Iceland,PCLI".
    return place && [place.name, place.admin1Name, place.countryName, place.featureCode].join();
  };
  const cases = {
    Rome: 'Rome,Lazio,Italy,PPL',
    'st albans': 'St Albans,England,United Kingdom,PPL',
    Devon: 'Devon,England,United Kingdom,ADM2',
    York: 'York,England,United Kingdom,PPL',
    'new york': 'New York City,New York,United States,PPL',
    Queenstown: 'Queenstown,Otago,New Zealand,PPL',
    Ghent: 'Ghent,Flanders,Belgium,PPL',
    München: 'Munich,Bavaria,Germany,PPL',
    uk: 'United Kingdom,,United Kingdom,PCLI',
    Malaga: 'Málaga,Andalusia,Spain,PPL',
    Lodz: 'Łódź,Łódź,Poland,PPL',
    'Portland Oregon': 'Portland,Oregon,United States,PPL',
    'Springfield, IL, US': 'Springfield,Illinois,United States,PPL',
    Cotswolds: 'Cotswolds,England,United Kingdom,ADMD',
    Iceland: 'Iceland,,Iceland,PCLI',
    // Places that the gazetteer lists under another name or spelling, a small capital, and an island.
    'Ivory Coast': 'Côte d’Ivoire,,Côte d’Ivoire,PCLI',
    Österreich: 'Austria,,Austria,PCLI',
    Marrakech: 'Marrakesh,,Morocco,PPL',
    'Québec City': 'Québec,Quebec,Canada,PPL',
    Xian: 'Xi’an,,China,PPL',
    "St David's": 'Saint Davids,Wales,United Kingdom,PPL',
    Zuerich: 'Zürich,Zurich,Switzerland,PPL',
    Nuuk: 'Nuuk,,Greenland,PPL',
    'Hay on Wye': 'Hay-on-Wye,Wales,United Kingdom,PPL',
    Hackney: 'Hackney,England,United Kingdom,PPL',
    Cephalonia: 'Kefalonia,Ionian Islands,Greece,ADMD',
    Oporto: 'Porto,Porto,Portugal,PPL',
    Nowhereland: undefined,
  };
  for (const [search, expected] of Object.entries(cases)) expect(await first(search)).toBe(expected);
  // The feature code limits the suggestions to one kind of place.
  expect(await first('texas, united states', '&featureCode=ADM1')).toBe('Texas,Texas,United States,ADM1');

  const [near] = (await send('GET', '/locis/v1/nearest?lat=53.8&lon=-1.5')).data;
  expect(near.name).toBe('Leeds');
});

test('every sign-in of the default world works, and no home has two sits at once', async () => {
  for (const email of Object.keys(SIGN_INS))
    expect((await (await as(email)).get('account/')).id).toBeGreaterThan(0);
  const { marketplace } = control();
  for (const { id, title } of marketplace.listings.all()) {
    const sits = marketplace.sitsOf(id);
    // Compares each sit with the one before it, which relies on `sitsOf` giving them in order of
    // start. A sit may start on the day on which the previous one ends, as only an earlier start
    // is a clash.
    const clash = sits.find((sit, index) => index > 0 && sit.startDate < (sits[index - 1]?.endDate ?? ''));
    expect([title, clash]).toEqual([title, undefined]);
  }
});

test('a time without a time zone is read in the member’s time zone', async () => {
  const { token } = await as('sitter@example.com');
  const listing = control().marketplace.listings.get('2001');
  listing.publishedDate = '2020-06-01T12:00:00Z';
  // Narrowed to one listing by its id, so the total is 1 if its time of publication passes the
  // filter and 0 if not.
  const found = async (after: string, offset: string) => {
    const query = encodeURIComponent(
      JSON.stringify({ filters: { ids: [listing.id], published: { after } } }),
    );
    const headers = { 'Timezone-Offset': offset };
    return (await send('GET', `/api/v3/search/listings/?query=${query}`, { token, headers })).data.total;
  };
  // 17:20 at 5.5 hours ahead of UTC is 11:50 UTC, ten minutes before the listing was published.
  expect(await found('2020-06-01T17:20:00', '5.5')).toBe(1);
  // 09:10 at three hours behind UTC is 12:10 UTC, ten minutes after it.
  expect(await found('2020-06-01T09:10:00', '-3')).toBe(0);
  // The "Z" already names a zone, so the header must not shift this time; with the shift it would
  // be 14:50 and find nothing.
  expect(await found('2020-06-01T11:50:00Z', '-3')).toBe(1);
});
