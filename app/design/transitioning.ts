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
