import { phoneStorage } from '../browserStorage';
import { type GoogleSignIn, GoogleSignInError } from './types';

const KEY = 'googleUser';

export const googleSignIn: GoogleSignIn = {
  configure: () => undefined,
  hasPlayServices: async () => true,

  async signIn() {
    const { choosePerson } = await import('../choosePerson');
    const person = await choosePerson('Google');
    if (!person) throw new GoogleSignInError('SIGN_IN_CANCELLED');
    phoneStorage.set(KEY, person.email);
    return person.identities.google;
  },

  async signInSilently() {
    if (!phoneStorage.get(KEY)) throw new GoogleSignInError('SIGN_IN_REQUIRED');
  },

  getTokens: async () => ({ accessToken: `sandbox:${phoneStorage.get(KEY)}` }),
  clearCachedAccessToken: async () => undefined,
  revokeAccess: async () => undefined,
  signOut: async () => phoneStorage.set(KEY, ''),
};
