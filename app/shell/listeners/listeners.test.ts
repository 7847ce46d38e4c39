import { AppState, type AppStateStatus } from 'react-native';
import { legacy_createStore as createStore, type UnknownAction } from 'redux';
import { actions, actionsSettings, settings } from '../../actions/actions';
import { areLoadsInvalidatedSince } from '../../actions/requests/invalidation';
import { AppConfig } from '../../config/AppConfig';
import { listenForBack } from '../../hooks/useBackPress';
import { toISODate } from '../../model/dates';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import { appleSignIn } from '../../platform/appleSignIn';
import { backButton } from '../../platform/backButton';
import type { BackPressHandler } from '../../platform/backButton/types';
import { links } from '../../platform/links';
import { networkState } from '../../platform/networkState';
import { pushNotifications } from '../../platform/pushNotifications';
import { createRootReducer } from '../../store/root';
import { type ActionKind, actionsOfType } from '../../testing/actionsOfType';
import { success } from '../../testing/stateAfter';
import type { AppStore } from '../configureStore';
import { navigationReducer } from '../navigation/navigationReducer';
import { endRevokedSession } from './appleCredential';
import { goBackOnPress } from './backPresses';
import { updateBottomBar } from './bottomBar';
import { followConnection } from './connection';
import { endCustomerSessionOnReturn } from './customerSession';
import { receiveLinks } from './deepLinks';
import { showErrors } from './errors';
import { receivePushes } from './pushes';
import { renewOnReturn } from './sessionRenewal';

const { app } = actions;
const { navigate, navigateReset, modal, modalNavigate, modalFade, back, finish, reset } = app.navigation;

/** A store without workflows, and the actions that were dispatched to it. */
function startStore(...first: UnknownAction[]) {
  const reducer = createRootReducer({ navigation: navigationReducer }, true);
  const seen: UnknownAction[] = [];
  const store = createStore((state: ReturnType<typeof reducer> | undefined, action) => {
    seen.push(action);
    return reducer(state, action);
  }) as unknown as AppStore;
  for (const action of first) store.dispatch(action);
  return {
    store,
    dispatched: <Action extends UnknownAction>(kind: ActionKind<Action>) => actionsOfType(seen, kind),
  };
}

afterEach(() => jest.restoreAllMocks());

describe('the bottom bar', () => {
  function startOwner() {
    const { store } = startStore(navigate({ scene: 'AppOwnerCombinedRoot' }));
    updateBottomBar(store);
    return {
      isShownAfter(...steps: UnknownAction[]) {
        for (const step of steps) store.dispatch(step);
        return store.getState().app.app.bottomNavigationVisible;
      },
    };
  }

  test.each([
    ['is visible with a scene that slides in', navigate({ scene: 'Account' }), true],
    ['is hidden by a scene that slides over it', modalNavigate({ scene: 'Account' }), false],
    ['is hidden by a scene that slides in from below', modal({ scene: 'Account' }), false],
  ])('%s', (_rule, action, isShown) => {
    const { isShownAfter } = startOwner();
    expect(isShownAfter(action)).toBe(isShown);
    expect(isShownAfter(back())).toBe(true);
  });

  test('stays as it was when a scene replaces another', () => {
    for (const opening of [
      navigateReset({ scene: 'Notifications' }),
      modalFade({ scene: 'Notifications' }),
    ]) {
      expect(startOwner().isShownAfter(opening)).toBe(true);
      expect(startOwner().isShownAfter(modal({ scene: 'Account' }), opening)).toBe(false);
    }
  });

  test('is hidden on agreement pages, whatever their transition', () => {
    const params = { membershipType: 'homeowner' } as const;
    expect(startOwner().isShownAfter(modalFade({ scene: 'CodeOfConduct', params }))).toBe(false);
  });

  test('is hidden in a conversation, also after going back to it', () => {
    const params = {
      contactType: 'sitter',
      ownerId: '1',
      sitterId: '2',
      listingId: '3',
      profileId: '4',
    } as const;
    const { isShownAfter } = startOwner();
    expect(isShownAfter(navigateReset({ scene: 'Conversation', params }))).toBe(false);
    expect(isShownAfter(navigate({ scene: 'Account' }))).toBe(true);
    expect(isShownAfter(back())).toBe(false);
    expect(isShownAfter(back())).toBe(true);
  });

  test('stays hidden after a scene has hidden it, until another scene comes on top', () => {
    const { isShownAfter } = startOwner();
    AppConfig.skipNavigationChange = true;
    expect(isShownAfter(app.toggleBottomNavigation({ data: { visible: false } }))).toBe(false);
    expect(isShownAfter(app.showToastMessage({ data: { message: 'Saved' } }))).toBe(false);
    expect(isShownAfter(reset('Account'))).toBe(true);
  });
});

