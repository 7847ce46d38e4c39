import { call } from 'typed-redux-saga';
import { SECOND } from '../../model/dates';
import { startWatcher } from '../../testing/client';
import { actions } from '../actions';
import { retryWithBackoff } from './retryWithBackoff';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a line that is soon back is soon asked, one that stays away less and less, and all at once when it is there', async () => {
  const asked: number[] = [];
  const began = Date.now();
  const client = startWatcher(function* () {
    yield* retryWithBackoff(() => call(() => void asked.push((Date.now() - began) / SECOND)));
  });
  await jest.advanceTimersByTimeAsync(400 * SECOND);
  expect(asked).toEqual([2.5, 10, 25, 55, 115, 215, 335]);

  await jest.advanceTimersByTimeAsync(5 * SECOND);
  client.store.dispatch(actions.app.updateConnectionStatus({ data: { isConnected: true } }));
  expect(asked.at(-1)).toBe(405);
});
