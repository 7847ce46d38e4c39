import { actionsSettings } from '../../actions/actions';
import type { AppStatus } from '../../actions/actionTypes';
import {
  ACTIONS_CONFIG_CACHE,
  type ActionModule,
  type ApiAction,
  type AppAction,
  type AppActionSettings,
} from '../../actions/actionTypes';
import {
  generateRequestedFieldsSymbol,
  generateStatusKey,
  type RequestStatusEntry,
  statusKeyOf,
  statusSelector,
} from '../../actions/requests/status';
import { isFinalRejection } from '../../actions/requests/statusCodes';
import { lookUp } from '../../model/lookUp';
import type { RootState } from '../../store/types';
import { noFields } from '../empty';
import { reuseEqualFlags } from '../memoised';

type StatusWord = RequestStatusEntry['status'] | AppStatus;
interface Entry {
  status: StatusWord;
  /** When it was written, in ms. */
  timestamp: number;
}
type Entries = Readonly<Record<string, Entry>>;
/** One word stands for the list of that word. */
type Statuses = StatusWord | readonly StatusWord[];

/** The two words of an action's settings that its status is filed under. */
interface Operation {
  readonly module: string;
  readonly action: string;
}

/** What a question names after the state; the names are the caller's own. */
type RequestQuestion = readonly [
  module: ActionModule,
  key?: unknown,
  fields?: readonly number[] | null,
  action?: string,
  statuses?: Statuses,
];
type ActionQuestion = readonly [operation: Operation, id?: unknown, statuses?: Statuses];
type Questions<Name extends string, Question> = Readonly<Record<Name, Question>>;

const isOneOf = (statuses: Statuses, entry: Entry | undefined) =>
  entry !== undefined && (typeof statuses === 'string' ? [statuses] : statuses).includes(entry.status);

function evaluateAll<Name extends string, Question>(
  questions: Questions<Name, Question>,
  evaluate: (question: Question) => boolean,
) {
  const names = Object.keys(questions) as Name[];
  return reuseEqualFlags(names.map((name) => [name, evaluate(questions[name])] as const));
}

/** Requests win over app actions that are filed under the same key. */
function requestEntry(state: RootState, [module, key, fields, action = 'LOAD']: RequestQuestion) {
  const statusKey = generateStatusKey(
    module,
    key,
    generateRequestedFieldsSymbol({ fields: fields ?? undefined }),
  );
  const entries = lookUp<Entries>(state.api.status, statusKey) ?? lookUp(state.app.status, statusKey);
  return entries && lookUp(entries, action);
}

/** Without `statuses` a failed request has not ended: a scene that must stop its spinner then names them all. */
export function didRequestEnd(state: RootState, ...question: RequestQuestion) {
  const [, , , , statuses = 'SUCCESS'] = question;
  return isOneOf(statuses, requestEntry(state, question));
}

export const didRequestStart = (state: RootState, ...question: RequestQuestion) =>
  requestEntry(state, question) !== undefined;

/**
 * Which of the named requests have ended: `requestsStatus(state, { listing: ['SEARCH_LISTING', id] }).listing`.
 * @public
 */
export const requestsStatus = <Name extends string>(
  state: RootState,
  questions: Questions<Name, RequestQuestion>,
) => evaluateAll(questions, (question) => didRequestEnd(state, ...question));

/**
 * Which of the named requests have started and not ended.
 * @public
 */
export const requestsRunningStatus = <Name extends string>(
  state: RootState,
  questions: Questions<Name, RequestQuestion>,
) =>
  evaluateAll(
    questions,
    (question) => didRequestStart(state, ...question) && !didRequestEnd(state, ...question),
  );

type StateOfActions = { app?: Pick<RootState['app'], 'status'> } | null | undefined;

function actionEntry(state: StateOfActions, { module, action }: Operation, id: unknown) {
  const entries = state?.app && lookUp(state.app.status, generateStatusKey(module, id));
  return entries && lookUp(entries, action);
}

/** `id` is the one that the action was dispatched with. */
export const didActionEnd = (
  state: StateOfActions,
  operation: Operation,
  id: unknown = '',
  statuses: Statuses = 'DONE',
) => isOneOf(statuses, actionEntry(state, operation, id));

export const didActionStarted = (state: StateOfActions, operation: Operation, id: unknown = '') =>
  actionEntry(state, operation, id) !== undefined;

/** @public */
export const hasActionStatus = (
  state: StateOfActions,
  operation: Operation,
  id: unknown = '',
  statuses: Statuses = [],
) => didActionEnd(state, operation, id, statuses);

