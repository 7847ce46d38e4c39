import { act, screen, userEvent } from '@testing-library/react-native';
import { actions, settings } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { IconButton } from '../../design/IconButton';
import type { SearchTab } from '../../model/navigation/params/search';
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

async function showHub(name: string, focusedTab?: SearchTab) {
  const app = await showScene('Search', { focusedTab }, { clients, member: `${name}@example.com` });
  await app.settled();
  expect(app.dispatched(search.searchListings).length + app.dispatched(search.searchProfiles).length).toBe(0);
  await app.dispatch(taskDone(actions.app.getLocation()));
  await app.settled();
  return app;
}

/** Nothing is laid out here, so the test scrolls through the list's properties. */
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
  test('pages are asked for one at a time, by cursor and number, until all are held', async () => {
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

  test('a page that fails leaves the rows, and is asked for again by a press', async () => {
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

  test('a new search that fails after a failed page begins at its first page again', async () => {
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

  test('pressing a heart redraws that heart, and no card or list', async () => {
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

    // A record that changes does redraw its card, and that one alone.
    const [{ id }] = selectors.getSearchListings(app.state());
    clients.control().marketplace.listings.get(id).title = 'Under a new name';
    await app.dispatch(api.search.loadListing({ data: { id } }));
    await app.settled();
    expect(screen.getByText('Under a new name')).toBeVisible();
    expect(cards).toHaveBeenCalledTimes(1);
  });

  test("on Android the back button drops the filters and closes nothing; without any it is the shell's", async () => {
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

  test('homes without dates follow the word that nothing was found', async () => {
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
    // Also while nobody knows how many there are with dates.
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

describe('the hub', () => {
  stubSprings();

  const selectedTab = () => screen.getByRole('tab', { selected: true });

  test('a tab that the member lacks means the first; a search started elsewhere turns to its own', async () => {
    const app = await showHub('owner', 'saved');
    expect(selectedTab()).toHaveTextContent('Sitters');
    expect(screen.getAllByLabelText('Save to favourites')).not.toHaveLength(0);

    await app.dispatch(search.searchListings({ data: { searchType: 'default' } }));
    await app.settled();
    expect(selectedTab()).toHaveTextContent('Sits');
    expect(app.dispatched(search.searchListings)).toHaveLength(1);
    expect(screen.queryByLabelText('Save to favourites')).toBeNull();
  });

  const inBristol = actions.app.updateLocation({ data: { latitude: 51.45, longitude: -2.59 } });

  test('sitters are searched for once more when the phone tells only later where it is', async () => {
    const app = await showHub('partial-owner');
    const center = () => selectors.getSearchProfilesFilters(app.state(), 'default').geoPoint;
    expect(center()).toBeUndefined();
    await app.dispatch(inBristol);
    expect(screen.getByRole('progressbar')).toBeOnTheScreen();
    await app.settled();
    expect(center()).toMatchObject({ latitude: 51.45 });
    await app.dispatch(actions.app.updateLocation({ data: { latitude: 51.46, longitude: -2.59 } }));
    expect(app.dispatched(search.searchProfiles)).toHaveLength(2);
  });

  test.each(['scrolls', 'goes elsewhere'])('but not for a member who meanwhile %s', async (step) => {
    const list = watchList();
    const app = await showHub('partial-owner');
    if (step === 'scrolls') list.props().onScrollBeginDrag?.({} as never);
    else await app.dispatch(actions.app.navigation.modalNavigate({ scene: 'Account' }));
    await app.dispatch(inBristol);
    if (app.scene() !== 'Search') await app.dispatch(actions.app.navigation.back());
    await app.settled();
    expect(app.dispatched(search.searchProfiles)).toHaveLength(1);
  });

  test('where no sitter lives near the phone, the tab offers those from anywhere', async () => {
    const app = await showHub('owner');
    await app.dispatch(actions.app.updateLocation({ data: { latitude: -50, longitude: -20 } }));
    await press('Sitters');
    await app.settled();
    await press('Anywhere');
    await app.settled();
    expect(screen.getAllByLabelText('Save to favourites')).not.toHaveLength(0);
  });

  test('a search that waits for a look-up does not turn back to the tab that was left', async () => {
    const app = await showHub('partial-owner');
    await app.dispatch(actions.app.updateLocation({ data: { latitude: 51.45, longitude: -2.59 } }));
    clients.control().fail({ path: '/locis/v1/nearest', effect: 'late', delay: 600 });
    await press('Sitters');
    await press('Sits');
    await app.settled();
    expect(selectedTab()).toHaveTextContent('Sits');
  });

  test('a count that fails leaves the title out, and not that of the former search in', async () => {
    const title = /accepting applications$/;
    const app = await showHub('combined');
    expect(screen.getByText(/^\d+ sits .*accepting applications$/)).toBeVisible();
    clients.control().fail({ path: LISTINGS, effect: 'refuse', status: 500 });
    const searchType = 'default-activeListingsOnly';
    await app.dispatch(api.search.loadListings({ forceReload: true, data: { id: searchType, searchType } }));
    await app.settled();
    expect(screen.getAllByLabelText('Save to favourites')).not.toHaveLength(0);
    expect(screen.queryByText(title)).toBeNull();
  });

  test('a partial sitter is asked to join among the sits, but not among the sitters', async () => {
    const app = await showHub('partial-sitter');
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

  test('edit mode hides the tabs below, ends with a tab press, and forgets what was selected', async () => {
    for (const name of ['One', 'Two', 'Three'])
      clients.control().make.savedSearch(clients.control().member('combined'), name, {});
    const app = await showHub('combined', 'saved');
    const tabsShown = () => app.dispatched(actions.app.toggleBottomNavigation).at(-1)?.data.visible;

    await press('Edit');
    await press('One');
    expect(tabsShown()).toBe(false);
    await press('Saved');
    await app.settled();
    expect(tabsShown()).toBe(true);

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
});

test('sitters stand in pairs, and one who came on two pages at the first place only', () => {
  expect(inPairs(['1', '2', '2', '3', '1'].map((id) => ({ id })))).toEqual([
    ['1', '2'],
    ['3', undefined],
  ]);
});

test('a saved search without a place searches everywhere, also after one with a place', async () => {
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

test('a long press deletes a saved search once the member has agreed', async () => {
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

  test('those held are shown, a repeated one once, and only the bars of the filter page are asked for', async () => {
    const after = [found('beach', [home('1', 'Dunes'), home('2', 'Cliffs'), home('1', 'Dunes')])];
    const app = await showScene('SearchListings', { searchType: 'beach' }, { after });
    expect(screen.getAllByText(/Dunes|Cliffs/)).toHaveLength(2);
    expect(app.dispatched(search.searchListings)).toMatchObject([{ facetsOnly: true }]);

    // These owners have no running membership.
    await press('Dunes');
    expect(app.scene()).toBe('SearchListings');
    await press('Map');
    expect([app.scene(), app.events().at(-1)]).toEqual(['SearchMap', 'Opened Listings Search Map View']);
  });

  test('without a group they are those of the main search', async () => {
    await showScene('SearchListings', {}, { after: [found('default', [home('1', 'Dunes')])] });
    expect(screen.getByText('Dunes')).toBeVisible();
  });
});
