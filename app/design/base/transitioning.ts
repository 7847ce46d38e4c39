import { ignoreSecondTap } from '../secondTap';

const MIN_PRESS_INTERVAL = 500;

/**
 * Ignores a call of the press handler that comes within `minInterval` ms of an accepted one. Also blocks the place under the
 * finger, so that a double tap doesn't press what has just appeared there.
 */
export function transitioning<Args extends unknown[]>(
  handler?: ((...args: Args) => unknown) | null,
  minInterval?: number,
): (...args: Args) => void {
  let acceptedAt = Number.NEGATIVE_INFINITY;
  return (...args) => {
    // `Math.abs`, because the phone's clock may be set back: a negative difference would block presses until the
    // clock has caught up.
    const isTooSoon = Math.abs(Date.now() - acceptedAt) < (minInterval || MIN_PRESS_INTERVAL);
    if (isTooSoon || !handler) {
      return;
    }
    acceptedAt = Date.now();
    ignoreSecondTap();
    handler(...args);
  };
}

/**
 * Ignores double presses on a button. The button calls `renew` after every update, so that a press after a re-render
 * counts at once, with the current handler.
 */
export class PressGuard {
  press: () => void;

  constructor(handler?: () => unknown) {
    this.press = transitioning(handler);
  }

  renew(handler?: () => unknown) {
    this.press = transitioning(handler);
  }
}
