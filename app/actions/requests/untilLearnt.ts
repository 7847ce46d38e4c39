import { delay, type SagaGenerator, take } from 'typed-redux-saga';
import { actionsSettings } from '../actions';
import { isRequestServed, SERVER_PAUSE } from './renewal';

const { updateConnectionStatus } = actionsSettings.app;

const mayBeServed = (action: { type: unknown; data?: { isConnected?: boolean } }) =>
  isRequestServed(action) ||
  (action.type === updateConnectionStatus.REQUEST && action.data?.isConnected === true);

/** Takes the steps whenever there may be a server to ask again, until they have learnt something. */
export function* untilLearnt(steps: () => SagaGenerator<unknown>) {
  while (true) {
    yield* take(mayBeServed);
    if (yield* steps()) return;
    yield* delay(SERVER_PAUSE);
  }
}
