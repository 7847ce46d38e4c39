import { put } from 'typed-redux-saga';
import type { ApiDone } from '../../actions/actionTypes';
import { showToast } from '../../actions/everyday';
import { isErrorReply } from '../../actions/requests/request';
import { facebookSignIn } from '../../platform/facebookSignIn';
import { textFor } from '../../texts/textFor';
import { texts } from '../../texts/texts';

/** The codes with which the server refuses, in its own spelling. */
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

/** What a refusal complains of, field by field. */
function getFieldErrors({ data }: ErrorReply) {
  if (typeof data !== 'object' || !data || Array.isArray(data)) return [];
  return Object.entries(data).flatMap(([field, messages]) =>
    Array.isArray(messages) ? messages.map((message) => ({ field, message: String(message) })) : [],
  );
}

/** The code by which the server refuses, or its sentence; the empty text when it gives no reason. */
export const getErrorReason = (reply: ErrorReply | null) => getFieldErrors(reply ?? {})[0]?.message ?? '';

/** What the app says to a code that it knows. */
export const textForCode = (code: string) => textFor(textsByCode, code);

/** A sentence for the member, also when the server gives no answer or reason, or only a code that nobody can read. */
export function describeError(reply: ErrorReply) {
  if (!reply.statusCode) return texts.error.notLoaded;
  const fieldErrors = getFieldErrors(reply);
  for (const { message } of fieldErrors) {
    const text = textForCode(message) ?? textFor(texts.error.api, message);
    if (text) return text;
  }
  const [{ field, message } = { message: '' }] = fieldErrors;
  const isCode = /^\w*$/.test(message);
  // What concerns no field stands by itself.
  const reason = field === 'nonFieldErrors' ? message : `${field}: ${message}`;
  return texts.format(texts.error.api, isCode ? reply.statusCode : reason);
}

export const showErrorToast = (reply: ErrorReply) => put(showToast(describeError(reply)));

/**
 * Follows every change: a refusal is told here, unless its row says why not, or `noop` in the request's data that the sender
 * does all that follows. Of a change that nobody answered the shell tells.
 */
export function* showErrorReply(done: ApiDone) {
  const { silentBecause, errorReplyShownBy } = done.apiAction;
  if (isErrorReply(done) && !silentBecause && !errorReplyShownBy && !done.requestData.noop)
    yield* showErrorToast(done);
}
