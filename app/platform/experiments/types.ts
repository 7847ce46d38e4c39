export type ExperimentUser = { id: string; attributes: Record<string, string | boolean> };

/** Feature switches and experiments, decided by an outside service for the current user. */
export type Experiments = {
  setUser(user: ExperimentUser): void;
  /** False for every flag until the service's data is here, and for flags that it doesn't know. */
  isFeatureEnabled(flag: string): boolean;
  isReady(): boolean;
  /** Never fails: without an answer of the service every flag stays off. */
  onReady(): Promise<void>;
  /** Tells that decisions may have changed, until the returned function is called. */
  subscribe(listener: () => void): () => void;
};
