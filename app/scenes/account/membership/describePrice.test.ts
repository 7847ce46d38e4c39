/*
 * Checks how plan prices are worded, with each case changing a few fields of a yearly plan at £89.
 */
import { describePrice } from './describePrice';

const YEAR = { currencyCode: 'GBP', months: 12, price: 89, originalPrice: 89 };

/**
 * Joins the parts that exist into one line, with the struck-out price in brackets. A null
 * description becomes `{}`, so a plan without a price reads as an empty string.
 */
const read = (plan: object, isStartingPrice = false) => {
  const { struckOut, headline, afterTrial } = describePrice(plan, isStartingPrice) ?? {};
  return [struckOut && `(${struckOut})`, headline, afterTrial].filter(Boolean).join(' | ');
};

test.each([
  [{}, '£89.00 / year'],
  [{ price: 49.5 }, '(£89.00) | £49.50 / year'],
  [{ price: '89.9', originalPrice: undefined }, '£89.90 / year'],
  [{ months: 3, currencyCode: 'DKK' }, 'kr.89.00 / 3 months'],
  [{ months: 1, currencyCode: 'XYZ' }, 'XYZ89.00 / month'],
  [{ price: 0, freeDays: 14 }, '(£89.00) | Free year'],
  [{ price: '0.00', originalPrice: '89.00' }, '(£89.00) | Free year'],
  [{ price: 49, freeDays: 7, freeMonths: 1 }, '7 days free trial | After trial: £49.00 a year'],
  [{ freeDays: 0, freeMonths: 1 }, 'One month free trial | After trial: £89.00 a year'],
  [{ freeMonths: 12 }, '12 months free trial | After trial: £89.00 a year'],
  [{ price: undefined }, ''],
])('a plan with %j costs "%s"', (terms, words) => {
  // A key set to `undefined` in `terms` still overrides `YEAR`, which is how the last case loses
  // its price.
  expect(read({ ...YEAR, ...terms })).toBe(words);
});

test('only a price for a period is shown as "from", not a free year', () => {
  expect(read({ ...YEAR, price: 49 }, true)).toBe('(£89.00) | from £49.00 / year');
  expect(read({ ...YEAR, price: 0 }, true)).toBe('(£89.00) | Free year');
});
