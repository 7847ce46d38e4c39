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

test('iOS keeps its splash screen until the first render, and the time zone cache is reset when the app returns to the foreground', () => {
  jest
    .mocked(registerRootComponent)
    .mockImplementation(() => expect(preventAutoHideAsync).toHaveBeenCalled());
  const listen = jest.spyOn(AppState, 'addEventListener');
  require('../../index');
  expect(registerRootComponent).toHaveBeenCalled();

  // The first listener resets the time zone, so that later ones read the right day.
  const readLocalTime = jest.spyOn(Date.prototype, 'getHours');
  listen.mock.calls[0][1]('active');
  expect(readLocalTime).toHaveBeenCalled();
});

test('secrets can be read when the app starts on a locked iPhone', async () => {
  await credentialStorage.set('key', 'secret');
  expect(setItemAsync).toHaveBeenCalledWith('key', 'secret', {
    keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  });
});
