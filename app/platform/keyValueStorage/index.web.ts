import { isPhoneStorageKey } from '../browserStorage';
import type { KeyValueStorage } from './types';

export const keyValueStorage: KeyValueStorage = {
  getItem: async (key) => localStorage.getItem(key),
  setItem: async (key, text) => localStorage.setItem(key, text),
  removeItem: async (key) => localStorage.removeItem(key),
  getAllKeys: async () =>
    Array.from({ length: localStorage.length }, (_, index) => localStorage.key(index) ?? '').filter(
      (key) => !isPhoneStorageKey(key),
    ),
  multiRemove: async (keys) => {
    for (const key of keys) localStorage.removeItem(key);
  },
  followOtherTabs(key, listener) {
    const listen = (event: StorageEvent) => {
      if (event.key === key && event.newValue) listener(event.newValue);
    };
    globalThis.addEventListener('storage', listen);
    return () => globalThis.removeEventListener('storage', listen);
  },
};
