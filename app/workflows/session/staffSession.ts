import { put, select } from 'typed-redux-saga';
import { actions, settings } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { selectors } from '../../selectors/selectors';

const {
  forgetMember,
  settings: { setOriginAuthenticationToken },
} = actions.app;

/**
 * Starts a staff member's work as a customer. Their own token is stored separately meanwhile, and as long as it is
 * there, nothing is tracked and no device is registered. It is stored before the customer's session begins, and deleted
 * only after that has ended, so that a restart in between still finds it.
 */
export function* workAsCustomer(staffToken: string, customerSession: unknown) {
  yield* put(setOriginAuthenticationToken({ data: { token: staffToken } }));
  AppConfig.customerAuthenticationTime = Date.now();
  yield* put({ type: settings.session.create.SUCCESS, data: customerSession });
}

function* endWorkAsCustomer() {
  yield* put(setOriginAuthenticationToken({ data: { token: null } }));
  AppConfig.customerAuthenticationTime = null;
}

/** If a staff member is working as a customer, restores their own session. Otherwise returns false. */
export function* restoreStaffSession() {
  const token = yield* select(selectors.app.getOriginAuthenticationToken);
  if (!token) return false;
  // The stored records are the customer's.
  yield* put(forgetMember());
  yield* put({ type: settings.session.create.SUCCESS, data: { token } });
  yield* endWorkAsCustomer();
  return true;
}

/**
 * Deletes the token of a staff member who worked as a customer. Otherwise the member who signs in now would get the
 * staff member's session at their logout.
 */
export function* forgetStaffSession() {
  if (yield* select(selectors.app.getOriginAuthenticationToken)) yield* endWorkAsCustomer();
}
