import type { ApiAction, ApiDone, AppAction } from '../../../app/actions/actionTypes';
import { isForLoggedOutMember } from '../../../app/actions/requests/memberSession';
import { isSuccess } from '../../../app/actions/requests/request';
import type { EffectCheck, Moment, Outcome } from '../types';

/** Keyed by the `data` of the change, because its DONE action has the same object. */
const pendingOutcomes = new Map<unknown, Outcome>();
/** The toasts of a change come in the same ms as its DONE, because the simulated clock stands still in between. */
let now: Moment = { at: 0, toasts: [], successes: 0 };

function thisMoment() {
  if (now.at !== Date.now()) now = { at: Date.now(), toasts: [], successes: 0 };
  return now;
}

/** Returns the outcome of a change. Its `ending` follows as soon as the change has ended. */
export function expectOutcome({ type, data }: ApiAction | AppAction<object>, hasEffect: EffectCheck) {
  const outcome: Outcome = { change: type.replace(/^.*?\/|\/\$.*$/g, ''), hasEffect };
  pendingOutcomes.set(data, outcome);
  return outcome;
}

export const recordToast = (text: string) => thisMoment().toasts.push(text);

const isDone = (action: object): action is ApiDone =>
  'apiAction' in action && (action as ApiDone).type === (action as ApiDone).apiAction.DONE;
const isEndOfTask = (action: object): action is AppAction<object> =>
  'statuses' in action && (action as AppAction).type === (action as AppAction).statuses.DONE;

export function recordEnd(action: object) {
  const ended = isDone(action) ? action.action : isEndOfTask(action) ? action : undefined;
  if (!ended) return;
  const moment = thisMoment();
  if (isDone(action) && action.isInDoubt) moment.isInDoubt = true;
  if (isDone(action) && action.apiAction.verb !== 'GET' && isSuccess(action)) moment.successes += 1;
  const outcome = pendingOutcomes.get(ended.data);
  pendingOutcomes.delete(ended.data);
  // A member who has logged out sees no result.
  if (outcome && !isForLoggedOutMember(action))
    outcome.ending = { moment, ...(isDone(action) && { hasSucceeded: isSuccess(action) }) };
}
