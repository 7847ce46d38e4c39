export type ExperimentUser = { id: string; attributes: Record<string, string | boolean> };

/** Feature switches and experiments, decided by an outside service for the current user. */
export type Experiments = {
  setUser(user: ExperimentUser): void;
  /** False for flags that the service doesn't know. Where its data may never come, `otherwise` counts: off unless given. */
  isFeatureEnabled(flag: string, fallback?: boolean): boolean;
  isReady(): boolean;
  /** Never fails, also without an answer of the service. */
  onReady(): Promise<void>;
  /** Tells that decisions may have changed, until the returned function is called. */
  subscribe(listener: () => void): () => void;
};
