import { call, delay, race, select, take } from 'typed-redux-saga';
import { actions, actionsSettings } from '../../actions/actions';
import { isServerBack } from '../../actions/requests/renewal';
import { retryWithBackoff } from '../../actions/requests/retryWithBackoff';
import { WITHOUT_PROGRESS } from '../../actions/requests/withoutProgress';
import { MINUTE, SECOND } from '../../model/dates';
import { wasPaymentMadeSince } from '../../model/membership';
import type { MembershipPlan } from '../../model/records/account';
import { selectors } from '../../selectors/selectors';
import { isActive } from './isActiveMember';
import { requestAccount } from './requestAccount';

function* loadAccount() {
  const account = yield* requestAccount(actions.api.account.load(WITHOUT_PROGRESS));
  return account && isServerBack(account);
}

/** Loads the account, and retries until the server has returned or rejected it. */
export function* loadAccountUntilReply(longestPause?: number) {
  if (!(yield* loadAccount())) yield* retryWithBackoff(loadAccount, longestPause);
}

/**
 * In ms. The longest pause between retries after a payment. It is short, because the payment page stays covered until
 * the account shows the payment.
 */
export const PAUSE_AFTER_PAYMENT = 5 * SECOND;

/**
 * Reloads the account until it shows a payment, for a minute at most. That may take a while if the member has left the
 * page before the payment was complete, or if the site is informed late. Without these reloads, the app would still
 * offer the plans, and members might pay a second time.
 */
export function* awaitPayment(previousPlan: MembershipPlan) {
  function* isPaymentKnown() {
    // The result of this load doesn't matter: a later one may have replaced it, and have succeeded.
    yield* loadAccount();
    return wasPaymentMadeSince(previousPlan, yield* select(selectors.getAccountCurrentMembershipPlan));
  }
  yield* race({ paid: call(retryWithBackoff, isPaymentKnown, PAUSE_AFTER_PAYMENT), late: delay(MINUTE) });
}

function* loadAccountUntilActive() {
  yield* loadAccountUntilReply();
  if (!(yield* isActive())) yield* awaitPayment(yield* select(selectors.getAccountCurrentMembershipPlan));
}

/**
 * Reloads the account, again and again for a minute if the membership doesn't seem to be active. A new `refreshAccount`
 * starts this from the beginning, so that it loads at once.
 */
export function* refreshAccount() {
  yield* race({
    done: call(loadAccountUntilActive),
    again: take(actionsSettings.app.refreshAccount.REQUEST),
  });
}
