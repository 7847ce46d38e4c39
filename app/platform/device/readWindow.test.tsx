import { Dimensions, NativeModules } from 'react-native';
import { readWindow } from './readWindow';

const metrics = (width: number, height: number, bottom: number) => ({
  frame: { x: 0, y: 0, width, height },
  insets: { top: 24, bottom, left: 0, right: 0 },
});
const whole = metrics(412, 915, 48);

/** Makes the native module return these metrics one after another, then null. Each call takes 400 ms. */
function mockMetrics(...results: unknown[]) {
  let now = 0;
  jest.spyOn(performance, 'now').mockImplementation(() => now);
  return jest.spyOn(NativeModules.RNCSafeAreaContext, 'getConstants').mockImplementation(() => {
    now += 400;
    return { initialWindowMetrics: results.shift() ?? null };
  });
}

afterEach(() => jest.restoreAllMocks());

test.each([
  ['an existing window is read once', [whole], 1],
  [
    'if Android is still laying out the window, it is read again until it has a size',
    [null, metrics(0, 0, 0), whole],
    3,
  ],
])('%s', (_what, results, calls) => {
  const getConstants = mockMetrics(...results);
  expect(readWindow()).toEqual(whole);
  expect(getConstants).toHaveBeenCalledTimes(calls);
});

test("without a window, the insets leave room for the system's highest bars", () => {
  const getConstants = mockMetrics();
  const { width, height } = Dimensions.get('screen');
  expect(readWindow()).toMatchObject({ frame: { width, height }, insets: { top: 48, bottom: 48 } });
  expect(getConstants).toHaveBeenCalledTimes(3);
});
