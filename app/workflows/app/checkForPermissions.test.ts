/*
 * Runs the permission saga on fake timers against a client whose store already holds member 42.
 * The mocked calls of `marketingCloud` put their keys into `keys`, so a test can see who was
 * registered and how often.
 */
import { actions, settings } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { marketingCloud } from '../../platform/marketingCloud';
import { type Client, startWatcher } from '../../testing/client';
import { success } from '../../testing/stateAfter';
import { checkForPermissions } from './checkForPermissions';
import { watchApp } from './watchers';

const { app } = actions;
const member = success(settings.account.load, { id: 42, details: {}, settings: {}, membershipPlan: {} });

const countLocationRequests = (client: Client) => client.dispatched(app.getLocation).length;
let keys: string[];

beforeEach(() => {
  jest.useFakeTimers();
  // This flag is kept on the shared `AppConfig`, not in the store, so a new client doesn't reset
  // it. If it stayed true, the saga would return at once.
  AppConfig.didCheckForPermissions = false;
  keys = [];
  // The saga calls one of these two, depending on the platform, so both feed the same list.
  for (const call of ['identify', 'setContactKey'] as const) {
    jest.spyOn(marketingCloud, call).mockImplementation((key) => void keys.push(key));
  }
});

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('requests the location and registers the member once, some seconds after the first screen', async () => {
  const client = startWatcher(watchApp, member);
  client.run(checkForPermissions);
  // One millisecond short of the saga's delay of 2500.
  await jest.advanceTimersByTimeAsync(2499);
  expect([countLocationRequests(client), keys]).toEqual([0, []]);
  await jest.advanceTimersByTimeAsync(1);
  expect([countLocationRequests(client), keys]).toEqual([1, ['S42']]);
  client.run(checkForPermissions);
  await jest.runAllTimersAsync();
  expect(countLocationRequests(client)).toBe(1);
});

test('registers nobody while staff work as a customer, and runs for the next member after a logout', async () => {
  const token = app.settings.setOriginAuthenticationToken({ data: { token: 'staff' } });
  startWatcher(watchApp, member, token).run(checkForPermissions);
  await jest.runAllTimersAsync();
  expect([keys, AppConfig.didCheckForPermissions]).toEqual([[], true]);

  AppConfig.didCheckForPermissions = false;
  const client = startWatcher(watchApp, member);
  client.run(checkForPermissions);
  // The logout falls within the delay, so the saga finds no id afterwards and leaves the flag
  // false for the next member.
  client.store.dispatch(app.logout());
  await jest.runAllTimersAsync();
  expect([keys, AppConfig.didCheckForPermissions]).toEqual([[], false]);
});
