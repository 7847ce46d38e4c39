/** Stores texts by key across restarts. Every call may fail. */
export type KeyValueStorage = {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, text: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  getAllKeys(): Promise<readonly string[]>;
  multiRemove(keys: readonly string[]): Promise<void>;
  /**
   * Calls the listener with each text that another tab of the browser stores under this key. Missing on phones, where only one
   * app uses the storage. Returns the function that unsubscribes.
   */
  followOtherTabs?(key: string, listener: (text: string) => void): () => void;
};
