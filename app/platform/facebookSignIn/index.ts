import { Platform } from 'react-native';
import { buildSetting } from '../buildSettings';
import type { FacebookSignIn } from './types';

/**
 * Facebook wants phone apps to use its kit, which on iPhones gives a token that opens nothing unless the member may be
 * tracked. Apple forbids making a sign-in depend on that, so the kit isn't in the iPhone's build.
 */
const isSupported = Platform.OS === 'android';

/** Without an app id the kit stops the whole app at its first call. */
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
    // While it holds one person's token, the kit refuses any other.
    LoginManager.logOut();
    const { isCancelled, declinedPermissions } = await LoginManager.logInWithPermissions(permissions);
    return { isCancelled, declinedPermissions: declinedPermissions ?? [] };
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
