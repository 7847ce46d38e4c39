import type { NativeScrollEvent } from 'react-native';
import { Size } from '../../../design/tokens';

/** Between `max` and `mid` the page header disappears, between `mid` and `min` the navigation bar. Only the tabs remain. */
export type HeaderHeights = { min: number; mid: number; max: number };

export const HEADER_MIN_HEIGHT = Size.TopNavigation.TotalHeight;
export const HEADER_MID_HEIGHT = Size.TopNavigation.TotalHeight + 64;
/** @alias */
export const HEADER_MAX_HEIGHT = HEADER_MID_HEIGHT;

export type Position = Pick<NativeScrollEvent, 'contentOffset' | 'contentSize' | 'layoutMeasurement'>;

const distanceToEnd = ({ contentOffset, contentSize, layoutMeasurement }: Position) =>
  contentSize.height - layoutMeasurement.height - contentOffset.y;

/** Returns the header's height after a section has been scrolled by `delta`. Bouncing at either end doesn't change it. */
export function heightAfterScroll(
  height: number,
  delta: number,
  at: Position,
  { min, mid, max }: HeaderHeights,
) {
  const { y } = at.contentOffset;
  // Browsers round the sizes but not the offset, so the distance may be slightly negative.
  if (y < 0 || distanceToEnd(at) <= -1) return height;
  const isFarFromTop = y > max - mid;
  const upper = delta < 0 && height < max && isFarFromTop ? mid : max;
  return Math.max(min, Math.min(height - delta, upper));
}

/**
 * When a section counts as scrolled to its end: within `bottom` points of it or, without `bottom`, when the row at
 * `index` is visible.
 */
export type Threshold = { bottom?: number; index?: number };

export function isCloseToBottom({ bottom = -1, index = -1 }: Threshold, at: Position, lastRowInView: number) {
  return bottom >= 0 ? distanceToEnd(at) <= bottom : index >= 0 && lastRowInView >= index;
}
