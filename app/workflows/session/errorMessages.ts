/** The keys by which the server refuses a sign-in or a registration. */
export const ERROR_MESSAGES = {
  INVALID_EMAIL: 'INVALID_EMAIL',
  ACCOUNT_ALREADY_CREATED_FACEBOOK: 'apiErrorAuthAccountAlreadyCreatedFacebook',
  ACCOUNT_ALREADY_CREATED_EMAIL: 'apiErrorAuthAccountAlreadyCreatedEmail',
  ACCOUNT_ALREADY_CREATED_GOOGLE: 'apiErrorAuthAccountAlreadyCreatedGoogle',
  GOOGLE_INVALID_ACCESS_TOKEN: 'apiErrorAuthGoogleInvalidAccessToken',
  USER_NOT_FOUND_GOOGLE: 'apiErrorAuthGoogleUserNotFound',
  GOOGLE_EMAIL_NOT_VERIFIED: 'apiErrorAuthGoogleEmailNotVerified',
  GOOGLE_EMAIL_MISSING: 'apiErrorAuthGoogleEmailMissing',
} as const;

/** The first key of the first field that a refusal names; the empty text when it has none. */
export function getErrorMessageFromResponse(answer: { data?: unknown } | null): string {
  const [messages] = Object.values(answer?.data ?? {});
  return Array.isArray(messages) && messages.length ? String(messages[0]) : '';
}
