export type NetworkState = {
  /** "none" when offline. The other values depend on the platform. */
  type: string;
  /** Such as "4g", only on a cellular connection. */
  cellularGeneration?: string;
  carrier?: string;
  ipAddress?: string;
};

export type NetworkStateService = {
  fetch(): Promise<NetworkState>;
  /** Calls the listener with the current state, then at every change. Returns the function that unsubscribes. */
  subscribe(listener: (state: NetworkState) => void): () => void;
};
