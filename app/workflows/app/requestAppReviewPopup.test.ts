/*
 * Tests when the review prompt appears: it depends on the plan, the number of sign-ins and the
 * scores of recent sits. A small watcher plays the server and answers the requests for past sits.
 * Fake timers then check the wait of 30 seconds before the prompt.
 */
import { put } from 'typed-redux-saga';
import { actions, actionsSettings, settings } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { watchTask } from '../../actions/requests/watchTask';
import { AppConfig } from '../../config/AppConfig';
import { today, toISODate } from '../../model/dates';
import { storeReview } from '../../platform/storeReview';
import { startWatcher } from '../../testing/client';
import { success } from '../../testing/stateAfter';
import { taskDone } from '../taskActions';
import { watchApp } from './watchers';

const { app } = actions;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const paying = (membershipType: string) => ({ membershipType, expiryDate: '2999-01-01' });
/**
 * Builds the state by replaying actions: the account first, then one increment for each sign-in.
 */
const startAs = (membershipPlan: object, signIns: number) =>
  startWatcher(
    watchApp,
    success(settings.account.load, { id: 42, details: {}, settings: {}, membershipPlan }),
    ...Array(signIns).fill(app.settings.incrementUserAuthenticatedCount()),
  );

/**
 * The ids come from the position, starting at '1', so that several sits don't share an id.
 */
const sitterSits = (...stars: number[]) =>
  success(settings.sitter.loadPastAssignments, {
    results: stars.map((recommended, id) => ({ id: String(id + 1), feedback: { recommended } })),
  });
const ownerSits = (tidy: number) =>
  success(settings.owner.loadPastAssignments, { results: [{ id: '9', review: { tidy } }] });

// Scores of 5 and 4 average 4.5, which reaches the saga's limit of 4; 5 and 2 average 3.5, which
// doesn't. An owner's single 4 is just enough.
test.each([
  ['a content sitter', 'housesitter', 2, sitterSits(5, 4), true],
  ['a sitter at the first sign-in', 'housesitter', 1, sitterSits(5), false],
  ['a sitter who was less content', 'housesitter', 2, sitterSits(5, 2), false],
  ['a content owner', 'homeowner', 2, ownerSits(4), true],
  ['a combined member who was less content as an owner', 'combined', 2, ownerSits(3), false],
  [
    'a member without sits',
    'combined',
    2,
    success(settings.sitter.loadPastAssignments, { results: [] }),
    false,
  ],
])('the review prompt for %s', async (_who, membershipType, count, sits, isDue) => {
  const ask = jest.spyOn(storeReview, 'request').mockResolvedValue();
  const client = startAs(paying(membershipType), count);
  // The past sits are in the store only after they were requested.
  for (const side of ['sitter', 'owner'] as const) {
    const { REQUEST } = actionsSettings.app[side].loadRecentPastAssignments;
    // Puts the sits before the DONE, because the saga reads the score as soon as its request has
    // ended. Both sides answer with the same sits.
    client.run(() =>
      watchTask(REQUEST, function* (action: AppAction) {
        yield* put(sits);
        yield* put(taskDone(action));
      }),
    );
  }
  // Not awaited yet: the saga can't finish until the fake clock has moved past its delay.
  const end = client.perform(app.requestAppReviewPopup());
  await jest.advanceTimersByTimeAsync(29_999);
  expect(ask).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  await end;
  expect(ask).toHaveBeenCalledTimes(isDue ? 1 : 0);
  expect(client.events()).toEqual(isDue ? ['App review requested'] : []);
  // The date must stay null when no prompt is due, since storing it would record a prompt that
  // nobody saw.
  expect(client.state().settings.reviewPopupLastShown).toBe(isDue ? toISODate(today()) : null);
});

test('no review prompt for a partial member, nor in automated runs', async () => {
  const ask = jest.spyOn(storeReview, 'request').mockResolvedValue();
  // This plan has no expiry date, unlike those from `paying`, which makes the member a partial
  // one.
  const partial = startAs({ membershipType: 'housesitter' }, 2);
  await partial.perform(app.requestAppReviewPopup());
  jest.replaceProperty(AppConfig, 'isDetoxBuild', 'yes');
  const automated = startAs(paying('housesitter'), 2);
  await automated.perform(app.requestAppReviewPopup());
  for (const client of [partial, automated]) {
    // Both cases must stop before any past sits are requested, not just before the prompt.
    expect(client.dispatched(app.sitter.loadRecentPastAssignments())).toEqual([]);
  }
  expect(ask).not.toHaveBeenCalled();
});
