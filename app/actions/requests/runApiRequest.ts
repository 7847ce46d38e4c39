import { call, cancel, fork, join, put, select } from 'typed-redux-saga';
import type { ApiAction, ApiActionSettings, ApiDone } from '../actionTypes';
import { ACTIONS_CONFIG_CACHE } from '../actionTypes';
import { answer } from './answers';
import { checkAnswer, UNEXPECTED_ANSWER } from './checkAnswer';
import { FOR_FORMER_MEMBER, waitUntilMemberLeaves } from './formerMember';
import { isHeldBack } from './heldBack';
import type { RequestResult } from './http';
import { collectSuccessors } from './latestAnswer';
import { noteChange } from './overtaking';
import { putSafely, reportError } from './reportError';
import { sendChange } from './sendChange';
import { statusKeyOf, statusSelector } from './status';
import type { Turn } from './turns';
import { sendUpToDate } from './upToDate';

/** What every status action tells of its request. */
interface Announced {
  action: ApiAction;
  apiAction: ApiActionSettings;
  actionKey: string;
  /** In ms. */
  askedAt: number;
  /** Greater than that of every request before it. */
  order: number;
}

let latestOrder = 0;

/** Records that the request goes out; one that isn't needed is answered with `null` and dispatches nothing. */
export function* announceRequest(action: ApiAction) {
  try {
    const apiAction = ACTIONS_CONFIG_CACHE.get(action.type);
    if (!apiAction) throw new Error(`No server action has the type ${action.type}`);
    const actionKey = statusKeyOf(action, apiAction);
    const entry = yield* select(statusSelector, apiAction, actionKey);
    if (!isHeldBack(entry, action, apiAction)) {
      latestOrder += 1;
      const announced: Announced = { action, apiAction, actionKey, askedAt: Date.now(), order: latestOrder };
      yield* put({ type: apiAction.REQUESTED, ...announced });
      return announced;
    }
  } catch (error) {
    reportError(error);
  }
  answer(action, null);
  return null;
}

/** Nobody has asked for a quiet load, nor knows of a silent change. */
const isUntold = ({ suppressError, shadowUpdate }: ApiAction, { silent }: ApiActionSettings) =>
  Boolean(silent || (suppressError ?? shadowUpdate));

/** Gives the store what became of a request, unless that is outdated; tells how it ended. */
function* reportOutcome({ response, error }: RequestResult, announced: Announced, successors: string[]) {
  const { action, apiAction } = announced;
  if (error?.effect !== 'none') noteChange(apiAction, Boolean(response));
  const reply = response ?? error.response;
  const ending = {
    data: reply?.data ?? null,
    statusCode: reply?.status ?? null,
    ...(error?.effect === 'unknown' && { isInDoubt: true as const }),
    ...(response?.isEarlier && { isEarlier: true as const }),
  };
  let status = response ? apiAction.SUCCESS : reply ? apiAction.FAILURE : apiAction.ERROR;
  if (successors.length) return { status, ...ending, outdatedBy: successors };

  const outcome = reply
    ? { data: reply.data, statusCode: reply.status, ...(response && { requestData: action.data }) }
    : { error: error?.message, suppressError: isUntold(action, apiAction) };
  try {
    yield* put({ type: status, ...outcome, ...announced });
  } catch (failure) {
    // An answer that the store can't take must not count as a success.
    reportError(failure);
    status = apiAction.ERROR;
    yield* call(putSafely, { type: status, error: UNEXPECTED_ANSWER, ...announced });
  }
  return { status, ...ending };
}

/** A DONE repeats its action to every task that follows it; a password is for the server alone. */
function withoutPasswords(action: ApiAction): ApiAction {
  const fields = Object.entries(action.data ?? {});
  const harmless = fields.filter(([name]) => !/password/i.test(name));
  return harmless.length === fields.length ? action : { ...action, data: Object.fromEntries(harmless) };
}

/** Sends an announced request, a change when its turn has come, and reports its outcome. */
export function* runApiRequest(announced: Announced, turn?: Turn) {
  const { action, apiAction } = announced;
  const member = yield* fork(waitUntilMemberLeaves);
  const successors: string[] = [];
  const collecting = yield* fork(collectSuccessors, announced, successors);
  if (turn?.before) yield* join(turn.before);
  announced.askedAt = Date.now();
  // After the wait it might go out in the next member's name.
  const result =
    member.isRunning() &&
    (turn
      ? yield* sendChange(action, member, turn)
      : checkAnswer(yield* sendUpToDate(announced, member, successors), apiAction));
  yield* cancel(collecting);
  // What was asked for a member who has left must reach neither the next one's store nor any task.
  const isFormer = !member.isRunning();
  // The next one may be the same, and have loaded what was there before.
  if (isFormer && result) noteChange(apiAction, false);
  const outcome =
    result && !isFormer
      ? yield* reportOutcome(result, announced, successors)
      : { status: apiAction.ERROR, data: null, statusCode: null, ...FOR_FORMER_MEMBER };
  yield* cancel(member);

  const told = withoutPasswords(action);
  const done: ApiDone = {
    type: apiAction.DONE,
    requestData: told.data,
    ...outcome,
    ...announced,
    action: told,
  };
  turn?.end();
  yield* call(putSafely, done);
  for (const asked of [action, ...(turn?.repeats ?? [])]) answer(asked, done);
}
