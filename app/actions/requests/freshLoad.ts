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

/** Waits until the load is done, then repeats it without showing progress. */
function* reloadWithoutProgress({ action, apiAction: settings, order }: LoadInfo) {
  const isOwnDone = (done: { type: unknown; order?: number }) =>
    done.type === settings.DONE && done.order === order;
  const done = yield* take(isOwnDone);
  if (!isForLoggedOutMember(done)) yield* put({ ...action, ...WITHOUT_PROGRESS });
}

/**
 * Sends a load, and sends it again if the reply may have the old data, because a change or `invalidateLoads('other')` has made the
 * load stale while it was in flight. The second reply is used in any case. Otherwise a member who makes many changes in a row would
 * wait until the last one. If the second reply may be old too, one more load follows without showing progress.
 *
 * The load of a conversation isn't sent again while a later identical load is in flight. The earlier reply shows at once, and the
 * later one adds the messages that it lacks. No other load has an `affectedPath`.
 */
export function* sendFreshLoad(
  info: LoadInfo,
  memberSession: Task,
  supersededBy: readonly string[],
  repeatedBy: ReadonlySet<ApiAction>,
) {
  const { action, apiAction: settings } = info;
  let isSecond = false;
  while (true) {
    info.requestedAt = Date.now();
    const changeCount = countChanges(settings);
    const result = yield* call(sendLoad, action, settings, memberSession);
    const mayBeStale = result.response && countChanges(settings) !== changeCount;
    const isRepeated = supersededBy.length > 0 || (settings.affectedPath && repeatedBy.size > 0);
    if (!mayBeStale || isRepeated || !memberSession.isRunning()) return result;
    if (isSecond) {
      yield* spawn(reloadWithoutProgress, info);
      return result;
    }
    isSecond = true;
  }
}
