import { act, screen, userEvent } from '@testing-library/react-native';
import { actions } from '../actions/actions';
import type { ParamsOf } from '../model/navigation/params';
import type { SceneName } from '../model/navigation/scenes';
import { type ListState, lists } from '../selectors/lists';
import { selectors } from '../selectors/selectors';
import { reloadAfterAbsence } from '../shell/listeners/absences';
import type { RootState } from '../store/types';
import { clientsForTests } from '../testing/client';
import { type PreparedPair, preparePair } from '../testing/marketplace';
import { showScene } from '../testing/showScene';
import { Carousel } from '../widgets/Carousel';
import { FlatListWithHeaderView } from '../widgets/FlatListWithHeaderView';
import { taskDone } from '../workflows/taskActions';

jest.mock('../widgets/Carousel', () => ({
  Carousel: jest.fn(jest.requireActual('../widgets/Carousel').Carousel),
}));

const clients = clientsForTests('crowded');
const { search } = actions.app;
const SITS = '/api/v3/search/listings/';

/** Jest has no layout, so the test calls the list's scroll handler instead of scrolling. */
function watchList() {
  const renderSpy = jest.spyOn(FlatListWithHeaderView.prototype, 'render');
  const props = () => renderSpy.mock.contexts.at(-1)?.props as FlatListWithHeaderView<unknown>['props'];
  return { props, reachEnd: () => act(() => props().onScrolledToBottom?.()) };
}

const createMessages = ({ make, owner }: PreparedPair) =>
  Array.from({ length: 30 }, (_, minutesAgo) => {
    const sitter = make.sitter({ name: `Nr${minutesAgo} Reed` });
    make.profile(sitter);
    make.message(owner, sitter, { by: 'sitter', body: 'Hello', minutesAgo });
    return sitter;
  });

type Case = {
  member: 'owner' | 'sitter';
  scene: SceneName;
  params?: ParamsOf<SceneName>;
  given?: (pair: PreparedPair) => void;
  path: string;
  list: (state: RootState) => ListState;
};

const LISTS: Record<string, Case> = {
  sits: {
    member: 'sitter',
    scene: 'SitterSearchListings',
    path: SITS,
    list: (state) => lists.listings(state, 'default'),
  },
  sitters: {
    member: 'owner',
    scene: 'Search',
    params: { focusedTab: 'sitters' },
    path: '/api/v3/search/profiles/',
    list: (state) => lists.profiles(state, 'default'),
  },
  'favourite sits': {
    member: 'sitter',
    scene: 'Favourites',
    given({ make, sitter }) {
      sitter.favourites.sitter = make.marketplace.listings
        .where(({ publishedDate }) => Boolean(publishedDate))
        .slice(0, 120)
        .map(({ id }) => id);
    },
    path: `${SITS}favourites/`,
    list: lists.favouriteListings,
  },
  inbox: {
    member: 'owner',
    scene: 'Conversations',
    given: createMessages,
    path: '/api/v3/messages/',
    list: lists.inbox,
  },
  archive: {
    member: 'owner',
    scene: 'Conversations',
    params: { section: 'archive' },
    given(pair) {
      for (const sitter of createMessages(pair)) pair.make.archive(pair.owner, sitter, 'owner');
    },
    path: '/api/v3/messages/archived/',
    list: lists.archive,
  },
  notifications: {
    member: 'sitter',
    scene: 'Notifications',
    given({ make, sitter, home }) {
      for (let nth = 0; nth < 40; nth += 1) make.notification(sitter, 'favourite-newdates', { about: home });
    },
    path: '/api/v3/notifications/',
    list: lists.notifications,
  },
};

test.each(Object.entries(LISTS))(
  'if a further page of the %s fails, "Try again" requests that page, not the first one',
  async (_name, { member, scene, params = {}, given, path, list }) => {
    given?.(preparePair(clients.control()));
    const { props, reachEnd } = watchList();
    const app = await showScene(scene, params, { clients, member: `${member}@example.com` });
    if (scene === 'Search') await app.dispatch(taskDone(actions.app.getLocation()));
    await app.settled();
    const results = () => list(app.state()).results;
    const first = results();
    expect(first.length).toBeGreaterThanOrEqual(10);

    const release = clients.control().fail({ path, effect: 'refuse', status: 500, delay: 60_000 });
    clients.control().requests.clear();
    await reachEnd();
    expect(props().nextPage).toBe('loading');
    await reachEnd();
    const pageRequests = () =>
      clients
        .control()
        .requests.entries()
        .filter((request) => request.path === path);
    while (!pageRequests().length) await act(() => new Promise(setImmediate));
    release();
    await app.settled();
    expect([props().loadState, props().nextPage, results()]).toEqual(['ready', 'failed', first]);

    await userEvent.press(screen.getByText('Try again'));
    await app.settled();
    expect(results().slice(0, first.length)).toEqual(first);
    expect(results().length).toBeGreaterThan(first.length);
    expect(props().nextPage).toBeUndefined();
    expect(pageRequests()).toHaveLength(2);
  },
);

