/** A browser's key-value storage, which Node.js lacks, over what is held already. */
export const storageOf = (held: Map<string, string>) => ({
  get length() {
    return held.size;
  },
  key: (index: number) => [...held.keys()][index] ?? null,
  getItem: (key: string) => held.get(key) ?? null,
  setItem: (key: string, text: string) => void held.set(key, String(text)),
  removeItem: (key: string) => void held.delete(key),
  clear: () => held.clear(),
});
