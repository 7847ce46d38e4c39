import { call, delay, race, select, take } from 'typed-redux-saga';
import { actions, actionsSettings } from '../../actions/actions';
import { isServerBack } from '../../actions/requests/renewal';
import { retryWithBackoff } from '../../actions/requests/retryWithBackoff';
import { WITHOUT_PROGRESS } from '../../actions/requests/withoutProgress';
import { MINUTE, SECOND } from '../../model/dates';
import { isPaidSince } from '../../model/membership';
import type { MembershipPlan } from '../../model/records/account';
import { selectors } from '../../selectors/selectors';
import { isActive } from './isActiveMember';
import { requestAccount } from './requestAccount';

function* loadAccount() {
  const account = yield* requestAccount(actions.api.account.load(WITHOUT_PROGRESS));
  return account && isServerBack(account);
}

/** Asks until the server tells of the account, or refuses it. */
export function* loadAccountUntilReply(longestPause?: number) {
  if (!(yield* loadAccount())) yield* retryWithBackoff(loadAccount, longestPause);
}

/** In ms, the longest. Whoever has paid stands before a page that is covered until the account tells. */
export const PAUSE_AFTER_PAYMENT = 5 * SECOND;

/**
 * The account may tell of a payment only some time after it was made: the page was left before it was through, or the site
 * hears of it later. Members would pay again, so it is asked for during the next minute.
 */
export function* awaitPayment(previousPlan: MembershipPlan) {
  function* isPaymentKnown() {
    // Somebody else's question may have overtaken this one, and have been answered.
    yield* loadAccount();
    return isPaidSince(previousPlan, yield* select(selectors.getAccountCurrentMembershipPlan));
  }
  yield* race({ told: call(retryWithBackoff, isPaymentKnown, PAUSE_AFTER_PAYMENT), late: delay(MINUTE) });
}

function* loadAccountUntilActive() {
  yield* loadAccountUntilReply();
  if (!(yield* isActive())) yield* awaitPayment(yield* select(selectors.getAccountCurrentMembershipPlan));
}

/** Whoever asks anew is heard at once, and whoever seems shut out is then asked about for a whole minute again. */
export function* refreshAccount() {
  yield* race({ told: call(loadAccountUntilActive), anew: take(actionsSettings.app.refreshAccount.REQUEST) });
}
