import { ignoreSecondTap } from '../secondTap';

const DOUBLE_PRESS_HOLD = 500;

/**
 * Guards a press handler: calls within the hold after an accepted one are dropped. So is a second tap on whatever the
 * first has brought under the finger.
 */
export function transitioning<Args extends unknown[]>(
  handler?: ((...args: Args) => unknown) | null,
  hold?: number,
): (...args: Args) => void {
  let acceptedAt = Number.NEGATIVE_INFINITY;
  return (...args) => {
    // Either way, since the phone's clock may be set back.
    const isHeld = Math.abs(Date.now() - acceptedAt) < (hold || DOUBLE_PRESS_HOLD);
    if (isHeld || !handler) {
      return;
    }
    acceptedAt = Date.now();
    ignoreSecondTap();
    handler(...args);
  };
}

/**
 * The press guard of the pressable widgets. A widget renews it after every update, which opens it again around
 * the current handler.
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
