import { call, put, select, spawn } from 'typed-redux-saga';
import { actions, actionsSettings, settings } from '../../actions/actions';
import type { ApiDone, AppAction } from '../../actions/actionTypes';
import { showPopup, showToast } from '../../actions/everyday';
import { isErrorReply, isSuccess, request } from '../../actions/requests/request';
import { isRejected } from '../../actions/requests/statusCodes';
import { signIns } from '../../actions/signIns';
import type { Credentials, RegistrationMethod } from '../../model/registrationMethods';
import { appleSignIn } from '../../platform/appleSignIn';
import { googleSignIn } from '../../platform/googleSignIn';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { attempt } from '../attempt';
import { ERROR_CODES, getErrorReason, showErrorToast, textForCode } from '../changes/errorReplies';
import { taskDone } from '../taskActions';
import { enterApp } from './enterApp';
import { forgetStaffSession } from './staffSession';

const { loginError } = texts.popup;

/**
 * Shows why a sign-in has failed. Does nothing if there was no reply, because the shell reports that. Only a rejection
 * means that the credentials are wrong.
 */
export function* showSignInError(session: ApiDone | null) {
  if (!isErrorReply(session)) return;
  if (!isRejected(session)) {
    yield* showErrorToast(session);
    return;
  }
  const reason = getErrorReason(session);
  if (reason === ERROR_CODES.GOOGLE_EMAIL_MISSING) {
    try {
      // Google asks for the e-mail address again only after the app's access was revoked.
      yield* call(googleSignIn.revokeAccess);
      yield* call(googleSignIn.signOut);
    } catch {
      yield* put(showToast(texts.toast.errorWithGoogleSignIn));
      return;
    }
  }
  const message = textForCode(reason) ?? loginError.messageGeneric;
  yield* put(showPopup({ title: loginError.title, message }));
}

/**
 * Signs a member in with credentials from a scene or a provider. The DONE has the status SUCCESS if the member's own
 * flow has opened. It has `isSignedIn` also if they must answer agreements first, and `isRejected` if the server has
 * rejected the credentials. With `suppressError`, the error of a failed sign-in isn't shown.
 */
export function* authenticate(action: AppAction<Credentials[RegistrationMethod]>) {
  const { method = 'email' } = (action.filters ?? {}) as { method?: RegistrationMethod };
  const { data, filters, suppressError } = action;
  const signIn = actions.api.session[signIns[method]];
  const session = yield* request(signIn({ data, filters, suppressError }));
  // The DONE repeats the action, so the credentials must be removed from it.
  const actionWithoutCredentials = { ...action, data: {} };
  if (!isSuccess(session)) {
    if (!suppressError) yield* showSignInError(session);
    yield* put(taskDone(actionWithoutCredentials, { isRejected: isRejected(session ?? {}) }));
    return;
  }
  // The phone keeps the name and e-mail address from Apple only for people without an account. The sign-in doesn't wait for
  // the phone, which may never reply.
  yield* spawn(attempt, appleSignIn.forgetPerson);
  yield* forgetStaffSession();
  const entry = yield* enterApp({ isInSignUp: true });
  const isSignedIn = entry === 'entered' || entry === 'needsAgreement';
  if (isSignedIn) {
    // A sign-in counts as a validation of the session, so that the next start can open the app offline. The token is
    // read from the store, because it may have been renewed since.
    yield* put({ type: settings.session.validate.SUCCESS, data: yield* select(selectors.getSession) });
  } else {
    // The stored records may belong to another member, and an offline start would show them.
    yield* put(actions.app.forgetMember());
    yield* put(showToast(texts.toast.errorLoadingUserData));
  }
  yield* put(
    taskDone(actionWithoutCredentials, {
      isSignedIn,
      status: entry === 'entered' ? actionsSettings.app.authenticate.SUCCESS : undefined,
    }),
  );
}
