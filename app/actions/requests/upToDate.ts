import type { Task } from 'redux-saga';
import { call, put, spawn, take } from 'typed-redux-saga';
import type { ApiAction, ApiActionSettings } from '../actionTypes';
import { isForFormerMember } from './formerMember';
import { countChanges } from './overtaking';
import { QUIETLY } from './quietly';
import { sendLoad } from './sendLoad';

interface Asked {
  action: ApiAction;
  apiAction: ApiActionSettings;
  askedAt: number;
  order: number;
}

/** Ada sets the next heart while the second answer is on its way: that one shows, and a quiet load brings the heart. */
function* askOnceMore({ action, apiAction, order }: Asked) {
  const isOwnDone = (done: { type: unknown; order?: number }) =>
    done.type === apiAction.DONE && done.order === order;
  const done = yield* take(isOwnDone);
  if (!isForFormerMember(done)) yield* put({ ...action, ...QUIETLY });
}

/**
 * Ada sets a heart while her favourites load: the answer may lack it, so they are asked for again. Whoever goes on setting hearts
 * would wait for ever: the second answer counts, and the third comes quietly after it.
 */
export function* sendUpToDate(announced: Asked, presence: Task, successors: string[]) {
  const { action, apiAction } = announced;
  let isSecond = false;
  while (true) {
    announced.askedAt = Date.now();
    const changes = countChanges(apiAction);
    const result = yield* call(sendLoad, action, apiAction, presence);
    const isOvertaken = result.response && countChanges(apiAction) !== changes;
    if (!isOvertaken || successors.length || !presence.isRunning()) return result;
    if (isSecond) {
      yield* spawn(askOnceMore, announced);
      return result;
    }
    isSecond = true;
  }
}
