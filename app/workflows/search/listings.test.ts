/*
 * Runs the searches for homes through a test client and judges them by the requests sent, the
 * results and totals stored for a search type, and the progress. A search takes its filters from
 * the store, so tests first save them with `store` and then dispatch `firstPage`; `secondPage`
 * needs the results of a first page, whose last id it passes on. `beforeEach` sets the shared
 * `client`, which two later tests replace with their own. `sent()` collects the requests of the
 * current client, so an expectation on it covers the whole test so far.
 */
import { addDays } from 'date-fns/addDays';
import { actions } from '../../actions/actions';
import { openWebPage } from '../../actions/everyday';
import { toISODate } from '../../model/dates';
import { getLastRouteInActiveFlowScene } from '../../model/navigation/navigationState';
import { AVAILABLE_LISTINGS_RECOMMENDATIONS } from '../../model/search/searchTypes';
import type { ListingsFilters } from '../../model/search/storedFilters';
import { webPages } from '../../model/webPages';
import { selectors } from '../../selectors/selectors';
import { type Client, clientsForTests, delayReplies, dispatchAndSettle } from '../../testing/client';
import { searchesOf } from '../../testing/searches';

const { start, control } = clientsForTests('crowded');
const { api, app } = actions;
const { search } = app;

const path = '/api/v3/search/listings/';
/**
 * A first page of the member's own search sends the results and the homes with open dates
 * together, and the durations only after the results have arrived. `sent()` keeps this order.
 */
const FIRST_PAGE = ['default', 'default-activeListingsOnly', 'default-durationInDays'];
const atSea = { latitude: -50, longitude: -20, distance: '40km' };

let client: Client;
beforeEach(async () => {
  client = await start();
  await client.signIn('sitter@example.com');
});

const sent = () => searchesOf(client, api.search.loadListings);
const types = () => sent().map(({ type }) => type);
const ids = (type?: string) => selectors.getSearchListings(client.state(), type).map(({ id }) => id);
const total = (type?: string) => selectors.getSearchListingsTotal(client.state(), type);
const progress = (id = 'default') =>
  selectors.app.getProgress(client.state(), api.search.loadListings({ data: { id } }));

const firstPage = (searchType = 'default') =>
  search.searchListings({ forceReload: true, data: { id: searchType, searchType } });
const secondPage = () =>
  search.searchListings({ data: { searchType: 'default', page: 2, startingAfter: ids().at(-1) } });
/**
 * `updateOnly` ends the change once the filters are stored, so no search follows. A test can store
 * filters for a type first and then start the search that reads them.
 */
const store = (filters: ListingsFilters, searchType = 'default') =>
  search.updateSearchListingFilters({
    data: { filters, searchType, updateOnly: true, overridePlaceFilters: true },
  });

test('the first page sends three queries and the next one only one, and both are tracked as searches', async () => {
  await dispatchAndSettle(client, firstPage());
  expect(types()).toEqual(FIRST_PAGE);
  expect(sent()).toMatchObject([
    { facets: ['geohash2'], sort: [{ function: { name: 'SITS_WITH_DATES_FIRST', order: 'asc' } }] },
    { facets: ['geohash2'], sort: [{ published: 'desc' }], filters: { assignments: { confirmed: false } } },
    { facets: ['length'] },
  ]);
  expect(total('default-activeListingsOnly')).toBeLessThan(total());
  // This `length` is the facet of that name, not the size of a list: it has seven entries.
  expect(selectors.getSearchListingsFacets(client.state(), 'default-durationInDays').length).toHaveLength(7);

  await dispatchAndSettle(client, secondPage());
  expect(types()).toEqual([...FIRST_PAGE, 'default']);
  expect(new Set(ids()).size).toBe(200);
  // Four requests have gone out, but the event is sent once for each page of results: two.
  expect(client.events().filter((event) => event === 'Searched Listings')).toHaveLength(2);
});

test('a search that the app repeats by itself is not tracked', async () => {
  const again = { data: { searchType: 'default' }, forceReload: true, shadowUpdate: true };
  await dispatchAndSettle(client, search.searchListings(again), search.searchProfiles(again));
  expect(sent()).not.toEqual([]);
  expect(client.events().filter((event) => event.startsWith('Searched'))).toEqual([]);
});

test('a search for the durations alone sends nothing else and is not tracked', async () => {
  await dispatchAndSettle(
    client,
    search.searchListings({ facetsOnly: true, data: { searchType: 'default' } }),
  );
  expect(types()).toEqual(['default-durationInDays']);
  expect(client.events()).not.toContain('Searched Listings');
});

