/*
 * Tests which flow opens for which member, and when the link or notification that launched the app
 * is handled. Launch options and several flags live on the shared `AppConfig`, so the tests set
 * them directly and the hooks reset some of them. `startApp` gives each test a client with a plan
 * and a view of the handled openings.
 */
import { actions, settings } from '../../actions/actions';
import { AppConfig, type LaunchOptions } from '../../config/AppConfig';
import type { Flow } from '../../model/navigation/flows';
import { startWatcher } from '../../testing/client';
import { success } from '../../testing/stateAfter';
import { watchApp } from './watchers';

const { app } = actions;

function startApp(launchOptions: LaunchOptions = {}, plan = {}) {
  AppConfig.launchOptions = launchOptions;
  const client = startWatcher(watchApp, success(settings.account.loadMembership, plan));
  const opening = [app.linking.linkOpened().type, app.notifications.notificationReceived().type];
  return {
    // Returns the data of opened links and received notifications in the order seen, so the tests
    // check order as well as number.
    handled: () => client.seen.filter(({ type }) => opening.includes(type)).map(({ data }) => data),
    // Without a flow the action names none, and the saga chooses by the member's plan.
    startFlow: (flow?: Flow) => client.perform(app.startFlow(flow ? { flow } : undefined)),
    goTo: (scene: 'SignUpRoot') => client.store.dispatch(app.navigation.navigate({ scene })),
    flow: client.flow,
  };
}

const link = 'https://kindlewick.example/house-and-pet-sitters/l/7';
const message = { type: 'message', body: { id: 3 }, userId: 9 };

beforeEach(() => {
  // Skips the permission check, which would otherwise hold up each member flow for 2.5 seconds.
  AppConfig.didCheckForPermissions = true;
});
afterEach(() => {
  AppConfig.launchOptions = null;
  jest.useRealTimers();
});

// A plan that is not known counts as neither sitter nor owner, and whoever isn't a sitter gets the
// combined flow.
test.each([
  ['an active sitter', { membershipType: 'housesitter', expiryDate: '2999-01-01' }, 'AppSitterRoot'],
  ['an expired sitter', { membershipType: 'housesitter', expiryDate: '2001-01-01' }, 'AppSitterExpiredRoot'],
  ['a combined member', { membershipType: 'combined', expiryDate: '2999-01-01' }, 'AppOwnerCombinedRoot'],
  ['a member whose plan is not known', {}, 'AppOwnerCombinedRoot'],
])('%s gets the flow of their plan', async (_who, plan, flow) => {
  const client = startApp({}, plan);
  await client.startFlow();
  expect(client.flow()).toBe(flow);
});

test('the link and the notification that launched the app are each handled once, when the member’s flow opens', async () => {
  const client = startApp({ linkingUrl: link, payload: message, state: 'background' });
  await client.startFlow('SignUpRoot');
  await client.startFlow('PoliciesAgreementRoot');
  expect(client.handled()).toEqual([]);
  // The first call handles the link, then the notification, and clears both. The second finds the
  // flow already active and only looks for an agreement page to close.
  await client.startFlow('AppPartialRoot');
  await client.startFlow('AppPartialRoot');
  expect(client.handled()).toEqual([{ url: link }, { ...message, state: 'background' }]);
});

test.each([{ payload: { type: 'system-appupdate' } }, { customKeys: { type: 'system-appupdate' } }])(
  'before the agreements are answered, only a notification about an update of the app is handled: %j',
  async (launchOptions) => {
    // This notification has another type, so it is left waiting at the agreements.
    const client = startApp({ customKeys: { type: 'offer' } });
    await client.startFlow('PoliciesAgreementRoot');
    expect(client.handled()).toEqual([]);
    AppConfig.launchOptions = launchOptions;
    await client.startFlow('PoliciesAgreementRoot');
    // The saga passes `customKeys` on under that name but spreads the fields of a payload, so the
    // expected shape differs.
    expect(client.handled()).toEqual([
      expect.objectContaining(launchOptions.customKeys ? launchOptions : launchOptions.payload),
    ]);
  },
);

test('a link tapped during the permission check opens right after it', async () => {
  jest.useFakeTimers();
  AppConfig.didCheckForPermissions = false;
  const client = startApp();
  const started = client.startFlow('AppPartialRoot');
  // Set after the flow has started, so it is found by the second look for a link, which follows
  // the permission check.
  AppConfig.launchOptions = { linkingUrl: link };
  // The check waits 2500 ms: at 2400 the link is still pending, and at 2600 it has been handled.
  await jest.advanceTimersByTimeAsync(2400);
  expect(client.handled()).toEqual([]);
  await jest.advanceTimersByTimeAsync(200);
  await started;
  expect(client.handled()).toEqual([{ url: link }]);
});

test('agreement pages of a member who signs up stay in the sign-up flow', async () => {
  const client = startApp();
  // With sign-up already active, the saga doesn't navigate to the agreement flow.
  client.goTo('SignUpRoot');
  await client.startFlow('PoliciesAgreementRoot');
  expect(client.flow()).toBe('SignUpRoot');
});

test('a forced upgrade page opens once, before the flow of a partial member', async () => {
  // The saga clears this flag before it opens the upgrade page and notes the partial flow in
  // `nextFlow`, so the second call goes straight there.
  AppConfig.forcePartialUpgradeScene = true;
  const client = startApp();
  await client.startFlow('AppPartialRoot');
  expect([client.flow(), AppConfig.nextFlow]).toEqual(['UpgradeRoot', 'AppPartialRoot']);
  await client.startFlow('AppPartialRoot');
  expect(client.flow()).toBe('AppPartialRoot');
});
