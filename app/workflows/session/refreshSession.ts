import { select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import { isSuccess, request } from '../../actions/requests/request';
import { isRejected } from '../../actions/requests/statusCodes';
import { selectors } from '../../selectors/selectors';

/** Asks for a new token. Only a refusal tells that the session has ended: anything else is a weak network's doing. */
export function* refreshSession() {
  const data = yield* select(selectors.getSession);
  const refresh = yield* request(actions.api.session.validate({ data, forceReload: true }));
  if (isSuccess(refresh)) return 'renewed' as const;
  return refresh && isRejected(refresh) ? ('rejected' as const) : ('noReply' as const);
}