describe('a search that finds nothing', () => {
  const farOff = { dateFrom: '2090-01-01', dateTo: '2090-01-09' };
  // The names of the assignment filters in each request for suggestions: `[]` is the search for
  // the same homes at any dates, `['dateTo']` the one for homes with past sits.
  const suggestions = () =>
    sent()
      .filter(({ type }) => type === 'theseMightBeBack')
      .map(({ filters }) => Object.keys(filters.assignments ?? {}));

  test('suggests the same homes at other dates', async () => {
    await dispatchAndSettle(client, store({ assignments: farOff }), firstPage());
    expect([total(), suggestions(), ids('theseMightBeBack').length]).toEqual([0, [[]], 100]);
  });

  // With dates, the search without them comes first, and as it finds nothing at sea either, past
  // sits follow. Without dates, that first step would only repeat the search that has just found
  // nothing, so it is left out.
  test.each([
    [{ assignments: farOff }, [[], ['dateTo']]],
    [{}, [['dateTo']]],
  ])('with %j and no such home at other dates suggests homes with past sits', async (filters, searched) => {
    await dispatchAndSettle(client, store({ ...filters, geoPoint: atSea }), firstPage());
    expect(suggestions()).toEqual(searched);
  });

  test('suggests nothing unless it is the member’s own search', async () => {
    // Only the type 'default' asks for open dates and for suggestions, so an empty result of
    // another type is followed by its durations alone.
    await dispatchAndSettle(client, store({ geoPoint: atSea }, 'savedSearch'), firstPage('savedSearch'));
    expect(types()).toEqual(['savedSearch', 'savedSearch-durationInDays']);
  });

  test('suggests homes as well if it has failed', async () => {
    // Two failures cover the two requests that start together. A failed reply has no results but
    // isn't superseded, so the search goes on to the durations and the suggestions.
    control().fail({ path, effect: 'refuse', status: 500, times: 2 });
    await dispatchAndSettle(client, firstPage());
    expect(progress()).toMatchObject({ hasEnded: true, hasSucceeded: false });
    expect(ids('theseMightBeBack')).not.toEqual([]);
  });
});

describe('late replies', () => {
  test('do not replace newer results, and their search sends nothing more', async () => {
    const deliverReply = await delayReplies({ client, control }, { path, times: 2 }, firstPage());
    client.store.dispatch(store({ localAttractions: ['beach'] }));
    await client.perform(firstPage());
    const stored = client.state().api.search;
    await deliverReply();
    expect(total()).toBeLessThan(100);
    expect(client.state().api.search).toBe(stored);
    // The older search adds two requests, not three: it stops at its superseded reply and never
    // asks for the durations.
    expect(types()).toEqual([...FIRST_PAGE.slice(0, 2), ...FIRST_PAGE]);
  });

  test('do not end the progress of a newer search', async () => {
    const releaseOlder = control().fail({ path, effect: 'stall', times: 1 });
    const older = client.perform(firstPage('beach'));
    // The newer search may start only after the older request has reached the server, or else the
    // stall could hit the wrong one. Each round lets the event loop go on.
    while (
      !control()
        .requests.entries()
        .some((entry) => entry.path === path)
    )
      await new Promise(setImmediate);
    const releaseNewer = await delayReplies({ client, control }, { path }, firstPage('beach'));
    releaseOlder();
    await older;
    const ofTask = () => selectors.app.getProgress(client.state(), firstPage('beach'));
    // The older run is over, but it shares both progresses with the newer one, whose reply is
    // still held. They must keep running, and the older results must not appear.
    expect([progress('beach').isRunning, ofTask().isRunning, ids('beach')]).toEqual([true, true, []]);
    await releaseNewer();
    expect([progress('beach').hasSucceeded, ofTask().hasEnded]).toEqual([true, true]);
  });

  test('add no page to the results of another search, and no page twice', async () => {
    await dispatchAndSettle(client, firstPage());
    const deliverReply = await delayReplies({ client, control }, { path }, secondPage());
    await client.perform(firstPage());
    await deliverReply();
    // The late page followed the former first page, so it is dropped, but the progress still ends
    // as a success.
    expect([ids().length, progress().hasSucceeded]).toEqual([100, true]);

    // Both calls of `secondPage` read the last id before either is dispatched, so they ask for the
    // same page: 200 homes, not 300.
    await dispatchAndSettle(client, secondPage(), secondPage());
    expect([ids().length, progress().hasSucceeded]).toEqual([200, true]);
  });
});

