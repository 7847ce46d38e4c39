import { act, screen, userEvent } from '@testing-library/react-native';
import { actions, settings } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { IconButton } from '../../design/IconButton';
import type { Transition } from '../../model/navigation/params';
import type { SearchTab } from '../../model/navigation/params/search';
import type { ListingsFilters } from '../../model/search/storedFilters';
import { backButton } from '../../platform/backButton';
import { selectors } from '../../selectors/selectors';
import { clientsForTests } from '../../testing/client';
import { showScene } from '../../testing/showScene';
import { outcome, success } from '../../testing/stateAfter';
import { stubSprings } from '../../testing/stubSprings';
import { texts } from '../../texts/texts';
import { FlatListWithHeaderView } from '../../widgets/FlatListWithHeaderView';
import { taskDone } from '../../workflows/taskActions';
import * as dates from './shared/findAppropriateAssignmentIfAny';
import { inPairs } from './shared/ProfileRow';

const {
  app: { search },
  api,
} = actions;
const clients = clientsForTests('crowded');
const LISTINGS = '/api/v3/search/listings/';

const press = (text: string) => userEvent.press(screen.getByText(text));

async function showSitterSearch() {
  const app = await showScene('SitterSearchListings', {}, { clients, member: 'sitter@example.com' });
  await app.settled();
  return app;
}

async function showTabbedSearch(name: string, focusedTab?: SearchTab, transition: Transition = 'reset') {
  const member = `${name}@example.com`;
  const app = await showScene('Search', { focusedTab, transition }, { clients, member });
  await app.settled();
  expect(app.dispatched(search.searchListings).length + app.dispatched(search.searchProfiles).length).toBe(0);
  await app.dispatch(taskDone(actions.app.getLocation()));
  await app.settled();
  return app;
}

/** These tests have no layout, so they scroll by calling the list's props. */
function watchList() {
  const renders = jest.spyOn(FlatListWithHeaderView.prototype, 'render');
  const props = () => renders.mock.contexts.at(-1)?.props as FlatListWithHeaderView<unknown>['props'];
  return {
    props,
    reachEnd: () => act(() => props().onScrolledToBottom?.()),
    scrollTo: (y: number) =>
      act(() => props().onScroll?.({ nativeEvent: { contentOffset: { y } } } as never)),
  };
}

