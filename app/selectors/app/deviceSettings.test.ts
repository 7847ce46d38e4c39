/*
 * Checks when the app may ask for a review, with states built by running sign-in and popup actions
 * through `stateAfter`. The first test uses the selector imported above, while the table reloads
 * it for each environment, because the waiting time differs between them.
 */
import { actions } from '../../actions/actions';
import { storeReview } from '../../platform/storeReview';
import { stateAfter } from '../../testing/stateAfter';
import { shouldShowReviewPopup } from './deviceSettings';

const { incrementUserAuthenticatedCount, updateReviewPopupShownDate } = actions.app.settings;
const signIn = incrementUserAuthenticatedCount();

/** Loads the selector as in a build for the given environment. */
function ruleIn(env: string) {
  // Without the reset, `require` would return the modules already loaded, along with the interval
  // of an earlier environment. The new value must be in place before the selector is loaded.
  jest.resetModules();
  jest.replaceProperty(require('../../config/AppConfig').AppConfig, 'env', env);
  return (require('./deviceSettings') as typeof import('./deviceSettings')).shouldShowReviewPopup;
}

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('the app asks for a review from the second sign-in on, if the phone supports it', () => {
  expect(shouldShowReviewPopup(stateAfter(signIn))).toBe(false);
  expect(shouldShowReviewPopup(stateAfter(signIn, signIn))).toBe(true);
  jest.spyOn(storeReview, 'isAvailable').mockReturnValue(false);
  expect(shouldShowReviewPopup(stateAfter(signIn, signIn))).toBe(false);
});

// The rule rounds the current time down to the minute and compares strictly. In production,
// 00:00:59 becomes 00:00, which equals the end of the wait and isn't past it, so 00:01 is the
// first time that passes.
test.each([
  ['production', new Date(2024, 8, 10, 0, 0, 59), false],
  ['production', new Date(2024, 8, 10, 0, 1), true],
  ['staging', new Date(2024, 2, 10, 0, 1, 59), false],
  ['staging', new Date(2024, 2, 10, 0, 2), true],
])('in %s the app asks for a review again at %s: %s', (env, now, isShown) => {
  const isDue = ruleIn(env);
  jest.useFakeTimers({ now });
  const shown = updateReviewPopupShownDate({ data: { date: '2024-03-10' } });
  expect(isDue(stateAfter(signIn, signIn, shown))).toBe(isShown);
});
