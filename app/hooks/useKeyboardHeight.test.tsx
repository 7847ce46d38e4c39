import { act, renderHook } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { device } from '../platform/device';
import { useKeyboardHeight } from './useKeyboardHeight';

const emit = (event: string, height = 0) =>
  act(() => DeviceEventEmitter.emit(event, { endCoordinates: { height } }));

beforeEach(() => jest.replaceProperty(device, 'insets', { top: 0, bottom: 48 }));
afterEach(() => jest.restoreAllMocks());

test('on iOS the height changes before the keyboard moves, also for a scene that opens meanwhile', async () => {
  const first = await renderHook(useKeyboardHeight);
  await emit('keyboardWillShow', 300);
  expect(first.result.current).toBe(300);
  await emit('keyboardDidShow', 300);
  await emit('keyboardWillHide', 300);
  expect(first.result.current).toBe(0);

  const second = await renderHook(useKeyboardHeight);
  await emit('keyboardDidHide', 300);
  expect(second.result.current).toBe(0);
});

test('on Android the height includes the navigation bar, also for a keyboard that is already open', async () => {
  jest.replaceProperty(device, 'os', 'android');
  await emit('keyboardDidShow', 250);
  const { result } = await renderHook(useKeyboardHeight);
  expect(result.current).toBe(298);
  await emit('keyboardDidHide');
  expect(result.current).toBe(0);
});
