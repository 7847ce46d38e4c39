import { Platform } from 'react-native';
import { type GoogleErrorCode, type GoogleSignIn, GoogleSignInError } from './types';

type Library = typeof import('@react-native-google-signin/google-signin');

let clientIds = { webClientId: '', iosClientId: '' };
let library: Promise<Library> | undefined;

/** On iPhones, the SDK crashes the app if the iOS client id is empty. */
const isSetUp = () => clientIds.webClientId !== '' && (Platform.OS !== 'ios' || clientIds.iosClientId !== '');

function load(): Promise<Library> {
  library ??= import('@react-native-google-signin/google-signin').then((loaded) => {
    loaded.GoogleSignin.configure(clientIds);
    return loaded;
  });
  return library;
}

/**
 * Domains, codes and messages of errors which mean that Google couldn't be reached. A request to revoke access, for example,
 * has then had no effect.
 */
const UNREACHABLE = new Set([
  // iOS: the error's domain. Its code isn't enough: -5, for example, also means that the member closed the sheet.
  'org.openid.appauth.general',
  'NSURLErrorDomain',
  // Android: the codes for a lost connection, and for Google Play services that are unavailable, for example during an
  // update.
  ...['7', '15', '17', '20', '21', '22'],
  // Android, if the token request fails: only the message tells the errors apart.
  ...['NetworkError', 'ServiceUnavailable', 'InternalError'],
]);

type LibraryError = { code?: string; domain?: string; message?: string };

const isUnreachable = ({ code = '', domain = '', message = '' }: LibraryError) =>
  [code, domain, message].some((sign) => UNREACHABLE.has(sign));

/** Calls the SDK, and converts its errors to the same codes on both platforms. */
async function callLibrary<Result>(
  call: (google: Library['GoogleSignin']) => Promise<Result>,
): Promise<Result> {
  if (!isSetUp()) throw new GoogleSignInError('FAILED', 'This build has no client id for Google');
  const { GoogleSignin, statusCodes } = await load();
  try {
    return await call(GoogleSignin);
  } catch (error) {
    const { code, message } = error as LibraryError;
    if (isUnreachable(error as LibraryError)) throw new GoogleSignInError('NO_CONNECTION', message);
    const known = Object.entries(statusCodes).find(([, value]) => value === code)?.[0];
    throw new GoogleSignInError((known as GoogleErrorCode | undefined) ?? 'FAILED', message);
  }
}

export const googleSignIn: GoogleSignIn = {
  configure(ids) {
    clientIds = ids;
  },

  hasPlayServices: () =>
    callLibrary((google) => google.hasPlayServices({ showPlayServicesUpdateDialog: true })),

  async signIn() {
    const result = await callLibrary(async (google) => {
      // Otherwise the SDK returns the account of the last sign-in, without asking the member to choose one.
      await google.signOut().catch(() => undefined);
      return google.signIn();
    });
    if (result.type !== 'success') throw new GoogleSignInError('SIGN_IN_CANCELLED');
    const { idToken, user } = result.data;
    const { email, givenName, familyName } = user;
    return { idToken, user: { email, givenName, familyName } };
  },

  async signInSilently() {
    const result = await callLibrary((google) => google.signInSilently());
    if (result.type !== 'success') throw new GoogleSignInError('SIGN_IN_REQUIRED');
  },

  getTokens: () => callLibrary((google) => google.getTokens()),

  async clearCachedAccessToken(accessToken) {
    await callLibrary((google) => google.clearCachedAccessToken(accessToken));
  },

  async revokeAccess() {
    await callLibrary((google) => google.revokeAccess());
  },

  async signOut() {
    if (isSetUp()) await callLibrary((google) => google.signOut());
  },
};
