import { all, call, delay, race, select, take } from 'typed-redux-saga';
import { actions, actionsSettings } from '../../../actions/actions';
import { type ApiDone, type AppAction, isChange } from '../../../actions/actionTypes';
import { type Load, loadsOn } from '../../../actions/drawnLoads';
import { perform } from '../../../actions/requests/perform';
import { isRequestServed } from '../../../actions/requests/renewal';
import { request } from '../../../actions/requests/request';
import { untilLearnt } from '../../../actions/requests/untilLearnt';
import { MINUTE, SECOND } from '../../../model/dates';
import { getLastRouteInActiveFlowScene } from '../../../model/navigation/navigationState';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';

type ProgressTest = (state: RootState, load: Load) => boolean;

function* findOnShow(isWanted: ProgressTest, renews?: boolean) {
  const state: RootState = yield* select();
  // The line's return begins anew.
  if (!selectors.app.isConnected(state)) return [];
  const scene = getLastRouteInActiveFlowScene(state.navigation)?.key;
  // Some scenes make what they show, where it isn't there yet.
  return loadsOn(scene, (load) => isWanted(state, load), renews).filter((load) => !isChange(load));
}

/** A task would take what is held for new. */
const askFor = (load: Load) =>
  'statuses' in load
    ? call(perform, { ...load, forceReload: true, shadowUpdate: true })
    : call(request, { ...load, shadowUpdate: true });

const { getProgress, isInVain, isLost } = selectors.app;
const isMissing: ProgressTest = (state, load) => isInVain(state, load) || isLost(state, load);
const mayCome: ProgressTest = (state, load) => isLost(state, load) || getProgress(state, load).isRunning;

/** Gives whether the server has told all that it will. */
function* ask(isWanted: ProgressTest) {
  const loads = yield* findOnShow(isWanted, true);
  // Nothing ends an action that has no task.
  yield* race({ told: all(loads.map(askFor)), late: delay(MINUTE) });
  return (yield* findOnShow(mayCome)).length === 0;
}

function* untilWhole(isWanted: ProgressTest) {
  if (!(yield* ask(isWanted))) yield* untilLearnt(() => ask(isLost));
}

/** Asks quietly for what the scene on top lacks, until the server has told; after an absence, once for what it has refused. */
export function* loadMissing({ data }: AppAction<{ isReturn?: boolean }>) {
  const whole = call(untilWhole, data.isReturn ? isMissing : isLost);
  yield* race({ whole, again: take(actionsSettings.app.loadMissing.REQUEST) });
}

function isLoss(action: { type: unknown }) {
  const { apiAction, type } = action as ApiDone;
  return apiAction?.verb === 'GET' && apiAction.DONE === type && !isRequestServed(action);
}

const getShownKey = () => select((state) => getLastRouteInActiveFlowScene(state.navigation)?.key);

/** Elsewhere nobody waits for the pauses that have grown here, unless the server answers nobody. */
function* untilServedElsewhere() {
  const scene = yield* getShownKey();
  while ((yield* getShownKey()) === scene) yield* take(isRequestServed);
}

/** An answer may get lost on a line that never went down, where nobody comes back from anywhere. */
export function* followLosses() {
  while (true) {
    yield* take(isLoss);
    // Much of a page may get lost at once. What does so later is asked for with the rest.
    yield* delay(2.5 * SECOND);
    const whole = call(perform, actions.app.loadMissing({ data: {} }));
    yield* race({ whole, elsewhere: call(untilServedElsewhere) });
  }
}
