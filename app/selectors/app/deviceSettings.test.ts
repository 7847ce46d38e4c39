import { AppConfig } from '../../config/AppConfig';
import { actions } from '../../config/actions';
import { stateAfter } from '../../testing/stateAfter';
import { shouldShowReviewPopup } from './deviceSettings';

const { incrementUserAuthenticatedCount, updateReviewPopupShownDate } = actions.app.settings;
const signIn = incrementUserAuthenticatedCount();

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a review is asked for from the second sign-in on', () => {
  expect(shouldShowReviewPopup(stateAfter(signIn))).toBe(false);
  expect(shouldShowReviewPopup(stateAfter(signIn, signIn))).toBe(true);
});

test.each([
  ['production', new Date(2024, 8, 10, 0, 0, 59), false],
  ['production', new Date(2024, 8, 10, 0, 1), true],
  ['staging', new Date(2024, 2, 10, 0, 1, 59), false],
  ['staging', new Date(2024, 2, 10, 0, 2), true],
])('in %s it is asked for again at %s: %s', (env, now, isShown) => {
  jest.replaceProperty(AppConfig as { env: string }, 'env', env);
  jest.useFakeTimers({ now });
  const shown = updateReviewPopupShownDate({ data: { date: '2024-03-10' } });
  expect(shouldShowReviewPopup(stateAfter(signIn, signIn, shown))).toBe(isShown);
});
