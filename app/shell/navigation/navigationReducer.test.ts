/*
 * Checks how the navigation state changes by feeding plain actions to the reducer, with no store
 * and nothing rendered. Most cases start from one shared owner's stack, run further actions on it,
 * and compare the scene names from bottom to top. Where names can't tell a reopened scene from a
 * new one, the cases compare route keys, because a new key is what mounts a scene anew. Cases in
 * which nothing may change compare the state object itself.
 */
import { actions } from '../../actions/actions';
import { NAVIGATE } from '../../actions/app/navigation';
import { openWebPage } from '../../actions/everyday';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import type { ParamsOf } from '../../model/navigation/params';
import { webPages } from '../../model/webPages';
import { navigationReducer } from './navigationReducer';

const { navigate, navigateReset, modalNavigate, modalPush, modalFade, back, reset, popup, finish } =
  actions.app.navigation;

/**
 * The reducer accepts any Redux action, so types it doesn't know, such as `start` and `other`, can
 * be run too.
 */
type Action = Parameters<typeof navigationReducer>[1];
type State = ReturnType<typeof navigationReducer>;

/**
 * Applies the steps from left to right. Without a state it begins with the reducer's initial one,
 * which the unknown type `start` brings out unchanged.
 */
const run = (state: State | undefined, ...steps: Action[]) =>
  steps.reduce<State>(navigationReducer, state ?? navigationReducer(undefined, { type: 'start' }));
const stackOf = (state: State) => getActiveFlowRoot(state).flowScene.routes;
const names = (state: State) => stackOf(state).map(({ routeName }) => routeName);

/**
 * Has no key, so `navigate(listing)` finds an open scene by name and ids. Where a key is spread
 * in, only the key decides, and an unknown key opens a second scene of the same name.
 */
const listing = { scene: 'Listing', params: { id: 7 } } as const;
const conversation = {
  scene: 'Conversation',
  params: { contactType: 'sitter', ownerId: 1, sitterId: 2, profileId: 3, listingId: 7 },
} as const;

/** An owner's flow with several open scenes. The key of each is its name. */
const home = run(
  undefined,
  navigate({ scene: 'AppOwnerCombinedRoot' }),
  modalNavigate({ scene: 'Listings', key: 'Listings' }),
  modalNavigate({ ...listing, key: 'Listing' }),
  modalNavigate({ scene: 'Conversations', key: 'Conversations' }),
  modalNavigate({ ...conversation, key: 'Conversation' }),
);

test('the app starts with the loader', () => {
  const start = run(undefined);
  expect(getActiveFlowRoot(start)).toMatchObject({
    flowSceneName: 'Initializing',
    flowRootSceneName: 'Loader',
  });
});

/**
 * The stack of `home`, from bottom to top. `Dashboard` has no step of its own: it is the scene
 * with which the owner's flow starts.
 */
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
    '`navigateReset` replaces the scene with the given key',
    navigateReset({ scene: 'Account', key: 'Listing' }),
    'Dashboard Listings Account',
  ],
  [
    '… returns to the new scene if that is open below',
    navigateReset({ scene: 'Listings', key: 'Conversation' }),
    'Dashboard Listings',
  ],
  [
    '… opens the new scene on top if no scene has the key',
    navigateReset({ scene: 'Account', key: 'Gone' }),
    `${all} Account`,
  ],
  ['`modalFade` replaces nothing', modalFade({ scene: 'Account' }), `${all} Account`],
  [
    '… unless its params contain the key of a scene',
    modalFade({ scene: 'Account', params: { key: 'Listings' } }),
    'Dashboard Account',
  ],
])('%s', (_rule, action, expected) => {
  expect(names(run(home, action)).join(' ')).toBe(expected);
});

test.each([
  ['closes on top', [], undefined, ''],
  ['closes below another page', ['Account'], undefined, 'Account'],
  ['is replaced by the next scene', [], 'Favourites', 'Favourites'],
  ['is replaced below another page', ['Account'], 'Favourites', 'Favourites Account'],
  ['returns to the next scene if that is open below', ['Account'], 'Listings', 'Account'],
] as const)('a group of pages that has finished %s', (_, above, next, expected) => {
  // Both pages belong to the group `flow`, the first by its own key, the second by its
  // `callerScene`. The scenes in `above` don't, so they must survive.
  const group = run(
    home,
    modalNavigate({ scene: 'Notifications', key: 'flow' }),
    modalNavigate({ scene: 'Favourites', params: { callerScene: 'flow' } }),
    ...above.map((scene) => navigate({ scene })),
  );
  const done = run(group, finish({ callerScene: 'flow' }, next && { scene: next }));
  // `Listings` is already open at position 1 of `home`, so finishing with it cuts the part below
  // the group back to two scenes. `Favourites` isn't open below, so there all five stay.
  const below = next === 'Listings' ? 'Dashboard Listings' : all;
  expect(names(done).join(' ')).toBe([below, expected].join(' ').trim());
  // Finishing the same group twice must do nothing, not even open `next` again: no page of the
  // group is left, so the same state object comes back.
  expect(run(done, finish({ callerScene: 'flow' }, next && { scene: next }))).toBe(done);
});

