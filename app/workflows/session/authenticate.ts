import { call, put, select } from 'typed-redux-saga';
import { actions, actionsSettings, settings } from '../../actions/actions';
import type { ApiDone, AppAction } from '../../actions/actionTypes';
import { showPopup, showToast } from '../../actions/everyday';
import { isErrorReply, isSuccess, request } from '../../actions/requests/request';
import { isRejected } from '../../actions/requests/statusCodes';
import { signIns } from '../../actions/signIns';
import type { Credentials, RegistrationMethod } from '../../model/registrationMethods';
import { googleSignIn } from '../../platform/googleSignIn';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { ERROR_CODES, getErrorReason, showErrorToast, textForCode } from '../changes/errorReplies';
import { taskDone } from '../taskActions';
import { enterApp } from './enterApp';
import { forgetStaffSession } from './staffSession';

const { loginError } = texts.popup;

/** Of a sign-in without an answer the shell tells; that the details are wrong only the server can say. */
export function* showSignInError(session: ApiDone | null) {
  if (!isErrorReply(session)) return;
  if (!isRejected(session)) {
    yield* showErrorToast(session);
    return;
  }
  const reason = getErrorReason(session);
  if (reason === ERROR_CODES.GOOGLE_EMAIL_MISSING) {
    try {
      // Google asks the member for the address again only after it has forgotten the app.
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
 * Signs a member in with credentials that a scene or a provider gave. Its DONE has the status SUCCESS when they came
 * into their own flow, and `isSignedIn` also when agreements must be answered first. It has `isRejected` for credentials
 * that the server doesn't take, of which nobody hears with `suppressError`.
 */
export function* authenticate(action: AppAction<Credentials[RegistrationMethod]>) {
  const { method = 'email' } = (action.filters ?? {}) as { method?: RegistrationMethod };
  const { data, filters, suppressError } = action;
  const signIn = actions.api.session[signIns[method]];
  const session = yield* request(signIn({ data, filters, suppressError }));
  // The credentials have served; nobody needs them in the answer.
  const actionWithoutCredentials = { ...action, data: {} };
  if (!isSuccess(session)) {
    if (!suppressError) yield* showSignInError(session);
    yield* put(taskDone(actionWithoutCredentials, { isRejected: isRejected(session ?? {}) }));
    return;
  }
  yield* forgetStaffSession();
  const entry = yield* enterApp({ isInSignUp: true });
  const isSignedIn = entry === 'entered' || entry === 'needsAgreement';
  if (isSignedIn) {
    // A sign-in is a check of the session as well: without a network the app may open on it. Its token may have been
    // renewed since.
    yield* put({ type: settings.session.validate.SUCCESS, data: yield* select(selectors.getSession) });
  } else {
    // Nothing tells whether the records are this member's, and a start without a network would show them.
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
