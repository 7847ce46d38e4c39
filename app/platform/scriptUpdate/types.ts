export type ScriptUpdateStatus =
  | 'checkingForUpdate'
  | 'downloadingPackage'
  | 'installingUpdate'
  | 'upToDate'
  | 'updateInstalled'
  | 'unknownError';

export type ScriptUpdateListener = {
  onStatus(status: ScriptUpdateStatus): void;
  onProgress(progress: { receivedBytes: number; totalBytes: number }): void;
};

/** Over-the-air updates: new versions of the bundle that reach installed apps without the app store. */
export type ScriptUpdate = {
  /**
   * Checks for an update now, and whenever the app returns to the foreground. An update runs from the next start of the
   * app. Returns the function that stops the checks.
   */
  start(listener: ScriptUpdateListener): () => void;
};
