import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { googleSignIn } from './index';

jest.mock('@react-native-google-signin/google-signin', () => ({
  statusCodes: { SIGN_IN_CANCELLED: '12501', IN_PROGRESS: 'ASYNC_OP_IN_PROGRESS' },
  GoogleSignin: { configure: jest.fn(), signIn: jest.fn(), signInSilently: jest.fn() },
}));

const kit = jest.mocked(GoogleSignin);

test('a build without a client id leaves the kit alone, also at a logout', async () => {
  googleSignIn.configure({ webClientId: '', iosClientId: '' });
  await googleSignIn.signOut();
  await expect(googleSignIn.signIn()).rejects.toMatchObject({ code: 'FAILED' });
  expect(kit.configure).not.toHaveBeenCalled();
});

test('every way to fail has one name, whatever the platform calls it', async () => {
  googleSignIn.configure({ webClientId: 'web', iosClientId: 'ios' });
  kit.signIn.mockResolvedValueOnce({ type: 'cancelled', data: null });
  await expect(googleSignIn.signIn()).rejects.toMatchObject({ code: 'SIGN_IN_CANCELLED' });
  kit.signIn.mockRejectedValueOnce({ code: '12501', message: 'cancelled' });
  await expect(googleSignIn.signIn()).rejects.toMatchObject({ code: 'SIGN_IN_CANCELLED' });
  kit.signIn.mockRejectedValueOnce({ code: '10', message: 'DEVELOPER_ERROR' });
  await expect(googleSignIn.signIn()).rejects.toMatchObject({ code: 'FAILED', message: 'DEVELOPER_ERROR' });
  for (const unreachable of [
    { code: '-1009' },
    { code: '7' },
    { code: 'EUNSPECIFIED', message: 'NetworkError' },
  ]) {
    kit.signInSilently.mockRejectedValueOnce(unreachable);
    await expect(googleSignIn.signInSilently()).rejects.toMatchObject({ code: 'NO_CONNECTION' });
  }
  kit.signInSilently.mockResolvedValueOnce({ type: 'noSavedCredentialFound', data: null });
  await expect(googleSignIn.signInSilently()).rejects.toMatchObject({ code: 'SIGN_IN_REQUIRED' });
});
