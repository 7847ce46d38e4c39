import { actions } from '../../actions/actions';
import { storeReview } from '../../platform/storeReview';
import { stateAfter } from '../../testing/stateAfter';
import { shouldShowReviewPopup } from './deviceSettings';

const { incrementUserAuthenticatedCount, updateReviewPopupShownDate } = actions.app.settings;
const signIn = incrementUserAuthenticatedCount();

/** The rule as a build for that environment has it. */
function ruleIn(env: string) {
  jest.resetModules();
  jest.replaceProperty(require('../../config/AppConfig').AppConfig, 'env', env);
  return (require('./deviceSettings') as typeof import('./deviceSettings')).shouldShowReviewPopup;
}

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a review is asked for from the second sign-in on, where the phone can ask', () => {
  expect(shouldShowReviewPopup(stateAfter(signIn))).toBe(false);
  expect(shouldShowReviewPopup(stateAfter(signIn, signIn))).toBe(true);
  jest.spyOn(storeReview, 'isAvailable').mockReturnValue(false);
  expect(shouldShowReviewPopup(stateAfter(signIn, signIn))).toBe(false);
});

test.each([
  ['production', new Date(2024, 8, 10, 0, 0, 59), false],
  ['production', new Date(2024, 8, 10, 0, 1), true],
  ['staging', new Date(2024, 2, 10, 0, 1, 59), false],
  ['staging', new Date(2024, 2, 10, 0, 2), true],
])('in %s it is asked for again at %s: %s', (env, now, isShown) => {
  const isDue = ruleIn(env);
  jest.useFakeTimers({ now });
  const shown = updateReviewPopupShownDate({ data: { date: '2024-03-10' } });
  expect(isDue(stateAfter(signIn, signIn, shown))).toBe(isShown);
});
