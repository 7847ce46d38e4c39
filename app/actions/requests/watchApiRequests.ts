import { buffers, type Task } from 'redux-saga';
import { actionChannel, call, fork, take } from 'typed-redux-saga';
import { ApiConfig } from '../../config/ApiConfig';
import type { ApiAction, ApiActionSettings } from '../actionTypes';
import { announceRequest, runApiRequest } from './runApiRequest';

const isRequest = ({ type }: { type: unknown }) =>
  typeof type === 'string' && type.startsWith(ApiConfig.actionsPrefix) && type.endsWith('$REQUEST$');

/**
 * Performs every dispatched server action, side by side, for the whole run of the app. The announcements go one
 * by one: of two equal requests dispatched together, the second must already see the first.
 */
export function* watchApiRequests() {
  const requests = yield* actionChannel(isRequest, buffers.expanding());
  const lastInTurn = new Map<ApiActionSettings, Task>();
  while (true) {
    const announced = yield* call(announceRequest, (yield* take(requests)) as ApiAction);
    if (!announced) continue;
    const { apiAction } = announced;
    const running = yield* fork(runApiRequest, announced, lastInTurn.get(apiAction));
    if (apiAction.goesInTurn) lastInTurn.set(apiAction, running);
  }
}
