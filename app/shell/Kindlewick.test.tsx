/*
 * Makes the creation of the store throw during the first render, and checks that the root
 * component then renders nothing and rethrows the error later.
 */
import { render, screen } from '@testing-library/react-native';
import { Kindlewick } from './Kindlewick';

jest.mock('./configureStore', () => ({
  configureStore() {
    throw new Error('Ouch');
  },
}));
jest.mock('./fonts', () => ({}));
jest.mock('./App', () => ({}));

afterEach(() => jest.useRealTimers());

test('an error outside the scenes is thrown again from a timer, so that the crash reporter gets it', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  // Must precede the render, whose error schedules the timer.
  jest.useFakeTimers();
  await render(<Kindlewick />);
  expect(screen.toJSON()).toBeNull();
  expect(() => jest.runAllTimers()).toThrow('Ouch');
});