/**
 * Which of the named app actions are done: `actionsStatus(state, { plans: [actionsSettings.app.…] }).plans`.
 * @public
 */
export const actionsStatus = <Name extends string>(
  state: RootState,
  questions: Questions<Name, ActionQuestion>,
) => evaluateAll(questions, (question) => didActionEnd(state, ...question));

/**
 * Which of the named app actions have started and are not done.
 * @public
 */
export const actionsRunningStatus = <Name extends string>(
  state: RootState,
  questions: Questions<Name, ActionQuestion>,
) =>
  evaluateAll(questions, (question) => {
    const [operation, id] = question;
    return didActionStarted(state, operation, id) && !didActionEnd(state, ...question);
  });

/** All that is known under one key of an app action, by action word. */
export const getFlowFullStatus = (state: RootState, statusKey: string) => lookUp(state.app.status, statusKey);

const noEntries: Entries = noFields;

export function getFlowStatus(state: RootState, module: ActionModule, id?: unknown): Entries;
export function getFlowStatus(
  state: RootState,
  module: ActionModule,
  id: unknown,
  action: string,
): Entry | null;
export function getFlowStatus(state: RootState, module: ActionModule, id?: unknown, action?: string) {
  const entries = getFlowFullStatus(state, generateStatusKey(module, id)) ?? noEntries;
  return action ? (lookUp(entries, action) ?? null) : entries;
}

export type TrackedAction = ApiAction | AppAction<object> | AppActionSettings;

const progress = (isRunning: boolean, hasSucceeded: boolean, hasEnded: boolean) =>
  ({ isRunning, hasSucceeded, hasEnded, hasFailed: hasEnded && !hasSucceeded }) as const;
const NOT_SENT = progress(false, false, false);
const RUNNING = progress(true, false, false);
const SUCCEEDED = progress(false, true, true);
const FAILED = progress(false, false, true);

const PROGRESS_OF_REQUEST = { REQUESTED: RUNNING, SUCCESS: SUCCEEDED, FAILURE: FAILED, ERROR: FAILED };

function entryOfRequest(state: RootState, request: ApiAction) {
  const settings = ACTIONS_CONFIG_CACHE.get(request.type);
  return settings && statusSelector(state, settings, statusKeyOf(request, settings));
}

function entryOfTask(state: RootState, task: TrackedAction) {
  const { module, action = '', data, id } = task as Partial<AppAction>;
  return module ? actionEntry(state, { module, action }, data?.id || id) : undefined;
}

/** Under the action's own key. A failure is an end too; an app action has succeeded unless it told of an ERROR. */
export function getProgress(state: RootState, action: TrackedAction | null) {
  if (!action) return NOT_SENT;
  const task = entryOfTask(state, action);
  if (task) return task.status !== 'DONE' ? RUNNING : task.hasFailed ? FAILED : SUCCEEDED;
  const entry = entryOfRequest(state, action as ApiAction);
  return entry ? PROGRESS_OF_REQUEST[entry.status] : NOT_SENT;
}

/**
 * The site has told of a payment, and the task that follows still loads all that it has changed, and leads on by itself.
 * Where the account tells late, the task then runs on, but it leads nobody any more.
 */
export const isProcessingPayment = (state: RootState) =>
  hasActionStatus(state, actionsSettings.app.reloadAfterPaymentInWebView, '', 'REQUEST');

/** Its last try has failed; a quiet one leaves the progress as it was. */
export const hasLastTryFailed = (state: RootState, load: TrackedAction) =>
  getProgress(state, load).hasFailed ||
  Boolean(
    entryOfRequest(state, load as ApiAction)?.staleSince || entryOfTask(state, load)?.hiddenRun?.hasFailed,
  );

/**
 * The server has told nothing of it, be it that nobody could ask: unlike what it refuses, that may come at another try. A task
 * knows only that it has failed, so what has become of the requests since tells.
 */
export function isWorthRetrying(state: RootState, load: TrackedAction) {
  const request = entryOfRequest(state, load as ApiAction);
  const task = entryOfTask(state, load);
  if (!request && !task) return true;
  if (!hasLastTryFailed(state, load)) return false;
  const since = (task?.hiddenRun ?? task)?.requestedAt ?? 0;
  const all = request ? [request] : Object.values(state.api.status).flatMap((words) => Object.values(words));
  const hasFailedSince = ({ staleSince, ...last }: RequestStatusEntry) =>
    staleSince
      ? staleSince >= since
      : last.timestamp >= since && PROGRESS_OF_REQUEST[last.status].hasFailed && !isFinalRejection(last);
  return all.some(hasFailedSince);
}

