import { select, take } from 'typed-redux-saga';
import { settings } from '../../actions/actions';
import { withTimeout } from '../../actions/requests/withTimeout';
import { getMembershipType } from '../../model/membership';
import { selectors } from '../../selectors/selectors';

export function* isActive() {
  return getMembershipType(yield* select(selectors.getAccountCurrentMembershipPlan)).isActive;
}

/** Whoever seems to have stopped paying may have renewed since: each return asks for their account. */
export function* isActiveMember() {
  if (yield* isActive()) return true;
  yield* withTimeout(() => take(settings.account.load.DONE));
  return yield* isActive();
}
