import { type GoogleFailure, type GoogleSignIn, GoogleSignInError } from './types';

type Library = typeof import('@react-native-google-signin/google-signin');

let clientIds = { webClientId: '', iosClientId: '' };
let library: Promise<Library> | undefined;

const isSetUp = () => clientIds.webClientId !== '';

function load(): Promise<Library> {
  library ??= import('@react-native-google-signin/google-signin').then((loaded) => {
    loaded.GoogleSignin.configure(clientIds);
    return loaded;
  });
  return library;
}

/** iOS hands on the system's own numbers; Android has two codes for it, and one word where a token is asked for. */
const isUnreachable = (code?: string, message?: string) =>
  Number(code) <= -1000 || code === '7' || code === '15' || message === 'NetworkError';

/** Calls the kit and gives its failures the same names on both platforms. */
async function ask<Answer>(question: (kit: Library['GoogleSignin']) => Promise<Answer>): Promise<Answer> {
  if (!isSetUp()) throw new GoogleSignInError('FAILED', 'This build has no GOOGLE_CLIENT_ID');
  const { GoogleSignin, statusCodes } = await load();
  try {
    return await question(GoogleSignin);
  } catch (error) {
    const { code, message } = error as { code?: string; message?: string };
    if (isUnreachable(code, message)) throw new GoogleSignInError('NO_CONNECTION', message);
    const known = Object.entries(statusCodes).find(([, value]) => value === code)?.[0];
    throw new GoogleSignInError((known as GoogleFailure | undefined) ?? 'FAILED', message);
  }
}

export const googleSignIn: GoogleSignIn = {
  configure(ids) {
    clientIds = ids;
  },

  hasPlayServices: () => ask((kit) => kit.hasPlayServices({ showPlayServicesUpdateDialog: true })),

  async signIn() {
    const answer = await ask((kit) => kit.signIn());
    if (answer.type !== 'success') throw new GoogleSignInError('SIGN_IN_CANCELLED');
    const { idToken, user } = answer.data;
    const { email, givenName, familyName } = user;
    return { idToken, user: { email, givenName, familyName } };
  },

  async signInSilently() {
    const answer = await ask((kit) => kit.signInSilently());
    if (answer.type !== 'success') throw new GoogleSignInError('SIGN_IN_REQUIRED');
  },

  getTokens: () => ask((kit) => kit.getTokens()),

  async clearCachedAccessToken(accessToken) {
    await ask((kit) => kit.clearCachedAccessToken(accessToken));
  },

  async revokeAccess() {
    await ask((kit) => kit.revokeAccess());
  },

  async signOut() {
    if (isSetUp()) await ask((kit) => kit.signOut());
  },
};
