const MB = 2 ** 20;
const sizeOf = (texts: Iterable<string>) =>
  [...texts].reduce((size, text) => size + Buffer.byteLength(text), 0);

/**
 * Simulates the storage library on Android: reading an entry over 2 MB throws, and a write beyond the limit (in MB) fails as a
 * whole.
 */
export function androidStorage(limit = 6) {
  let entries = new Map<string, string>();
  return {
    getEntries: () => entries,
    async getItem(key: string) {
      const text = entries.get(key) ?? null;
      if (text && sizeOf([text]) > 2 * MB) throw new Error('Row too big to fit into CursorWindow');
      return text;
    },
    getAllKeys: async () => [...entries.keys()],
    async multiSet(pairs: readonly (readonly [string, string])[]) {
      const next = new Map([...entries, ...pairs]);
      if (sizeOf(next.values()) > limit * MB) throw new Error('database or disk is full');
      entries = next;
    },
    async multiRemove(keys: readonly string[]) {
      for (const key of keys) entries.delete(key);
    },
  };
}