describe('a change of filters', () => {
  const open = async () => {
    const home = client.scene();
    await dispatchAndSettle(client, app.navigation.modal({ scene: 'Debug' }));
    return home;
  };

  test('closes its page and continues in the member’s own search, even if it was made in another one', async () => {
    const home = await open();
    await dispatchAndSettle(client, store({ localAttractions: ['beach'] }, 'beach'));
    expect([client.scene(), types()]).toEqual(['Debug', []]);

    // `initialSearchType` names the search whose filters were shown. Its stored beach filter joins
    // the new home type, and the search runs as 'default'.
    const data = { filters: { homeType: ['house'] }, initialSearchType: 'beach', searchType: 'default' };
    await dispatchAndSettle(client, search.updateSearchListingFilters({ data }));
    expect([client.scene(), types()]).toEqual([home, FIRST_PAGE]);
    expect(sent()[0].filters).toMatchObject({ localAttractions: ['beach'], homeType: ['house'] });
    expect(total()).toBeGreaterThan(0);
  });

  test('to another place searches there, with map clusters that fit the size of the place', async () => {
    const home = await open();
    const place = { featureClass: 'P', featureCode: 'PPLC', location: { lat: 51.5, lon: -0.12 } };
    const data = { searchType: 'default', place };
    await dispatchAndSettle(
      client,
      search.updateSearchListingFiltersLocation({ skipBackNavigation: true, data }),
    );
    // The place makes the clusters finer: 'geohash4' instead of the 'geohash2' of a search without
    // a place.
    expect([client.scene(), sent()[0].facets]).toEqual(['Debug', ['geohash4']]);
    const inLondon = total();

    await dispatchAndSettle(
      client,
      search.updateSearchListingFiltersLocation({ data: { searchType: 'default' } }),
    );
    expect(client.scene()).toBe(home);
    expect(total()).toBeGreaterThan(inLondon);
  });

  test('to an area of the map repeats the search that the map shows', async () => {
    const geoBounds = { north: 52, south: 51, east: 0.5, west: -0.5 };
    await dispatchAndSettle(
      client,
      search.updateSearchListingFiltersGeoBounds({ data: { searchType: 'savedSearch', geoBounds } }),
    );
    expect(sent()[0]).toMatchObject({ type: 'savedSearch', filters: { geoBounds } });
    // The other changes of filters search as 'default'. This one keeps the type that the map
    // shows, so 'default' stays empty.
    expect([ids('savedSearch').length, ids()]).toEqual([100, []]);
  });
});

test.each([
  ['sitter', 'SitterSearchListings'],
  ['combined', 'Search'],
])('changing filters over another scene leads a %s to %s', async (member, mainSearch) => {
  client = await start();
  await client.signIn(`${member}@example.com`);
  const results = { scene: 'SearchListings', params: { searchType: 'notificationFilters' } } as const;
  const open = () =>
    dispatchAndSettle(client, app.navigation.reset('Conversations'), app.navigation.modalNavigate(results));
  const callerScene = () => getLastRouteInActiveFlowScene(client.state().navigation)?.key;
  const target = { initialSearchType: 'notificationFilters', searchType: 'default' };

  await open();
  const data = { ...target, filters: { homeType: ['house'] } };
  await dispatchAndSettle(client, search.updateSearchListingFilters({ callerScene: callerScene(), data }));
  // The workflow starts the search itself and the scene gets `skipLoad`, so the three requests go
  // out once, not twice.
  expect([client.scene(), client.params().skipLoad, types()]).toEqual([mainSearch, true, FIRST_PAGE]);

  await open();
  await dispatchAndSettle(
    client,
    search.updateSearchListingFiltersLocation({ callerScene: callerScene(), data: target }),
  );
  expect([client.scene(), client.stack().length]).toEqual([mainSearch, 1]);

  const { reset, modalNavigate } = app.navigation;
  await dispatchAndSettle(client, reset('Account'), openWebPage(webPages.DASHBOARD), modalNavigate(results));
  await dispatchAndSettle(client, search.updateSearchListingFilters({ callerScene: callerScene(), data }));
  // With 'Account' and a web page below, both members come to 'Search', and those two scenes stay
  // in the stack.
  expect(client.stack()).toEqual(['Account', 'WebView', 'Search']);
});

