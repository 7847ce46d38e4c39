/*
 * Drives the sitter search through a test client and a controllable server, and checks which
 * searches go out, in what order, and with which filters and sorting. The tests share the `client`
 * variable, which `signIn` replaces, so signing in has to come before a helper that reads the
 * state or the requests. Each test then dispatches actions as a member would cause them, and
 * compares the sent searches, the totals in the state or the open scene. Where timing matters, a
 * reply is held back while other actions run.
 */
import { actions } from '../../actions/actions';
import { AVAILABLE_PROFILES_RECOMMENDATIONS } from '../../model/search/searchTypes';
import type { ProfilesFilters } from '../../model/search/storedFilters';
import { selectors } from '../../selectors/selectors';
import { type Client, clientsForTests, delayReplies, dispatchAndSettle } from '../../testing/client';
import { searchesOf } from '../../testing/searches';

const { start, control } = clientsForTests();
const { api, app } = actions;
const { search } = app;

const path = '/api/v3/search/profiles/';
/**
 * No sitter reaches this minimum age, so a search with this filter comes back empty.
 */
const nobody = { age: { minimum: '150' } };
const inBristol = app.updateLocation({ data: { latitude: 51.45, longitude: -2.59 } });

let client: Client;
async function signIn(name: string) {
  client = await start();
  await client.signIn(`${name}@example.com`);
}

/**
 * Keeps the order of sending and includes the suggestions that may follow an empty result, so an
 * extra search shows up as well as a missing one.
 */
const sent = () => searchesOf(client, api.search.loadProfiles);
const types = () => sent().map(({ type }) => type);
const total = (type?: string) => selectors.getSearchProfilesTotal(client.state(), type);
const firstPage = () => search.searchProfiles({ data: { searchType: 'default' } });
/**
 * With `updateOnly`, `filterProfiles` returns at once: the filters are stored, but no page closes
 * and no search starts.
 */
const store = (filters: ProfilesFilters) =>
  search.updateSearchProfilesFilters({ data: { filters, searchType: 'default', updateOnly: true } });

test('every option of the filter page reaches the server, and is still chosen afterwards', async () => {
  await signIn('owner');
  await dispatchAndSettle(
    client,
    app.navigation.reset('Search'),
    app.navigation.modal({ scene: 'Debug' }),
    store(nobody),
  );
  expect([client.scene(), types()]).toEqual(['Debug', []]);

  const filters = {
    availability: { dateFrom: '2030-01-01', dateTo: '2030-01-05' },
    animalExperience: ['small pet'],
    age: { minimum: '25' },
    trustAndSafeties: ['memberReviews', 'houseSittingExperience'],
    profileFilters: ['familyFriendly', 'travellingWithPartner'],
  };
  // Without `updateOnly` the same action goes back from Debug and searches. Search is then already
  // on top, so no reset is needed and the stack holds one scene.
  await dispatchAndSettle(
    client,
    search.updateSearchProfilesFilters({ data: { filters, searchType: 'default' } }),
  );
  expect(client.stack()).toEqual(['Search']);
  expect(client.state().api.search.profiles.default).toBeDefined();
  expect(selectors.getSearchProfilesFilters(client.state())).toMatchObject(filters);
  expect(client.events()).toContain('Searched Profiles');
});

test('choosing a place closes its page and narrows the search', async () => {
  await signIn('owner');
  await dispatchAndSettle(
    client,
    app.navigation.reset('Search'),
    firstPage(),
    app.navigation.modal({ scene: 'Debug' }),
  );
  // No location has been reported yet, so this total is the baseline that the chosen place has to
  // reduce, though not to zero.
  const everywhere = total();
  const place = { featureClass: 'A', featureCode: 'PCLI', countrySlug: 'united-kingdom' };
  await dispatchAndSettle(
    client,
    search.updateSearchProfilesFiltersLocation({ data: { searchType: 'default', place } }),
  );
  expect([client.scene(), total() > 0, total() < everywhere]).toEqual(['Search', true, true]);
});

