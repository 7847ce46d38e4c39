/**
 * Marks the entries that a phone would store outside the app's key-value storage, such as the device's id. In a browser
 * `localStorage` contains all entries, and a logout removes only those without this prefix.
 */
const PREFIX = 'phone:';

export const isPhoneStorageKey = (key: string) => key.startsWith(PREFIX);

export const phoneStorage = {
  get: (key: string) => localStorage.getItem(PREFIX + key),
  set: (key: string, text: string) => localStorage.setItem(PREFIX + key, text),
  remove: (key: string) => localStorage.removeItem(PREFIX + key),
};
