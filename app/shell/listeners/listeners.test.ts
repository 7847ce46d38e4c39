import { AppState, type AppStateStatus } from 'react-native';
import { legacy_createStore as createStore, type UnknownAction } from 'redux';
import { actions, actionsSettings, settings } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { listenForBack } from '../../hooks/useBackPress';
import { toISODate } from '../../model/dates';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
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

/** A store without workflows, and all that was dispatched to it. */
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
    ['shows with a scene that slides in', navigate({ scene: 'Account' }), true],
    ['hides behind a scene that slides over it', modalNavigate({ scene: 'Account' }), false],
    ['hides behind one that rises', modal({ scene: 'Account' }), false],
  ])('%s', (_rule, action, isShown) => {
    const { isShownAfter } = startOwner();
    expect(isShownAfter(action)).toBe(isShown);
    expect(isShownAfter(back())).toBe(true);
  });

  test('stays as it was with a scene that takes the place of another', () => {
    for (const opening of [
      navigateReset({ scene: 'Notifications' }),
      modalFade({ scene: 'Notifications' }),
    ]) {
      expect(startOwner().isShownAfter(opening)).toBe(true);
      expect(startOwner().isShownAfter(modal({ scene: 'Account' }), opening)).toBe(false);
    }
  });

  test('never covers the button of an agreement that comes over a scene with the bar', () => {
    const params = { membershipType: 'homeowner' } as const;
    expect(startOwner().isShownAfter(modalFade({ scene: 'CodeOfConduct', params }))).toBe(false);
  });

  test('never covers a conversation, also on the way back to it', () => {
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

  test('stays hidden by the scene itself until another scene comes on top', () => {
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

  test('a press meant for a page that has just closed by itself closes no other, and leaves no scene', () => {
    const { closeTop, depth } = startOn('Notifications', 'Account');
    const uncovered = jest.fn(() => true);
    closeTop();
    listenForBack(uncovered);
    // The phone was busy drawing the page below, and whatever was due meanwhile has its turn now.
    jest.setSystemTime(Date.now() + 600);
    jest.advanceTimersToNextTimer();
    expect([press(), depth(), uncovered.mock.calls.length]).toEqual([true, 2, 0]);

    jest.advanceTimersByTime(600);
    expect([press(), depth(), uncovered.mock.calls.length]).toEqual([true, 2, 1]);
    handlers.pop();
    closeTop();
    expect([press(), depth()]).toEqual([true, 1]);
  });

  test('several in a row close as many, and one leaves what was opened or chosen by mistake', () => {
    const { store, depth } = startOn('Notifications', 'Account');
    expect([press(), depth(), press(), depth()]).toEqual([true, 2, true, 1]);
    store.dispatch(modal({ scene: 'Account' }));
    expect([press(), depth(), press()]).toEqual([true, 1, false]);
    store.dispatch(reset('Search'));
    expect([press(), depth(), press()]).toEqual([true, 1, false]);
  });
});

/** Gives the function by which the phone tells whether the app is in front. */
function spyOnPhone() {
  let listen: (state: AppStateStatus) => void = () => undefined;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    listen = listener as typeof listen;
    return { remove: () => undefined };
  });
  return (state: AppStateStatus) => listen(state);
}

test.each([
  ['a member back after 59 minutes needs no new token', 'a', 59, 0],
  ['after 61 minutes it is renewed', 'a', 61, 1],
  ['a visitor has none', '', 61, 0],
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

test.each([
  ['that comes back is a return, once it is steady', 'a', ['none', 'wifi', 'none', 'wifi', 'cellular'], 1],
  ['that goes again is none', 'a', ['none', 'wifi', 'none'], 0],
  ['that was never gone is none', 'a', ['wifi', 'cellular'], 0],
  ['means nothing to a visitor', '', ['none', 'wifi'], 0],
])('a line %s', (_what, token, types, count) => {
  jest.useFakeTimers();
  let emit: Parameters<typeof networkState.subscribe>[0] = () => undefined;
  jest.spyOn(networkState, 'subscribe').mockImplementation((listener) => {
    emit = listener;
    return () => undefined;
  });
  const signedIn = { type: settings.session.validate.SUCCESS, data: { token } };
  const { store, dispatched } = startStore(signedIn, navigate({ scene: 'AppOwnerCombinedRoot' }));
  followConnection(store);
  for (const type of types) emit({ type });
  jest.runAllTimers();
  jest.useRealTimers();
  expect(dispatched(app.notifications.catchUp)).toHaveLength(count);
});

test.each([
  ['an active member back after 59 minutes', 'AppSitterRoot', 300, 59, 0],
  ['after 61 minutes', 'AppSitterRoot', 300, 61, 1],
  ['on another day', 'AppSitterRoot', 300, 30, 1],
  ['whoever is shut out, at each return', 'AppSitterExpiredRoot', -1, 1, 1],
  ['whoever is still on the way in', 'SignUpRoot', -1, 61, 0],
] as const)('the account is asked for: %s', (who, scene, expiresIn, minutes, count) => {
  const emit = spyOnPhone();
  // Half an hour is the last of its day, or isn't.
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

test('a staff member is themselves again after every absence', () => {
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

test('every request without an answer is told, unless its sender tells it', () => {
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
])('every push on iOS is handed on; with debug output %s the toasts are %j', (debugOutput, toasts) => {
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

test('the link that started the app is told, and kept beside the push for the start of a flow', async () => {
  const url = 'https://kindlewick.example/house-and-pet-sitters/l/7';
  jest.replaceProperty(AppConfig, 'launchOptions', { state: 'background' });
  jest.spyOn(links, 'getLaunchURL').mockResolvedValue(url);
  const { store, dispatched } = startStore();
  receiveLinks(store);
  await new Promise(setImmediate);
  expect(dispatched(app.linking.linkOpened)).toMatchObject([{ data: { url, calledFromHandler: true } }]);
  expect(AppConfig.launchOptions).toEqual({ state: 'background', linkingUrl: url });
});
