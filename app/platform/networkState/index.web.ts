import type { NetworkState, NetworkStateService } from './types';

/** Only a plain "no" counts: browsers differ in what else they know, and Node.js knows nothing. */
const read = (): NetworkState => ({ type: globalThis.navigator?.onLine === false ? 'none' : 'wifi' });

export const networkState: NetworkStateService = {
  fetch: async () => read(),
  subscribe(listener) {
    const tell = () => listener(read());
    globalThis.addEventListener('online', tell);
    globalThis.addEventListener('offline', tell);
    tell();
    return () => {
      globalThis.removeEventListener('online', tell);
      globalThis.removeEventListener('offline', tell);
    };
  },
};
