import type { FacebookSignIn } from './types';

const mockKit = { isLoaded: false, person: '', holds: '' };

jest.mock('../buildSettings', () => ({ buildSetting: () => 'set' }));
jest.mock('react-native-fbsdk-next', () => {
  mockKit.isLoaded = true;
  return {
    LoginManager: {
      logOut() {
        mockKit.holds = '';
      },
      async logInWithPermissions() {
        const isAnother = mockKit.holds && mockKit.holds !== mockKit.person;
        if (isAnother) throw new Error('User logged in as different Facebook user.');
        mockKit.holds = mockKit.person;
        return { isCancelled: false };
      },
    },
  };
});

function signInOn(os: 'ios' | 'android'): FacebookSignIn {
  jest.resetModules();
  jest.replaceProperty(require('react-native').Platform, 'OS', os);
  return require('./index').facebookSignIn;
}

test('an iPhone, whose build is without the kit, never asks for it', async () => {
  const facebookSignIn = signInOn('ios');
  facebookSignIn.initialise();
  facebookSignIn.logOut();
  expect([facebookSignIn.isSupported, await facebookSignIn.getCurrentAccessToken()]).toEqual([false, null]);
  await expect(facebookSignIn.logIn([])).rejects.toThrow();
  expect(mockKit.isLoaded).toBe(false);
});

test('after one person another can sign in', async () => {
  const facebookSignIn = signInOn('android');
  for (const person of ['Ada', 'Ben']) {
    mockKit.person = person;
    expect(await facebookSignIn.logIn([])).toEqual({ isCancelled: false, declinedPermissions: [] });
  }
});