test('the search uses the phone’s location until a place is chosen, and not after "Anywhere"', async () => {
  await signIn('owner');
  await dispatchAndSettle(client, firstPage());
  const everywhere = total();
  await dispatchAndSettle(client, inBristol, firstPage());
  expect(total()).toBeLessThan(everywhere);

  // `startingPoint` compares the last place stored under 'sitters' with 'worldwide'. Without this
  // step the next search would start in Bristol again.
  const anywhere = { searchType: 'sitters', search: '', item: 'worldwide' } as const;
  await dispatchAndSettle(client, search.updateLastPlaceSearched({ data: anywhere }));
  await dispatchAndSettle(
    client,
    search.updateSearchProfilesFiltersLocation({ data: { searchType: 'default' } }),
  );
  expect(total()).toBe(everywhere);
  // A further page builds its query anew, so it must leave out the location too. Otherwise it
  // would continue a different list.
  await dispatchAndSettle(
    client,
    search.searchProfiles({ data: { searchType: 'default', page: 2, startingAfter: '1' } }),
  );
  expect(sent().at(-1)?.filters).not.toHaveProperty('geoPoint');
});

// Suggestions need an owner and an empty first page. Page 2 has a `startingAfter`, so its result
// isn't awaited, and a sitter is no owner.
test.each([
  ['owner', {}, ['default', 'favouriteYourLocation']],
  ['combined', {}, ['default', 'favouriteYourLocation']],
  ['owner', { startingAfter: '1', page: 2 }, ['default']],
  ['sitter', {}, ['default']],
])('if the %s finds nobody with %j, these searches are sent: %j', async (member, page, searched) => {
  await signIn(member);
  await dispatchAndSettle(
    client,
    store(nobody),
    search.searchProfiles({ data: { searchType: 'default', ...page } }),
  );
  expect(types()).toEqual(searched);
});

test('a late, empty reply neither empties the list nor suggests other sitters', async () => {
  await signIn('owner');
  await dispatchAndSettle(client, store(nobody));
  // The reply to the search for nobody is held until a second search without that age has filled
  // the list. A 'favouriteYourLocation' entry would mean that the outdated empty reply had counted
  // as the result.
  const deliverReply = await delayReplies({ client, control }, { path }, firstPage());
  client.store.dispatch(store({}));
  await client.perform(firstPage());
  await deliverReply();
  expect([total() > 0, types()]).toEqual([true, ['default', 'default']]);
});

describe('a member who has yet to pay', () => {
  const nearest = '/locis/v1/nearest';
  beforeEach(() => signIn('partial-owner'));

  test('sees the most trusted sitters first, with the same order in each search', async () => {
    await dispatchAndSettle(client, inBristol, firstPage());
    // The second search may start from the sorting that the first has stored, and must not add the
    // same criteria again.
    await dispatchAndSettle(client, firstPage());
    const order = [{ verification_level: 'desc' }, { reviews_count: 'desc' }];
    expect(sent().map(({ sort }) => sort)).toEqual([order, order]);
    // The country lookup has a search type of its own, so its result must not appear among the
    // member's places.
    expect(selectors.getSearchPlaces(client.state())).toEqual([]);
  });

  test('sees the sitters with the most reviews first if the country is not found', async () => {
    // A refused lookup yields no country code, and the sorting then lacks the verification level.
    control().fail({ path: nearest, effect: 'refuse' });
    await dispatchAndSettle(client, inBristol, firstPage());
    expect(sent()[0].sort).toEqual([{ reviews_count: 'desc' }]);
  });

  test('keeps the filters chosen while the country was looked up', async () => {
    await dispatchAndSettle(client, inBristol);
    const deliverReply = await delayReplies({ client, control }, { path: nearest }, firstPage());
    // The first search is still waiting for its lookup here. It has to read the filters after the
    // wait, or it would bring back those without 'dog'.
    client.store.dispatch(store({ animalExperience: ['dog'] }));
    await client.perform(firstPage());
    await deliverReply();
    expect(selectors.getSearchProfilesFilters(client.state()).animalExperience).toEqual(['dog']);
  });
});

test('the server accepts the query of every recommendation group, and its results are reused', async () => {
  await signIn('owner');
  // The group queries are built from the owner's listings, so these must be in the state first.
  await client.request(api.owner.loadListings({ forceReload: true }));
  const groups = AVAILABLE_PROFILES_RECOMMENDATIONS.map((type) =>
    search.searchProfilesSuggestedGroup({ data: { type } }),
  );
  await dispatchAndSettle(client, ...groups);
  // The groups are requested without `forceReload`, so this second round must add no request: the
  // 13 replies below cover both rounds.
  await dispatchAndSettle(client, ...groups);
  const replies = control()
    .requests.entries()
    .filter((entry) => entry.path === path);
  expect(replies.map(({ status }) => status)).toEqual(Array(13).fill(200));
  expect(sent().find(({ type }) => type === 'favouriteYourLocation')?.filters.preferences).toEqual({
    countries: ['united-kingdom'],
  });
  expect(total('experiencedWithSmallPets')).toBeGreaterThan(0);
});
