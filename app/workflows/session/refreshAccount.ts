import { call, race, take } from 'typed-redux-saga';
import { actions, actionsSettings } from '../../actions/actions';
import { QUIETLY } from '../../actions/requests/quietly';
import { isServed } from '../../actions/requests/renewal';
import { untilLearnt } from '../../actions/requests/untilLearnt';
import { requestAccount } from './requestAccount';

function* loadAccount() {
  const account = yield* requestAccount(actions.api.account.load(QUIETLY));
  return account && isServed(account);
}

function* askUntilTold() {
  if (!(yield* loadAccount())) yield* untilLearnt(loadAccount);
}

/** Whoever asks anew is heard at once, and takes the place of those who still wait for an answer. */
export function* refreshAccount() {
  yield* race({ told: call(askUntilTold), anew: take(actionsSettings.app.refreshAccount.REQUEST) });
}
