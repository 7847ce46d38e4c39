/*
 * Checks how saved searches are created, loaded, given a place and counted for new results, using
 * a signed-in sitter and a controllable server. A complete load fetches the list, looks up places
 * that are still unknown and runs searches to count their results, while an initial call stops
 * after the list. The helpers read the outcome from the client's state and from the requests it
 * has sent. Several tests refuse, lose or hold back replies, because loads, lookups and deletions
 * can overlap.
 */
import { actions } from '../../actions/actions';
import type { Id } from '../../model/records/common';
import { selectors } from '../../selectors/selectors';
import {
  type Client,
  clientsForTests,
  delayReplies,
  dispatchAndSettle,
  loseReplyOnce,
} from '../../testing/client';
import { searchesOf } from '../../testing/searches';
import { texts } from '../../texts/texts';

const { start, control, requests } = clientsForTests();
const { api, app } = actions;
const { search } = app;

const MINUTE = 60_000;
const predictions = '/locis/v1/predictions';

let client: Client;
// Each test gets a new client, so the counts of runs and lookups below start at zero.
beforeEach(async () => {
  client = await start();
  await client.signIn('sitter@example.com');
});

const load = () => client.perform(search.loadSavedSearchFilters({ forceReload: true }));
const saved = () => selectors.getSavedSearchFilters(client.state());
const count = (id: Id) => selectors.app.getSavedSearchNewResultsCount(client.state(), id);
/**
 * Maps the name of each saved search to its place's name. The value is undefined both before a
 * lookup and after one that found nothing, so telling these apart takes a second load.
 */
const places = () => Object.fromEntries(saved().map(({ name, place }) => [name, place?.name]));
const lookups = () => requests().filter((line) => line.includes('/locis/')).length;
/**
 * Each saved search runs under a search type that contains its id, which separates its runs from
 * the member's own search and from other saved searches.
 */
const runs = (id: Id) =>
  searchesOf(client, api.search.loadListings).filter(({ type }) => type === `savedSearch${id}`).length;

/**
 * Creates the search on the server without the client's knowledge, as another device would. The
 * client has neither a place nor a count for it until the next load.
 */
function saveElsewhere(name: string, filters: Record<string, unknown>) {
  const { make, marketplace } = control();
  return make.savedSearch(
    marketplace.members.get(String(selectors.getAccountDetails(client.state()).id)),
    name,
    filters,
  );
}

function publish(minutesAgo: number) {
  const { make } = control();
  const home = make.listing(make.owner({ name: `Ada Number${minutesAgo}` }));
  home.publishedDate = new Date(Date.now() - minutesAgo * MINUTE).toISOString();
}

test('all results of a saved search count as new until it is opened', async () => {
  await dispatchAndSettle(client, search.searchListings({ data: { searchType: 'default' } }));
  await dispatchAndSettle(client, search.createListingsSavedSearch({ data: { name: 'All' } }));
  const [{ id, name }] = saved();
  const total = selectors.getSearchListingsTotal(client.state());
  expect([name, count(id), client.toasts()]).toEqual(['All', total, [texts.toast.newSavedSearchCreated]]);
  expect(client.events()).toContain('Saved Listings Search');

  // A search that was never opened keeps its full total, so loading must not run it.
  await load();
  expect([runs(id), count(id)]).toEqual([0, total]);

  // Setting the total to 0 stands for opening the search. From then on each load runs it, which
  // explains the two runs expected at the end.
  await dispatchAndSettle(client, app.settings.setNewResultsForSavedSearch({ data: { id, total: 0 } }));
  await load();
  const before = count(id);
  await dispatchAndSettle(client, app.settings.setNewResultsForSavedSearch({ data: { id, total: 0 } }));
  // Two of the three listings count as new. Those from 8 and 14 minutes ago are both older than
  // the opening, so at least one listing from before it is still counted.
  for (const minutesAgo of [0, 8, 14]) publish(minutesAgo);
  await load();
  expect([runs(id), count(id)]).toEqual([2, before + 2]);
});

test('a search counts as saved even if the reply is empty and the list can’t be loaded', async () => {
  const path = '/api/v3/search/listings/saved/';
  // Saving and listing share a path, so the failures are told apart by method. The toast must
  // depend on the 204 alone, not on a body or on the list that fails afterwards.
  control().fail({ path, method: 'POST', effect: 'refuse', status: 204, carriesOut: true });
  control().fail({ path, method: 'GET', effect: 'refuse', status: 500 });
  await client.perform(search.createListingsSavedSearch({ data: { name: 'All' } }));
  expect(client.toasts()).toEqual([texts.toast.newSavedSearchCreated]);
});

const REJECTION_TOAST = 'There was an error with your request: 400';

test('if the server rejects a saved search, a toast says so and nothing is stored', async () => {
  // Without a method the refusal also hits the list request, so `saved()` stays empty although
  // this member has saved searches. The failed load adds no second toast.
  control().fail({ path: '/api/v3/search/listings/saved/', effect: 'refuse' });
  await client.perform(search.createListingsSavedSearch({ data: { name: 'All' } }));
  await load();
  expect([saved(), client.toasts(), client.state().settings.savedSearch]).toEqual([
    [],
    [REJECTION_TOAST],
    {},
  ]);
});

test('a search whose reply was lost is saved once', async () => {
  await load();
  const before = saved().length;
  loseReplyOnce();
  await client.perform(search.createListingsSavedSearch({ data: { name: 'All' } }));
  // One more entry, not two, shows that the lost reply didn't lead to a duplicate. The newest
  // search comes first in the list.
  expect([saved().length, saved()[0].name, client.toasts()]).toEqual([
    before + 1,
    'All',
    [texts.toast.newSavedSearchCreated],
  ]);
});

