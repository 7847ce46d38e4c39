/**
 * What a phone keeps outside the app's key-value storage. In a browser both share one storage, and a logout
 * that removes every key of the app must leave these.
 */
const PREFIX = 'phone:';

export const isPhoneStorageKey = (key: string) => key.startsWith(PREFIX);

export const phoneStorage = {
  get: (key: string) => localStorage.getItem(PREFIX + key),
  set: (key: string, text: string) => localStorage.setItem(PREFIX + key, text),
};
