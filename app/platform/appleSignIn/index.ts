import { Platform } from 'react-native';
import { credentialStorage } from '../credentialStorage';
import { APPLE_SIGN_IN_CANCELLED, type AppleCredential, type AppleSignIn } from './types';

const load = () => import('expo-apple-authentication');

const PERSON_KEY = 'kwk_apple_person';

/**
 * Apple sends the e-mail address and the name only once, when a member first allows the app to use their Apple account. The
 * phone keeps both, because that member may register later. They are added to Apple's later replies.
 */
async function withPerson(credential: AppleCredential): Promise<AppleCredential> {
  const { user, email, fullName } = credential;
  try {
    if (email) {
      await credentialStorage.set(PERSON_KEY, JSON.stringify({ user, email, fullName }));
      return credential;
    }
    const person = JSON.parse((await credentialStorage.get(PERSON_KEY)) ?? '{}');
    return person.user === user ? { ...credential, ...person } : credential;
  } catch {
    return credential;
  }
}

export const appleSignIn: AppleSignIn = {
  isSupported: Platform.OS === 'ios',

  async signIn() {
    const { AppleAuthenticationScope: Scope, signInAsync } = await load();
    try {
      return await withPerson(await signInAsync({ requestedScopes: [Scope.FULL_NAME, Scope.EMAIL] }));
    } catch (error) {
      if ((error as { code?: string }).code !== 'ERR_REQUEST_CANCELED') throw error;
      throw Object.assign(new Error('Cancelled'), { code: APPLE_SIGN_IN_CANCELLED });
    }
  },

  forgetPerson: () => credentialStorage.delete(PERSON_KEY),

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
