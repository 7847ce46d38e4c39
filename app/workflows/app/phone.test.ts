/*
 * Tests the sagas that use the phone's own features: location, cookies, clipboard and share sheet.
 * The platform modules are mocked, and the actions go through `watchApp` as in the app. Many tests
 * compare which of SUCCESS and DONE appear, because a SUCCESS tells callers that the task worked,
 * while a DONE only tells them that it has ended.
 */
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { AppConfig } from '../../config/AppConfig';
import { clipboard } from '../../platform/clipboard';
import { cookies } from '../../platform/cookies';
import { location } from '../../platform/location';
import { PositionError } from '../../platform/location/types';
import { shareSheet } from '../../platform/shareSheet';
import { startWatcher } from '../../testing/client';
import { texts } from '../../texts/texts';
import { watchApp } from './watchers';

const { app } = actions;

/**
 * Starts a new client for each call, so outcomes and tracked events of an earlier run don't mix
 * with those of a later one.
 */
async function run(action: AppAction<object>) {
  const client = startWatcher(watchApp);
  await client.perform(action);
  const outcomes = (['SUCCESS', 'DONE'] as const).map((status) => action.statuses[status]);
  // An outcome is the part of the action's type after the `$`, kept in the order in which the
  // client saw it.
  return {
    outcomes: client.seen.filter(({ type }) => outcomes.includes(type)).map(({ type }) => type.split('$')[1]),
    client: client.state().app.app,
    tracked: client.dispatched(app.trackAnalyticsEvent).map(({ data }) => data),
  };
}

afterEach(() => jest.restoreAllMocks());

test('the position is stored before the SUCCESS; without a position there is only a DONE', async () => {
  const mayAsk = jest.spyOn(location, 'requestPermission').mockResolvedValue(true);
  const getPosition = jest.spyOn(location, 'getPosition').mockResolvedValue({ latitude: 51, longitude: -2 });
  const found = await run(app.getLocation());
  expect(found.outcomes).toEqual(['SUCCESS', 'DONE']);
  expect(found.client.location).toMatchObject({ latitude: 51, longitude: -2 });

  // The saga turns this rejection into a position with null coordinates and stores it. It
  // therefore isn't counted as an error, but it also gives no SUCCESS.
  getPosition.mockRejectedValue(new PositionError(2, 'No signal'));
  const lost = await run(app.getLocation());
  expect(lost.outcomes).toEqual(['DONE']);
  expect(lost.client).toMatchObject({ location: { latitude: null }, error: { count: 0 } });

  mayAsk.mockResolvedValue(false);
  const denied = await run(app.getLocation());
  expect(denied.outcomes).toEqual(['DONE']);
  // Without the permission the saga doesn't reach `updateLocation`, so the stored location never
  // gets a time.
  expect(denied.client.location.time).toBeNull();
});

test.each(['requestPermission', 'getPosition'] as const)(
  'callers wait some seconds for %s, and a later result is still stored',
  async (slow) => {
    jest.useFakeTimers();
    const results = { requestPermission: true, getPosition: { latitude: 51, longitude: -2 } };
    for (const step of ['requestPermission', 'getPosition'] as const) {
      // The step under test takes 60 seconds, and the other one resolves on a timer of 0 ms, so
      // each wait is tested by itself.
      const wait = step === slow ? 60_000 : 0;
      // `setTimeout` hands its third argument to `resolve`. The type `never` lets the same
      // function stand in for both methods, whose results differ.
      const resolveLater = () => new Promise<never>((resolve) => setTimeout(resolve, wait, results[step]));
      jest.spyOn(location, step).mockImplementation(resolveLater);
    }
    const client = startWatcher(watchApp);
    client.store.dispatch(app.getLocation());
    // The saga first waits 100 ms, then gives a slow step 5000 ms, so the DONE is due at about
    // 5100.
    await jest.advanceTimersByTimeAsync(5200);
    expect(client.seen.at(-1)?.type).toBe(app.getLocation().statuses.DONE);
    // The clock now stands at 65,200 ms, well past the moment when the slow step resolves.
    await jest.advanceTimersByTimeAsync(60_000);
    expect(client.state().app.app.location).toMatchObject({ latitude: 51, longitude: -2 });
    // The `afterEach` of these tests restores mocks but not timers, so this test switches back
    // itself.
    jest.useRealTimers();
  },
);

test.each([
  ['getAll', app.getCookies(), texts.toast.errorGettingCookies],
  ['clearAll', app.clearCookies(), texts.toast.errorClearingCookies],
] as const)('if cookies.%s fails, a toast says so', async (operation, action, message) => {
  jest.spyOn(console, 'error').mockReturnValue();
  jest.spyOn(cookies, operation).mockRejectedValue(new Error('Locked'));
  const { outcomes, client } = await run(action);
  expect(outcomes).toEqual(['DONE']);
  expect(client.toast.message).toBe(message);
});

test('the session cookie is deleted for the site of the current environment', async () => {
  // `cookieSiteUrl` prefers the build setting, so the expected address also depends on
  // `COOKIE_SITE_URL` being empty in tests. The deletion by name further needs `AppConfig.isIOS`
  // to be true.
  jest.replaceProperty(AppConfig.environment, 'siteUrl', 'https://www.kindlewick.example');
  jest.spyOn(cookies, 'clearAll').mockResolvedValue();
  const clearByName = jest.spyOn(cookies, 'clearByName').mockResolvedValue();
  expect((await run(app.clearCookies())).outcomes).toEqual(['SUCCESS', 'DONE']);
  expect(clearByName.mock.calls).toEqual([['https://www.kindlewick.example', '_kwj']]);
});

test('copies a text and shows a toast', async () => {
  const setString = jest.spyOn(clipboard, 'setString').mockResolvedValue();
  const client = startWatcher(watchApp);
  await client.perform(app.copyToClipboard({ text: 'abc' }));
  await client.perform(app.copyToClipboard({ text: 'def', toast: 'Token copied' }));
  expect(setString.mock.calls).toEqual([['abc'], ['def']]);
  // The first action brings no toast of its own and gets the default text.
  expect(client.toasts()).toEqual(['Copied to clipboard', 'Token copied']);
});

test('succeeds and tracks the chosen app if the member has shared, but not if they have closed the sheet', async () => {
  const share = app.customNativeShareFunction({
    data: {
      subject: 'A home in Bath',
      message: 'Look at this',
      url: 'https://kindlewick.example/l/5',
      analyticsType: 'Shared Listing',
      analyticsExtraProperties: { listingId: 5 },
    },
  });
  // The saga logs the rejection when debug output is on.
  jest.spyOn(console, 'log').mockImplementation();
  const open = jest.spyOn(shareSheet, 'open').mockRejectedValueOnce(new Error('closed'));
  expect((await run(share)).outcomes).toEqual(['DONE']);
  open.mockResolvedValueOnce('mail');
  const { outcomes, tracked } = await run(share);
  expect(outcomes).toEqual(['SUCCESS', 'DONE']);
  // The sheet resolves with the name of the chosen app, which becomes `method` beside the extra
  // properties.
  expect(tracked).toEqual([{ type: 'Shared Listing', properties: { method: 'mail', listingId: 5 } }]);
});
