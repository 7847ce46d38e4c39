/*
 * Pins how places are named, classified and searched for, mostly through tables of a place and its
 * expected texts. Many rows differ only in the country's spelling or the feature code, since those
 * two decide which branch runs. Naming and classification are also checked with their optional
 * argument on and off.
 */
import { getGeoHierarchy } from './geo';
import {
  getHasThePrefix,
  locationName,
  locationType,
  stateAbbr,
  stateName,
  temporarilyFixCountryNameCase,
} from './places';

/**
 * Has no country, so that each test can add the spelling it is about.
 */
const usTown = { name: 'Austin', featureClass: 'P', admin1Name: 'Texas' };

// The state table has keys for "United States" and "USA" but none for "US", so Texas becomes TX in
// the first row and stays written out in the second. Travis County is a division, so its state
// appears only along with the country. Canberra's territory isn't in the table and keeps its full
// name.
test.each([
  [{ ...usTown, countryName: 'United States' }, 'Austin, TX', 'Austin, TX, US'],
  [{ ...usTown, countryName: 'US' }, 'Austin, Texas', 'Austin, Texas, US'],
  [
    {
      name: 'Travis County',
      featureClass: 'A',
      featureCode: 'ADM2',
      admin1Name: 'Texas',
      countryName: 'USA',
    },
    'Travis County',
    'Travis County, Texas, US',
  ],
  [{ name: 'Texas', featureClass: 'A', featureCode: 'ADM1', countryName: 'USA' }, 'Texas', 'Texas, US'],
  [
    { name: 'United States', featureClass: 'A', featureCode: 'PCLI', countryName: 'United States' },
    'United States',
    'United States',
  ],
  [{ name: 'Toronto', admin1Name: 'Ontario', countryName: 'Canada' }, 'Toronto, ON', 'Toronto, ON, Canada'],
  [
    { name: 'Hobart', admin1Name: 'State of Tasmania', countryName: 'Australia' },
    'Hobart, TAS',
    'Hobart, TAS, Australia',
  ],
  [
    { name: 'Canberra', admin1Name: 'Australian Capital Territory', countryName: 'Australia' },
    'Canberra, Australian Capital Territory',
    'Canberra, Australian Capital Territory, Australia',
  ],
  [{ name: 'Lyon', countryName: 'France' }, 'Lyon', 'Lyon, France'],
  [{ name: 'France', featureClass: 'A', featureCode: 'PCLI', countryName: 'France' }, 'France', 'France'],
  [{ name: 'Europe', featureCode: 'CONT' }, 'Europe', 'Europe'],
  [{ name: 'Atlantis' }, 'Atlantis', 'Atlantis'],
  [
    { name: 'Rosario', featureCode: 'ADM2', admin1Name: 'Santa Fe', countryName: 'Argentina' },
    'Rosario',
    'Rosario, Santa Fe, Argentina',
  ],
  [{}, '', ''],
  [undefined, '', ''],
])('%j is named %p, with its country %p', (place, plain, withCountry) => {
  expect([locationName(place), locationName(place, true)]).toEqual([plain, withCountry]);
});

// These places have keys, so they don't count as empty, and the nulls get as far as the fallbacks
// for each field.
test('a name that is null counts as missing', () => {
  const sent = (fields: object): object => ({ name: null, admin1Name: null, countryName: null, ...fields });
  expect(locationName(sent({}))).toBe('');
  expect(locationName(sent({ name: 'Rosario', featureCode: 'ADM2' }), true)).toBe('Rosario');
  expect(stateAbbr(sent({ countryName: 'Canada' }))).toBe('');
  expect(stateName(sent({}), true)).toBe('');
});

test('some countries take an article', () => {
  // The lookup ignores case, and a missing country is looked up as an empty string, which isn't in
  // the set.
  expect(['UNITED Kingdom', 'France', undefined].map(getHasThePrefix)).toEqual([true, false, false]);
});

test('states can be written out', () => {
  // The separator is passed only to reach the fourth argument.
  expect(locationName({ ...usTown, countryName: 'USA' }, false, ', ', false)).toBe('Austin, Texas');
});

// Here the country is printed as it was sent, so "USA" stays "USA", whereas `locationName`
// shortens it to "US".
test.each([
  ['United States', '', 'United States'],
  ['USA', 'TX', 'TX, USA'],
  ['US', 'Texas', 'Texas, US'],
])('the state of a town in "%s" is %p, with the country %p', (countryName, plain, withCountry) => {
  const town = { ...usTown, countryName };
  expect([stateName(town), stateName(town, true)]).toEqual([plain, withCountry]);
});

// The class is tested before the code, so P is a city whatever its code. The detailed level
// depends on the country: ADM3 is a county in Canada but a place in France, where ADM2 is the
// county.
test.each([
  ['P', 'PPL', 'France', 'city', 'city'],
  ['L', 'CONT', undefined, 'place', 'place'],
  ['A', 'PCLI', 'France', 'country', 'country'],
  ['A', 'ADM1H', 'United States', 'state', 'state'],
  ['A', 'ADM3', 'Canada', 'region', 'county'],
  ['A', 'ADM1', 'France', 'region', 'region'],
  ['A', 'ADM2', 'France', 'region', 'county'],
  ['A', 'ADM3', 'France', 'region', 'place'],
])(
  'class %s with code %s in %s is a %s, in detail a %s',
  (featureClass, featureCode, countryName, plain, detailed) => {
    const place = { featureClass, featureCode, countryName };
    expect([locationType(place), locationType(place, true)]).toEqual([plain, detailed]);
  },
);

test('a search names a place by the slugs down to its own level', () => {
  // Carries slugs for deeper levels too, to show that those below the place's own level are
  // dropped.
  const place = { countrySlug: 'france', admin1Slug: 'brittany', admin2Slug: 'finistere', name: 'Finistère' };
  expect(getGeoHierarchy({ ...place, featureCode: 'ADM1H' })).toEqual({
    countrySlug: 'france',
    admin1Slug: 'brittany',
  });
  expect(getGeoHierarchy({ ...place, featureCode: 'PCLI' })).toEqual({ countrySlug: 'france' });
  // A town isn't a level of the hierarchy, so it gives null even though slugs are present.
  expect(getGeoHierarchy({ ...place, featureCode: 'PPL' })).toBeNull();
});

// Every word is capitalised first, then "And", "Of" and "The" are lowered again if whitespace
// precedes them and the word ends there. So the leading "The" of The Gambia stays, and "Thera"
// isn't mistaken for an article. A hyphen isn't whitespace, which leaves "bissau" in lower case.
test.each([
  ['andorra', 'Andorra'],
  ['kingdom of the isles of thera', 'Kingdom of the Isles of Thera'],
  ['the gambia', 'The Gambia'],
  ['isle of man', 'Isle of Man'],
  ['saint vincent and the grenadines', 'Saint Vincent and the Grenadines'],
  ['guinea-bissau', 'Guinea-bissau'],
])('%s is written %s', (name, expected) => {
  expect(temporarilyFixCountryNameCase(name)).toBe(expected);
});
