import { all, call, delay, race, select, take } from 'typed-redux-saga';
import { actions, actionsSettings } from '../../../actions/actions';
import { type ApiDone, type AppAction, isChange } from '../../../actions/actionTypes';
import { getSceneLoads, type Load } from '../../../actions/mountedLoads';
import { perform } from '../../../actions/requests/perform';
import { isHandledRequest } from '../../../actions/requests/renewal';
import { request } from '../../../actions/requests/request';
import { retryWithBackoff } from '../../../actions/requests/retryWithBackoff';
import { MINUTE, SECOND } from '../../../model/dates';
import { getLastRouteInActiveFlowScene } from '../../../model/navigation/navigationState';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';

type ProgressTest = (state: RootState, load: Load) => boolean;

function* findLoadsOnTopScene(isWanted: ProgressTest, withOutdated?: boolean) {
  const state: RootState = yield* select();
  // The line's return begins anew.
  if (!selectors.app.isConnected(state)) return [];
  const scene = getLastRouteInActiveFlowScene(state.navigation)?.key;
  // Some scenes make what they show, where it isn't there yet.
  return getSceneLoads(scene, (load) => isWanted(state, load), withOutdated).filter(
    (load) => !isChange(load),
  );
}

/** A task would take what is held for new. */
const reload = (load: Load) =>
  'statuses' in load
    ? call(perform, { ...load, forceReload: true, shadowUpdate: true })
    : call(request, { ...load, shadowUpdate: true });

const { getProgress, hasLastTryFailed, isWorthRetrying } = selectors.app;
const isMissing: ProgressTest = (state, load) =>
  hasLastTryFailed(state, load) || isWorthRetrying(state, load);
const isUnsettled: ProgressTest = (state, load) =>
  isWorthRetrying(state, load) || getProgress(state, load).isRunning;

/** Gives whether the server has told all that it will. */
function* reloadOnce(isWanted: ProgressTest) {
  const loads = yield* findLoadsOnTopScene(isWanted, true);
  // Nothing ends an action that has no task.
  yield* race({ told: all(loads.map(reload)), late: delay(MINUTE) });
  return (yield* findLoadsOnTopScene(isUnsettled)).length === 0;
}

function* retryUntilComplete(isWanted: ProgressTest) {
  if (!(yield* reloadOnce(isWanted))) yield* retryWithBackoff(() => reloadOnce(isWorthRetrying));
}

/** Asks quietly for what the scene on top lacks, until the server has told; after an absence, once for what it has refused. */
export function* loadMissing({ data }: AppAction<{ isReturn?: boolean }>) {
  const completion = call(retryUntilComplete, data.isReturn ? isMissing : isWorthRetrying);
  yield* race({ completion, again: take(actionsSettings.app.loadMissing.REQUEST) });
}

function isLostLoad(action: { type: unknown }) {
  const { apiAction, type } = action as ApiDone;
  return apiAction?.verb === 'GET' && apiAction.DONE === type && !isHandledRequest(action);
}

const getTopSceneKey = () => select((state) => getLastRouteInActiveFlowScene(state.navigation)?.key);

/** Elsewhere nobody waits for the pauses that have grown here, unless the server answers nobody. */
function* waitForReplyElsewhere() {
  const scene = yield* getTopSceneKey();
  while ((yield* getTopSceneKey()) === scene) yield* take(isHandledRequest);
}

/** An answer may get lost on a line that never went down, where nobody comes back from anywhere. */
export function* retryLostLoads() {
  while (true) {
    yield* take(isLostLoad);
    // Much of a page may get lost at once. What does so later is asked for with the rest.
    yield* delay(2.5 * SECOND);
    const completion = call(perform, actions.app.loadMissing({ data: {} }));
    yield* race({ completion, elsewhere: call(waitForReplyElsewhere) });
  }
}
