import type { Task } from 'redux-saga';
import { call, put, spawn, take } from 'typed-redux-saga';
import type { ApiAction, ApiActionSettings } from '../actionTypes';
import { countChanges } from './invalidation';
import { isForLoggedOutMember } from './memberSession';
import { sendLoad } from './sendLoad';
import { WITHOUT_PROGRESS } from './withoutProgress';

interface LoadInfo {
  action: ApiAction;
  apiAction: ApiActionSettings;
  requestedAt: number;
  order: number;
}

/** Ada sets the next heart while the second answer is on its way: that one shows, and a quiet load brings the heart. */
function* reloadWithoutProgress({ action, apiAction, order }: LoadInfo) {
  const isOwnDone = (done: { type: unknown; order?: number }) =>
    done.type === apiAction.DONE && done.order === order;
  const done = yield* take(isOwnDone);
  if (!isForLoggedOutMember(done)) yield* put({ ...action, ...WITHOUT_PROGRESS });
}

/**
 * Ada sets a heart while her favourites load: the answer may lack it, so they are asked for again. Whoever goes on setting hearts
 * would wait for ever: the second answer counts, and the third comes quietly after it.
 */
export function* sendFreshLoad(info: LoadInfo, memberSession: Task, supersededBy: string[]) {
  const { action, apiAction } = info;
  let isSecond = false;
  while (true) {
    info.requestedAt = Date.now();
    const changeCount = countChanges(apiAction);
    const result = yield* call(sendLoad, action, apiAction, memberSession);
    const mayBeStale = result.response && countChanges(apiAction) !== changeCount;
    if (!mayBeStale || supersededBy.length || !memberSession.isRunning()) return result;
    if (isSecond) {
      yield* spawn(reloadWithoutProgress, info);
      return result;
    }
    isSecond = true;
  }
}
