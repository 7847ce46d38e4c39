import { useEffect, useState } from 'react';

type Touch = { x: number; y: number; at: number };

/** A finger that came down longer ago did not make the press that acts now, in ms. */
const LONGEST_PRESS = 1000;

let latest: Touch | undefined;
let hold: ((touch: Touch) => void) | undefined;

type TouchEvent = { nativeEvent: { pageX?: number; pageY?: number } };

/** A browser tells of a finger twice, and where it is only the first time. */
const noteTouch = ({ nativeEvent: { pageX: x, pageY: y } }: TouchEvent) => {
  if (x !== undefined && y !== undefined) latest = { x, y, at: Date.now() };
};

/** For what holds the whole app: it hears of each finger, or mouse, that comes down, also in a dialog. */
export const touchListeners = { onTouchStart: noteTouch, onPointerDown: noteTouch };

/**
 * After a press: whatever comes to lie under the finger, such as the next row of a list, or the button that has turned
 * into its opposite, takes no second tap of a pair. Keys and screen readers hold nothing.
 */
export function holdSpot(): void {
  if (latest && Math.abs(Date.now() - latest.at) < LONGEST_PRESS) hold?.(latest);
}

/** Where the finger was when a spot was last held. */
export function useHeldSpot(): Touch | undefined {
  const [held, setHeld] = useState<Touch>();
  useEffect(() => {
    hold = setHeld;
    return () => {
      hold = undefined;
    };
  }, []);
  return held;
}
