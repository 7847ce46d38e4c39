import { put } from 'typed-redux-saga';
import type { ApiDone } from '../../actions/actionTypes';
import { showToast } from '../../actions/everyday';
import { isRefusal } from '../../actions/requests/request';
import { facebookSignIn } from '../../platform/facebookSignIn';
import { textFor } from '../../texts/textFor';
import { texts } from '../../texts/texts';

/** The codes with which the server refuses, in its own spelling. */
export const CODES = {
  ACCOUNT_ALREADY_CREATED_FACEBOOK: 'apiErrorAuthAccountAlreadyCreatedFacebook',
  ACCOUNT_ALREADY_CREATED_EMAIL: 'apiErrorAuthAccountAlreadyCreatedEmail',
  ACCOUNT_ALREADY_CREATED_GOOGLE: 'apiErrorAuthAccountAlreadyCreatedGoogle',
  USER_NOT_FOUND_GOOGLE: 'apiErrorAuthGoogleUserNotFound',
  GOOGLE_EMAIL_NOT_VERIFIED: 'apiErrorAuthGoogleEmailNotVerified',
  GOOGLE_EMAIL_MISSING: 'apiErrorAuthGoogleEmailMissing',
  START_DATE_TOO_EARLY: 'apiErrorStartDateCannotBePastOrToady',
} as const;

const { registerError, loginError } = texts.popup;

const wordsOfCodes = {
  [CODES.ACCOUNT_ALREADY_CREATED_EMAIL]: registerError.messageAlreadyCreatedEmail,
  [CODES.ACCOUNT_ALREADY_CREATED_FACEBOOK]: facebookSignIn.isSupported
    ? registerError.messageAlreadyCreatedFacebook
    : registerError.messageAlreadyCreatedFacebookElsewhere,
  [CODES.ACCOUNT_ALREADY_CREATED_GOOGLE]: registerError.messageAlreadyCreatedGoogle,
  [CODES.GOOGLE_EMAIL_MISSING]: loginError.messageGoogleEmailMissing,
  [CODES.USER_NOT_FOUND_GOOGLE]: loginError.messageUserNotFoundGoogle,
  [CODES.GOOGLE_EMAIL_NOT_VERIFIED]: loginError.messageGoogleEmailNotVerified,
  [CODES.START_DATE_TOO_EARLY]: texts.toast.errorStartDateTodayOrPast,
};

type Refused = { data?: unknown; statusCode?: number | null };

/** What a refusal complains of, field by field. */
function complaintsOf({ data }: Refused) {
  if (typeof data !== 'object' || !data || Array.isArray(data)) return [];
  return Object.entries(data).flatMap(([field, messages]) =>
    Array.isArray(messages) ? messages.map((message) => ({ field, message: String(message) })) : [],
  );
}

/** The code by which the server refuses, or its sentence; the empty text when it gives no reason. */
export const reasonOf = (answer: Refused | null) => complaintsOf(answer ?? {})[0]?.message ?? '';

/** What the app says to a code that it knows. */
export const wordsFor = (code: string) => textFor(wordsOfCodes, code);

/** A sentence for the member, also when the server gives no answer or reason, or only a code that nobody can read. */
export function explain(answer: Refused) {
  if (!answer.statusCode) return texts.error.notLoaded;
  const complaints = complaintsOf(answer);
  for (const { message } of complaints) {
    const words = wordsFor(message) ?? textFor(texts.error.api, message);
    if (words) return words;
  }
  const [{ field, message } = { message: '' }] = complaints;
  const isCode = /^\w*$/.test(message);
  // What concerns no field stands by itself.
  const reason = field === 'nonFieldErrors' ? message : `${field}: ${message}`;
  return texts.format(texts.error.api, isCode ? answer.statusCode : reason);
}

export const sayRefusal = (answer: Refused) => put(showToast(explain(answer)));

/**
 * Follows every change: a refusal is told here, unless its row says why not, or `noop` in the request's data that the sender
 * does all that follows. Of a change that nobody answered the shell tells.
 */
export function* tellRefusal(answer: ApiDone) {
  const { silent, toldBy } = answer.apiAction;
  if (isRefusal(answer) && !silent && !toldBy && !answer.requestData.noop) yield* sayRefusal(answer);
}
