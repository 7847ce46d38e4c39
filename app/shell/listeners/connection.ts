import { actions } from '../../actions/actions';
import { networkState } from '../../platform/networkState';
import { selectors } from '../../selectors/selectors';
import type { AppStore } from '../configureStore';
import { reloadAfterAbsence } from './absences';

/** In ms. The connection counts as restored only after this time, because it may drop again. */
const STABLE_AFTER = 1000;

/**
 * Keeps the connection status in the store up to date. Reconnecting counts as a return to the app: a notification that was
 * pressed offline, for example, has opened its scene without the new data.
 */
export function followConnection(store: AppStore) {
  let stableTimer: ReturnType<typeof setTimeout> | undefined;
  /** When the connection was lost, in ms. It is 0 while the connection is stable. */
  let lostAt = 0;
  function reload() {
    reloadAfterAbsence(store, lostAt);
    lostAt = 0;
  }
  const stop = networkState.subscribe(({ type }) => {
    const isConnected = type !== 'none';
    if (isConnected === selectors.app.isConnected(store.getState())) return;
    store.dispatch(actions.app.updateConnectionStatus({ data: { isConnected } }));
    clearTimeout(stableTimer);
    if (isConnected) stableTimer = setTimeout(reload, STABLE_AFTER);
    else lostAt ||= Date.now();
  });
  return () => {
    clearTimeout(stableTimer);
    stop();
  };
}
