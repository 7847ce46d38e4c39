import { phoneStorage } from '../browserStorage';
import type { CredentialStorage } from './types';

/** A browser has no store for secrets: here they lie as open as everything else that the page keeps. */
export const credentialStorage: CredentialStorage = {
  get: async (key) => phoneStorage.get(`credential:${key}`),
  set: async (key, secret) => phoneStorage.set(`credential:${key}`, secret),
};
