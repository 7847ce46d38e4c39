export type FacebookToken = { accessToken: string; userID: string };

export type FacebookSignIn = {
  initialise(): void;
  logIn(permissions: string[]): Promise<{ isCancelled: boolean; declinedPermissions: string[] }>;
  getCurrentAccessToken(): Promise<FacebookToken | null>;
  logOut(): void;
};
