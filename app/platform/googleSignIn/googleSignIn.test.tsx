import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { googleSignIn } from './index';

jest.mock('@react-native-google-signin/google-signin', () => ({
  statusCodes: { SIGN_IN_CANCELLED: '-5', IN_PROGRESS: 'ASYNC_OP_IN_PROGRESS' },
  GoogleSignin: { configure: jest.fn(), signIn: jest.fn(), signInSilently: jest.fn() },
}));

const kit = jest.mocked(GoogleSignin);

test('a build without a client id leaves the kit alone, also at a logout', async () => {
  googleSignIn.configure({ webClientId: '', iosClientId: '' });
  await googleSignIn.signOut();
  await expect(googleSignIn.signIn()).rejects.toMatchObject({ code: 'FAILED' });
  expect(kit.configure).not.toHaveBeenCalled();
});

test('an iPhone’s build without its own client id leaves the kit alone: it would end the app', async () => {
  googleSignIn.configure({ webClientId: 'web', iosClientId: '' });
  await expect(googleSignIn.signIn()).rejects.toMatchObject({ code: 'FAILED' });
  expect(kit.signIn).not.toHaveBeenCalled();
});

test('every way to fail has one name, whatever the platform calls it', async () => {
  googleSignIn.configure({ webClientId: 'web', iosClientId: 'ios' });
  kit.signIn.mockResolvedValueOnce({ type: 'cancelled', data: null });
  await expect(googleSignIn.signIn()).rejects.toMatchObject({ code: 'SIGN_IN_CANCELLED' });
  kit.signIn.mockRejectedValueOnce({ code: '-5', message: 'cancelled' });
  await expect(googleSignIn.signIn()).rejects.toMatchObject({ code: 'SIGN_IN_CANCELLED' });
  kit.signIn.mockRejectedValueOnce({ code: '10', message: 'DEVELOPER_ERROR' });
  await expect(googleSignIn.signIn()).rejects.toMatchObject({ code: 'FAILED', message: 'DEVELOPER_ERROR' });
  kit.signInSilently.mockResolvedValueOnce({ type: 'noSavedCredentialFound', data: null });
  await expect(googleSignIn.signInSilently()).rejects.toMatchObject({ code: 'SIGN_IN_REQUIRED' });
});

test.each([
  // On an iPhone -5 is both a request that got lost and a sheet that was closed.
  ['NO_CONNECTION', { code: '-5', domain: 'org.openid.appauth.general' }],
  ['NO_CONNECTION', { code: '-1009', domain: 'NSURLErrorDomain' }],
  ['SIGN_IN_CANCELLED', { code: '-5', domain: 'com.google.GIDSignIn' }],
  ['FAILED', { code: '-10', domain: 'org.openid.appauth.oauth_token' }],
  ['NO_CONNECTION', { code: '7', message: 'NETWORK_ERROR' }],
  ['NO_CONNECTION', { code: '20', message: 'Connection suspended during call' }],
  ['NO_CONNECTION', { code: 'getTokens', message: 'NetworkError' }],
  ['FAILED', { code: 'getTokens', message: 'BadAuthentication' }],
])('a silent sign-in ends with %s after %j', async (code, failure) => {
  googleSignIn.configure({ webClientId: 'web', iosClientId: 'ios' });
  kit.signInSilently.mockRejectedValueOnce(failure);
  await expect(googleSignIn.signInSilently()).rejects.toMatchObject({ code });
});
