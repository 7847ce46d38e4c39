import type { CookieStore } from './types';

const load = async () => (await import('@preeternal/react-native-cookie-manager')).default;

export const cookies: CookieStore = {
  getAll: async (site) => (await load()).get(site),
  async clearAll() {
    // iOS has two stores, the app's and that of its web views, and each fills the other again.
    await (await load()).clearAllStores();
  },
  async clearByName(site, name) {
    await (await load()).clearByName(site, name);
  },
};
