/** The browser's `localStorage`, which Node.js doesn't have, with these entries. */
export const storageOf = (entries: Map<string, string>) => ({
  get length() {
    return entries.size;
  },
  key: (index: number) => [...entries.keys()][index] ?? null,
  getItem: (key: string) => entries.get(key) ?? null,
  setItem: (key: string, text: string) => void entries.set(key, String(text)),
  removeItem: (key: string) => void entries.delete(key),
  clear: () => entries.clear(),
});
