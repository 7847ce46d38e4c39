import { call, delay, race, select, take } from 'typed-redux-saga';
import { actions, actionsSettings } from '../../actions/actions';
import { QUIETLY } from '../../actions/requests/quietly';
import { isServed } from '../../actions/requests/renewal';
import { untilLearnt } from '../../actions/requests/untilLearnt';
import { MINUTE, SECOND } from '../../model/dates';
import { isPaidSince } from '../../model/membership';
import type { MembershipPlan } from '../../model/records/account';
import { selectors } from '../../selectors/selectors';
import { isActive } from './isActiveMember';
import { requestAccount } from './requestAccount';

function* loadAccount() {
  const account = yield* requestAccount(actions.api.account.load(QUIETLY));
  return account && isServed(account);
}

/** Asks until the server tells of the account, or refuses it. */
export function* learnAccount(longestPause?: number) {
  if (!(yield* loadAccount())) yield* untilLearnt(loadAccount, longestPause);
}

/** In ms, the longest. Whoever has paid stands before a page that is covered until the account tells. */
export const PAUSE_AFTER_PAYMENT = 5 * SECOND;

/**
 * The account may tell of a payment only some time after it was made: the page was left before it was through, or the site
 * hears of it later. Members would pay again, so it is asked for during the next minute.
 */
export function* awaitPayment(previousPlan: MembershipPlan) {
  function* isTold() {
    // Somebody else's question may have overtaken this one, and have been answered.
    yield* loadAccount();
    return isPaidSince(previousPlan, yield* select(selectors.getAccountCurrentMembershipPlan));
  }
  yield* race({ told: call(untilLearnt, isTold, PAUSE_AFTER_PAYMENT), late: delay(MINUTE) });
}

function* askUntilTold() {
  yield* learnAccount();
  if (!(yield* isActive())) yield* awaitPayment(yield* select(selectors.getAccountCurrentMembershipPlan));
}

/** Whoever asks anew is heard at once, and whoever seems shut out is then asked about for a whole minute again. */
export function* refreshAccount() {
  yield* race({ told: call(askUntilTold), anew: take(actionsSettings.app.refreshAccount.REQUEST) });
}
