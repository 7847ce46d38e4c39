let realClock: DateConstructor | undefined;

/**
 * Sets another date for the process: `new Date()` runs on from `startDate`. `Date.now()` stays real, so that timers and
 * measured times are right.
 */
export function installMockClock(startDate: string | number | Date) {
  if (realClock) return;
  const real = globalThis.Date;
  const offset = real.now() - new real(startDate).getTime();
  realClock = real;
  globalThis.Date = new Proxy(real, {
    construct: (_, args: unknown[], newTarget) =>
      Reflect.construct(real, args.length ? args : [real.now() - offset], newTarget),
  });
}
