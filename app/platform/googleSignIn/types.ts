export type GoogleUser = { email: string; givenName: string | null; familyName: string | null };

export type GoogleSignInResult = { idToken: string | null; user: GoogleUser };

export type GoogleErrorCode =
  | 'PLAY_SERVICES_NOT_AVAILABLE'
  | 'SIGN_IN_CANCELLED'
  | 'SIGN_IN_REQUIRED'
  | 'IN_PROGRESS'
  | 'NO_CONNECTION'
  | 'FAILED';

/** Thrown by every method. */
export class GoogleSignInError extends Error {
  constructor(
    readonly code: GoogleErrorCode,
    message: string = code,
  ) {
    super(message);
    this.name = 'GoogleSignInError';
  }
}

export type GoogleSignIn = {
  /** Must be called once, before any other method. */
  configure(clientIds: { webClientId: string; iosClientId: string }): void;
  /** Offers to update Google Play services if they are too old. */
  hasPlayServices(): Promise<boolean>;
  signIn(): Promise<GoogleSignInResult>;
  /** Signs the last user in again, without a dialog. */
  signInSilently(): Promise<void>;
  getTokens(): Promise<{ accessToken: string }>;
  clearCachedAccessToken(accessToken: string): Promise<void>;
  revokeAccess(): Promise<void>;
  signOut(): Promise<void>;
};
