import { getItemAsync, setItemAsync } from 'expo-secure-store';
import type { CredentialStorage } from './types';

export const credentialStorage: CredentialStorage = {
  get: (key) => getItemAsync(key),
  set: (key, secret) => setItemAsync(key, secret),
};
