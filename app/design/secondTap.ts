import { useEffect, useState } from 'react';

type Touch = { x: number; y: number; at: number };

/** A finger that came down longer ago did not make the press that acts now, in ms. */
const MAX_PRESS_TIME = 1000;

let latestTouch: Touch | undefined;
let ignoreSpot: ((touch: Touch) => void) | undefined;

type TouchEvent = { nativeEvent: { pageX?: number; pageY?: number } };

/** A browser tells of a finger twice, and where it is only the first time. */
const recordTouch = ({ nativeEvent: { pageX: x, pageY: y } }: TouchEvent) => {
  if (x !== undefined && y !== undefined) latestTouch = { x, y, at: Date.now() };
};

/** For what holds the whole app: it hears of each finger, or mouse, that comes down, also in a dialog. */
export const touchListeners = { onTouchStart: recordTouch, onPointerDown: recordTouch };

/**
 * After a press: whatever comes to lie under the finger, such as the next row of a list, or the button that has turned
 * into its opposite, takes no second tap of a pair. Keys and screen readers hold nothing.
 */
export function ignoreSecondTap(): void {
  if (latestTouch && Math.abs(Date.now() - latestTouch.at) < MAX_PRESS_TIME) ignoreSpot?.(latestTouch);
}

/** Where the finger was when a spot was last held. */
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
