import { Platform } from 'react-native';
import type { CookieStore } from './types';

const load = async () => (await import('@react-native-cookies/cookies')).default;

/** iOS has two stores, the app's and that of its web views, and each fills the other again. */
const STORES =
  Platform.OS === 'ios' ? [{ ofWebViews: false }, { ofWebViews: true }] : [{ ofWebViews: false }];

export const cookies: CookieStore = {
  getAll: async (site) => (await load()).get(site),
  async clearAll() {
    const library = await load();
    await Promise.all(STORES.map(({ ofWebViews }) => library.clearAll(ofWebViews)));
  },
  async clearByName(site, name) {
    const library = await load();
    await Promise.all(STORES.map(({ ofWebViews }) => library.clearByName(site, name, ofWebViews)));
  },
};
