import { all } from 'typed-redux-saga';
import { actionsSettings } from '../../config/actions';
import type { AppAction } from '../../config/actionTypes';
import { watchTask } from '../../config/requests/watchTask';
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
import { untilLogout } from './untilLogout';
import { validateSession } from './validateSession';

/** The task of each app action, under the action's name. */
const tasks = {
  init,
  validateSession: untilLogout(validateSession),
  offlineValidateSession,
  authenticate: untilLogout(authenticate),
  authenticateWithFacebook,
  authenticateWithGoogle,
  authenticateWithApple,
  createAccount,
  createAccountWithFacebook,
  createAccountWithGoogle,
  createAccountWithApple,
  logout,
  loginAsCustomer,
} satisfies { [Name in keyof typeof actionsSettings.app]?: (action: AppAction) => Generator };

/** Starts listening for everything that concerns who uses the app. */
export function* watchSession() {
  yield* all(
    Object.entries(tasks).map(([name, task]) =>
      watchTask(actionsSettings.app[name as keyof typeof tasks].REQUEST, task),
    ),
  );
}
