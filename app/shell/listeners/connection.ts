import { actions } from '../../actions/actions';
import { networkState } from '../../platform/networkState';
import { selectors } from '../../selectors/selectors';
import type { AppStore } from '../configureStore';
import { reloadAfterAbsence } from './absences';

/** In ms. A line that flickers isn't back yet. */
const STABLE_AFTER = 1000;

/** A line that is back is a return: what was pressed without one, such as a push, has opened without its news. */
export function followConnection(store: AppStore) {
  let stableTimer: ReturnType<typeof setTimeout> | undefined;
  let lostAt = 0;
  const stop = networkState.subscribe(({ type }) => {
    const isConnected = type !== 'none';
    if (isConnected === selectors.app.isConnected(store.getState())) return;
    store.dispatch(actions.app.updateConnectionStatus({ data: { isConnected } }));
    clearTimeout(stableTimer);
    if (isConnected) stableTimer = setTimeout(() => reloadAfterAbsence(store, lostAt), STABLE_AFTER);
    else lostAt = Date.now();
  });
  return () => {
    clearTimeout(stableTimer);
    stop();
  };
}
