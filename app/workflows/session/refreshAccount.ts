import { call, delay, race, select, take } from 'typed-redux-saga';
import { actions, actionsSettings } from '../../actions/actions';
import { QUIETLY } from '../../actions/requests/quietly';
import { isServed } from '../../actions/requests/renewal';
import { untilLearnt } from '../../actions/requests/untilLearnt';
import { MINUTE } from '../../model/dates';
import { getLastRouteInActiveFlowScene } from '../../model/navigation/navigationState';
import { selectors } from '../../selectors/selectors';
import { closePlans } from './followPlan';
import { isActive } from './isActiveMember';
import { requestAccount } from './requestAccount';

function* loadAccount() {
  const account = yield* requestAccount(actions.api.account.load(QUIETLY));
  return account && isServed(account);
}

function* loadPaidAccount() {
  return (yield* loadAccount()) && (yield* isActive());
}

/**
 * The account may tell of a payment only some time after it was made: the page was left before it was through, or the site
 * hears of it later. Whoever seems shut out would pay again, so it is asked for during the next minute.
 */
export function* awaitPayment() {
  yield* race({ shown: call(untilLearnt, loadPaidAccount), late: delay(MINUTE) });
}

function* askUntilTold() {
  const wasActive = yield* isActive();
  const page = getLastRouteInActiveFlowScene(yield* select(selectors.app.getNavigation));
  if (!(yield* loadAccount())) yield* untilLearnt(loadAccount);
  if (yield* isActive()) {
    // They have paid elsewhere, and the plans that are open here would take it once more.
    if (!wasActive) yield* closePlans();
    return;
  }
  yield* awaitPayment();
  // The page that was open already may be the one on which they pay: it tells by itself.
  if (yield* isActive()) yield* closePlans(page?.key);
}

/** Whoever asks anew is heard at once, and takes the place of those who still wait for an answer. */
export function* refreshAccount() {
  yield* race({ told: call(askUntilTold), anew: take(actionsSettings.app.refreshAccount.REQUEST) });
}
