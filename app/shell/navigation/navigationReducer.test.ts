import { actions } from '../../actions/actions';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import { navigationReducer } from './navigationReducer';

const { navigate, navigateReset, navigateTo, modalNavigate, modalPush, modalFade, back, reset, popup } =
  actions.app.navigation;

type Action = Parameters<typeof navigationReducer>[1];
type State = ReturnType<typeof navigationReducer>;

const run = (state: State | undefined, ...steps: Action[]) =>
  steps.reduce<State>(navigationReducer, state ?? navigationReducer(undefined, { type: 'start' }));
const stackOf = (state: State) => getActiveFlowRoot(state).flowScene.routes;
const names = (state: State) => stackOf(state).map(({ routeName }) => routeName);

/** An owner's home with scenes over it whose keys are their own names. */
const home = run(
  undefined,
  navigate({ scene: 'AppOwnerCombinedRoot' }),
  ...(['Listings', 'Listing', 'Conversations', 'Conversation'] as const).map((scene) =>
    modalNavigate({ scene, key: scene, params: { listingId: 7 } }),
  ),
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
  [
    'an open scene comes back, all above it closes',
    navigate({ scene: 'Listing' }),
    'Dashboard Listings Listing',
  ],
  ['scenes of one name differ by key', modalNavigate({ scene: 'Listing', key: 'Other' }), `${all} Listing`],
  ['a push always opens a new scene', modalPush({ scene: 'Conversation' }), `${all} Conversation`],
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

test.each<[string, Action]>([
  ['a scene that nobody draws', popup()],
  ['back to an unknown key', back('Gone')],
  ['back from the bottom', back(stackOf(home)[0].key)],
  ['the scene on top, without params', navigateTo({ scene: 'Conversation' })],
  ['the flow that is active', navigate({ scene: 'AppOwnerCombinedRoot' })],
  ['a reset to a scene of another flow', reset('Intro')],
  ['any other action', { type: 'other' }],
])('%s changes nothing', (_what, action) => {
  expect(run(home, action)).toBe(home);
});

test('a scene that is open takes over new params and keeps the others', () => {
  const [, listings] = stackOf(run(home, navigate({ scene: 'Listings', params: { tab: 'past' } })));
  expect(listings).toEqual({
    key: 'Listings',
    routeName: 'Listings',
    params: { listingId: 7, tab: 'past', transition: 'slideFromRight' },
  });
});

test('a flow that was left starts anew, and none of its keys comes back', () => {
  const again = run(
    home,
    navigate({ scene: 'Initializing' }),
    navigate({ scene: 'AppOwnerCombinedRoot' }),
    modalPush({ scene: 'Listings' }),
    modalPush({ scene: 'Listing' }),
  );
  expect(names(again)).toEqual(['Dashboard', 'Listings', 'Listing']);
  const before = stackOf(home).map(({ key }) => key);
  expect(stackOf(again).filter(({ key }) => before.includes(key))).toEqual([]);
});

test('a scene that the active flow lacks opens in the first flow that has it', () => {
  const state = run(undefined, navigate({ scene: 'WebView' }));
  expect(getActiveFlowRoot(state).flowSceneName).toBe('SignUpRoot');
  expect(names(state)).toEqual(['Intro', 'WebView']);
});
