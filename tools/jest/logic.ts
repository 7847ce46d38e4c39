const held = new Map<string, string>();

/** The browser's key-value storage, which Node.js lacks; each test file starts with an empty one. */
Object.defineProperty(globalThis, 'localStorage', {
  value: {
    get length() {
      return held.size;
    },
    key: (index: number) => [...held.keys()][index] ?? null,
    getItem: (key: string) => held.get(key) ?? null,
    setItem: (key: string, value: string) => void held.set(key, String(value)),
    removeItem: (key: string) => void held.delete(key),
    clear: () => held.clear(),
  },
});

Object.defineProperty(globalThis, 'window', { value: globalThis });
