import { put, select, spawn } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { ApiAction } from '../../actions/actionTypes';
import { isSuccess, request } from '../../actions/requests/request';
import type { Account } from '../../model/records/account';
import { pushNotifications } from '../../platform/pushNotifications';
import { selectors } from '../../selectors/selectors';
import { attempt } from '../attempt';

/**
 * Sends an action whose reply is the whole account. If a session has ended without a logout, its member's records are
 * still in the store. They stay if the same member signs in again, and are deleted for any other.
 */
export function* requestAccount(action: ApiAction) {
  const storedId = yield* select(selectors.getAccountId);
  const account = yield* request<Account>(action);
  // The reducer has stored the reply by now, and has chosen which of its ids counts.
  const nextMemberId = yield* select(selectors.getAccountId);
  if (isSuccess(account) && nextMemberId !== storedId) {
    const formerMemberId = yield* select(selectors.app.getDraftsWriter);
    yield* put(actions.app.forgetMember({ data: { nextMemberId } }));
    // `forgetMember` has deleted the new account as well, so the reply is dispatched again.
    yield* put({ ...account, type: account.status });
    // Otherwise the next member could read the former member's notifications, and press them. This doesn't wait for the
    // phone, which may never reply, so that the member still gets in.
    if (nextMemberId !== formerMemberId) yield* spawn(attempt, pushNotifications.dismissAll);
  }
  return account;
}
