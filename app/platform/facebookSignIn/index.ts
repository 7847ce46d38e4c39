import { buildSetting } from '../buildSettings';
import type { FacebookSignIn } from './types';

/** Without an app id the kit stops the whole app at its first call. */
const isSetUp = buildSetting('FACEBOOK_APP_ID') !== '';

const load = () => import('react-native-fbsdk-next');

export const facebookSignIn: FacebookSignIn = {
  initialise() {
    if (isSetUp) load().then(({ Settings }) => Settings.initializeSDK());
  },

  async logIn(permissions) {
    if (!isSetUp) throw new Error('This build has no FACEBOOK_APP_ID');
    const { LoginManager } = await load();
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
