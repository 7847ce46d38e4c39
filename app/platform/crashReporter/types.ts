export type CrashReporter = {
  /** Once, before anything else runs. */
  start(environment: string): void;
  setUser(user: { id: string }): void;
  captureException(error: unknown): void;
  captureMessage(message: string): void;
};
