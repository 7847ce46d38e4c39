import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
} from 'expo-secure-store';
import type { CredentialStorage } from './types';

/**
 * Makes the entries readable while the phone is locked, because iOS may start the app then. If the app couldn't read the
 * encryption key of the stored session, the member would have to sign in again.
 */
const options = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export const credentialStorage: CredentialStorage = {
  get: (key) => getItemAsync(key, options),
  set: (key, secret) => setItemAsync(key, secret, options),
  delete: (key) => deleteItemAsync(key, options),
};
