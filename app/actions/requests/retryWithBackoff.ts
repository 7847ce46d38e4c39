import { delay, race, type SagaGenerator, take } from 'typed-redux-saga';
import { SECOND } from '../../model/dates';
import { actionsSettings } from '../actions';
import { isHandledRequest, LONGEST_PAUSE } from './renewal';

const { updateConnectionStatus } = actionsSettings.app;

const mayBeBackOnline = (action: { type: unknown; data?: { isConnected?: boolean } }) =>
  isHandledRequest(action) ||
  (action.type === updateConnectionStatus.REQUEST && action.data?.isConnected === true);

/**
 * Takes the steps whenever there may be a server to ask again, until they have learnt something: once it serves others, and by
 * itself now and then, for the phone may ask for nothing else. Most lines are soon back, so it begins with short pauses.
 */
export function* retryWithBackoff(steps: () => SagaGenerator<unknown>, longestPause = LONGEST_PAUSE) {
  let pause = 2.5 * SECOND;
  while (true) {
    yield* race({ served: take(mayBeBackOnline), later: delay(pause) });
    if (yield* steps()) return;
    yield* delay(pause);
    pause = Math.min(2 * pause, longestPause);
  }
}
