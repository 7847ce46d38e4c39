import { availableCurrencies, countryISOToCurrency, currencyToSign } from './currencies';

test('each country has one currency', () => {
  expect(Object.keys(countryISOToCurrency)).toHaveLength(249);
  const codes = ['JE', 'XK', 'GL', 'PR', 'LI', 'SE'].map((country) => countryISOToCurrency[country]?.code);
  expect(codes).toEqual(['GBP', 'EUR', 'DKK', 'USD', 'CHF', 'SEK']);
});

test('memberships are sold in 27 currencies, each with a sign', () => {
  expect(availableCurrencies).toHaveLength(27);
  expect(currencyToSign).toMatchObject({ GBP: '£', ZAR: 'R' });
  expect(currencyToSign.SEK).toBeUndefined();
});
