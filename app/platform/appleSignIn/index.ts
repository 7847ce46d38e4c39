import { Platform } from 'react-native';
import { APPLE_SIGN_IN_CANCELLED, type AppleSignIn } from './types';

const load = () => import('expo-apple-authentication');

export const appleSignIn: AppleSignIn = {
  isSupported: Platform.OS === 'ios',

  async signIn(scopes) {
    const { AppleAuthenticationScope, signInAsync } = await load();
    try {
      return await signInAsync({ requestedScopes: scopes.map((scope) => AppleAuthenticationScope[scope]) });
    } catch (error) {
      if ((error as { code?: string }).code !== 'ERR_REQUEST_CANCELED') throw error;
      throw Object.assign(new Error('Cancelled'), { code: APPLE_SIGN_IN_CANCELLED });
    }
  },

  async getCredentialState(user) {
    const { AppleAuthenticationCredentialState: State, getCredentialStateAsync } = await load();
    const state = await getCredentialStateAsync(user);
    if (state === State.AUTHORIZED) return 'AUTHORIZED';
    if (state === State.REVOKED) return 'REVOKED';
    return state === State.TRANSFERRED ? 'TRANSFERRED' : 'NOT_FOUND';
  },

  onRevoked(listener) {
    const subscription = load().then(({ addRevokeListener }) => addRevokeListener(listener));
    return () => void subscription.then((added) => added.remove());
  },
};
