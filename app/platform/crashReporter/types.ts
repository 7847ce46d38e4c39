export type CrashReporter = {
  /** Once, before anything else runs. */
  start(environment: string): void;
  /** Null when nobody is signed in. */
  setUser(user: { id: string } | null): void;
  captureException(error: unknown): void;
  captureMessage(message: string): void;
};
