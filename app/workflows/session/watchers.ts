import { actions, settings } from '../../actions/actions';
import { BACK, FINISH, RESET } from '../../actions/app/navigation';
import { follow, serve } from '../../actions/requests/serve';
import { watchTask } from '../../actions/requests/watchTask';
import { authenticate } from './authenticate';
import { createAccount } from './createAccount';
import { followPlan, followPlanLater } from './followPlan';
import { init, openMaintenance } from './init';
import { loginAsCustomer } from './loginAsCustomer';
import { logout } from './logout';
import { offlineValidateSession } from './offlineValidateSession';
import { oneSignIn } from './oneSignIn';
import { authenticateWithApple, createAccountWithApple } from './providers/apple';
import { authenticateWithFacebook, createAccountWithFacebook } from './providers/facebook';
import { authenticateWithGoogle, createAccountWithGoogle } from './providers/google';
import { refreshAccount } from './refreshAccount';
import { reloadRecords } from './reloadRecords';
import { renewSession, repeatRefresh } from './renewSession';
import { validateSession } from './validateSession';

const { app } = actions;

/** Starts listening for everything that concerns who uses the app. */
export function* watchSession() {
  const { counted, alone } = oneSignIn();
  yield* serve(app.init, () => init, { outlivesLogout: true });
  yield* follow([settings.version.getVersionInformation], () => openMaintenance);
  yield* serve(app.validateSession, () => validateSession);
  yield* serve(app.offlineValidateSession, () => offlineValidateSession);
  yield* serve(app.refreshAccount, () => refreshAccount);
  yield* follow([settings.account.load], () => followPlan);
  yield* watchTask([BACK, FINISH, RESET], followPlanLater);
  yield* serve(app.reloadRecords, () => reloadRecords);
  yield* serve(app.renewSession, () => renewSession, { outlivesLogout: true });
  yield* follow([settings.session.validate], () => repeatRefresh);
  yield* serve(app.authenticate, () => counted(authenticate));
  yield* serve(app.authenticateWithFacebook, () => alone(authenticateWithFacebook));
  yield* serve(app.authenticateWithGoogle, () => alone(authenticateWithGoogle));
  yield* serve(app.authenticateWithApple, () => alone(authenticateWithApple));
  yield* serve(app.createAccount, () => counted(createAccount));
  yield* serve(app.createAccountWithFacebook, () => alone(createAccountWithFacebook));
  yield* serve(app.createAccountWithGoogle, () => alone(createAccountWithGoogle));
  yield* serve(app.createAccountWithApple, () => alone(createAccountWithApple));
  yield* serve(app.logout, () => logout, { outlivesLogout: true });
  yield* serve(app.loginAsCustomer, () => loginAsCustomer, { outlivesLogout: true });
}