describe("the phone's back button", () => {
  const handlers: BackPressHandler[] = [];
  const press = () => handlers.toReversed().some((handle) => handle());

  beforeEach(() => jest.useFakeTimers());

  function startOn(...scenes: ('Account' | 'Notifications')[]) {
    jest.spyOn(backButton, 'listen').mockImplementation((handler) => {
      handlers.push(handler);
      return () => undefined;
    });
    const { store } = startStore(navigate({ scene: 'AppOwnerCombinedRoot' }));
    for (const scene of scenes) store.dispatch(modal({ scene }));
    goBackOnPress(store);
    const stack = () => getActiveFlowRoot(store.getState().navigation).flowScene.routes;
    return {
      store,
      depth: () => stack().length,
      closeTop: () => store.dispatch(finish({ callerScene: stack().at(-1)?.key })),
    };
  }
  afterEach(() => {
    handlers.splice(0);
    jest.runAllTimers();
    jest.useRealTimers();
  });

  test('a press right after a page has closed by itself is ignored', () => {
    const { closeTop, depth } = startOn('Notifications', 'Account');
    const uncovered = jest.fn(() => true);
    closeTop();
    listenForBack(uncovered);
    // The phone was busy rendering the page below. All timers that were due meanwhile run now.
    jest.setSystemTime(Date.now() + 600);
    jest.advanceTimersToNextTimer();
    expect([press(), depth(), uncovered.mock.calls.length]).toEqual([true, 2, 0]);

    jest.advanceTimersByTime(600);
    expect([press(), depth(), uncovered.mock.calls.length]).toEqual([true, 2, 1]);
    handlers.pop();
    closeTop();
    expect([press(), depth()]).toEqual([true, 1]);
  });

  test('each press closes one scene, then goes to the first scene of the flow, then leaves the app', () => {
    const { store, depth } = startOn('Notifications', 'Account');
    expect([press(), depth(), press(), depth()]).toEqual([true, 2, true, 1]);
    store.dispatch(modal({ scene: 'Account' }));
    expect([press(), depth(), press()]).toEqual([true, 1, false]);
    store.dispatch(reset('Search'));
    expect([press(), depth(), press()]).toEqual([true, 1, false]);
  });
});

/** Returns the function that sends a change of the app's state, such as "background". */
function spyOnPhone() {
  let listen: (state: AppStateStatus) => void = () => undefined;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    listen = listener as typeof listen;
    return { remove: () => undefined };
  });
  return (state: AppStateStatus) => listen(state);
}

test.each([
  ["the session isn't renewed after 59 minutes", 'a', 59, 0],
  ['the session is renewed after 61 minutes', 'a', 61, 1],
  ['a visitor has no session to renew', '', 61, 0],
])('%s', (_what, token, minutes, count) => {
  const emit = spyOnPhone();
  const { store, dispatched } = startStore({ type: settings.session.validate.SUCCESS, data: { token } });
  renewOnReturn(store);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + minutes * 60_000);
  emit('background');
  expect(dispatched(app.renewSession)).toHaveLength(0);
  emit('active');
  expect(dispatched(app.renewSession)).toHaveLength(count);
});

/** Uses fake timers. `emit` changes the phone's connection. */
function startConnection(token: string) {
  jest.useFakeTimers();
  let emit: Parameters<typeof networkState.subscribe>[0] = () => undefined;
  jest.spyOn(networkState, 'subscribe').mockImplementation((listener) => {
    emit = listener;
    return () => undefined;
  });
  const signedIn = { type: settings.session.validate.SUCCESS, data: { token } };
  const { store, dispatched } = startStore(signedIn, navigate({ scene: 'AppOwnerCombinedRoot' }));
  followConnection(store);
  return { emit, dispatched };
}

test.each([
  ['that is stable again counts as a return', 'a', ['none', 'wifi', 'none', 'wifi', 'cellular'], 1],
  ["that drops again doesn't count as a return", 'a', ['none', 'wifi', 'none'], 0],
  ["that only changes its type doesn't count as a return", 'a', ['wifi', 'cellular'], 0],
  ['that is back loads nothing for a visitor', '', ['none', 'wifi'], 0],
])('a connection %s', (_what, token, types, count) => {
  const { emit, dispatched } = startConnection(token);
  for (const type of types) emit({ type });
  jest.runAllTimers();
  jest.useRealTimers();
  expect(dispatched(app.notifications.catchUp)).toHaveLength(count);
});

test('everything is out of date after a minute offline, even if the connection drops again before it is stable', () => {
  const { emit } = startConnection('a');
  const startedAt = Date.now();
  emit({ type: 'none' });
  jest.advanceTimersByTime(60_000);
  for (const type of ['wifi', 'none', 'wifi'] as const) emit({ type });
  jest.runAllTimers();
  jest.useRealTimers();
  expect(areLoadsInvalidatedSince(startedAt, 'other')).toBe(true);
});

