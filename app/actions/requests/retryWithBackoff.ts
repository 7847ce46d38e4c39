import { delay, race, type SagaGenerator, take } from 'typed-redux-saga';
import { SECOND } from '../../model/dates';
import { actionsSettings } from '../actions';
import { isHandledRequest, MAX_RETRY_PAUSE } from './renewal';

const { updateConnectionStatus } = actionsSettings.app;

const mayBeBackOnline = (action: { type: unknown; data?: { isConnected?: boolean } }) =>
  isHandledRequest(action) ||
  (action.type === updateConnectionStatus.REQUEST && action.data?.isConnected === true);

/**
 * Repeats the steps until they return something truthy. Each try waits until the phone is back online or another request gets
 * through, but no longer than one pause, because there may be no other request. After a failed try, such events are ignored
 * during a full pause. The pauses grow from 2.5 s to `longestPause`.
 */
export function* retryWithBackoff(steps: () => SagaGenerator<unknown>, longestPause = MAX_RETRY_PAUSE) {
  let pause = 2.5 * SECOND;
  while (true) {
    yield* race({ reachable: take(mayBeBackOnline), later: delay(pause) });
    if (yield* steps()) return;
    yield* delay(pause);
    pause = Math.min(2 * pause, longestPause);
  }
}
