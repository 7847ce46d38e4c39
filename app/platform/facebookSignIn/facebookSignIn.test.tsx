import type { FacebookSignIn } from './types';

const mockSdk = { isLoaded: false, person: '', storedPerson: '' };

jest.mock('../buildSettings', () => ({ buildSetting: () => 'set' }));
jest.mock('react-native-fbsdk-next', () => {
  mockSdk.isLoaded = true;
  return {
    LoginManager: {
      logOut() {
        mockSdk.storedPerson = '';
      },
      async logInWithPermissions() {
        const isAnother = mockSdk.storedPerson && mockSdk.storedPerson !== mockSdk.person;
        if (isAnother) throw new Error('User logged in as different Facebook user.');
        mockSdk.storedPerson = mockSdk.person;
        return { isCancelled: false };
      },
    },
  };
});

function loadServiceOn(os: 'ios' | 'android'): FacebookSignIn {
  jest.resetModules();
  jest.replaceProperty(require('react-native').Platform, 'OS', os);
  return require('./index').facebookSignIn;
}

test('an iPhone, whose build lacks the SDK, never loads it', async () => {
  const facebookSignIn = loadServiceOn('ios');
  facebookSignIn.initialise();
  facebookSignIn.logOut();
  expect([facebookSignIn.isSupported, await facebookSignIn.getCurrentAccessToken()]).toEqual([false, null]);
  await expect(facebookSignIn.logIn([])).rejects.toThrow();
  expect(mockSdk.isLoaded).toBe(false);
});

test('a second person can log in after the first', async () => {
  const facebookSignIn = loadServiceOn('android');
  for (const person of ['Ada', 'Ben']) {
    mockSdk.person = person;
    expect(await facebookSignIn.logIn([])).toEqual({ isCancelled: false });
  }
});
