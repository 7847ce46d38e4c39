import { put } from 'typed-redux-saga';
import type { ApiDone } from '../../actions/actionTypes';
import type { ApplicationAddress } from '../../actions/app/marketplaceData';
import { isRefusal, isSuccess } from '../../actions/requests/request';
import type { Application } from '../../model/records/assignments';
import type { Side } from '../../model/records/common';
import { ownerAfterEffects } from '../marketplace/decisions/owner';
import { sitterAfterEffects } from '../marketplace/decisions/sitter';
import type { AfterEffect, Answer } from '../marketplace/decisions/steps';
import { markInboxStale } from '../marketplace/inbox';
import { findApplication } from '../marketplace/loads/applications';
import { sayRefusal } from './refusals';

const afterEffects = { ...ownerAfterEffects, ...sitterAfterEffects };

const DECISION = /\/(owner|sitter)\/.*(?:applications|invitations)\/:id:\/$/;

/**
 * A decision whose answer was lost may have arrived, and one that was refused may have come too late: either way the
 * member sees the application as it is now. One that stands as the decision wanted it counts as decided.
 */
function* lookAgain(answer: ApiDone) {
  const { endpoint, forcedData, SUCCESS } = answer.apiAction;
  const side = DECISION.exec(endpoint)?.[1] as Side | undefined;
  if (!side || !forcedData) return answer;
  const found = yield* findApplication(side, answer.requestData as ApplicationAddress);
  const flags = Object.keys(forcedData) as (keyof Application)[];
  if (!found || flags.some((flag) => found[flag] !== forcedData[flag])) return answer;
  const decided: ApiDone = { ...answer, data: found, status: SUCCESS, statusCode: 200 };
  yield* put({ ...decided, type: SUCCESS });
  return decided;
}

/**
 * Follows every change. A refusal is told unless its row says why not; of a change that nobody answered the shell tells.
 * `noop` in the request's data says that its sender does all that follows.
 */
export function* runAfterEffect(answer: ApiDone) {
  if (answer.requestData.noop) return;
  const { silent, toldBy } = answer.apiAction;
  const effect: AfterEffect | undefined = afterEffects[answer.type];
  const outcome = isSuccess(answer) ? answer : yield* lookAgain(answer);
  if (isSuccess(outcome)) {
    if (effect && !effect.isPrivate) yield* markInboxStale();
  } else if (isRefusal(outcome) && !silent && !toldBy) yield* sayRefusal(outcome);
  const steps = isSuccess(outcome) ? effect?.success : isRefusal(outcome) && effect?.failure;
  for (const step of steps || []) yield* step(outcome as Answer<never, never>);
}
