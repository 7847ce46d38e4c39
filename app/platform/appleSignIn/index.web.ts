import { device } from '../device';
import { APPLE_SIGN_IN_CANCELLED, type AppleSignIn } from './types';

export const appleSignIn: AppleSignIn = {
  isSupported: device.os === 'ios',

  async signIn() {
    const { choosePerson } = await import('../choosePerson');
    const person = await choosePerson('Apple');
    if (!person) throw Object.assign(new Error('Cancelled'), { code: APPLE_SIGN_IN_CANCELLED });
    return person.identities.apple;
  },

  forgetPerson: async () => undefined,

  getCredentialState: async () => 'AUTHORIZED',
  onRevoked: () => () => undefined,
};