test.each<[string, Action]>([
  ["a scene that doesn't exist", popup()],
  ['back to an unknown key', back('Gone')],
  ['back from the bottom', back(stackOf(home)[0].key)],
  ['opening the scene on top without params', { type: NAVIGATE, routeName: 'Conversation' }],
  ['entering the active flow', navigate({ scene: 'AppOwnerCombinedRoot' })],
  ['a reset to a scene of another flow', reset('Intro')],
  ['any other action', { type: 'other' }],
])('%s changes nothing', (_what, action) => {
  // Compares identity, not content: an equal copy would count as a change. That is why the case
  // for the scene on top has no params, since with params the reducer builds a new route.
  expect(run(home, action)).toBe(home);
});

describe('a scene that is open', () => {
  const guide = (params: ParamsOf<'OwnerWelcomeGuide'>) => navigate({ scene: 'OwnerWelcomeGuide', params });
  const first = { listingId: 7, assignmentId: 1, showWelcomeMessage: false };
  const open = run(home, guide(first), navigate({ scene: 'Account' }));
  // `Account` lies on top, so the guide is the second from the end.
  const key = stackOf(open).at(-2)?.key;
  const transition = 'slideFromRight';

  test('merges new params if its ids are the same', () => {
    // The ids count as equal: they are compared as text, so 7 matches "7", and an undefined id is
    // ignored. `assignmentType` is no id, so it is merely merged, and `showWelcomeMessage` stays
    // from the first params.
    const params = { assignmentId: '1', listingId: '7', ownerId: undefined, assignmentType: 'past' } as const;
    expect(stackOf(run(open, guide(params))).at(-1)).toMatchObject({ key, params: { ...first, ...params } });
  });

  // Another, a missing and an additional id each make it a different record.
  test.each([
    [{ listingId: 7, assignmentId: 2 }],
    [{ listingId: 7 }],
    [{ listingId: 7, assignmentId: 1, ownerId: 3 }],
  ])('is mounted anew in its place with the ids %j', (params) => {
    const state = run(open, guide(params));
    expect(names(state).join(' ')).toBe(`${all} OwnerWelcomeGuide`);
    // An exact comparison, so it fails if `showWelcomeMessage` is carried over from the previous
    // record.
    expect(stackOf(state).at(-1)?.params).toEqual({ ...params, transition });
    // The old key is gone, so a late `back` for the previous scene must not close the new one.
    expect(run(state, back(key))).toBe(state);
  });
});

test('the web view is mounted anew for another page, without the old title and callback', () => {
  const former = openWebPage(webPages.DASHBOARD, { title: 'Former', onBackPress: () => {} });
  const open = run(home, former);
  const [{ key }] = stackOf(open).slice(-1);
  // The same page again keeps its key, and so stays mounted.
  expect(stackOf(run(open, former)).at(-1)?.key).toBe(key);

  const pageDetails = webPages.EXPLORE_PLANS;
  const top = stackOf(run(open, navigate({ scene: 'Account' }), openWebPage(pageDetails))).at(-1);
  // Fails if the former title or `onBackPress` is merged into the params of the new page.
  expect(top?.params).toEqual({ pageDetails, transition: 'fadeSlide' });
  expect(top?.key).not.toBe(key);
});

test('a web page, which may have unsaved input, stays open when another scene opens', () => {
  const webPage = openWebPage(webPages.DASHBOARD);
  const open = run(home, webPage, modalNavigate(listing));
  // `home` already has a `Listing` below the web page. Returning to it would close the page, so a
  // second one opens on top.
  expect(names(open).join(' ')).toBe(`${all} WebView Listing`);
  // Seven scenes are open, and a page with another URL becomes the eighth instead of replacing the
  // first.
  expect(names(run(open, openWebPage(webPages.EXPLORE_PLANS)))).toHaveLength(8);
  // The same URL does return to the open page, and closes the `Listing` above it.
  expect(stackOf(run(open, webPage)).at(-1)?.key).toBe(stackOf(open).at(-2)?.key);
});

test('a flow that was left starts with its first scene, and reuses no keys', () => {
  const again = run(
    home,
    navigate({ scene: 'Initializing' }),
    navigate({ scene: 'AppOwnerCombinedRoot' }),
    modalPush({ scene: 'Listings' }),
    modalPush(listing),
  );
  // Only the two pushed scenes lie on `Dashboard`; the other scenes of the flow were dropped when
  // it was left.
  expect(names(again)).toEqual(['Dashboard', 'Listings', 'Listing']);
  const before = stackOf(home).map(({ key }) => key);
  expect(stackOf(again).filter(({ key }) => before.includes(key))).toEqual([]);
});

test('a scene that the active flow does not have opens in the first flow that does', () => {
  // The loader's flow has no `WebView`, so the reducer enters `SignUpRoot` and opens the page
  // above that flow's first scene.
  const state = run(undefined, navigate({ scene: 'WebView', params: { pageDetails: webPages.DASHBOARD } }));
  expect(getActiveFlowRoot(state).flowSceneName).toBe('SignUpRoot');
  expect(names(state)).toEqual(['Intro', 'WebView']);
});

test('the gallery is mounted anew for other photos, and starts with the first', () => {
  const gallery = (params: ParamsOf<'ImageGallery'>) => modalNavigate({ scene: 'ImageGallery', params });
  const state = run(
    home,
    gallery({ media: [{ id: '1' }, { id: '2' }], index: 1 }),
    gallery({ media: [{ id: '3' }] }),
  );
  // The photo ids differ, so the new params replace the old ones. If they were merged, index 1
  // would remain and point past the only photo.
  expect(stackOf(state).at(-1)?.params.index).toBeUndefined();
});
