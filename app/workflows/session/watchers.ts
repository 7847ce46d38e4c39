import { actionsSettings } from '../../actions/actions';
import { watchTask } from '../../actions/requests/watchTask';
import { authenticate } from './authenticate';
import { authenticateWithApple } from './authenticateWithApple';
import { authenticateWithFacebook } from './authenticateWithFacebook';
import { authenticateWithGoogle } from './authenticateWithGoogle';
import { createAccount } from './createAccount';
import {
  createAccountWithApple,
  createAccountWithFacebook,
  createAccountWithGoogle,
} from './createAccountWithProvider';
import { init } from './init';
import { loginAsCustomer } from './loginAsCustomer';
import { logout } from './logout';
import { offlineValidateSession } from './offlineValidateSession';
import { oneSignIn } from './oneSignIn';
import { validateSession } from './validateSession';

const { app } = actionsSettings;

/** Starts listening for everything that concerns who uses the app. */
export function* watchSession() {
  const { counted, alone } = oneSignIn();
  yield* watchTask(app.init.REQUEST, init, { outlivesLogout: true });
  yield* watchTask(app.validateSession.REQUEST, validateSession);
  yield* watchTask(app.offlineValidateSession.REQUEST, offlineValidateSession);
  yield* watchTask(app.authenticate.REQUEST, counted(authenticate));
  yield* watchTask(app.authenticateWithFacebook.REQUEST, alone(authenticateWithFacebook));
  yield* watchTask(app.authenticateWithGoogle.REQUEST, alone(authenticateWithGoogle));
  yield* watchTask(app.authenticateWithApple.REQUEST, alone(authenticateWithApple));
  yield* watchTask(app.createAccount.REQUEST, counted(createAccount));
  yield* watchTask(app.createAccountWithFacebook.REQUEST, alone(createAccountWithFacebook));
  yield* watchTask(app.createAccountWithGoogle.REQUEST, alone(createAccountWithGoogle));
  yield* watchTask(app.createAccountWithApple.REQUEST, alone(createAccountWithApple));
  yield* watchTask(app.logout.REQUEST, logout, { outlivesLogout: true });
  yield* watchTask(app.loginAsCustomer.REQUEST, loginAsCustomer, { outlivesLogout: true });
}
