import { device } from '../device';
import type { FacebookSignIn, FacebookToken } from './types';

let current: FacebookToken | null = null;

export const facebookSignIn: FacebookSignIn = {
  isSupported: device.os === 'android',
  initialise: () => undefined,

  async logIn() {
    const { choosePerson } = await import('../choosePerson');
    const person = await choosePerson('Facebook');
    if (person) current = person.identities.facebook;
    return { isCancelled: !person };
  },

  getCurrentAccessToken: async () => current,

  logOut() {
    current = null;
  },
};
