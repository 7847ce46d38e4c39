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

/** New versions of the script that reach installed apps without their store. */
export type ScriptUpdate = {
  /**
   * Looks for a new script now and on every return to the foreground, until the returned function is
   * called. A new script runs from the next start.
   */
  start(listener: ScriptUpdateListener): () => void;
};
