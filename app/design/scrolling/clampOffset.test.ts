import { Animated } from 'react-native';
import { clampOffset } from './clampOffset.web';

test("a browser's offset begins where the content stands, and is set no more beyond its last", () => {
  const offset = new Animated.Value(500);
  const resting = clampOffset(offset, 160);
  const seen: number[] = [];
  resting.stopAnimation((value) => seen.push(value));
  resting.addListener(({ value }) => seen.push(value));

  for (const y of [600, 161, 100, -5, 900, 901]) offset.setValue(y);
  expect(seen).toEqual([160, 100, -5, 160]);
  expect(clampOffset(offset, 160)).toBe(resting);
});
