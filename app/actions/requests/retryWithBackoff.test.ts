/*
 * Checks the times at which `retryWithBackoff` repeats its steps, with a simulated clock that also
 * drives `Date.now`.
 */
import { call } from 'typed-redux-saga';
import { SECOND } from '../../model/dates';
import { startWatcher } from '../../testing/client';
import { actions } from '../actions';
import { retryWithBackoff } from './retryWithBackoff';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('repeats the steps after growing pauses, and at once when the phone is back online', async () => {
  const attempts: number[] = [];
  const began = Date.now();
  const client = startWatcher(function* () {
    // The steps return nothing, so the retries don't end.
    yield* retryWithBackoff(() => call(() => void attempts.push((Date.now() - began) / SECOND)));
  });
  await jest.advanceTimersByTimeAsync(400 * SECOND);
  // A try is followed by its own pause and then the next, longer one: 2.5 + 2.5 + 5 = 10. From 215
  // s on, both are 60 s.
  expect(attempts).toEqual([2.5, 10, 25, 55, 115, 215, 335]);

  await jest.advanceTimersByTimeAsync(5 * SECOND);
  // The pause after the try at 335 s ended at 395 s, so the event counts at 405 s. Without it, the
  // next try would come at 455 s.
  client.store.dispatch(actions.app.updateConnectionStatus({ data: { isConnected: true } }));
  expect(attempts.at(-1)).toBe(405);
});
