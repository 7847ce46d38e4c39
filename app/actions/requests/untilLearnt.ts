import { delay, race, type SagaGenerator, take } from 'typed-redux-saga';
import { actionsSettings } from '../actions';
import { isRequestServed, SERVER_PAUSE } from './renewal';

const { updateConnectionStatus } = actionsSettings.app;

const mayBeServed = (action: { type: unknown; data?: { isConnected?: boolean } }) =>
  isRequestServed(action) ||
  (action.type === updateConnectionStatus.REQUEST && action.data?.isConnected === true);

/**
 * Takes the steps whenever there may be a server to ask again, until they have learnt something: once it serves others, and by
 * itself now and then, for the phone may ask for nothing else.
 */
export function* untilLearnt(steps: () => SagaGenerator<unknown>, pause = SERVER_PAUSE) {
  while (true) {
    yield* race({ served: take(mayBeServed), later: delay(pause) });
    if (yield* steps()) return;
    yield* delay(pause);
  }
}
