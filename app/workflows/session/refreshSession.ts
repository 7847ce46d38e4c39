import { select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import { isSuccess, request } from '../../actions/requests/request';
import { isRejected } from '../../actions/requests/statusCodes';
import { selectors } from '../../selectors/selectors';

/**
 * Requests a new token. Only a rejection means that the session has ended. Any other failure may come from a weak
 * network.
 */
export function* refreshSession() {
  const data = yield* select(selectors.getSession);
  const refresh = yield* request(actions.api.session.validate({ data, forceReload: true }));
  if (isSuccess(refresh)) return 'renewed' as const;
  return refresh && isRejected(refresh) ? ('rejected' as const) : ('noReply' as const);
}
