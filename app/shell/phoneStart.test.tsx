import { registerRootComponent } from 'expo';
import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, setItemAsync } from 'expo-secure-store';
import { preventAutoHideAsync } from 'expo-splash-screen';
import { credentialStorage } from '../platform/credentialStorage';

jest.mock('expo', () => ({ ...jest.requireActual('expo'), registerRootComponent: jest.fn() }));
jest.mock('expo-splash-screen', () => ({ preventAutoHideAsync: jest.fn(async () => true) }));
jest.mock('expo-secure-store', () => ({ AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 1, setItemAsync: jest.fn() }));
jest.mock('./fonts', () => ({}));
jest.mock('./Kindlewick', () => ({}));

test('iOS holds its splash screen before anything is drawn', () => {
  jest
    .mocked(registerRootComponent)
    .mockImplementation(() => expect(preventAutoHideAsync).toHaveBeenCalled());
  require('../../index');
  expect(registerRootComponent).toHaveBeenCalled();
});

test('a secret can be read at a start on a locked iPhone', async () => {
  await credentialStorage.set('key', 'secret');
  expect(setItemAsync).toHaveBeenCalledWith('key', 'secret', {
    keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  });
});
