import { put } from 'typed-redux-saga';
import type { ApiDone } from '../../actions/actionTypes';
import { showToast } from '../../actions/everyday';
import { isErrorReply } from '../../actions/requests/request';
import { facebookSignIn } from '../../platform/facebookSignIn';
import { textFor } from '../../texts/textFor';
import { texts } from '../../texts/texts';

/** Error codes, spelled as the server sends them. */
export const ERROR_CODES = {
  ACCOUNT_ALREADY_CREATED_FACEBOOK: 'apiErrorAuthAccountAlreadyCreatedFacebook',
  ACCOUNT_ALREADY_CREATED_EMAIL: 'apiErrorAuthAccountAlreadyCreatedEmail',
  ACCOUNT_ALREADY_CREATED_GOOGLE: 'apiErrorAuthAccountAlreadyCreatedGoogle',
  USER_NOT_FOUND_GOOGLE: 'apiErrorAuthGoogleUserNotFound',
  GOOGLE_EMAIL_NOT_VERIFIED: 'apiErrorAuthGoogleEmailNotVerified',
  GOOGLE_EMAIL_MISSING: 'apiErrorAuthGoogleEmailMissing',
  START_DATE_TOO_EARLY: 'apiErrorStartDateCannotBePastOrToady',
} as const;

const { registerError, loginError } = texts.popup;

const textsByCode = {
  [ERROR_CODES.ACCOUNT_ALREADY_CREATED_EMAIL]: registerError.messageAlreadyCreatedEmail,
  [ERROR_CODES.ACCOUNT_ALREADY_CREATED_FACEBOOK]: facebookSignIn.isSupported
    ? registerError.messageAlreadyCreatedFacebook
    : registerError.messageAlreadyCreatedFacebookElsewhere,
  [ERROR_CODES.ACCOUNT_ALREADY_CREATED_GOOGLE]: registerError.messageAlreadyCreatedGoogle,
  [ERROR_CODES.GOOGLE_EMAIL_MISSING]: loginError.messageGoogleEmailMissing,
  [ERROR_CODES.USER_NOT_FOUND_GOOGLE]: loginError.messageUserNotFoundGoogle,
  [ERROR_CODES.GOOGLE_EMAIL_NOT_VERIFIED]: loginError.messageGoogleEmailNotVerified,
  [ERROR_CODES.START_DATE_TOO_EARLY]: texts.toast.errorStartDateTodayOrPast,
};

type ErrorReply = { data?: unknown; statusCode?: number | null };

/** The messages of an error reply, each with the field that it is about. */
function getFieldErrors({ data }: ErrorReply) {
  if (typeof data !== 'object' || !data || Array.isArray(data)) return [];
  return Object.entries(data).flatMap(([field, messages]) =>
    Array.isArray(messages) ? messages.map((message) => ({ field, message: String(message) })) : [],
  );
}

/** The first message of an error reply: an error code or a sentence. An empty text if the reply gives no reason. */
export const getErrorReason = (reply: ErrorReply | null) => getFieldErrors(reply ?? {})[0]?.message ?? '';

/** The app's own text for an error code, if it has one. */
export const textForCode = (code: string) => textFor(textsByCode, code);

/**
 * A sentence for the member. It is a general one if there was no reply, or if the reply gives no reason or only a code
 * that the app doesn't know.
 */
export function describeError(reply: ErrorReply) {
  if (!reply.statusCode) return texts.error.notLoaded;
  const fieldErrors = getFieldErrors(reply);
  for (const { message } of fieldErrors) {
    const text = textForCode(message) ?? textFor(texts.error.api, message);
    if (text) return text;
  }
  const [{ field, message } = { message: '' }] = fieldErrors;
  const isCode = /^\w*$/.test(message);
  // `nonFieldErrors` isn't the name of a field, so it isn't shown.
  const reason = field === 'nonFieldErrors' ? message : `${field}: ${message}`;
  return texts.format(texts.error.api, isCode ? reply.statusCode : reason);
}

export const showErrorToast = (reply: ErrorReply) => put(showToast(describeError(reply)));

/**
 * Runs after every change and shows an error reply as a toast, unless the change's row has `silentBecause` or
 * `errorReplyShownBy`, or the sender set `noop` in the data and handles the result itself. The shell reports requests
 * without a reply.
 */
export function* showErrorReply(done: ApiDone) {
  const { silentBecause, errorReplyShownBy } = done.apiAction;
  if (isErrorReply(done) && !silentBecause && !errorReplyShownBy && !done.requestData.noop)
    yield* showErrorToast(done);
}
