import type { CookieStore } from './types';

const load = async () => (await import('@preeternal/react-native-cookie-manager')).default;

export const cookies: CookieStore = {
  getAll: async (site) => (await load()).get(site),
  async clearAll() {
    // iOS has two cookie stores, one for the app and one for its web views. If only one were cleared, the other would
    // refill it.
    await (await load()).clearAllStores();
  },
  async clearByName(site, name) {
    await (await load()).clearByName(site, name);
  },
};
