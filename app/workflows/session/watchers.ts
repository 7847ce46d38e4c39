import { actions, settings } from '../../actions/actions';
import { BACK, FINISH, RESET } from '../../actions/app/navigation';
import { handleAction, runAfter } from '../../actions/requests/handleAction';
import { watchTask } from '../../actions/requests/watchTask';
import { authenticate } from './authenticate';
import { createAccount } from './createAccount';
import { followPlan, followPlanAfterClosing } from './followPlan';
import { init, openMaintenance } from './init';
import { loginAsCustomer } from './loginAsCustomer';
import { logout } from './logout';
import { offlineValidateSession } from './offlineValidateSession';
import { authenticateWithApple, createAccountWithApple } from './providers/apple';
import { authenticateWithFacebook, createAccountWithFacebook } from './providers/facebook';
import { authenticateWithGoogle, createAccountWithGoogle } from './providers/google';
import { refreshAccount } from './refreshAccount';
import { reloadRecords } from './reloadRecords';
import { renewSession, repeatRefresh } from './renewSession';
import { createSignInLock } from './signInLock';
import { validateSession } from './validateSession';

const { app } = actions;

/** Binds the tasks that start the app, sign members in and out, and renew the session to their actions. */
export function* watchSession() {
  const { withSignInLock, unlessSigningIn } = createSignInLock();
  yield* handleAction(app.init, () => init, { outlivesLogout: true });
  yield* runAfter([settings.version.getVersionInformation], () => openMaintenance);
  yield* handleAction(app.validateSession, () => validateSession);
  yield* handleAction(app.offlineValidateSession, () => offlineValidateSession);
  yield* handleAction(app.refreshAccount, () => refreshAccount);
  yield* runAfter([settings.account.load], () => followPlan);
  yield* watchTask([BACK, FINISH, RESET], followPlanAfterClosing);
  yield* handleAction(app.reloadRecords, () => reloadRecords);
  yield* handleAction(app.renewSession, () => renewSession, { outlivesLogout: true });
  yield* runAfter([settings.session.validate], () => repeatRefresh);
  yield* handleAction(app.authenticate, () => withSignInLock(authenticate));
  yield* handleAction(app.authenticateWithFacebook, () => unlessSigningIn(authenticateWithFacebook));
  yield* handleAction(app.authenticateWithGoogle, () => unlessSigningIn(authenticateWithGoogle));
  yield* handleAction(app.authenticateWithApple, () => unlessSigningIn(authenticateWithApple));
  yield* handleAction(app.createAccount, () => withSignInLock(createAccount));
  yield* handleAction(app.createAccountWithFacebook, () => unlessSigningIn(createAccountWithFacebook));
  yield* handleAction(app.createAccountWithGoogle, () => unlessSigningIn(createAccountWithGoogle));
  yield* handleAction(app.createAccountWithApple, () => unlessSigningIn(createAccountWithApple));
  yield* handleAction(app.logout, () => logout, { outlivesLogout: true });
  yield* handleAction(app.loginAsCustomer, () => loginAsCustomer, { outlivesLogout: true });
}