/** It is under way once more, and has never brought anything. */
export function isRetryingFirstLoad(state: RootState, load: ApiAction) {
  const entry = entryOfRequest(state, load);
  return entry?.status === 'REQUESTED' && entry.hasEnded && !entry.isLoaded;
}

/** Of these changes, the one under way that the member asked for last. */
export function getLatestChangeInFlight(state: RootState, ...changes: readonly ApiAction[]) {
  const orderOf = (change: ApiAction) => {
    const entry = entryOfRequest(state, change);
    return entry?.status === 'REQUESTED' ? entry.order : -1;
  };
  const last = changes.reduce((one, other) => (orderOf(other) > orderOf(one) ? other : one));
  return orderOf(last) < 0 ? null : last;
}

/**
 * What may be drawn of something that loads:
 * - "ready": it is held, also while it loads anew and after that has failed;
 * - "empty": the server has said that there is nothing;
 * - "unavailable": the server doesn't give the record, or no longer, which another try won't change;
 * - "failed", "loading": nobody can tell yet.
 *
 * Only `getLoadState` makes one, so that no scene takes silence or a failure for "nothing there".
 */
export type LoadState = ('ready' | 'empty' | 'unavailable' | 'failed' | 'loading') & {
  readonly isLoadState: true;
};

/** Whether the server has said what there is, be it nothing. */
export const isReadyOrEmpty = (loadState: LoadState) => loadState === 'ready' || loadState === 'empty';

/** One load, or all that the answer depends on; `null` is one that can't be asked for yet. */
export type Loads = TrackedAction | null | readonly (TrackedAction | null)[];

const RECORD_PATH = /:\w+:/;

function describeLoad(state: RootState, load: TrackedAction | null, isReloading: boolean) {
  const progress = getProgress(state, load);
  const isFailure = load !== null && hasLastTryFailed(state, load);
  const { hasSucceeded, hasFailed, hasEnded } = isReloading && isFailure ? RUNNING : progress;
  const settings = ACTIONS_CONFIG_CACHE.get((load as ApiAction | null)?.type ?? '');
  const entry = settings && entryOfRequest(state, load as ApiAction);
  // Only what is named by an id can be gone; a search or the inbox is worth another try.
  const isUnavailable =
    hasFailed && isFinalRejection(entry ?? {}) && RECORD_PATH.test(settings?.endpoint ?? '');
  return {
    hasSucceeded,
    hasFailed: isFailure && !isReloading,
    isUnavailable,
    isNotFound: isUnavailable && entry?.statusCode === 404,
    isComplete: !settings?.loadsFullRecord || Boolean(entry?.isLoaded),
    isFirstLoadPending: !hasEnded && !entry?.hasEnded && !(load && entryOfTask(state, load)?.hasEnded),
  };
}

/** Some selectors give a record that isn't held with all its fields, and each of them undefined. */
const hasData = (data: unknown) =>
  typeof data === 'object' && data ? Object.values(data).some((value) => value !== undefined) : Boolean(data);

/**
 * `held` is what the scene draws of it: a record, a list, or whether there is any. What several loads bring shows
 * together the first time, so that nothing moves as each arrives; "Try again" takes nothing away. A failure is no answer to a load that is about to go out anew.
 */
export function getLoadState(state: RootState, loads: Loads, data: unknown, isReloading = false) {
  const all = [loads].flat().map((load) => describeLoad(state, load, isReloading));
  const findLoadState = () => {
    // What is held may be kept, a list always, and a record unless the server has taken it back.
    if (!(Array.isArray(data) && hasData(data)) && all.some(({ isNotFound }) => isNotFound))
      return 'unavailable';
    const isReady = all.every(({ isComplete }) => isComplete);
    const isFirstLoadPending = all.length > 1 && all.some((load) => load.isFirstLoadPending);
    if (hasData(data) && isReady && !isFirstLoadPending) return 'ready';
    if (all.some(({ isUnavailable }) => isUnavailable)) return 'unavailable';
    if (all.some(({ hasFailed }) => hasFailed)) return 'failed';
    return all.length > 0 && all.every(({ hasSucceeded }) => hasSucceeded) ? 'empty' : 'loading';
  };
  return findLoadState() as LoadState;
}
