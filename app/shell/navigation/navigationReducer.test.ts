import { actions } from '../../actions/actions';
import { NAVIGATE } from '../../actions/app/navigation';
import { openWebPage } from '../../actions/everyday';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import type { ParamsOf } from '../../model/navigation/params';
import { webPages } from '../../model/webPages';
import { navigationReducer } from './navigationReducer';

const { navigate, navigateReset, modalNavigate, modalPush, modalFade, back, reset, popup, finish } =
  actions.app.navigation;

type Action = Parameters<typeof navigationReducer>[1];
type State = ReturnType<typeof navigationReducer>;

const run = (state: State | undefined, ...steps: Action[]) =>
  steps.reduce<State>(navigationReducer, state ?? navigationReducer(undefined, { type: 'start' }));
const stackOf = (state: State) => getActiveFlowRoot(state).flowScene.routes;
const names = (state: State) => stackOf(state).map(({ routeName }) => routeName);

const listing = { scene: 'Listing', params: { id: 7 } } as const;
const conversation = {
  scene: 'Conversation',
  params: { contactType: 'sitter', ownerId: 1, sitterId: 2, profileId: 3, listingId: 7 },
} as const;

/** An owner's home with scenes over it whose keys are their own names. */
const home = run(
  undefined,
  navigate({ scene: 'AppOwnerCombinedRoot' }),
  modalNavigate({ scene: 'Listings', key: 'Listings' }),
  modalNavigate({ ...listing, key: 'Listing' }),
  modalNavigate({ scene: 'Conversations', key: 'Conversations' }),
  modalNavigate({ ...conversation, key: 'Conversation' }),
);

test('the app starts in its loader', () => {
  const start = run(undefined);
  expect(getActiveFlowRoot(start)).toMatchObject({
    flowSceneName: 'Initializing',
    flowRootSceneName: 'Loader',
  });
});

const all = 'Dashboard Listings Listing Conversations Conversation';

test.each<[string, Action, string]>([
  ['a new scene opens on top', navigate({ scene: 'Account' }), `${all} Account`],
  ['an open scene comes back, all above it closes', navigate(listing), 'Dashboard Listings Listing'],
  ['scenes of one name differ by key', modalNavigate({ ...listing, key: 'Other' }), `${all} Listing`],
  ['a push always opens a new scene', modalPush(conversation), `${all} Conversation`],
  ['back closes the top', back(), 'Dashboard Listings Listing Conversations'],
  ['back by key closes all from that scene on', back('Listing'), 'Dashboard Listings'],
  ['reset leaves one scene', reset('Account'), 'Account'],
  [
    'a reset by navigating replaces its caller',
    navigateReset({ scene: 'Account', key: 'Listing' }),
    'Dashboard Listings Account',
  ],
  [
    '… returns to itself below its caller',
    navigateReset({ scene: 'Listings', key: 'Conversation' }),
    'Dashboard Listings',
  ],
  [
    '… opens on top when its caller is gone',
    navigateReset({ scene: 'Account', key: 'Gone' }),
    `${all} Account`,
  ],
  ['a fade replaces nothing', modalFade({ scene: 'Account' }), `${all} Account`],
  [
    '… unless its params say what',
    modalFade({ scene: 'Account', params: { key: 'Listings' } }),
    'Dashboard Account',
  ],
])('%s', (_rule, action, expected) => {
  expect(names(run(home, action)).join(' ')).toBe(expected);
});

test.each([
  ['goes from the top', [], undefined, ''],
  ['goes from beneath another page', ['Account'], undefined, 'Account'],
  ['gives way to what follows', [], 'Favourites', 'Favourites'],
  ['gives way to what follows beneath another page', ['Account'], 'Favourites', 'Favourites Account'],
  ['returns to what follows where that lies below', ['Account'], 'Listings', 'Account'],
] as const)('a flow that has done its work %s', (_, above, next, expected) => {
  const flow = run(
    home,
    modalNavigate({ scene: 'Notifications', key: 'flow' }),
    modalNavigate({ scene: 'Favourites', params: { callerScene: 'flow' } }),
    ...above.map((scene) => navigate({ scene })),
  );
  const done = run(flow, finish({ callerScene: 'flow' }, next && { scene: next }));
  const below = next === 'Listings' ? 'Dashboard Listings' : all;
  expect(names(done).join(' ')).toBe([below, expected].join(' ').trim());
  expect(run(done, finish({ callerScene: 'flow' }, next && { scene: next }))).toBe(done);
});

