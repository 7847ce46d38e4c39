export type ExperimentUser = { id: string; attributes: Record<string, string | boolean> };

/** Feature flags and experiments. An external service decides them for the current user. */
export type Experiments = {
  setUser(user: ExperimentUser): void;
  /**
   * False for flags that the service doesn't know. While the service has no data, returns `fallback`, which is false by
   * default. On phones without the service's key, only the flag for account deletion can be on. In browsers the sandbox
   * provides the flags.
   */
  isFeatureEnabled(flag: string, fallback?: boolean): boolean;
  isReady(): boolean;
  /** Resolves even if the service can't be reached. */
  onReady(): Promise<void>;
  /** Calls the listener when flags may have changed. Returns the function that unsubscribes. */
  subscribe(listener: () => void): () => void;
};