test.each([true, false])(
  'an hour after its reply, a search is repeated when the member returns, unless a second page has loaded (%s)',
  async (hasSecondPage) => {
    const { props, reachEnd } = watchList();
    const app = await showScene('SitterSearchListings', {}, { clients, member: 'sitter@example.com' });
    await app.settled();
    if (hasSecondPage) await reachEnd();
    await app.settled();
    clients.control().requests.clear();
    const countSearches = () => clients.requests().filter((request) => request === `GET ${SITS}`).length;
    const returnAfter = async (minutes: number) => {
      jest.useFakeTimers({
        now: Date.now() + minutes * 60_000,
        doNotFake: ['setImmediate', 'setTimeout', 'nextTick'],
      });
      await act(async () => reloadAfterAbsence(app.store, Date.now() - 31_000));
      // The results stay on the screen until the new ones come.
      expect(props()).toMatchObject({ loadState: 'ready', nextPage: undefined });
      await app.settled();
    };
    await returnAfter(58);
    expect(countSearches()).toBe(0);
    await returnAfter(4);
    expect(countSearches() > 0).toBe(!hasSecondPage);
    jest.useRealTimers();
  },
);

test('the next page of favourites starts after the last favourite that is still in the list', async () => {
  const { member, scene, given } = LISTS['favourite sits'];
  given?.(preparePair(clients.control()));
  const { reachEnd } = watchList();
  const app = await showScene(scene, {}, { clients, member: `${member}@example.com` });
  await app.settled();
  const favourites = () => app.state().api.search.favourites.listings;
  const id = String(favourites().results.at(-1));
  await app.dispatch(actions.api.sitter.removeFavourite({ data: { id } }));
  await app.settled();
  await reachEnd();
  await app.settled();
  expect(favourites().results).toHaveLength(favourites().total ?? 0);
});

test('a further page that arrives after a new search has begun is dropped', async () => {
  const { props, reachEnd } = watchList();
  const app = await showScene('SitterSearchListings', {}, { clients, member: 'sitter@example.com' });
  await app.settled();
  const shown = () => [props().loadState, lists.listings(app.state(), 'default').results.length];
  const control = clients.control();
  control.fail({ path: SITS, effect: 'late', delay: 300, times: 1 });
  await reachEnd();

  const place = {
    featureClass: 'A',
    featureCode: 'ADM1',
    countrySlug: 'united-kingdom',
    admin1Slug: 'england',
  };
  const stopFailing = control.fail({ path: SITS, effect: 'refuse', status: 500 });
  await app.dispatch(
    search.updateSearchListingFiltersLocation({
      skipBackNavigation: true,
      data: { id: 'default', searchType: 'default', place },
    }),
  );
  expect(props().loadState).toBe('loading');
  await app.settled();
  expect(props().loadState).toBe('failed');

  stopFailing();
  await userEvent.press(screen.getByText('Try again'));
  await app.settled();
  expect(shown()).toEqual(['ready', 100]);
  const regions = selectors.getSearchListings(app.state()).map(({ location }) => location?.admin1Slug);
  expect(new Set(regions)).toEqual(new Set(['england']));
});

test('reaching the end of the row of applications requests the next page, and again after an error', async () => {
  const { make, home, sitter } = preparePair(clients.control());
  for (let week = 0; week < 15; week += 1)
    make.application(make.sit(home, { from: 7 * week + 20, to: 7 * week + 23 }), sitter);
  const app = await showScene('Dashboard', {}, { clients, member: 'sitter@example.com' });
  await app.settled();
  const countApplications = () => lists.applications(app.state()).results.length;
  const reachEnd = async () => {
    const row = jest.mocked(Carousel).mock.calls.findLast(([{ label }]) => label === 'Your applications');
    await act(() => row?.[0].onSwipeEnd?.(9, true));
    await app.settled();
  };
  expect(countApplications()).toBe(10);
  clients.control().fail({ path: '/api/v3/sitter/applications/', effect: 'refuse', status: 500, times: 1 });
  await reachEnd();
  expect(countApplications()).toBe(10);
  await reachEnd();
  expect(countApplications()).toBeGreaterThan(10);
});
