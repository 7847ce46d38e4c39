import { Animated } from 'react-native';

/** On the real clock a spring, such as a tab bar's indicator, redraws between a test's steps. Call it beside the tests. */
export function stubSprings() {
  let spring: jest.SpyInstance;
  beforeEach(() => {
    spring = jest.spyOn(Animated, 'spring').mockReturnValue({ start() {}, stop() {}, reset() {} });
  });
  afterEach(() => spring.mockRestore());
}
