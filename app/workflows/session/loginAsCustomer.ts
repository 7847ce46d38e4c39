/*
 * Replaces a staff member's session with a customer's. The customer's session is requested first,
 * so if the server refuses it, the staff member stays signed in and only sees an error.
 */
import { put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { perform } from '../../actions/requests/perform';
import { isSuccess, request } from '../../actions/requests/request';
import { selectors } from '../../selectors/selectors';
import { showSignInError } from './authenticate';
import { workAsCustomer } from './staffSession';

/** Lets a staff member continue as the member whose e-mail address they gave. */
export function* loginAsCustomer(action: AppAction<{ email: string }>) {
  const { data } = action;
  const customer = yield* request(actions.api.session.createCustomer({ data }));
  if (isSuccess(customer)) {
    // Take the staff token before the logout empties the session. workAsCustomer needs it together
    // with the customer's data.
    const { token } = yield* select(selectors.getSession);
    yield* perform(actions.app.logout());
    yield* workAsCustomer(token, customer.data);
    yield* put(actions.app.validateSession({ suppressError: true }));
  } else yield* showSignInError(customer);
}
