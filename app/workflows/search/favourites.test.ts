/*
 * Runs the favourites searches of a sitter and of an owner through a test client, and checks both
 * the requests they send and the lists that the selectors return afterwards. `beforeEach` signs in
 * and sets the shared `client`, which the helpers read at the time of the call. `searchWith`
 * changes the filters, waits until the search has settled and returns what the latest request
 * contained. Tests of late replies hold one reply back, let a newer search finish and deliver the
 * old reply last.
 */
import { actions } from '../../actions/actions';
import { selectors } from '../../selectors/selectors';
import { type Client, clientsForTests, delayReplies, dispatchAndSettle } from '../../testing/client';
import { searchesOf } from '../../testing/searches';

const { start, control } = clientsForTests();
const { api, app } = actions;
const { search } = app;

let client: Client;
async function signIn(name: string) {
  client = await start();
  await client.signIn(`${name}@example.com`);
}

const choose = (selectedFilters: string[], selectedSortBy: string | null = null) => ({
  data: { searchType: 'favourite' as const, filters: { selectedFilters, selectedSortBy } },
});

describe('a sitter’s favourites', () => {
  beforeEach(() => signIn('sitter'));
  const shown = () => selectors.getSearchListingsFavourites(client.state());
  const searchWith = async (...ids: string[]) => {
    await dispatchAndSettle(client, search.updateFavouriteListingFilters(choose(ids)));
    return searchesOf(client, api.search.loadListingsFavourites).at(-1)?.filters;
  };

  test('are searched again after every change of the filters', async () => {
    // The workflow takes the animals from the stored profile and sends no `pets` filter if it
    // finds none, so the profile must load first.
    await client.request(api.sitter.loadProfile({ forceReload: true }));
    expect(await searchWith('all')).toEqual({ activeMembership: true });
    expect(shown()).toHaveLength(4);
    const unfit = control().marketplace.listings.get(shown()[0].id);
    unfit.familyFriendly = false;
    const filters = await searchWith('hasOpenAssignments', 'familyFriendly', 'withPreferredAnimals');
    // The keys come in the order in which the workflow adds the filters, not in the order of the
    // ticks: `hasOpenAssignments` is ticked first, but `assignments` comes last.
    expect(Object.keys(filters ?? {})).toEqual(['activeMembership', 'pets', 'familyFriendly', 'assignments']);
    expect(filters?.assignments).toEqual({ dateFrom: expect.any(String), confirmed: false });
    await searchWith('familyFriendly');
    expect(shown().map(({ id }) => id)).not.toContain(unfit.id);
    // An empty list would pass the check above as well.
    expect(shown()).not.toEqual([]);
  });

  test('can be limited to the homes of past sits', async () => {
    const filters = await searchWith('homesISatBefore');
    const sits = selectors.getSitterProfilePastAssignments(client.state());
    // Without any sit, the workflow would send no `ids` filter at all, so there would be nothing
    // to compare.
    expect(sits).not.toEqual([]);
    expect(filters?.ids).toEqual(sits.map(({ listingId }) => listingId));
  });

  test('are those of the last choice, even if the reply to an earlier one comes later', async () => {
    const path = '/api/v3/search/listings/favourites/';
    const choice = search.updateFavouriteListingFilters(choose(['homesISatBefore']));
    const deliverReply = await delayReplies({ client, control }, { path }, choice);
    client.store.dispatch(search.updateFavouriteListingFilters(choose([])));
    // Four favourites are the unlimited list. Once they are shown, the second search is stored,
    // and the first reply is certain to be the late one.
    await client.until(() => shown().length === 4);
    await deliverReply();
    expect(shown()).toHaveLength(4);
  });
});

