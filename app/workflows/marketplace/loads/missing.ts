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
  // Nothing to do offline: reconnecting dispatches `loadMissing` again.
  if (!selectors.app.isConnected(state)) return [];
  const scene = getLastRouteInActiveFlowScene(state.navigation)?.key;
  // `useLoad` may also send a request that creates a record, such as a sit's welcome guide. Never repeat that
  // automatically.
  return getSceneLoads(scene, (load) => isWanted(state, load), withOutdated).filter(
    (load) => !isChange(load),
  );
}

/**
 * Only app actions have `statuses`. They need `forceReload`, because their task would otherwise reuse the stored
 * records. A request must not have it, so that the request layer skips a load that another component has just sent.
 */
const reload = (load: Load) =>
  'statuses' in load
    ? call(perform, { ...load, forceReload: true, shadowUpdate: true })
    : call(request, { ...load, forceReload: false, shadowUpdate: true });

const { getProgress, hasJustFailed, hasLastTryFailed, isWorthRetrying } = selectors.app;
/**
 * Selects the loads of the first try with `withRejected`. In a tunnel, the phone may reconnect several times within seconds. So a
 * load whose reply was lost in the last 10 s waits until another request gets through, such as that for missed notifications.
 */
const isMissing: ProgressTest = (state, load) =>
  isWorthRetrying(state, load) ? !hasJustFailed(state, load) : hasLastTryFailed(state, load);
const isUnsettled: ProgressTest = (state, load) =>
  isWorthRetrying(state, load) || getProgress(state, load).isRunning;

/**
 * Repeats the wanted loads of the scene on top and, with `withOutdated`, those whose data is out of date. Returns whether none of
 * the scene's loads is still running or worth another try.
 */
function* reloadOnce(isWanted: ProgressTest, withOutdated = false) {
  const loads = yield* findLoadsOnTopScene(isWanted, withOutdated);
  // An action without a task never ends, so this waits for a minute at most.
  yield* race({ loaded: all(loads.map(reload)), late: delay(MINUTE) });
  return (yield* findLoadsOnTopScene(isUnsettled)).length === 0;
}

function* retryUntilComplete(isWanted: ProgressTest, withOutdated: boolean) {
  if (!(yield* reloadOnce(isWanted, withOutdated)))
    yield* retryWithBackoff(() => reloadOnce(isWorthRetrying));
}

/** Loads what the scene on top lacks or has out of date, without showing progress, and retries until the server has replied. */
export function* loadMissing({ data }: AppAction<{ withRejected?: boolean; isRetry?: boolean }>) {
  const isWanted = data.withRejected ? isMissing : isWorthRetrying;
  const completion = call(retryUntilComplete, isWanted, !data.isRetry);
  yield* race({ completion, again: take(actionsSettings.app.loadMissing.REQUEST) });
}

function isLostLoad(action: { type: unknown }) {
  const { apiAction, type } = action as ApiDone;
  return apiAction?.verb === 'GET' && apiAction.DONE === type && !isHandledRequest(action);
}

const getTopSceneKey = () => select((state) => getLastRouteInActiveFlowScene(state.navigation)?.key);

/**
 * Ends when the server has replied to a request while the member is on another scene. The next lost load then starts
 * `loadMissing` anew. Otherwise it would have to wait for the long pauses that the retries have reached by then.
 */
function* waitForReplyElsewhere() {
  const scene = yield* getTopSceneKey();
  while ((yield* getTopSceneKey()) === scene) yield* take(isHandledRequest);
}

/**
 * Retries loads whose reply was lost while the phone stayed online. Nothing else would reload them, because neither a
 * reconnect nor a return to the app follows.
 */
export function* retryLostLoads() {
  while (true) {
    yield* take(isLostLoad);
    // Several loads of a page often fail at once, so wait and retry them together. Those that fail later join the next
    // retry.
    yield* delay(2.5 * SECOND);
    const completion = call(perform, actions.app.loadMissing({ data: { isRetry: true } }));
    yield* race({ completion, elsewhere: call(waitForReplyElsewhere) });
  }
}