describe("a sitter's search", () => {
  test('pages load one at a time, by cursor and number, until there are no more', async () => {
    const list = watchList();
    const app = await showSitterSearch();
    const stored = () => selectors.getSearchListings(app.state());
    expect([stored().length, list.props().scrolledToBottomThreshold]).toEqual([100, { index: 96 }]);

    for (let end = 0; end < 3; end += 1) {
      await list.reachEnd();
      await list.reachEnd();
      await app.settled();
    }
    expect(app.dispatched(search.searchListings).slice(1)).toMatchObject([
      { data: { page: 2, startingAfter: stored()[99].id } },
      { data: { page: 3, startingAfter: stored()[199].id } },
    ]);
    expect(stored()).toHaveLength(selectors.getSearchListingsTotal(app.state()));
  });

  test('a failed page keeps the rows, and loads again after a press', async () => {
    const list = watchList();
    const app = await showSitterSearch();
    clients.control().fail({ path: LISTINGS, effect: 'refuse', status: 500, times: 1 });
    await list.reachEnd();
    await app.settled();
    expect([list.props().loadState, list.props().nextPage]).toEqual(['ready', 'failed']);
    expect(app.dispatched(search.searchListings)).toHaveLength(2);

    await userEvent.press(screen.getByText('Try again'));
    await app.settled();
    expect(selectors.getSearchListings(app.state())).toHaveLength(200);
    expect(list.props().nextPage).toBeUndefined();
  });

  test('if a new search fails after a failed page, "Try again" loads its first page', async () => {
    const list = watchList();
    const app = await showSitterSearch();
    const stopFailing = clients.control().fail({ path: LISTINGS, effect: 'refuse', status: 500 });
    await list.reachEnd();
    await app.settled();
    await app.dispatch(
      search.searchListings({ forceReload: true, data: { id: 'default', searchType: 'default' } }),
    );
    await app.settled();
    stopFailing();
    await userEvent.press(screen.getByText('Try again'));
    await app.settled();
    expect(selectors.getSearchListings(app.state())).toHaveLength(100);
  });

  test('a press on a heart re-renders only that heart, and no card or list', async () => {
    const app = await showSitterSearch();
    const hearts = screen.getAllByLabelText('Save to favourites');
    expect(hearts.length).toBeGreaterThan(1);
    const cards = jest.spyOn(dates, 'findAppropriateAssignmentIfAny');
    const lists = jest.spyOn(FlatListWithHeaderView.prototype, 'render');
    const buttons = jest.spyOn(IconButton.prototype, 'render');

    await userEvent.press(hearts[0]);
    await app.settled();
    expect(app.toasts()).toEqual([texts.toast.savedToFavourites]);
    expect(buttons.mock.contexts.map(({ props }) => props.icon)).toEqual(['favourite']);
    expect([cards.mock.calls.length, lists.mock.calls.length]).toEqual([0, 0]);

    // A changed record re-renders its own card, and no other.
    const [{ id }] = selectors.getSearchListings(app.state());
    clients.control().marketplace.listings.get(id).title = 'Under a new name';
    await app.dispatch(api.search.loadListing({ data: { id } }));
    await app.settled();
    expect(screen.getByText('Under a new name')).toBeVisible();
    expect(cards).toHaveBeenCalledTimes(1);
  });

  test('on Android the back button clears the filters and closes nothing; without filters this scene ignores it', async () => {
    jest.replaceProperty(AppConfig, 'isAndroid', true);
    const listen = jest.spyOn(backButton, 'listen');
    const app = await showSitterSearch();
    expect(listen).not.toHaveBeenCalled();

    const filters = { carIncluded: true };
    await app.dispatch(
      search.updateSearchListingFilters({ data: { searchType: 'default', filters, updateOnly: true } }),
    );
    expect(screen.getByText('Filter 1')).toBeVisible();
    const stack = app.stack();
    await act(() => void listen.mock.lastCall?.[0]());
    await app.settled();
    expect(screen.getByText('Filter')).toBeVisible();
    expect(app.stack()).toEqual(stack);
  });

  test('homes without dates are listed below the text that nothing was found', async () => {
    const { make } = clients.control();
    make.listing(make.owner({ name: 'Ada Moss' }), { town: 'Fremantle', title: 'Nothing planned' });
    const app = await showSitterSearch();
    const filters = { geoPoint: { latitude: -32.05, longitude: 115.75, distance: '10km' } };
    await app.dispatch(
      search.updateSearchListingFilters({ data: { searchType: 'default', filters, updateOnly: true } }),
    );
    await app.dispatch(search.searchListings({ data: { searchType: 'default' } }));
    await app.settled();
    expect(
      screen.getAllByText(/sorry!|accepting applications|planned/).map(({ children }) => children.join('')),
    ).toEqual([
      'No search results this time, sorry!',
      'Matching sits not currently accepting applications',
      'Nothing planned',
    ]);
    // The same if the number of sits with dates is unknown.
    await app.dispatch(
      outcome(settings.search.loadListings, 'FAILURE', { id: 'default-activeListingsOnly' }),
    );
    expect(screen.queryByText('Explore the latest house sits')).toBeNull();
  });

  test('screen readers find one search box, however far the list has scrolled', async () => {
    const list = watchList();
    await showSitterSearch();
    const boxes = () => screen.getAllByText(/^Where would you|^Anywhere$/).map(({ children }) => children[0]);
    expect(boxes()).toEqual(['Where would you like to go?']);
    await act(() => list.props().scrollY?.setValue(400));
    expect(boxes()).toEqual(['Anywhere']);
  });

  test('a return to the top counts as one swipe', async () => {
    const list = watchList();
    const app = await showSitterSearch();
    for (const y of [151, 0, 152, 11, 10, 0]) await list.scrollTo(y);
    expect(app.events().filter((type) => type === 'Swiping Up Searched Listings')).toHaveLength(1);
  });
});

