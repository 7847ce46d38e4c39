import { put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { ApiAction } from '../../actions/actionTypes';
import { isSuccess, request } from '../../actions/requests/request';
import type { Account } from '../../model/records/account';
import { selectors } from '../../selectors/selectors';

/**
 * Sends an action that is answered with the whole account. A session that ends without a logout leaves its member's
 * records behind: they stay for the same member and go for any other.
 */
export function* requestAccount(action: ApiAction) {
  const { id: heldId } = yield* select(selectors.getAccountDetails);
  const account = yield* request<Account>(action);
  if (isSuccess(account) && account.data?.id !== heldId) {
    yield* put(actions.app.forgetMember({ data: { nextMemberId: String(account.data?.id) } }));
    // The new account went with the rest.
    yield* put({ ...account, type: account.status });
  }
  return account;
}
