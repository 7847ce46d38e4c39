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
import { isOlderThan } from '../../model/dates';
import { lookUp } from '../../model/lookUp';
import type { RootState } from '../../store/types';
import { noFields } from '../empty';
import { reuseEqualFlags } from '../memoised';

type StatusName = RequestStatusEntry['status'] | AppStatus;
interface Entry {
  status: StatusName;
  /** When the entry was written, in ms. */
  timestamp: number;
}
type Entries = Readonly<Record<string, Entry>>;
/** One status, or a list of them. */
type Statuses = StatusName | readonly StatusName[];

/** The two fields of an action's settings by which its status is stored. */
interface Operation {
  readonly module: string;
  readonly action: string;
}

/** The arguments, after the state, that select a request's status. */
type RequestArgs = readonly [
  module: ActionModule,
  key?: unknown,
  fields?: readonly number[] | null,
  action?: string,
  statuses?: Statuses,
];
type ActionArgs = readonly [operation: Operation, id?: unknown, statuses?: Statuses];
/** To read several statuses at once, callers choose a name for each. */
type ArgsByName<Name extends string, Args> = Readonly<Record<Name, Args>>;

const isOneOf = (statuses: Statuses, entry: Entry | undefined) =>
  entry !== undefined && (typeof statuses === 'string' ? [statuses] : statuses).includes(entry.status);

function evaluateAll<Name extends string, Args>(
  argsByName: ArgsByName<Name, Args>,
  evaluate: (args: Args) => boolean,
) {
  const names = Object.keys(argsByName) as Name[];
  return reuseEqualFlags(names.map((name) => [name, evaluate(argsByName[name])] as const));
}

/** Requests take precedence over app actions with the same status key. */
function requestEntry(state: RootState, [module, key, fields, action = 'LOAD']: RequestArgs) {
  const statusKey = generateStatusKey(
    module,
    key,
    generateRequestedFieldsSymbol({ fields: fields ?? undefined }),
  );
  const entries = lookUp<Entries>(state.api.status, statusKey) ?? lookUp(state.app.status, statusKey);
  return entries && lookUp(entries, action);
}

/**
 * Only a SUCCESS counts as an end unless `statuses` are given. So a scene that must hide its spinner after a failure too has to
 * pass all final statuses.
 */
export function didRequestEnd(state: RootState, ...args: RequestArgs) {
  const [, , , , statuses = 'SUCCESS'] = args;
  return isOneOf(statuses, requestEntry(state, args));
}

export const didRequestStart = (state: RootState, ...args: RequestArgs) =>
  requestEntry(state, args) !== undefined;

/**
 * Which of the named requests have ended:
 * `requestsStatus(state, { listing: [settings.search.loadListing.module, id] }).listing`.
 * @public
 */
export const requestsStatus = <Name extends string>(
  state: RootState,
  argsByName: ArgsByName<Name, RequestArgs>,
) => evaluateAll(argsByName, (args) => didRequestEnd(state, ...args));

/**
 * Which of the named requests have started and not ended.
 * @public
 */
export const requestsRunningStatus = <Name extends string>(
  state: RootState,
  argsByName: ArgsByName<Name, RequestArgs>,
) => evaluateAll(argsByName, (args) => didRequestStart(state, ...args) && !didRequestEnd(state, ...args));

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
  argsByName: ArgsByName<Name, ActionArgs>,
) => evaluateAll(argsByName, (args) => didActionEnd(state, ...args));

/**
 * Which of the named app actions have started and are not done.
 * @public
 */
export const actionsRunningStatus = <Name extends string>(
  state: RootState,
  argsByName: ArgsByName<Name, ActionArgs>,
) =>
  evaluateAll(argsByName, (args) => {
    const [operation, id] = args;
    return didActionStarted(state, operation, id) && !didActionEnd(state, ...args);
  });

/** The statuses of all app actions with the same status key, by action, such as "LOAD". */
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

/**
 * The progress of a request or an app action. A failure is an end too. An app action has succeeded unless it dispatched an
 * ERROR before its DONE.
 */
export function getProgress(state: RootState, action: TrackedAction | null) {
  if (!action) return NOT_SENT;
  const task = entryOfTask(state, action);
  if (task) return task.status !== 'DONE' ? RUNNING : task.hasFailed ? FAILED : SUCCEEDED;
  const entry = entryOfRequest(state, action as ApiAction);
  return entry ? PROGRESS_OF_REQUEST[entry.status] : NOT_SENT;
}

/**
 * Whether the member has just paid on the website, and the task `reloadAfterPaymentInWebView` is still loading the changed
 * account. That task also navigates by itself. If the server is late with the new membership, the task dispatches a SUCCESS and
 * goes on waiting for it. From then on this returns false.
 */
export const isProcessingPayment = (state: RootState) =>
  hasActionStatus(state, actionsSettings.app.reloadAfterPaymentInWebView, '', 'REQUEST');

/** Whether the last try of the load has failed. Unlike `getProgress`, this includes loads that show no progress. */
export const hasLastTryFailed = (state: RootState, load: TrackedAction) =>
  getProgress(state, load).hasFailed ||
  Boolean(
    entryOfRequest(state, load as ApiAction)?.staleSince || entryOfTask(state, load)?.hiddenRun?.hasFailed,
  );

