import { buffers } from 'redux-saga';
import { actionChannel, call, spawn, take } from 'typed-redux-saga';
import { ApiConfig } from '../../config/ApiConfig';
import type { ApiAction } from '../actionTypes';
import { isLeaving } from './formerMember';
import { beginRequest, runApiRequest } from './runApiRequest';
import { startTurns } from './turns';

const isRequest = ({ type }: { type: unknown }) =>
  typeof type === 'string' && type.startsWith(ApiConfig.actionsPrefix) && type.endsWith('$REQUEST$');

/**
 * Performs every dispatched server action for the whole run of the app: loads side by side, changes in turn. The
 * announcements go one by one: of two equal requests dispatched together, the second must already see the first.
 */
export function* watchApiRequests() {
  const actions = yield* actionChannel(
    (action: { type: string }) => isRequest(action) || isLeaving(action),
    buffers.expanding(),
  );
  const turns = startTurns();
  while (true) {
    const action = (yield* take(actions)) as ApiAction;
    if (isLeaving(action)) {
      turns.forget();
      continue;
    }
    const begun = yield* call(beginRequest, action, turns);
    if (!begun) continue;
    const task = yield* spawn(runApiRequest, begun);
    if (begun.turn) begun.turn.task = task;
  }
}
