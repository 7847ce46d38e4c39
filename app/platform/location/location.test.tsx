import * as Library from 'expo-location';
import { location } from './index';

jest.mock('expo-location', () => ({
  getBackgroundPermissionsAsync: jest.fn(),
  getCurrentPositionAsync: jest.fn(),
  getForegroundPermissionsAsync: jest.fn(),
  getLastKnownPositionAsync: jest.fn(),
  requestBackgroundPermissionsAsync: jest.fn(),
  requestForegroundPermissionsAsync: jest.fn(),
}));

const library = jest.mocked(Library);
const permission = (granted: boolean, canAskAgain = false) => ({ granted, canAskAgain }) as never;

test('on iOS only the permission for use in the foreground decides, and only undecided permissions are requested', async () => {
  library.getBackgroundPermissionsAsync.mockResolvedValue(permission(true));
  library.getForegroundPermissionsAsync.mockResolvedValue(permission(false));
  expect(await location.requestPermission()).toBe(false);
  expect(library.requestBackgroundPermissionsAsync).not.toHaveBeenCalled();
  expect(library.requestForegroundPermissionsAsync).not.toHaveBeenCalled();

  library.getBackgroundPermissionsAsync.mockResolvedValue(permission(false, true));
  library.requestBackgroundPermissionsAsync.mockResolvedValue(permission(false));
  library.getForegroundPermissionsAsync.mockResolvedValue(permission(false, true));
  library.requestForegroundPermissionsAsync.mockResolvedValue(permission(true));
  expect(await location.requestPermission()).toBe(true);
  expect(library.requestBackgroundPermissionsAsync).toHaveBeenCalledTimes(1);
});

test('measures the position only if the phone has no recent one, because that takes seconds', async () => {
  const at = (latitude: number) => ({ coords: { latitude, longitude: 0 } }) as never;
  library.getCurrentPositionAsync.mockResolvedValue(at(51));
  library.getLastKnownPositionAsync.mockResolvedValueOnce(at(50)).mockResolvedValueOnce(null);
  expect(await location.getPosition()).toEqual({ latitude: 50, longitude: 0 });
  expect(library.getCurrentPositionAsync).not.toHaveBeenCalled();
  expect(await location.getPosition()).toEqual({ latitude: 51, longitude: 0 });
});
