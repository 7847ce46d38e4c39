export type NetworkState = {
  /** "none" without a network; the other words are the platform's own. */
  type: string;
  /** Such as "4g", only on a cellular connection. */
  cellularGeneration?: string;
  carrier?: string;
  ipAddress?: string;
};

export type NetworkStateService = {
  fetch(): Promise<NetworkState>;
  /** Tells the present state, then every change until the returned function is called. */
  subscribe(listener: (state: NetworkState) => void): () => void;
};
