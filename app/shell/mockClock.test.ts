/*
 * Checks that the mock clock moves only `new Date()` without arguments.
 */
import { installMockClock } from './mockClock';

test('`new Date()` runs on from the mock date, `Date.now()` and other dates stay real', () => {
  const real = Date;
  const before = real.now();
  installMockClock('2020-01-01T00:00:00Z');
  // A second call does nothing, so the year read below is still 2020, not 1999.
  installMockClock('1999-01-01T00:00:00Z');
  try {
    expect(new Date().toISOString()).toMatch(/^2020-01-01T00:00:0/);
    expect(new Date()).toBeInstanceOf(real);
    expect(new Date(2024, 5, 1).getTime()).toBe(new real(2024, 5, 1).getTime());
    expect(Date.now()).toBeGreaterThanOrEqual(before);
  } finally {
    globalThis.Date = real;
  }
});
