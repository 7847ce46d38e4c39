import type { ScriptUpdate } from './types';

/** A browser loads the latest bundle with the page. */
export const scriptUpdate: ScriptUpdate = {
  start({ onStatus }) {
    onStatus('upToDate');
    return () => undefined;
  },
};