describe('an owner’s favourites', () => {
  beforeEach(() => signIn('owner'));
  const searchWith = async (ids: string[], sortBy: string | null = null) => {
    await dispatchAndSettle(client, search.updateFavouriteProfilesFilters(choose(ids, sortBy)));
    return searchesOf(client, api.search.loadProfilesFavourites).at(-1);
  };

  test('are sorted by the distance from the phone, or else from the home, and none is too far away', async () => {
    await client.request(api.owner.loadListings({ forceReload: true }));
    const home = selectors.getOwnerLastUpdatedListings(client.state())?.location?.coordinates;
    expect((await searchWith([], 'closest'))?.filters.geoPoint).toEqual({
      latitude: home?.lat,
      longitude: home?.lon,
      distance: '20050km',
    });
    await dispatchAndSettle(client, app.updateLocation({ data: { latitude: -41, longitude: 174 } }));
    expect((await searchWith([], 'closest'))?.filters.geoPoint?.latitude).toBe(-41);
    expect(selectors.getSearchProfilesFavourites(client.state())).toHaveLength(3);
  });

  test('can be limited to sitters with reviews, and to those who have sat for the owner', async () => {
    // 'reviews' is the id of a filter and also of an order: in the list it sets the minimum of one
    // review, as the second argument it sorts.
    expect(await searchWith(['reviews', 'previously'], 'reviews')).toMatchObject({
      filters: { ids: expect.arrayContaining([expect.any(String)]), reviews: { quantityMinimum: 1 } },
      sort: [{ reviews_count: 'desc' }],
    });
  });

  function addSavers(count: number) {
    const { make, marketplace } = control();
    const [{ id: listingId }] = marketplace.listingsOf(
      String(selectors.getAccountDetails(client.state()).id),
    );
    return Array.from({ length: count }, (_, nth) => {
      const sitter = make.sitter({ name: `Ada Number${nth}` });
      sitter.favourites.sitter.push(listingId);
      return make.profile(sitter).id;
    });
  }

  test('load page by page', async () => {
    const { marketplace } = control();
    // This replaces the owner's favourites, so 101 of them make one full page of 100 and a second
    // page with a single profile.
    marketplace.members.get(String(selectors.getAccountDetails(client.state()).id)).favourites.owner =
      addSavers(101);
    const shown = () => selectors.getSearchProfilesFavourites(client.state()).map(({ id }) => id);
    await dispatchAndSettle(client, search.searchFavouriteProfiles({ forceReload: true }));
    await dispatchAndSettle(
      client,
      search.searchFavouriteProfiles({ forceReload: true, data: { page: 2, startingAfter: shown().at(-1) } }),
    );
    expect(new Set(shown()).size).toBe(101);
  });

  test('those who saved the listing add up page by page, and one of them can become a favourite', async () => {
    addSavers(117);
    const savers = () => selectors.getSearchProfilesFavouritedYou(client.state());
    const page = (number?: number) => {
      // The hundredth saver ends the first page, so `page(2)` can only be built once that page has
      // loaded.
      const startingAfter = number === 2 ? savers()[99].id : undefined;
      return search.searchSavedYourListingProfiles({ data: { page: number, startingAfter } });
    };
    await dispatchAndSettle(client, page());
    expect(client.dispatched(api.search.loadProfilesFavouritedYou)[0].filters).toEqual({
      query: '{"facets":{},"sort":[],"filters":{},"resultsPerPage":100,"page":1}',
    });
    // Both actions carry the same `startingAfter`. The 20 savers of the second page are added
    // once: 100 + 20 = 120, not 140.
    await dispatchAndSettle(client, page(2), page(2));
    expect(savers()).toHaveLength(120);

    const { id } = savers()[110];
    await dispatchAndSettle(client, api.owner.createFavourite({ data: { id } }));
    expect(selectors.getSearchProfilesFavourites(client.state())).toMatchObject([{ id }]);

    // Page 1 starts the list anew, so the held second page no longer belongs to it: 100 remain,
    // not 120.
    const path = '/api/v3/search/profiles/favourited-you/';
    const deliverReply = await delayReplies({ client, control }, { path }, page(2));
    await client.perform(page(1));
    await deliverReply();
    expect(savers()).toHaveLength(100);
  });
});
