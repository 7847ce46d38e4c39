import { getNumbersBasedOnLocation, REGIONAL_SETTINGS } from './regionalContacts';

test('a member calls the lines of the country of their home, otherwise those of the United Kingdom', () => {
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

test('a caller may change what it is given', () => {
  getNumbersBasedOnLocation(null).phone = '';
  expect(getNumbersBasedOnLocation(null).phone).not.toBe('');
});
