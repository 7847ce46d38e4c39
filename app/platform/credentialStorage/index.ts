import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, getItemAsync, setItemAsync } from 'expo-secure-store';
import type { CredentialStorage } from './types';

/** iOS may start the app on a locked phone; without its key the app would sign the member out. */
const options = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export const credentialStorage: CredentialStorage = {
  get: (key) => getItemAsync(key, options),
  set: (key, secret) => setItemAsync(key, secret, options),
};
