import { device } from '../device';
import { APPLE_SIGN_IN_CANCELLED, type AppleSignIn } from './types';

export const appleSignIn: AppleSignIn = {
  isSupported: device.os === 'ios',

  async signIn(scopes) {
    const { choosePerson } = await import('../choosePerson');
    const person = await choosePerson('Apple');
    if (!person) throw Object.assign(new Error('Cancelled'), { code: APPLE_SIGN_IN_CANCELLED });
    const { email, fullName, ...credential } = person.identities.apple;
    return {
      ...credential,
      email: scopes.includes('EMAIL') ? email : null,
      fullName: scopes.includes('FULL_NAME') ? fullName : null,
    };
  },

  getCredentialState: async () => 'AUTHORIZED',
  onRevoked: () => () => undefined,
};
