import { GoogleSignin, type SignInResponse } from '@react-native-google-signin/google-signin';
import { googleSignIn } from './index';

jest.mock('@react-native-google-signin/google-signin', () => ({
  statusCodes: { SIGN_IN_CANCELLED: '-5', IN_PROGRESS: 'ASYNC_OP_IN_PROGRESS' },
  GoogleSignin: {
    configure: jest.fn(),
    signIn: jest.fn(),
    signInSilently: jest.fn(),
    signOut: jest.fn(async () => null),
  },
}));

const sdk = jest.mocked(GoogleSignin);

test('without a client id the SDK is never called, not even at a logout', async () => {
  googleSignIn.configure({ webClientId: '', iosClientId: '' });
  await googleSignIn.signOut();
  await expect(googleSignIn.signIn()).rejects.toMatchObject({ code: 'FAILED' });
  expect(sdk.configure).not.toHaveBeenCalled();
});

test('on an iPhone without an iOS client id the SDK is never called, because it would crash the app', async () => {
  googleSignIn.configure({ webClientId: 'web', iosClientId: '' });
  await expect(googleSignIn.signIn()).rejects.toMatchObject({ code: 'FAILED' });
  expect(sdk.signIn).not.toHaveBeenCalled();
});

test('the same error has the same code on both platforms', async () => {
  googleSignIn.configure({ webClientId: 'web', iosClientId: 'ios' });
  sdk.signIn.mockResolvedValueOnce({ type: 'cancelled', data: null });
  await expect(googleSignIn.signIn()).rejects.toMatchObject({ code: 'SIGN_IN_CANCELLED' });
  sdk.signIn.mockRejectedValueOnce({ code: '-5', message: 'cancelled' });
  await expect(googleSignIn.signIn()).rejects.toMatchObject({ code: 'SIGN_IN_CANCELLED' });
  sdk.signIn.mockRejectedValueOnce({ code: '10', message: 'DEVELOPER_ERROR' });
  await expect(googleSignIn.signIn()).rejects.toMatchObject({ code: 'FAILED', message: 'DEVELOPER_ERROR' });
  sdk.signInSilently.mockResolvedValueOnce({ type: 'noSavedCredentialFound', data: null });
  await expect(googleSignIn.signInSilently()).rejects.toMatchObject({ code: 'SIGN_IN_REQUIRED' });
});

test('a member who has picked the wrong account can pick another one', async () => {
  googleSignIn.configure({ webClientId: 'web', iosClientId: 'ios' });
  let pickedAccount: string | null = null;
  const pick = async (email: string) => {
    sdk.signIn.mockImplementationOnce(async () => {
      pickedAccount ??= email;
      return { type: 'success', data: { idToken: null, user: { email: pickedAccount } } } as SignInResponse;
    });
    return (await googleSignIn.signIn()).user.email;
  };
  sdk.signOut.mockImplementation(async () => {
    pickedAccount = null;
    return null;
  });
  expect([await pick('wrong@example.com'), await pick('right@example.com')]).toEqual([
    'wrong@example.com',
    'right@example.com',
  ]);
  sdk.signOut.mockRejectedValueOnce({ code: '8', message: 'INTERNAL_ERROR' });
  expect(await pick('right@example.com')).toBe('right@example.com');
});

test.each([
  // On an iPhone, -5 means either that the connection failed or that the member closed the sheet. Only the domain differs.
  ['NO_CONNECTION', { code: '-5', domain: 'org.openid.appauth.general' }],
  ['NO_CONNECTION', { code: '-1009', domain: 'NSURLErrorDomain' }],
  ['SIGN_IN_CANCELLED', { code: '-5', domain: 'com.google.GIDSignIn' }],
  ['FAILED', { code: '-10', domain: 'org.openid.appauth.oauth_token' }],
  ['NO_CONNECTION', { code: '7', message: 'NETWORK_ERROR' }],
  ['NO_CONNECTION', { code: '20', message: 'Connection suspended during call' }],
  ['NO_CONNECTION', { code: 'getTokens', message: 'NetworkError' }],
  ['FAILED', { code: 'getTokens', message: 'BadAuthentication' }],
])("a silent sign-in fails with %s after the SDK's error %j", async (code, failure) => {
  googleSignIn.configure({ webClientId: 'web', iosClientId: 'ios' });
  sdk.signInSilently.mockRejectedValueOnce(failure);
  await expect(googleSignIn.signInSilently()).rejects.toMatchObject({ code });
});
