import { useEffect, useState } from 'react';

type Touch = { x: number; y: number; at: number };

/** The longest time between a touch and the press that it causes, in ms. */
const MAX_PRESS_TIME = 1000;

let latestTouch: Touch | undefined;
let ignoreSpot: ((touch: Touch) => void) | undefined;

type TouchEvent = { nativeEvent: { pageX?: number; pageY?: number } };

/** Browsers send two events for a touch, and only the first has a position. */
const recordTouch = ({ nativeEvent: { pageX: x, pageY: y } }: TouchEvent) => {
  if (x !== undefined && y !== undefined) latestTouch = { x, y, at: Date.now() };
};

/** Props for the view around the whole app. They record the position of each touch or mouse press, in dialogs too. */
export const touchListeners = { onTouchStart: recordTouch, onPointerDown: recordTouch };

/**
 * Call this after a press. For a moment no tap at the same place counts, so that the second tap of a double tap doesn't
 * hit what has changed there, such as the next row of a list, or a button that now does the opposite. Keyboards and
 * screen readers aren't affected.
 */
export function ignoreSecondTap(): void {
  if (latestTouch && Math.abs(Date.now() - latestTouch.at) < MAX_PRESS_TIME) ignoreSpot?.(latestTouch);
}

/** The touch of the latest press after which `ignoreSecondTap` was called. */
export function useIgnoredSpot(): Touch | undefined {
  const [ignoredSpot, setIgnoredSpot] = useState<Touch>();
  useEffect(() => {
    ignoreSpot = setIgnoredSpot;
    return () => {
      ignoreSpot = undefined;
    };
  }, []);
  return ignoredSpot;
}
