import type { Task } from 'redux-saga';
import { call } from 'typed-redux-saga';
import type { ApiAction, ApiActionSettings } from '../actionTypes';
import { countChanges } from './overtaking';
import { sendRequest } from './sendRequest';

interface Asked {
  action: ApiAction;
  apiAction: ApiActionSettings;
  askedAt: number;
}

/** A load that a change has overtaken is asked again, so that nobody sees what they have changed as it was. */
export function* sendUpToDate(announced: Asked, member: Task, successors: string[]) {
  const { action, apiAction } = announced;
  while (true) {
    announced.askedAt = Date.now();
    const changes = countChanges(apiAction);
    const result = yield* call(sendRequest, action, apiAction, member);
    const isOvertaken = apiAction.verb === 'GET' && result.response && countChanges(apiAction) !== changes;
    if (!isOvertaken || successors.length || !member.isRunning()) return result;
  }
}
