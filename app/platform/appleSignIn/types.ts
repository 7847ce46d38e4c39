export type AppleCredential = {
  user: string;
  /** Apple sends the e-mail address and the name only once. Later they are null, unless the phone has kept them. */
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
  signIn(): Promise<AppleCredential>;
  /** Deletes the name and e-mail address that the phone has kept for a registration. */
  forgetPerson(): Promise<void>;
  getCredentialState(user: string): Promise<AppleCredentialState>;
  /** Calls the listener when the member revokes the app's access. Returns the function that unsubscribes. */
  onRevoked(listener: () => void): () => void;
};