test('changing the filters of results for another place searches that place, and clears the former place in the search box', async () => {
  client = await start();
  await client.signIn('sitter@example.com');
  const spain = { geoHierarchy: { countrySlug: 'spain' } };
  const london = { featureClass: 'P', featureCode: 'PPLC', location: { lat: 51.5, lon: -0.12 } };
  const target = { initialSearchType: 'staycation', searchType: 'default' };
  await dispatchAndSettle(
    client,
    store(spain, 'staycation'),
    search.updateLastPlaceSearched({ data: { searchType: 'listings', search: 'London', item: london } }),
    search.updateSearchListingFiltersLocation({ data: { searchType: 'default', place: london } }),
  );
  const placeName = () => selectors.app.getLastPlaceSearchedName(client.state(), 'listings');
  const latest = () => sent().findLast(({ type }) => type === 'default');
  const house = { homeType: ['house'] };
  await dispatchAndSettle(
    client,
    search.updateSearchListingFilters({ data: { searchType: 'default', filters: house } }),
  );
  expect([placeName(), latest()?.facets]).toEqual(['London', ['geohash4']]);

  // The results for 'staycation' have a location of their own, so the search box is cleared and
  // Spain takes the place of the London point.
  await dispatchAndSettle(client, search.updateSearchListingFilters({ data: { ...target, filters: house } }));
  expect([placeName(), latest()?.filters]).toEqual(['', expect.objectContaining(spain)]);
  expect(latest()?.filters).not.toHaveProperty('geoPoint');
});

test('the server accepts the query of every recommendation group, and reuses its results unless the map has limited them', async () => {
  const groups = AVAILABLE_LISTINGS_RECOMMENDATIONS.map((type) =>
    search.searchListingsSuggestedGroup({ data: { type } }),
  );
  const statuses = () =>
    control()
      .requests.entries()
      .filter((entry) => entry.path === path)
      .map(({ status }) => status);
  await dispatchAndSettle(client, ...groups, search.searchListingsSuggestedGroup());
  await dispatchAndSettle(client, ...groups);
  // The list covers both rounds and the call without a group. A refused query or a group that is
  // searched again would change it.
  expect(statuses()).toEqual(Array(24).fill(200));
  const beach = total('beach');

  const geoBounds = { north: 52, south: 51, east: 0.5, west: -0.5 };
  await dispatchAndSettle(
    client,
    search.updateSearchListingFiltersGeoBounds({ data: { searchType: 'beach', geoBounds } }),
  );
  expect(total('beach')).toBeLessThan(beach);
  // The stored dates are still today's, so it is the stored map area alone that forces a new
  // request here.
  await dispatchAndSettle(client, search.searchListingsSuggestedGroup({ data: { type: 'beach' } }));
  expect(total('beach')).toBe(beach);
});

test('a recommendation group that is opened on a later day is searched again, once', async () => {
  const beach = search.searchListingsSuggestedGroup({ data: { type: 'beach' } });
  const began = Date.now();
  // The group opens twice on each of two days. The second time, the stored `dateFrom` is still
  // that day, so nothing is sent: four openings, two requests.
  for (const days of [0, 0, 1, 1]) {
    jest.spyOn(Date, 'now').mockReturnValue(addDays(began, days).getTime());
    await dispatchAndSettle(client, beach);
  }
  const firstDays = control()
    .requests.entries()
    .filter((entry) => entry.path === path)
    .map(({ query }) => JSON.parse(String(query.query)).filters.assignments.dateFrom);
  expect(firstDays).toEqual([0, 1].map((days) => toISODate(addDays(began, days))));
});

test('further pages of a recommendation group keep its own order', async () => {
  const searchType = 'lastMinute';
  await dispatchAndSettle(client, search.searchListingsSuggestedGroup({ data: { type: searchType } }));
  for (const page of [2, 3]) {
    // Read anew in each round, because the list has grown. If a later page were sorted in another
    // way, this id would no longer mark where it starts, and homes could be missing or come twice.
    const startingAfter = ids(searchType).at(-1);
    await dispatchAndSettle(client, search.searchListings({ data: { searchType, startingAfter, page } }));
  }
  expect(ids(searchType)).toHaveLength(total(searchType));
});

test('a recommendation group keeps its own order when its search is repeated', async () => {
  const searchType = 'lastMinute';
  await dispatchAndSettle(client, search.searchListingsSuggestedGroup({ data: { type: searchType } }));
  const inOrder = ids(searchType);
  // This search has no `startingAfter`, so only its being a group keeps it from putting homes with
  // open dates first.
  await dispatchAndSettle(client, firstPage(searchType));
  expect(ids(searchType)).toEqual(inOrder);
});

test('filters that can’t be turned into a query end the search, and the next search works', async () => {
  const reported = jest.spyOn(console, 'error').mockImplementation();
  // Parsing JSON gets a latitude of the wrong type past the type checker.
  await dispatchAndSettle(client, store(JSON.parse('{"geoPoint": {"latitude": "north"}}')));
  expect(await client.perform(firstPage())).not.toBeNull();
  expect([types(), reported.mock.calls.length]).toEqual([[], 1]);
  await dispatchAndSettle(client, store({}), firstPage());
  expect(ids()).toHaveLength(100);
});
