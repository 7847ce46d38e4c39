import { phoneStorage } from '../browserStorage';
import type { CredentialStorage } from './types';

/** Browsers have no secure storage, so secrets lie unencrypted in `localStorage`. */
export const credentialStorage: CredentialStorage = {
  get: async (key) => phoneStorage.get(`credential:${key}`),
  set: async (key, secret) => phoneStorage.set(`credential:${key}`, secret),
  delete: async (key) => phoneStorage.remove(`credential:${key}`),
};