describe('the search with tabs', () => {
  stubSprings();

  const selectedTab = () => screen.getByRole('tab', { selected: true });

  test('a tab that the member lacks is replaced by the first; a search started elsewhere selects its own tab', async () => {
    const app = await showTabbedSearch('owner', 'saved');
    expect(selectedTab()).toHaveTextContent('Sitters');
    expect(screen.getAllByLabelText('Save to favourites')).not.toHaveLength(0);

    await app.dispatch(search.searchListings({ data: { searchType: 'default' } }));
    await app.settled();
    expect(selectedTab()).toHaveTextContent('Sits');
    expect(app.dispatched(search.searchListings)).toHaveLength(1);
    expect(screen.queryByLabelText('Save to favourites')).toBeNull();
  });

  const inBristol = actions.app.updateLocation({ data: { latitude: 51.45, longitude: -2.59 } });

  test('sitters are searched again if the phone reports its position later', async () => {
    const app = await showTabbedSearch('partial-owner');
    const center = () => selectors.getSearchProfilesFilters(app.state(), 'default').geoPoint;
    expect(center()).toBeUndefined();
    await app.dispatch(inBristol);
    expect(screen.getByRole('progressbar')).toBeOnTheScreen();
    await app.settled();
    expect(center()).toMatchObject({ latitude: 51.45 });
    await app.dispatch(actions.app.updateLocation({ data: { latitude: 51.46, longitude: -2.59 } }));
    expect(app.dispatched(search.searchProfiles)).toHaveLength(2);
  });

  test.each(['scrolls', 'goes elsewhere'])(
    'sitters are not searched again for a member who meanwhile %s',
    async (step) => {
      const list = watchList();
      const app = await showTabbedSearch('partial-owner');
      if (step === 'scrolls') list.props().onScrollBeginDrag?.({} as never);
      else await app.dispatch(actions.app.navigation.modalNavigate({ scene: 'Account' }));
      await app.dispatch(inBristol);
      if (app.scene() !== 'Search') await app.dispatch(actions.app.navigation.back());
      await app.settled();
      expect(app.dispatched(search.searchProfiles)).toHaveLength(1);
    },
  );

  test('if no sitter lives near the phone, the tab offers to search anywhere', async () => {
    const app = await showTabbedSearch('owner');
    await app.dispatch(actions.app.updateLocation({ data: { latitude: -50, longitude: -20 } }));
    await press('Sitters');
    await app.settled();
    await press('Anywhere');
    await app.settled();
    expect(screen.getAllByLabelText('Save to favourites')).not.toHaveLength(0);
  });

  test('a search for sitters that still waits for the nearest place does not return to their tab', async () => {
    const app = await showTabbedSearch('partial-owner');
    await app.dispatch(actions.app.updateLocation({ data: { latitude: 51.45, longitude: -2.59 } }));
    clients.control().fail({ path: '/locis/v1/nearest', effect: 'late', delay: 600 });
    await press('Sitters');
    await press('Sits');
    await app.settled();
    expect(selectedTab()).toHaveTextContent('Sits');
  });

  test('the box for sits names an area of the map, which has no place, and the box for sitters does not', async () => {
    const app = await showTabbedSearch('combined');
    const filterBy = (filters: ListingsFilters) =>
      app.dispatch(
        search.updateSearchListingFilters({ data: { searchType: 'default', filters, updateOnly: true } }),
      );
    await filterBy({ geoHierarchy: { countrySlug: 'france' } });
    expect(screen.queryByText('Map area')).toBeNull();
    await filterBy({ geoHierarchy: null, geoBounds: { north: 52, east: 1, south: 51, west: -1 } });
    expect(screen.getByText('Map area')).toBeVisible();
    await press('Sitters');
    expect(screen.getByText('Search sitter by location')).toBeVisible();
    await app.settled();
  });

  test('if the count fails there is no title, not even that of the previous search', async () => {
    const title = /accepting applications$/;
    const app = await showTabbedSearch('combined');
    expect(screen.getByText(/^\d+ sits .*accepting applications$/)).toBeVisible();
    clients.control().fail({ path: LISTINGS, effect: 'refuse', status: 500 });
    const searchType = 'default-activeListingsOnly';
    await app.dispatch(api.search.loadListings({ forceReload: true, data: { id: searchType, searchType } }));
    await app.settled();
    expect(screen.getAllByLabelText('Save to favourites')).not.toHaveLength(0);
    expect(screen.queryByText(title)).toBeNull();
  });

  test('a sitter who has never paid is asked to join among the sits, but not among the sitters', async () => {
    const app = await showTabbedSearch('partial-sitter');
    await press('Sitters');
    await app.settled();
    expect(screen.queryByText(/^Get .* membership$/)).toBeNull();
    await press('Sits');
    await app.settled();
    await press('Get sitter membership');
    expect([app.scene(), app.params()]).toMatchObject([
      'AccountMembershipPlanDetails',
      { membershipType: 'housesitter' },
    ]);
  });

  test('edit mode hides the bottom navigation, ends with the back button or a press on a tab, and clears the selection', async () => {
    for (const name of ['One', 'Two', 'Three'])
      clients.control().make.savedSearch(clients.control().member('combined'), name, {});
    const app = await showTabbedSearch('combined', 'saved');
    const tabsShown = () => app.dispatched(actions.app.toggleBottomNavigation).at(-1)?.data.visible;

    await press('Edit');
    await press('One');
    expect(tabsShown()).toBe(false);
    await press('Saved');
    await app.settled();
    expect(tabsShown()).toBe(true);

    const listen = jest.spyOn(backButton, 'listen');
    await press('Edit');
    await press('Two');
    const stack = app.stack();
    await act(() => void listen.mock.lastCall?.[0]());
    expect(screen.queryByText('Cancel')).toBeNull();
    expect([tabsShown(), app.stack()]).toEqual([true, stack]);

    await press('Edit');
    expect(screen.getByRole('button', { name: 'Delete' })).toBeDisabled();
    await press('Three');
    await press('Two');
    await press('Delete');
    await app.settled();
    expect(
      clients
        .control()
        .member('combined')
        .savedSearches.map(({ name }) => name),
    ).toEqual(['One']);
    expect([screen.queryByText('Two'), tabsShown()]).toEqual([null, true]);
  });

  test('edit mode leaves the bottom navigation hidden if the search has opened over a web page', async () => {
    clients.control().make.savedSearch(clients.control().member('combined'), 'One', {});
    const app = await showTabbedSearch('combined', 'saved', 'fadeSlide');
    await press('Edit');
    await press('Cancel');
    expect(app.dispatched(actions.app.toggleBottomNavigation)).toEqual([]);
  });
});