test('the first load of a scene requests only the list', async () => {
  await client.perform(search.loadSavedSearchFilters({ isInitialCall: true }));
  expect([saved().length, lookups(), client.dispatched(api.search.loadListings)]).toEqual([2, 0, []]);
});

test('the places of searches that were saved on another device are looked up once, and none of their results is new', async () => {
  saveElsewhere('Point', { geoPoint: { latitude: 51.38, longitude: -2.36, distance: '40km' } });
  saveElsewhere('Country', { geoHierarchy: { countrySlug: 'united-kingdom' } });
  saveElsewhere('Area', { geoBounds: { north: 52, south: 51, east: 0, west: -1 } });
  // Point, Country and the search in England get a place, which accounts for the three lookups
  // expected below. An area given by bounds and a search without a place need none.
  const found = {
    Point: 'Bath',
    Country: 'United Kingdom',
    Area: undefined,
    'Anywhere in England': 'England',
    'Cats by the sea': undefined,
  };
  await load();
  expect(places()).toEqual(found);
  // The single run of each search sets its starting point, so existing results don't count as new.
  expect(saved().map(({ id }) => [runs(id), count(id)])).toEqual(Array(5).fill([1, 0]));
  expect(searchesOf(client, api.search.loadListings)).toHaveLength(5);
  expect(selectors.getSearchPlaces(client.state())).toEqual([]);

  await load();
  // `lookups()` counts since the start of the test, so a total that is still 3 means that the
  // second load asked for nothing again.
  expect([places(), lookups()]).toEqual([found, 3]);
});

// A missing reply, a 503 or a 429 leaves the place open, so the next load asks again. A 400 counts
// as an answer that no such place exists, and is remembered. Because `times` is 1, a second lookup
// would succeed, so the last column shows whether there was one.
test.each([
  ['gets no reply is repeated', { effect: 'fail' }, 'England'],
  ['gets a 503 is repeated', { effect: 'refuse', status: 503 }, 'England'],
  ['gets a 429 is repeated', { effect: 'refuse', status: 429 }, 'England'],
  ['gets a 400 has found no place', { effect: 'refuse', status: 400 }, undefined],
] as const)('a lookup that %s', async (_outcome, failure, place) => {
  control().fail({ path: predictions, times: 1, ...failure });
  await load();
  expect(places()['Anywhere in England']).toBeUndefined();
  expect(saved().map(({ id }) => count(id))).toEqual([0, 0]);
  await load();
  expect(places()['Anywhere in England']).toBe(place);
});

test('a load of the list alone neither ends the progress of a complete load nor removes its places', async () => {
  // Both loads share one progress, although `isInitialCall` limits this one to the list.
  const initial = search.loadSavedSearchFilters({ forceReload: true, isInitialCall: true });
  const isRunning = () => selectors.app.getProgress(client.state(), initial).isRunning;
  const ended = client.perform(initial);
  const deliverReply = await delayReplies(
    { client, control },
    { path: predictions },
    search.loadSavedSearchFilters({ forceReload: true }),
  );
  // The list-only load has finished, but the complete load that started later still waits for its
  // lookup and has to keep the progress running.
  await ended;
  expect(isRunning()).toBe(true);
  await deliverReply();
  expect(isRunning()).toBe(false);

  await client.perform(initial);
  expect(places()['Anywhere in England']).toBe('England');
});

test('parallel lookups each get their own reply', async () => {
  const find = (countrySlug: string) =>
    client.perform(
      search.findPlaceForSavedSearch({
        data: { savedSearch: { id: '1', filters: { geoHierarchy: { countrySlug } } } },
      }),
    );
  // Both lookups use the same saved search id and run at once, so a reply matched by id alone
  // could reach the wrong caller.
  const found = await Promise.all([find('france'), find('new-zealand')]);
  expect(found.map((done) => done?.newSavedSearch?.place?.name)).toEqual(['France', 'New Zealand']);
});

test('while the place service doesn’t reply, no search waits for the place of another', async () => {
  saveElsewhere('Point', { geoPoint: { latitude: 51.38, longitude: -2.36, distance: '40km' } });
  const deliverReply = await delayReplies(
    { client, control },
    { path: predictions },
    search.loadSavedSearchFilters({ forceReload: true }),
  );
  const others = ['Point', 'Cats by the sea'];
  const ran = () => saved().filter(({ id, name = '' }) => others.includes(name) && runs(id) === 1);
  // Polls until both other searches have run while the lookup for England is still held. If they
  // waited for it, this loop would not end and the test would time out.
  while (ran().length < 2) await new Promise(setImmediate);
  expect(places()).toMatchObject({ Point: 'Bath', 'Anywhere in England': undefined });
  await deliverReply();
  expect(places()).toMatchObject({ 'Anywhere in England': 'England' });
});

test('a search that is deleted while its place is looked up stays deleted', async () => {
  const deliverReply = await delayReplies(
    { client, control },
    { path: predictions },
    search.loadSavedSearchFilters(),
  );
  const [{ id }] = saved();
  // The deletion happens while the load still holds the old list. When the lookup resolves, the
  // load must neither put the search back nor run it.
  await client.request(api.search.deleteListingsSavedSearch({ data: { id } }));
  await deliverReply();
  expect([saved().length, runs(id)]).toEqual([1, 0]);
});
