/*
 * Checks `relativeTime` and `clockOrRelativeTime` together on ages at or near the limits between
 * units, with the clock frozen at `now`.
 */
import { DAY, HOUR, MINUTE, SECOND } from './dates';
import { clockOrRelativeTime, relativeTime } from './relativeTime';

/**
 * Local noon, because the clock texts are formatted in local time; the expected "11:16" then holds
 * in every time zone.
 */
const now = new Date(2025, 5, 15, 12);
beforeAll(() => jest.useFakeTimers({ now }));
afterAll(() => jest.useRealTimers());

// Without a third text both functions must return the same words. 44.5 minutes rounds to 45, over
// the limit of 44, so it becomes 0.74 hours, rounded to one.
test.each<[number, string, string?]>([
  [0, 'a few seconds ago', '12:00'],
  [44 * SECOND, 'a few seconds ago', '11:59'],
  [45 * SECOND, 'a minute ago'],
  [90 * SECOND, '2 minutes ago', '11:58'],
  [44 * MINUTE, '44 minutes ago', '11:16'],
  [44.5 * MINUTE, 'an hour ago'],
  [21 * HOUR, '21 hours ago', '15:00'],
  [21.5 * HOUR, 'a day ago'],
  [25 * DAY, '25 days ago'],
  [25.5 * DAY, 'a month ago'],
  [47 * DAY, '2 months ago'],
  [318 * DAY, '10 months ago'],
  [321 * DAY, 'a year ago'],
  [550 * DAY, '2 years ago'],
  [-20 * SECOND, 'a few seconds ago', '12:00'],
  [-5 * HOUR, 'in 5 hours', '17:00'],
  [-3 * DAY, 'in 3 days'],
])('%d ms before now is "%s"', (...[age, words, clock = words]) => {
  const date = new Date(now.getTime() - age).toISOString();
  expect([relativeTime(date), clockOrRelativeTime(date)]).toEqual([words, clock]);
});

test.each([undefined, null, 'soon'])('%s has no time', (date) => {
  expect([relativeTime(date), clockOrRelativeTime(date)]).toEqual(['', '']);
});