/**
 * Whether the load has succeeded before, even if its last try has failed. For an app action, this is false while a try that shows
 * progress is running, and after such a try has failed.
 */
export const hasSucceededBefore = (state: RootState, load: TrackedAction) =>
  getProgress(state, load).hasSucceeded || Boolean(entryOfRequest(state, load as ApiAction)?.isLoaded);

/**
 * Whether another try may succeed: the load was never sent, or it failed without being rejected by the server. A task only
 * knows that it has failed, so all requests since its start are checked.
 */
export function isWorthRetrying(state: RootState, load: TrackedAction) {
  const request = entryOfRequest(state, load as ApiAction);
  const task = entryOfTask(state, load);
  if (!request && !task) return true;
  if (!hasLastTryFailed(state, load)) return false;
  const since = (task?.hiddenRun ?? task)?.requestedAt ?? 0;
  const all = request
    ? [request]
    : Object.values(state.api.status).flatMap((entries) => Object.values(entries));
  const hasFailedSince = ({ staleSince, ...last }: RequestStatusEntry) =>
    staleSince
      ? staleSince >= since
      : last.timestamp >= since && PROGRESS_OF_REQUEST[last.status].hasFailed && !isFinalRejection(last);
  return all.some(hasFailedSince);
}

/** For a load whose last try has failed: whether that was less than 10 s ago. */
export function hasJustFailed(state: RootState, load: TrackedAction) {
  const task = entryOfTask(state, load);
  const request = entryOfRequest(state, load as ApiAction);
  const date = task ? (task.hiddenRun ?? task).timestamp : (request?.staleSince ?? request?.timestamp);
  return date !== undefined && !isOlderThan({ date, seconds: 10 });
}

/** When the load was sent, in ms, if it is in flight. The first load of a record is only included if it shows progress. */
export function getSendingTime(state: RootState, load: ApiAction) {
  const { status, timestamp, reloadingSince } = entryOfRequest(state, load) ?? {};
  return reloadingSince ?? (status === 'REQUESTED' ? timestamp : undefined);
}

/** When the last reply arrived, in ms. While a load that shows progress is in flight, when that was sent. */
export const getLastLoadTime = (state: RootState, load: ApiAction) => entryOfRequest(state, load)?.timestamp;

/** Whether the load is in flight again, and has never succeeded. */
export function isRetryingFirstLoad(state: RootState, load: ApiAction) {
  const entry = entryOfRequest(state, load);
  return entry?.status === 'REQUESTED' && entry.hasEnded && !entry.isLoaded;
}

/** The latest of these changes that is still in flight, or null. */
export function getLatestChangeInFlight(state: RootState, ...changes: readonly ApiAction[]) {
  const orderOf = (change: ApiAction) => {
    const entry = entryOfRequest(state, change);
    return entry?.status === 'REQUESTED' ? entry.order : -1;
  };
  const last = changes.reduce((one, other) => (orderOf(other) > orderOf(one) ? other : one));
  return orderOf(last) < 0 ? null : last;
}

/**
 * The state of loaded data, as scenes need it:
 * - "ready": the data is in the store, even if it is being loaded again or the last try has failed;
 * - "empty": the server has replied that there is none;
 * - "unavailable": the server has rejected the load of the record, and another try wouldn't change that;
 * - "failed", "loading": it isn't known yet whether there is any.
 *
 * Only `getLoadState` can create one, so that no scene shows "nothing there" after a failure or before the reply.
 */
export type LoadState = ('ready' | 'empty' | 'unavailable' | 'failed' | 'loading') & {
  readonly isLoadState: true;
};

/** Whether the server has replied, even if there is no data. */
export const isReadyOrEmpty = (loadState: LoadState) => loadState === 'ready' || loadState === 'empty';

/** One load, or all loads that the data depends on. `null` is a load that can't be sent yet. */
export type Loads = TrackedAction | null | readonly (TrackedAction | null)[];

const RECORD_PATH = /:\w+:/;

function describeLoad(state: RootState, load: TrackedAction | null, isReloading: boolean) {
  const progress = getProgress(state, load);
  const isFailure = load !== null && hasLastTryFailed(state, load);
  const { hasSucceeded, hasFailed, hasEnded } = isReloading && isFailure ? RUNNING : progress;
  const settings = ACTIONS_CONFIG_CACHE.get((load as ApiAction | null)?.type ?? '');
  const entry = settings && entryOfRequest(state, load as ApiAction);
  // Only a record with an id in its URL can be unavailable. For a search or the inbox, another try may help.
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

/** For a record that isn't in the store, some selectors return an object whose fields are all undefined. */
const hasData = (data: unknown) =>
  typeof data === 'object' && data ? Object.values(data).some((value) => value !== undefined) : Boolean(data);

/**
 * `data` is what the scene shows: a record, a list, or a boolean that says whether there is any data. If it depends on several
 * loads, it isn't ready until each of them has ended once, so that the scene doesn't move with every reply. A retry doesn't
 * hide data that is already shown. With `isReloading` the loads are about to be sent again, so their last failure doesn't
 * count.
 */
export function getLoadState(state: RootState, loads: Loads, data: unknown, isReloading = false) {
  const all = [loads].flat().map((load) => describeLoad(state, load, isReloading));
  const findLoadState = () => {
    // A stored record is no longer shown after a 404. A list with items always is.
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
