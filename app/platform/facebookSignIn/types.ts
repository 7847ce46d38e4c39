export type FacebookToken = { accessToken: string; userID: string };

export type FacebookSignIn = {
  /** Where it isn't, the other calls find nobody. */
  isSupported: boolean;
  initialise(): void;
  logIn(permissions: string[]): Promise<{ isCancelled: boolean; declinedPermissions: string[] }>;
  getCurrentAccessToken(): Promise<FacebookToken | null>;
  logOut(): void;
};
