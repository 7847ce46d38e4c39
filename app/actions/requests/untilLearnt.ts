import { delay, race, type SagaGenerator, take } from 'typed-redux-saga';
import { SECOND } from '../../model/dates';
import { actionsSettings } from '../actions';
import { isRequestServed, SERVER_PAUSE } from './renewal';

const { updateConnectionStatus } = actionsSettings.app;

const mayBeServed = (action: { type: unknown; data?: { isConnected?: boolean } }) =>
  isRequestServed(action) ||
  (action.type === updateConnectionStatus.REQUEST && action.data?.isConnected === true);

/**
 * Takes the steps whenever there may be a server to ask again, until they have learnt something: once it serves others, and by
 * itself now and then, for the phone may ask for nothing else. Most lines are soon back, so it begins with short pauses.
 */
export function* untilLearnt(steps: () => SagaGenerator<unknown>, longestPause = SERVER_PAUSE) {
  let pause = 2.5 * SECOND;
  while (true) {
    yield* race({ served: take(mayBeServed), later: delay(pause) });
    if (yield* steps()) return;
    yield* delay(pause);
    pause = Math.min(2 * pause, longestPause);
  }
}
