import { render, screen } from '@testing-library/react-native';
import { Animation } from './Animation';

const mockPlay = jest.fn();
jest.mock('./animation/AnimationPlayer', () => {
  const { createElement, useImperativeHandle } = require('react');
  return {
    AnimationPlayer: ({ ref, ...props }: { ref: unknown }) => {
      useImperativeHandle(ref, () => ({ play: mockPlay }));
      return createElement('Player', { ...props, testID: 'player' });
    },
  };
});

beforeEach(() => {
  jest.useFakeTimers();
  mockPlay.mockClear();
});
afterEach(() => jest.useRealTimers());

test('the last of the animations that are set plays at once, and later props are ignored', async () => {
  const { rerender } = await render(<Animation review feedback size={100} />);
  await rerender(<Animation surprise size={50} />);
  const { name, width, height } = screen.getByTestId('player').props;
  expect(name).toBe('review');
  expect([width, height]).toEqual([100, 120]);
  expect(mockPlay).toHaveBeenCalledTimes(1);
});

test('a delayed animation starts after a second', async () => {
  await render(<Animation delayed review />);
  jest.advanceTimersByTime(999);
  expect(mockPlay).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(mockPlay).toHaveBeenCalledTimes(1);
});
