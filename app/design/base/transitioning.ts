export const DOUBLE_PRESS_HOLD = 500;

/** Guards a press handler: calls within the hold after an accepted one are dropped. */
export function transitioning<Args extends unknown[]>(
  handler?: ((...args: Args) => unknown) | null,
  hold?: number,
): (...args: Args) => void {
  let busy = false;
  return (...args) => {
    if (busy || !handler) {
      return;
    }
    busy = true;
    setTimeout(() => {
      busy = false;
    }, hold || DOUBLE_PRESS_HOLD);
    handler(...args);
  };
}

/**
 * The press guard of the pressable widgets. A widget renews it after every update, which opens it again around
 * the current handler.
 */
export class PressGuard<Args extends unknown[] = []> {
  press: (...args: Args) => void;

  constructor(handler?: ((...args: Args) => unknown) | null) {
    this.press = transitioning(handler);
  }

  renew(handler?: ((...args: Args) => unknown) | null) {
    this.press = transitioning(handler);
  }
}
