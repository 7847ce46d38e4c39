/** The default of optional callbacks. */
export function noop() {}

/** @public */
export function* iterate<Value>(record?: Record<string, Value> | null): Generator<[string, Value]> {
  yield* Object.entries(record ?? {});
}

/** Looks random, but the same seed always gives the same number, at every render. May be negative. */
export function randomUnsigned(seed: number, min: number, max: number): number {
  return Math.floor(Math.sin(seed) * (max - min) + min);
}

export function random(seed: number, min: number, max: number): number {
  return Math.abs(randomUnsigned(seed, min, max));
}

/** A number from 0 up to, but not including, 1. */
export function random01(seed: number): number {
  return Math.abs(Math.sin(seed) * 10) % 1;
}

/**
 * Runs the operation once there was no call for `wait` ms, with the arguments of the last call. With `immediate` it
 * runs at the first of these calls instead. `cancel` drops a pending run.
 */
export function debounce<Args extends unknown[]>(
  operation: (...args: Args) => unknown,
  wait: number,
  immediate = false,
): ((...args: Args) => void) & { cancel(): void } {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const debounced = (...args: Args) => {
    const runsNow = immediate && timer === undefined;
    clearTimeout(timer);
    timer = setTimeout(() => {
      timer = undefined;
      if (!immediate) {
        operation(...args);
      }
    }, wait);
    if (runsNow) {
      operation(...args);
    }
  };
  const cancel = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  return Object.assign(debounced, { cancel });
}
