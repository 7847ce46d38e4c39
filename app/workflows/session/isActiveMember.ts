import { delay, select, take } from 'typed-redux-saga';
import { settings } from '../../actions/actions';
import { withTimeout } from '../../actions/requests/withTimeout';
import { getMembershipType } from '../../model/membership';
import { selectors } from '../../selectors/selectors';

export function* isActive() {
  return getMembershipType(yield* select(selectors.getAccountCurrentMembershipPlan)).isActive;
}

/**
 * Whether the member has an active membership. One that seems to have expired may have been renewed on another device.
 * The account reloads whenever the member returns to the app, so this waits some seconds for that load.
 */
export function* isActiveMember() {
  if (yield* isActive()) return true;
  yield* withTimeout(() => take(settings.account.load.DONE));
  // The same reply opens the flow for the renewed membership. That must come first, because it closes the scenes that are open.
  yield* delay(0);
  return yield* isActive();
}
