import type { UnknownAction } from 'redux';
import { put } from 'typed-redux-saga';
import { actions, actionsSettings, settings } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { watchTask } from '../../actions/requests/watchTask';
import { AppConfig } from '../../config/AppConfig';
import { today, toISODate } from '../../model/dates';
import { clipboard } from '../../platform/clipboard';
import { marketingCloud } from '../../platform/marketingCloud';
import { shareSheet } from '../../platform/shareSheet';
import { storeReview } from '../../platform/storeReview';
import { startAlone } from '../../testing/client';
import type { Like } from '../../testing/only';
import { success } from '../../testing/stateAfter';
import { done } from '../taskActions';
import { watchAccount } from './accountWatchers';
import { checkForPermissions } from './checkForPermissions';

const { app } = actions;

function startWith(...earlier: UnknownAction[]) {
  const client = startAlone(watchAccount, ...earlier);
  return {
    ...client,
    data: (like: Like<AppAction<object>>) => client.dispatched(like).map(({ data }) => data),
    statuses: ({ module, action }: AppAction) =>
      client.seen.filter((one) => one.module === module && one.action === action).map(({ type }) => type),
  };
}

const account = (id: number, plan = {}) =>
  success(settings.account.load, { id, details: {}, settings: {}, membershipPlan: plan });

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

describe('the check on entering a flow', () => {
  const asksForLocation = (client: ReturnType<typeof startWith>) => client.data(app.getLocation).length;
  let keys: string[];

  beforeEach(() => {
    AppConfig.didCheckForPermissions = false;
    keys = [];
    for (const call of ['identify', 'setContactKey'] as const) {
      jest.spyOn(marketingCloud, call).mockImplementation((key) => void keys.push(key));
    }
  });

  it('asks for the location and registers the member once, after the first screen was seen', async () => {
    const client = startWith(account(42));
    client.run(checkForPermissions);
    await jest.advanceTimersByTimeAsync(2499);
    expect([asksForLocation(client), keys]).toEqual([0, []]);
    await jest.advanceTimersByTimeAsync(1);
    expect([asksForLocation(client), keys]).toEqual([1, ['S42']]);
    client.run(checkForPermissions);
    await jest.runAllTimersAsync();
    expect(asksForLocation(client)).toBe(1);
  });

  it('registers nobody while staff work as a customer, and leaves the next member to be checked', async () => {
    const token = app.settings.setOriginAuthenticationToken({ data: { token: 'staff' } });
    startWith(account(42), token).run(checkForPermissions);
    await jest.runAllTimersAsync();
    expect([keys, AppConfig.didCheckForPermissions]).toEqual([[], true]);

    AppConfig.didCheckForPermissions = false;
    const client = startWith(account(42));
    client.run(checkForPermissions);
    client.store.dispatch(app.logout());
    await jest.runAllTimersAsync();
    expect([keys, AppConfig.didCheckForPermissions]).toEqual([[], false]);
  });
});

describe('the review prompt', () => {
  const active = { expiryDate: '2999-01-01' };
  const signIns = (count: number) => Array(count).fill(app.settings.incrementUserAuthenticatedCount());
  const sitterSits = (...stars: number[]) =>
    success(settings.sitter.loadPastAssignments, {
      results: stars.map((recommended, id) => ({ id: String(id + 1), feedback: { recommended } })),
    });
  const ownerSits = (tidy: number) =>
    success(settings.owner.loadPastAssignments, { results: [{ id: '9', review: { tidy } }] });

  it.each([
    ['a content sitter', 'housesitter', 2, sitterSits(5, 4), true],
    ['a sitter at the first sign-in', 'housesitter', 1, sitterSits(5), false],
    ['a sitter who was less content', 'housesitter', 2, sitterSits(5, 2), false],
    ['a content owner', 'homeowner', 2, ownerSits(4), true],
    ['a combined member who was less content as an owner', 'combined', 2, ownerSits(3), false],
    ['a member without sits', 'combined', 2, account(42, { ...active, membershipType: 'combined' }), false],
  ])('for %s', async (_who, membershipType, count, sits, isDue) => {
    const ask = jest.spyOn(storeReview, 'request').mockResolvedValue();
    const client = startWith(account(42, { ...active, membershipType }), ...signIns(count));
    // The past sits arrive only when they are asked for.
    for (const side of ['sitter', 'owner'] as const) {
      const { REQUEST } = actionsSettings.app[side].loadRecentPastAssignments;
      client.run(() =>
        watchTask(REQUEST, function* (action: AppAction) {
          yield* put(sits);
          yield* put(done(action));
        }),
      );
    }
    const end = client.perform(app.requestAppReviewPopup());
    await jest.advanceTimersByTimeAsync(29_999);
    expect(ask).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    await end;
    expect(ask).toHaveBeenCalledTimes(isDue ? 1 : 0);
    expect(client.data(app.trackAnalyticsEvent)).toEqual(isDue ? [{ type: 'App review requested' }] : []);
    expect(client.store.getState().settings.reviewPopupLastShown).toBe(isDue ? toISODate(today()) : null);
  });

  it('asks nothing of a member who never paid, and nothing in automated runs', async () => {
    const ask = jest.spyOn(storeReview, 'request').mockResolvedValue();
    const partial = startWith(account(42, { membershipType: 'housesitter' }), ...signIns(2));
    await partial.perform(app.requestAppReviewPopup());
    jest.replaceProperty(AppConfig, 'isDetoxBuild', 'yes');
    const paying = startWith(account(42, { ...active, membershipType: 'housesitter' }), ...signIns(2));
    await paying.perform(app.requestAppReviewPopup());
    for (const client of [partial, paying]) {
      expect(client.data(app.sitter.loadRecentPastAssignments())).toEqual([]);
    }
    expect(ask).not.toHaveBeenCalled();
  });
});

it('copies a text and says so', async () => {
  const setString = jest.spyOn(clipboard, 'setString').mockResolvedValue();
  const client = startWith();
  await client.perform(app.copyToClipboard({ text: 'abc' }));
  await client.perform(app.copyToClipboard({ text: 'def', toast: 'Token copied' }));
  expect(setString.mock.calls).toEqual([['abc'], ['def']]);
  expect(client.data(app.showToastMessage)).toEqual([
    { message: 'Copied to clipboard' },
    { message: 'Token copied' },
  ]);
});

it('tells a share, with the chosen app, from a closed sheet', async () => {
  const share = app.customNativeShareFunction({
    data: {
      subject: 'A home in Bath',
      message: 'Look at this',
      url: 'https://kindlewick.example/l/5',
      analyticsType: 'Shared Listing',
      analyticsExtraProperties: { listingId: 5 },
    },
  });
  const { REQUEST, SUCCESS, DONE } = share.statuses;
  jest.spyOn(console, 'log').mockImplementation();
  const open = jest.spyOn(shareSheet, 'open').mockRejectedValueOnce(new Error('closed'));
  const client = startWith();
  await client.perform(share);
  expect(client.statuses(share)).toEqual([REQUEST, DONE]);
  open.mockResolvedValueOnce('mail');
  await client.perform(share);
  expect(client.statuses(share)).toEqual([REQUEST, DONE, REQUEST, SUCCESS, DONE]);
  expect(client.data(app.trackAnalyticsEvent)).toEqual([
    { type: 'Shared Listing', properties: { method: 'mail', listingId: 5 } },
  ]);
});
