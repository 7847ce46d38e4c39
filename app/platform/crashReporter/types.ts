export type CrashReporter = {
  /** Must be called once, before any other code runs. */
  start(environment: string): void;
  /** Null when nobody is signed in. */
  setUser(user: { id: string } | null): void;
  captureException(error: unknown): void;
  captureMessage(message: string): void;
};
