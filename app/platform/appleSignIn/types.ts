export type AppleCredential = {
  user: string;
  /** Apple sends the e-mail address and the name only at the first sign-in. */
  email: string | null;
  fullName: { givenName: string | null } | null;
  authorizationCode: string | null;
  identityToken: string | null;
};

export type AppleCredentialState = 'AUTHORIZED' | 'REVOKED' | 'NOT_FOUND' | 'TRANSFERRED';

/** The `code` of the error that `signIn` throws when the member cancels. */
export const APPLE_SIGN_IN_CANCELLED = '1001';

export type AppleSignIn = {
  isSupported: boolean;
  signIn(scopes: ('EMAIL' | 'FULL_NAME')[]): Promise<AppleCredential>;
  getCredentialState(user: string): Promise<AppleCredentialState>;
  /** Calls the listener when the member revokes the app's access. Returns the function that unsubscribes. */
  onRevoked(listener: () => void): () => void;
};
