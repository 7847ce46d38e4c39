import { Platform } from 'react-native';
import { buildSetting } from '../buildSettings';
import type { FacebookSignIn } from './types';

/**
 * Facebook requires phone apps to use its SDK. On iPhones, the SDK's token is useless unless the member allows tracking,
 * and Apple forbids making a sign-in depend on that. So iPhone builds leave out the SDK.
 */
const isSupported = Platform.OS === 'android';

/** Without an app id, the SDK crashes the app at its first call. */
const isSetUp = isSupported && buildSetting('FACEBOOK_APP_ID') !== '';

const load = () => import('react-native-fbsdk-next');

export const facebookSignIn: FacebookSignIn = {
  isSupported,

  initialise() {
    if (isSetUp) load().then(({ Settings }) => Settings.initializeSDK());
  },

  async logIn(permissions) {
    if (!isSetUp) throw new Error('This build has no FACEBOOK_APP_ID');
    const { LoginManager } = await load();
    // While the SDK stores one person's token, it rejects a login by another person.
    LoginManager.logOut();
    const { isCancelled } = await LoginManager.logInWithPermissions(permissions);
    return { isCancelled };
  },

  async getCurrentAccessToken() {
    if (!isSetUp) return null;
    const token = await (await load()).AccessToken.getCurrentAccessToken();
    return token && { accessToken: token.accessToken, userID: token.userID };
  },

  logOut() {
    if (isSetUp) load().then(({ LoginManager }) => LoginManager.logOut());
  },
};
