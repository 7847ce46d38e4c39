import { registerRootComponent } from 'expo';
import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, setItemAsync } from 'expo-secure-store';
import { preventAutoHideAsync } from 'expo-splash-screen';
import { AppState } from 'react-native';
import { credentialStorage } from '../platform/credentialStorage';

jest.mock('expo', () => ({ ...jest.requireActual('expo'), registerRootComponent: jest.fn() }));
jest.mock('expo-splash-screen', () => ({ preventAutoHideAsync: jest.fn(async () => true) }));
jest.mock('expo-secure-store', () => ({ AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 1, setItemAsync: jest.fn() }));
jest.mock('./fonts', () => ({}));
jest.mock('./Kindlewick', () => ({}));

test('iOS holds its splash screen before anything is drawn, and the clock follows the time zone', () => {
  jest
    .mocked(registerRootComponent)
    .mockImplementation(() => expect(preventAutoHideAsync).toHaveBeenCalled());
  const listen = jest.spyOn(AppState, 'addEventListener');
  require('../../index');
  expect(registerRootComponent).toHaveBeenCalled();

  // Whoever asks for the day on the app's return listens later, and is told later.
  const readLocalTime = jest.spyOn(Date.prototype, 'getHours');
  listen.mock.calls[0][1]('active');
  expect(readLocalTime).toHaveBeenCalled();
});

test('a secret can be read at a start on a locked iPhone', async () => {
  await credentialStorage.set('key', 'secret');
  expect(setItemAsync).toHaveBeenCalledWith('key', 'secret', {
    keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  });
});
