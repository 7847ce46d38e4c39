import * as Library from 'expo-location';
import { location } from './index';

jest.mock('expo-location', () => ({
  getBackgroundPermissionsAsync: jest.fn(),
  requestBackgroundPermissionsAsync: jest.fn(),
  requestForegroundPermissionsAsync: jest.fn(),
  getCurrentPositionAsync: jest.fn(),
}));

const library = jest.mocked(Library);
const permission = (granted: boolean, canAskAgain = false) => ({ granted, canAskAgain }) as never;

test('on iOS the answer for use while the app is open decides', async () => {
  library.getBackgroundPermissionsAsync.mockResolvedValue(permission(true));
  library.requestForegroundPermissionsAsync.mockResolvedValue(permission(false));
  expect(await location.askPermission()).toBe(false);
  expect(library.requestBackgroundPermissionsAsync).not.toHaveBeenCalled();

  library.getBackgroundPermissionsAsync.mockResolvedValue(permission(false, true));
  library.requestForegroundPermissionsAsync.mockResolvedValue(permission(true));
  expect(await location.askPermission()).toBe(true);
  expect(library.requestBackgroundPermissionsAsync).toHaveBeenCalledTimes(1);
});

test('a phone that finds no position still answers', async () => {
  jest.useFakeTimers();
  library.getCurrentPositionAsync.mockReturnValue(new Promise(() => undefined));
  const answer = location.getPosition().catch((error: unknown) => error);
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await answer).toMatchObject({ name: 'PositionError', code: 3 });
  jest.useRealTimers();
});
