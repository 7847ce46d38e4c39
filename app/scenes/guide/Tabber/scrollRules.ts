import type { NativeScrollEvent } from 'react-native';
import { Size } from '../../../design/tokens';

/** Above `mid` the header shows the page's own; from there to `min` the navigation bar leaves, and the tabs remain. */
export type HeaderHeights = { min: number; mid: number; max: number };

export const HEADER_MIN_HEIGHT = Size.TopNavigation.TotalHeight;
export const HEADER_MID_HEIGHT = Size.TopNavigation.TotalHeight + 64;
/** @alias */
export const HEADER_MAX_HEIGHT = HEADER_MID_HEIGHT;

export type Position = Pick<NativeScrollEvent, 'contentOffset' | 'contentSize' | 'layoutMeasurement'>;

const distanceToEnd = ({ contentOffset, contentSize, layoutMeasurement }: Position) =>
  contentSize.height - layoutMeasurement.height - contentOffset.y;

/** The header's height after a section has moved by `delta`. Bouncing at either end leaves it alone. */
export function heightAfterScroll(
  height: number,
  delta: number,
  at: Position,
  { min, mid, max }: HeaderHeights,
) {
  const { y } = at.contentOffset;
  // Browsers round the sizes but not the offset.
  if (y < 0 || distanceToEnd(at) <= -1) return height;
  const isFarFromTop = y > max - mid;
  const upper = delta < 0 && height < max && isFarFromTop ? mid : max;
  return Math.max(min, Math.min(height - delta, upper));
}

/** When a section counts as read to its end: `bottom` points before it, or else with the row at `index` in view. */
export type Threshold = { bottom?: number; index?: number };

export function isCloseToBottom({ bottom = -1, index = -1 }: Threshold, at: Position, lastRowInView: number) {
  return bottom >= 0 ? distanceToEnd(at) <= bottom : index >= 0 && lastRowInView >= index;
}
