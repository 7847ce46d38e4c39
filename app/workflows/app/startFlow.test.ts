import { applyMiddleware, legacy_createStore as createStore, type UnknownAction } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { actions, settings } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { perform } from '../../actions/requests/perform';
import { AppConfig, type LaunchOptions } from '../../config/AppConfig';
import type { Flow } from '../../model/navigation/flows';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import { navigationReducer } from '../../shell/navigation/navigationReducer';
import { createRootReducer } from '../../store/root';
import { watchApp } from './watchers';

const { app } = actions;

/** The store with the tasks of the app alone: what they hand over is dispatched and goes no further. */
function startApp(launchOptions: LaunchOptions = {}, plan = {}) {
  AppConfig.launchOptions = launchOptions;
  const handedOver: unknown[] = [];
  const opening = [app.linking.linkOpened().type, app.notifications.notificationReceived().type];
  const record = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    const { type, data } = action as AppAction;
    if (opening.includes(type)) handedOver.push(data);
    return next(action);
  };
  const sagas = createSagaMiddleware();
  const store = createStore(
    createRootReducer({ navigation: navigationReducer }, true),
    applyMiddleware(sagas, record),
  );
  sagas.run(watchApp);
  store.dispatch({ type: settings.account.loadMembership.SUCCESS, data: plan } as UnknownAction);
  return {
    handedOver,
    startFlow: (flow?: Flow) =>
      sagas.run(() => perform(app.startFlow(flow ? { flow } : undefined))).toPromise(),
    goTo: (scene: 'SignUpRoot') => store.dispatch(app.navigation.navigate({ scene })),
    flow: () => getActiveFlowRoot(store.getState().navigation).flowSceneName,
  };
}

const link = 'https://kindlewick.example/house-and-pet-sitters/l/7';
const message = { type: 'message', body: { id: 3 }, userId: 9 };

beforeEach(() => {
  AppConfig.didCheckForPermissions = true;
});
afterEach(() => {
  AppConfig.launchOptions = null;
  jest.useRealTimers();
});

test.each([
  ['an active sitter', { membershipType: 'housesitter', expiryDate: '2999-01-01' }, 'AppSitterRoot'],
  ['an expired sitter', { membershipType: 'housesitter', expiryDate: '2001-01-01' }, 'AppSitterExpiredRoot'],
  ['a combined member', { membershipType: 'combined', expiryDate: '2999-01-01' }, 'AppOwnerCombinedRoot'],
  ['a member whose plan is not known', {}, 'AppOwnerCombinedRoot'],
])('%s comes into their own flow', async (_who, plan, flow) => {
  const client = startApp({}, plan);
  await client.startFlow();
  expect(client.flow()).toBe(flow);
});

test('what opened the app is handed over once the member is in, the link first, each once', async () => {
  const client = startApp({ linkingUrl: link, payload: message, state: 'background' });
  await client.startFlow('SignUpRoot');
  await client.startFlow('PoliciesAgreementRoot');
  expect(client.handedOver).toEqual([]);
  await client.startFlow('AppPartialRoot');
  await client.startFlow('AppPartialRoot');
  expect(client.handedOver).toEqual([{ url: link }, { ...message, state: 'background' }]);
});

test.each([{ payload: { type: 'system-appupdate' } }, { customKeys: { type: 'system-appupdate' } }])(
  'the agreements let only news of the app itself pass: %j',
  async (launchOptions) => {
    const client = startApp({ customKeys: { type: 'offer' } });
    await client.startFlow('PoliciesAgreementRoot');
    expect(client.handedOver).toEqual([]);
    AppConfig.launchOptions = launchOptions;
    await client.startFlow('PoliciesAgreementRoot');
    expect(client.handedOver).toEqual([
      expect.objectContaining(launchOptions.customKeys ? launchOptions : launchOptions.payload),
    ]);
  },
);

test('a link tapped while the phone is checked opens before the flow has started', async () => {
  jest.useFakeTimers();
  AppConfig.didCheckForPermissions = false;
  const client = startApp();
  const started = client.startFlow('AppPartialRoot');
  AppConfig.launchOptions = { linkingUrl: link };
  await jest.advanceTimersByTimeAsync(2400);
  expect(client.handedOver).toEqual([]);
  await jest.advanceTimersByTimeAsync(200);
  await started;
  expect(client.handedOver).toEqual([{ url: link }]);
});

test('agreement pages of a member who signs up stay in the sign-up flow', async () => {
  const client = startApp();
  client.goTo('SignUpRoot');
  await client.startFlow('PoliciesAgreementRoot');
  expect(client.flow()).toBe('SignUpRoot');
});

test('a forced upgrade comes once before the flow of a registered member', async () => {
  AppConfig.forcePartialUpgradeScene = true;
  const client = startApp();
  await client.startFlow('AppPartialRoot');
  expect([client.flow(), AppConfig.nextFlow]).toEqual(['UpgradeRoot', 'AppPartialRoot']);
  await client.startFlow('AppPartialRoot');
  expect(client.flow()).toBe('AppPartialRoot');
});
