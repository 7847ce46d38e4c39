import type { CookieStore } from './types';

const load = async () => (await import('@react-native-cookies/cookies')).default;

export const cookies: CookieStore = {
  getAll: async (site) => (await load()).get(site),
  async clearAll() {
    await (await load()).clearAll();
  },
  async clearByName(site, name) {
    await (await load()).clearByName(site, name);
  },
};