test('sitters are shown in pairs, and one who is on two pages only once', () => {
  expect(inPairs(['1', '2', '2', '3', '1'].map((id) => ({ id })))).toEqual([
    ['1', '2'],
    ['3', undefined],
  ]);
});

test('a saved search without a place searches everywhere, even after one with a place', async () => {
  const app = await showScene('SavedSearch', {}, { clients, member: 'sitter@example.com' });
  await app.settled();
  for (const name of ['Anywhere in England', 'Cats by the sea']) {
    await press(name);
    await app.settled();
    await app.dispatch(actions.app.navigation.back());
  }
  const isInEngland = clients
    .control()
    .requests.entries()
    .filter(({ path }) => path === LISTINGS)
    .map(({ query }) => /england/.test(JSON.stringify(query)));
  expect([isInEngland.includes(true), isInEngland.at(-1)]).toEqual([true, false]);
});

test('a long press deletes a saved search after a confirmation', async () => {
  jest.replaceProperty(AppConfig, 'isIOS', false);
  const app = await showScene('SavedSearch', {}, { clients, member: 'sitter@example.com' });
  await app.settled();
  await userEvent.longPress(screen.getByText('Cats by the sea'));
  await press('Cancel');
  await userEvent.longPress(screen.getByText('Anywhere in England'));
  await press('Delete');
  await app.settled();
  expect(
    clients
      .control()
      .member('sitter')
      .savedSearches.map(({ name }) => name),
  ).toEqual(['Cats by the sea']);
});

describe("a group's results", () => {
  const found = (searchType: string, results: object[]) =>
    success(settings.search.loadListings, { results, total: results.length }, { id: searchType, searchType });
  const home = (id: string, title: string) => ({
    id,
    title,
    user: { id, firstName: 'Ada', isActive: false },
  });

  test('stored results are shown without duplicates, and only the counts for the filter page are loaded', async () => {
    const after = [found('beach', [home('1', 'Dunes'), home('2', 'Cliffs'), home('1', 'Dunes')])];
    const app = await showScene('SearchListings', { searchType: 'beach' }, { after });
    expect(screen.getAllByText(/Dunes|Cliffs/)).toHaveLength(2);
    expect(app.dispatched(search.searchListings)).toMatchObject([{ facetsOnly: true }]);

    // A card doesn't open if the owner's membership isn't active.
    await press('Dunes');
    expect(app.scene()).toBe('SearchListings');
    await press('Map');
    expect([app.scene(), app.events().at(-1)]).toEqual(['SearchMap', 'Opened Listings Search Map View']);
  });

  test('without a search type, the results are those of the main search', async () => {
    await showScene('SearchListings', {}, { after: [found('default', [home('1', 'Dunes')])] });
    expect(screen.getByText('Dunes')).toBeVisible();
  });
});
