/*
 * Pins the date conversion, including month 00 for an unknown month name.
 */
import { convertCustomKeyDateToIso } from './notifications';

test.each([
  ['5 March 2021', '2021-03-05'],
  ['12 DECEMBER 2020', '2020-12-12'],
  ['5 Foo 2021', '2021-00-05'],
])('the date of a marketing push, %s, is %s', (text, day) => {
  expect(convertCustomKeyDateToIso(text)).toBe(day);
});
