import { Animated } from 'react-native';

/** Disables spring animations, which would re-render between the steps of a test with real timers. Call it at the top level. */
export function stubSprings() {
  let spring: jest.SpyInstance;
  beforeEach(() => {
    spring = jest.spyOn(Animated, 'spring').mockReturnValue({ start() {}, stop() {}, reset() {} });
  });
  afterEach(() => spring.mockRestore());
}
