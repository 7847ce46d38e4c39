import { Platform } from 'react-native';
import { type GoogleFailure, type GoogleSignIn, GoogleSignInError } from './types';

type Library = typeof import('@react-native-google-signin/google-signin');

let clientIds = { webClientId: '', iosClientId: '' };
let library: Promise<Library> | undefined;

/** With an empty id of its own an iPhone's kit ends the app. */
const isSetUp = () => clientIds.webClientId !== '' && (Platform.OS !== 'ios' || clientIds.iosClientId !== '');

function load(): Promise<Library> {
  library ??= import('@react-native-google-signin/google-signin').then((loaded) => {
    loaded.GoogleSignin.configure(clientIds);
    return loaded;
  });
  return library;
}

/** By what the kit tells that Google gave no answer, and so took nothing back. */
const UNREACHABLE = new Set([
  // iOS: the error's domain. Its codes mean something else in each: -5 is a cancelled sheet as well.
  'org.openid.appauth.general',
  'NSURLErrorDomain',
  // Android: the code of a lost line, and of Play services that are away, as while they are updated.
  ...['7', '15', '17', '20', '21', '22'],
  // Android, where a token is asked for: the message alone.
  ...['NetworkError', 'ServiceUnavailable', 'InternalError'],
]);

type KitFailure = { code?: string; domain?: string; message?: string };

const isUnreachable = ({ code = '', domain = '', message = '' }: KitFailure) =>
  [code, domain, message].some((sign) => UNREACHABLE.has(sign));

/** Calls the kit and gives its failures the same names on both platforms. */
async function ask<Answer>(question: (kit: Library['GoogleSignin']) => Promise<Answer>): Promise<Answer> {
  if (!isSetUp()) throw new GoogleSignInError('FAILED', 'This build has no client id for Google');
  const { GoogleSignin, statusCodes } = await load();
  try {
    return await question(GoogleSignin);
  } catch (error) {
    const { code, message } = error as KitFailure;
    if (isUnreachable(error as KitFailure)) throw new GoogleSignInError('NO_CONNECTION', message);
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
