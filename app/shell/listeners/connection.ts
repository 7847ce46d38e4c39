import { actions } from '../../actions/actions';
import { networkState } from '../../platform/networkState';
import { selectors } from '../../selectors/selectors';
import type { AppStore } from '../configureStore';

export const followConnection = ({ dispatch, getState }: AppStore) =>
  networkState.subscribe(({ type }) => {
    const isConnected = type !== 'none';
    if (isConnected === selectors.app.isConnected(getState())) return;
    dispatch(actions.app.updateConnectionStatus({ data: { isConnected } }));
  });