test.each<[string, Action]>([
  ['a scene that nobody draws', popup()],
  ['back to an unknown key', back('Gone')],
  ['back from the bottom', back(stackOf(home)[0].key)],
  ['the scene on top, without params', { type: NAVIGATE, routeName: 'Conversation' }],
  ['the flow that is active', navigate({ scene: 'AppOwnerCombinedRoot' })],
  ['a reset to a scene of another flow', reset('Intro')],
  ['any other action', { type: 'other' }],
])('%s changes nothing', (_what, action) => {
  expect(run(home, action)).toBe(home);
});

describe('a scene that is open', () => {
  const guide = (params: ParamsOf<'OwnerWelcomeGuide'>) => navigate({ scene: 'OwnerWelcomeGuide', params });
  const first = { listingId: 7, assignmentId: 1, showWelcomeMessage: false };
  const open = run(home, guide(first), navigate({ scene: 'Account' }));
  const key = stackOf(open).at(-2)?.key;
  const transition = 'slideFromRight';

  test('takes over new params and keeps the others while its ids stay', () => {
    const params = { assignmentId: '1', listingId: '7', ownerId: undefined, assignmentType: 'past' } as const;
    expect(stackOf(run(open, guide(params))).at(-1)).toMatchObject({ key, params: { ...first, ...params } });
  });

  test.each([
    [{ listingId: 7, assignmentId: 2 }],
    [{ listingId: 7 }],
    [{ listingId: 7, assignmentId: 1, ownerId: 3 }],
  ])('starts afresh in its place with the ids %j', (params) => {
    const state = run(open, guide(params));
    expect(names(state).join(' ')).toBe(`${all} OwnerWelcomeGuide`);
    expect(stackOf(state).at(-1)?.params).toEqual({ ...params, transition });
    expect(run(state, back(key))).toBe(state);
  });
});

test('the web view starts afresh for another page, without the title and the callback of the former', () => {
  const former = openWebPage(webPages.DASHBOARD, { title: 'Former', onBackPress: () => {} });
  const open = run(home, former);
  const [{ key }] = stackOf(open).slice(-1);
  expect(stackOf(run(open, former)).at(-1)?.key).toBe(key);

  const pageDetails = webPages.EXPLORE_PLANS;
  const top = stackOf(run(open, navigate({ scene: 'Account' }), openWebPage(pageDetails))).at(-1);
  expect(top?.params).toEqual({ pageDetails, transition: 'fadeSlide' });
  expect(top?.key).not.toBe(key);
});

test('a page of the web, which alone knows what is typed there, stays whatever opens after it', () => {
  const guide = openWebPage(webPages.DASHBOARD);
  const open = run(home, guide, modalNavigate(listing));
  expect(names(open).join(' ')).toBe(`${all} WebView Listing`);
  expect(names(run(open, openWebPage(webPages.EXPLORE_PLANS)))).toHaveLength(8);
  expect(stackOf(run(open, guide)).at(-1)?.key).toBe(stackOf(open).at(-2)?.key);
});

test('a flow that was left starts anew, and none of its keys comes back', () => {
  const again = run(
    home,
    navigate({ scene: 'Initializing' }),
    navigate({ scene: 'AppOwnerCombinedRoot' }),
    modalPush({ scene: 'Listings' }),
    modalPush(listing),
  );
  expect(names(again)).toEqual(['Dashboard', 'Listings', 'Listing']);
  const before = stackOf(home).map(({ key }) => key);
  expect(stackOf(again).filter(({ key }) => before.includes(key))).toEqual([]);
});

test('a scene that the active flow lacks opens in the first flow that has it', () => {
  const state = run(undefined, navigate({ scene: 'WebView', params: { pageDetails: webPages.DASHBOARD } }));
  expect(getActiveFlowRoot(state).flowSceneName).toBe('SignUpRoot');
  expect(names(state)).toEqual(['Intro', 'WebView']);
});

test('the gallery starts afresh for other photos, and not at the place of the former', () => {
  const gallery = (params: ParamsOf<'ImageGallery'>) => modalNavigate({ scene: 'ImageGallery', params });
  const state = run(
    home,
    gallery({ media: [{ id: '1' }, { id: '2' }], index: 1 }),
    gallery({ media: [{ id: '3' }] }),
  );
  expect(stackOf(state).at(-1)?.params.index).toBeUndefined();
});
