import type { NetworkState, NetworkStateService } from './types';

/** Offline only if `onLine` is false. Browsers differ in what else they report, and in Node.js `onLine` is undefined. */
const read = (): NetworkState => ({ type: globalThis.navigator?.onLine === false ? 'none' : 'wifi' });

export const networkState: NetworkStateService = {
  fetch: async () => read(),
  subscribe(listener) {
    const notify = () => listener(read());
    globalThis.addEventListener('online', notify);
    globalThis.addEventListener('offline', notify);
    notify();
    return () => {
      globalThis.removeEventListener('online', notify);
      globalThis.removeEventListener('offline', notify);
    };
  },
};
