import type { ScriptUpdate } from './types';

/** A page is as new as its last load. */
export const scriptUpdate: ScriptUpdate = {
  start({ onStatus }) {
    onStatus('upToDate');
    return () => undefined;
  },
};
