import { buffers } from 'redux-saga';
import { actionChannel, call, spawn, take } from 'typed-redux-saga';
import { ApiConfig } from '../../config/ApiConfig';
import type { ApiAction } from '../actionTypes';
import { createChangeQueue } from './changeQueue';
import { isLogout } from './memberSession';
import { runApiRequest, startRequest } from './runApiRequest';

const isRequest = ({ type }: { type: unknown }) =>
  typeof type === 'string' && type.startsWith(ApiConfig.actionsPrefix) && type.endsWith('$REQUEST$');

/**
 * Handles every dispatched server action as long as the app runs: loads in parallel, changes through the queue. Requests are
 * started one by one, so that the second of two identical ones already finds the REQUESTED of the first.
 */
export function* watchApiRequests() {
  const actions = yield* actionChannel(
    (action: { type: string }) => isRequest(action) || isLogout(action),
    buffers.expanding(),
  );
  const queue = createChangeQueue();
  while (true) {
    const action = (yield* take(actions)) as ApiAction;
    if (isLogout(action)) {
      queue.clear();
      continue;
    }
    const started = yield* call(startRequest, action, queue);
    if (!started) continue;
    const task = yield* spawn(runApiRequest, started);
    if (started.queued) started.queued.task = task;
  }
}
