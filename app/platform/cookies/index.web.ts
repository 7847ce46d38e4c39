import type { CookieStore } from './types';

const read = () =>
  document.cookie
    .split('; ')
    .filter(Boolean)
    .map((cookie) => {
      const [name = '', ...value] = cookie.split('=');
      return { name, value: value.join('=') };
    });

const clear = (name: string) => {
  // biome-ignore lint/suspicious/noDocumentCookie: the newer cookie store is missing on pages without encryption
  document.cookie = `${name}=; path=/; max-age=0`;
};

/** A page sees only its own site's cookies, and none that are marked as http-only. */
export const cookies: CookieStore = {
  getAll: async () => Object.fromEntries(read().map(({ name, value }) => [name, { value }])),
  async clearAll() {
    for (const { name } of read()) clear(name);
  },
  clearByName: async (_site, name) => clear(name),
};
