import { getNumbersBasedOnLocation, REGIONAL_SETTINGS } from './regionalContacts';

test('the numbers are those of the given country, otherwise those of the United Kingdom', () => {
  const { uk } = REGIONAL_SETTINGS;
  expect(uk).toMatchObject({ phone: '+44 20 7946 0100', phoneShort: '+442079460100', phoneVetIsLocal: true });
  for (const countryName of ['United Kingdom', 'Germany', 'united states', 'constructor', undefined]) {
    expect(getNumbersBasedOnLocation({ countryName })).toEqual(uk);
  }
  expect(getNumbersBasedOnLocation({ countryName: 'Ireland' })).toMatchObject({
    currencyCode: 'EUR',
    phoneVet: uk.phoneVet,
    phoneVetIsLocal: false,
    phoneVetOrigin: 'UK',
  });
});

test('changing the result doesn’t change the stored numbers', () => {
  getNumbersBasedOnLocation(null).phone = '';
  expect(getNumbersBasedOnLocation(null).phone).not.toBe('');
});
