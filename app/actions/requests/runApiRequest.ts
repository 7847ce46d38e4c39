import type { Task } from 'redux-saga';
import { call, cancel, fork, join, put, type SagaGenerator, select } from 'typed-redux-saga';
import type { ApiAction, ApiActionSettings, ApiDone } from '../actionTypes';
import { ACTIONS_CONFIG_CACHE } from '../actionTypes';
import { answer } from './answers';
import { UNEXPECTED_ANSWER } from './checkAnswer';
import { FOR_FORMER_MEMBER, waitUntilMemberLeaves } from './formerMember';
import { isHeldBack } from './heldBack';
import { isUnheard, type RequestResult } from './http';
import { collectSuccessors } from './latestAnswer';
import { noteChange } from './overtaking';
import { putSafely, reportError } from './reportError';
import { sendChange } from './sendChange';
import { statusKeyOf, statusSelector } from './status';
import type { Turn, Turns } from './turns';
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

/** What has gone out, or waits for its turn. */
export interface Begun {
  announced: Announced;
  turn?: Turn;
}

/** Nobody has asked for a quiet load, nor knows of a silent change. */
const isUntold = ({ suppressError, shadowUpdate }: ApiAction, { silent }: ApiActionSettings) =>
  Boolean(silent || (suppressError ?? shadowUpdate));

type Ending = Pick<ApiDone, 'status' | 'data' | 'statusCode' | 'isUnheard'>;

const withoutAnswer = ({ apiAction }: Announced): Ending => ({
  status: apiAction.ERROR,
  data: null,
  statusCode: null,
  ...(apiAction.verb !== 'GET' && { isUnheard: true }),
});

/** Gives the store what became of a request, unless that is outdated; tells how it ended. */
function* reportOutcome(result: RequestResult, announced: Announced, successors: string[]) {
  const { response, error } = result;
  const { action, apiAction } = announced;
  if (!error?.hasNoEffect) noteChange(apiAction, Boolean(response));
  const reply = response ?? error.response;
  const status = response ? apiAction.SUCCESS : reply ? apiAction.FAILURE : apiAction.ERROR;
  const ending = {
    status,
    data: reply?.data ?? null,
    statusCode: reply?.status ?? null,
    ...(apiAction.verb !== 'GET' && isUnheard(result) && { isUnheard: true as const }),
    ...(response?.isEarlier && { isEarlier: true as const }),
  };
  if (successors.length) return { ...ending, outdatedBy: successors };

  const outcome = reply
    ? { data: reply.data, statusCode: reply.status, ...(response && { requestData: action.data }) }
    : { error: error?.message, suppressError: isUntold(action, apiAction) };
  yield* put({ type: status, ...outcome, ...announced });
  return ending;
}

/** Sends an announced request, a change when its turn has come, and reports its outcome. */
function* carryOut({ announced, turn }: Begun, presence: Task): SagaGenerator<Ending> {
  const { action, apiAction } = announced;
  const successors: string[] = [];
  const collecting = yield* fork(collectSuccessors, announced, successors);
  const former = turn?.before && ((yield* join(turn.before)) as Ending);
  // A server may say no more than "done".
  const isFresh = former?.status === apiAction.SUCCESS && former.data !== null;
  announced.askedAt = Date.now();
  // Whoever has signed in meanwhile sends nothing of the member before.
  const result =
    presence.isRunning() &&
    (turn
      ? yield* sendChange(action, presence, turn, isFresh)
      : yield* sendUpToDate(announced, presence, successors));
  yield* cancel(collecting);
  if (result && presence.isRunning()) return yield* reportOutcome(result, announced, successors);
  // Ada may have signed out and in again while it was sent, and have loaded what was there before.
  if (result) noteChange(apiAction, false);
  return withoutAnswer(announced);
}

/** A DONE repeats its action to every task that follows it; a password is for the server alone. */
function withoutPasswords(action: ApiAction): ApiAction {
  const fields = Object.entries(action.data ?? {});
  const harmless = fields.filter(([name]) => !/password/i.test(name));
  return harmless.length === fields.length ? action : { ...action, data: Object.fromEntries(harmless) };
}

/** Whoever waits for it hears of the end at last. */
function* end({ announced, turn }: Begun, outcome: Ending) {
  const told = withoutPasswords(announced.action);
  const { DONE } = announced.apiAction;
  const done: ApiDone = { type: DONE, requestData: told.data, ...outcome, ...announced, action: told };
  turn?.end();
  yield* call(putSafely, done);
  for (const asked of [announced.action, ...(turn?.repeats ?? [])]) answer(asked, done);
}

/** Whatever throws for one request is reported, and ends that one as failed. An answer that the store can't take is none. */
function* fail(error: unknown, announced: Announced, presence?: Task) {
  reportError(error);
  const outcome = { type: announced.apiAction.ERROR, error: UNEXPECTED_ANSWER, ...announced };
  if (presence?.isRunning() !== false) yield* call(putSafely, outcome);
  return withoutAnswer(announced);
}

let latestOrder = 0;

/**
 * Records that the request goes out. Gives nothing for one that isn't needed, which is answered with `null`, and for a change
 * that only repeats the one under way.
 */
export function* beginRequest(action: ApiAction, turns: Turns): SagaGenerator<Begun | null> {
  const apiAction = ACTIONS_CONFIG_CACHE.get(action.type);
  if (!apiAction) {
    reportError(new Error(`No server action has the type ${action.type}`));
    answer(action, null);
    return null;
  }
  latestOrder += 1;
  const begun: Begun = {
    announced: { action, apiAction, actionKey: apiAction.module, askedAt: Date.now(), order: latestOrder },
  };
  const { announced } = begun;
  try {
    const turn = apiAction.verb === 'GET' ? undefined : turns.take(action, apiAction);
    if (turn === 'repeated') return null;
    begun.turn = turn;
    announced.actionKey = statusKeyOf(action, apiAction);
    const entry = yield* select(statusSelector, apiAction, announced.actionKey);
    if (isHeldBack(entry, action, apiAction)) {
      answer(action, null);
      return null;
    }
    yield* put({ type: apiAction.REQUESTED, ...announced });
    return begun;
  } catch (error) {
    yield* end(begun, yield* fail(error, announced));
    return null;
  }
}

/** Sees a request through to its end, and tells that. It never throws itself: that would end all others as well. */
export function* runApiRequest(begun: Begun) {
  const { announced } = begun;
  const presence = yield* fork(waitUntilMemberLeaves);
  let outcome: Ending;
  try {
    outcome = yield* call(carryOut, begun, presence);
  } catch (error) {
    outcome = yield* fail(error, announced, presence);
  }
  // What was asked for a member who has left must reach neither the next one's store nor any task.
  const isFormer = !presence.isRunning();
  yield* cancel(presence);
  yield* end(begun, isFormer ? { ...withoutAnswer(announced), ...FOR_FORMER_MEMBER } : outcome);
  return outcome;
}
