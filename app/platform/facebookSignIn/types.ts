export type FacebookToken = { accessToken: string; userID: string };

export type FacebookSignIn = {
  /** False on iPhones. There `logIn` fails, and the other methods do nothing. */
  isSupported: boolean;
  initialise(): void;
  logIn(permissions: string[]): Promise<{ isCancelled: boolean }>;
  getCurrentAccessToken(): Promise<FacebookToken | null>;
  logOut(): void;
};