test.each([
  ['not for an active member after 59 minutes', 'AppSitterRoot', 300, 59, 0],
  ['after 61 minutes', 'AppSitterRoot', 300, 61, 1],
  ['on another day', 'AppSitterRoot', 300, 30, 1],
  ['for an expired member at each return', 'AppSitterExpiredRoot', -1, 1, 1],
  ['not during the sign-up', 'SignUpRoot', -1, 61, 0],
] as const)('the account is reloaded: %s', (who, scene, expiresIn, minutes, count) => {
  const emit = spyOnPhone();
  // At 23:45 or 12:45. So only in the case "on another day" the date changes within 30 minutes.
  jest.useFakeTimers({ now: new Date(2024, 4, 1, /another day/.test(who) ? 23 : 12, 45) });
  const expiryDate = toISODate(Date.now() + expiresIn * 86_400_000);
  const { store, dispatched } = startStore(
    { type: settings.session.validate.SUCCESS, data: { token: 'a' } },
    success(settings.account.loadMembership, { membershipType: 'housesitter', expiryDate }),
    navigate({ scene }),
  );
  renewOnReturn(store);
  jest.setSystemTime(Date.now() + minutes * 60_000);
  emit('background');
  emit('active');
  expect(dispatched(app.refreshAccount)).toHaveLength(count);
  jest.useRealTimers();
});

test("a staff member's session as a customer ends at every return to the app", () => {
  const emit = spyOnPhone();
  const absences: AppStateStatus[] = ['background', 'active', 'active', 'inactive', 'active'];
  const logoutsOf = (token: string | null) => {
    const { store, dispatched } = startStore(app.settings.setOriginAuthenticationToken({ data: { token } }));
    endCustomerSessionOnReturn(store);
    absences.forEach(emit);
    return dispatched(app.logout).length;
  };
  expect(logoutsOf('staff')).toBe(2);
  expect(logoutsOf(null)).toBe(0);
});

test('withdrawing the permission for Apple signs out only a member who has signed in with Apple', () => {
  jest.replaceProperty(appleSignIn, 'isSupported', true);
  const subscribe = jest.spyOn(appleSignIn, 'onRevoked');
  const { store, dispatched } = startStore();
  endRevokedSession(store);
  const [[withdraw]] = subscribe.mock.calls;
  withdraw();
  expect(dispatched(app.logout)).toHaveLength(0);
  store.dispatch({ type: actionsSettings.app.authenticateWithApple.SUCCESS, data: { user: 'apple-7' } });
  withdraw();
  expect(dispatched(app.logout)).toHaveLength(1);
});

test('a request without a reply shows a toast, unless its sender sets `suppressError`', () => {
  const { store, dispatched } = startStore();
  showErrors(store);
  const type = actionsSettings.app.getLocation.ERROR;
  store.dispatch({ type, error: 'timeout of 15000ms exceeded' });
  store.dispatch({ type, error: 'timeout of 15000ms exceeded', suppressError: true });
  store.dispatch({ type, error: 'Out of milk' });
  expect(dispatched(app.showToastMessage).map(({ data }) => data.message)).toEqual([
    'There was an error. Please check your connection.',
    'There was an error with your request: Out of milk',
  ]);
});

test.each([
  [false, []],
  [true, ['LOCAL: {"state":"foreground"}', 'SILENT: {"state":"foreground"}']],
])('every push on iOS is dispatched; with debug output %s the toasts are %j', (debugOutput, toasts) => {
  jest.spyOn(console, 'log').mockReturnValue();
  jest.replaceProperty(AppConfig.environment, 'debugOutput', debugOutput);
  jest.spyOn(pushNotifications, 'addListener').mockImplementation((_name, listener) => {
    listener({ state: 'foreground' });
    return { remove: () => undefined };
  });
  const { store, dispatched } = startStore();
  receivePushes(store);
  expect(dispatched(app.notifications.handlePushNotification)).toHaveLength(3);
  expect(dispatched(app.showToastMessage).map(({ data }) => data.message)).toEqual(toasts);
});

test('the link that started the app is dispatched, and stored beside the push for `startFlow`', async () => {
  const url = 'https://kindlewick.example/house-and-pet-sitters/l/7';
  jest.replaceProperty(AppConfig, 'launchOptions', { state: 'background' });
  jest.spyOn(links, 'getLaunchURL').mockResolvedValue(url);
  const { store, dispatched } = startStore();
  receiveLinks(store);
  await new Promise(setImmediate);
  expect(dispatched(app.linking.linkOpened)).toMatchObject([{ data: { url, calledFromHandler: true } }]);
  expect(AppConfig.launchOptions).toEqual({ state: 'background', linkingUrl: url });
});
