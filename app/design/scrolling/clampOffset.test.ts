import { Animated } from 'react-native';
import { clampOffset } from './clampOffset.web';

test('in a browser the offset begins at the scroll position, and stops changing beyond `last`', () => {
  const offset = new Animated.Value(500);
  const clamped = clampOffset(offset, 160);
  const seen: number[] = [];
  clamped.stopAnimation((value) => seen.push(value));
  clamped.addListener(({ value }) => seen.push(value));

  for (const y of [600, 161, 100, -5, 900, 901]) offset.setValue(y);
  expect(seen).toEqual([160, 100, -5, 160]);
  expect(clampOffset(offset, 160)).toBe(clamped);
});
