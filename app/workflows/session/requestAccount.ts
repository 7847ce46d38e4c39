import { put, select, spawn } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { ApiAction } from '../../actions/actionTypes';
import { isSuccess, request } from '../../actions/requests/request';
import type { Account } from '../../model/records/account';
import { pushNotifications } from '../../platform/pushNotifications';
import { selectors } from '../../selectors/selectors';
import { attempt } from '../attempt';

/**
 * Sends an action that is answered with the whole account. A session that ends without a logout leaves its member's
 * records behind: they stay for the same member and go for any other.
 */
export function* requestAccount(action: ApiAction) {
  const storedId = yield* select(selectors.getAccountId);
  const account = yield* request<Account>(action);
  // The store has the answer by now, and chooses which of its ids counts.
  const nextMemberId = yield* select(selectors.getAccountId);
  if (isSuccess(account) && nextMemberId !== storedId) {
    const formerMemberId = yield* select(selectors.app.getDraftsWriter);
    yield* put(actions.app.forgetMember({ data: { nextMemberId } }));
    // The new account went with the rest.
    yield* put({ ...account, type: account.status });
    // This one could read the former member's, and press them. Not awaited: a phone that says nothing keeps nobody out.
    if (nextMemberId !== formerMemberId) yield* spawn(attempt, pushNotifications.dismissAll);
  }
  return account;
}
