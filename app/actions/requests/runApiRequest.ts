import type { Task } from 'redux-saga';
import { call, cancel, fork, join, put, select } from 'typed-redux-saga';
import { ApiConfig } from '../../config/ApiConfig';
import { isOlderThan } from '../../model/dates';
import type { ApiAction, ApiActionSettings, ApiDone } from '../actionTypes';
import { ACTIONS_CONFIG_CACHE } from '../actionTypes';
import { answer } from './answers';
import { checkAnswer, UNEXPECTED_ANSWER } from './checkAnswer';
import { FOR_FORMER_MEMBER, waitUntilMemberLeaves } from './formerMember';
import type { RequestResult } from './http';
import { collectSuccessors } from './latestAnswer';
import { countChanges, hasFailedSince, noteChange } from './overtaking';
import { putSafely, reportError } from './reportError';
import { sendRequest } from './sendRequest';
import { type RequestStatusEntry, statusKeyOf, statusSelector } from './status';
import type { Turn } from './turns';

/** How long a request that was announced holds the same one back, in seconds. */
const IN_FLIGHT = 30;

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

/** For loads alone. An answer without any validity stands for the rest of the run. */
function isHeldBack(
  entry: RequestStatusEntry | null | undefined,
  { forceReload }: ApiAction,
  settings: ApiActionSettings,
) {
  const { module, verb, dataValidTime } = settings;
  if (!entry || forceReload || verb !== 'GET') return false;
  const date = entry.timestamp;
  if (entry.status === 'REQUESTED') return !isOlderThan({ date, seconds: IN_FLIGHT });
  const validity = ApiConfig.cache[module] ?? dataValidTime;
  const isValid = !(validity && isOlderThan({ date, ...validity })) && !hasFailedSince(settings, date);
  return entry.status === 'SUCCESS' && isValid;
}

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

/** Gives the store what became of a request, unless that is outdated; tells how it ended. */
function* reportOutcome({ response, error }: RequestResult, announced: Announced, successors: string[]) {
  const { action, apiAction } = announced;
  noteChange(apiAction, Boolean(response));
  const reply = response ?? error.response;
  const ending = { data: reply?.data ?? null, statusCode: reply?.status ?? null };
  let status = response ? apiAction.SUCCESS : reply ? apiAction.FAILURE : apiAction.ERROR;
  if (successors.length) return { status, ...ending, outdatedBy: successors };

  const outcome = reply
    ? { data: reply.data, statusCode: reply.status, ...(response && { requestData: action.data }) }
    : { error: error?.message, suppressError: Boolean(apiAction.silent || action.suppressError) };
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

/** A load that a change has overtaken is asked again, so that nobody sees what they have changed as it was. */
function* sendUpToDate(announced: Announced, member: Task, successors: string[]) {
  const { action, apiAction } = announced;
  while (true) {
    announced.askedAt = Date.now();
    const changes = countChanges(apiAction);
    const result = yield* call(sendRequest, action, apiAction, member);
    const isOvertaken = apiAction.verb === 'GET' && result.response && countChanges(apiAction) !== changes;
    if (!isOvertaken || successors.length || !member.isRunning()) return result;
  }
}

/** Sends an announced request, a change when its turn has come, and reports its outcome. */
export function* runApiRequest(announced: Announced, turn?: Turn) {
  const { action, apiAction } = announced;
  const member = yield* fork(waitUntilMemberLeaves);
  const successors: string[] = [];
  const collecting = yield* fork(collectSuccessors, announced, successors);
  if (turn?.before) yield* join(turn.before);
  // After the wait it might go out in the next member's name.
  const result = member.isRunning() && (yield* call(sendUpToDate, announced, member, successors));
  yield* cancel(collecting);
  // What was asked for a member who has left must reach neither the next one's store nor any task.
  const outcome =
    result && member.isRunning()
      ? yield* reportOutcome(checkAnswer(result, apiAction), announced, successors)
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
