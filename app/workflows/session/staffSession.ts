import { put, select } from 'typed-redux-saga';
import { actions, settings } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { selectors } from '../../selectors/selectors';

const {
  forgetMember,
  settings: { setOriginAuthenticationToken },
} = actions.app;

/**
 * Holding a staff member's own token back is what working as a customer means: nothing is then measured and no
 * device registered. A restart between two steps must find it held as long as the session is the customer's.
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

/** Gives a staff member who works as a customer their own session back; false when nobody does. */
export function* restoreStaffSession() {
  const token = yield* select(selectors.app.getOriginAuthenticationToken);
  if (!token) return false;
  // The records held are the customer's.
  yield* put(forgetMember());
  yield* put({ type: settings.session.create.SUCCESS, data: { token } });
  yield* endWorkAsCustomer();
  return true;
}

/** Whoever signs in anew must not find themselves in the staff member's session later. */
export function* forgetStaffSession() {
  if (yield* select(selectors.app.getOriginAuthenticationToken)) yield* endWorkAsCustomer();
}
