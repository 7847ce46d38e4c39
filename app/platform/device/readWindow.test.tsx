import { Dimensions, NativeModules } from 'react-native';
import { readWindow } from './readWindow';

const metrics = (width: number, height: number, bottom: number) => ({
  frame: { x: 0, y: 0, width, height },
  insets: { top: 24, bottom, left: 0, right: 0 },
});
const whole = metrics(412, 915, 48);

/** Each question takes 400 ms. */
function answer(...answers: unknown[]) {
  let now = 0;
  jest.spyOn(performance, 'now').mockImplementation(() => now);
  return jest.spyOn(NativeModules.RNCSafeAreaContext, 'getConstants').mockImplementation(() => {
    now += 400;
    return { initialWindowMetrics: answers.shift() ?? null };
  });
}

afterEach(() => jest.restoreAllMocks());

test.each([
  ['a window that is there is read once', [whole], 1],
  ['a start that is ahead of its window waits until that has a size', [null, metrics(0, 0, 0), whole], 3],
])('%s', (_what, answers, questions) => {
  const asked = answer(...answers);
  expect(readWindow()).toEqual(whole);
  expect(asked).toHaveBeenCalledTimes(questions);
});

test('without a window there is room for any bar', () => {
  const asked = answer();
  const { width, height } = Dimensions.get('screen');
  expect(readWindow()).toMatchObject({ frame: { width, height }, insets: { top: 48, bottom: 48 } });
  expect(asked).toHaveBeenCalledTimes(3);
});
