import type { Location } from './records/common';

type MaybePlace = Location | null | undefined;

const UNITED_STATES = {
  Alabama: 'AL',
  Alaska: 'AK',
  'American Samoa': 'AS',
  Arizona: 'AZ',
  Arkansas: 'AR',
  California: 'CA',
  Colorado: 'CO',
  Connecticut: 'CT',
  Delaware: 'DE',
  'District of Columbia': 'DC',
  'Federated States of Micronesia': 'FM',
  Florida: 'FL',
  Georgia: 'GA',
  Guam: 'GU',
  Hawaii: 'HI',
  Idaho: 'ID',
  Illinois: 'IL',
  Indiana: 'IN',
  Iowa: 'IA',
  Kansas: 'KS',
  Kentucky: 'KY',
  Louisiana: 'LA',
  Maine: 'ME',
  'Marshall Islands': 'MH',
  Maryland: 'MD',
  Massachusetts: 'MA',
  Michigan: 'MI',
  Minnesota: 'MN',
  Mississippi: 'MS',
  Missouri: 'MO',
  Montana: 'MT',
  Nebraska: 'NE',
  Nevada: 'NV',
  'New Hampshire': 'NH',
  'New Jersey': 'NJ',
  'New Mexico': 'NM',
  'New York': 'NY',
  'North Carolina': 'NC',
  'North Dakota': 'ND',
  'Northern Mariana Islands': 'MP',
  Ohio: 'OH',
  Oklahoma: 'OK',
  Oregon: 'OR',
  Palau: 'PW',
  Pennsylvania: 'PA',
  'Puerto Rico': 'PR',
  'Rhode Island': 'RI',
  'South Carolina': 'SC',
  'South Dakota': 'SD',
  Tennessee: 'TN',
  Texas: 'TX',
  Utah: 'UT',
  Vermont: 'VT',
  'Virgin Islands': 'VI',
  Virginia: 'VA',
  Washington: 'WA',
  'West Virginia': 'WV',
  Wisconsin: 'WI',
  Wyoming: 'WY',
};

const CANADA = {
  Alberta: 'AB',
  'British Columbia': 'BC',
  Manitoba: 'MB',
  'New Brunswick': 'NB',
  'Newfoundland and Labrador': 'NL',
  'Nova Scotia': 'NS',
  'Northwest Territories': 'NT',
  Nunavut: 'NU',
  Ontario: 'ON',
  'Prince Edward Island': 'PE',
  Quebec: 'QC',
  Saskatchewan: 'SK',
  Yukon: 'YT',
};

/** Territories have no abbreviation here, so their names are written out. */
const AUSTRALIA = {
  'New South Wales': 'NSW',
  Queensland: 'QLD',
  'South Australia': 'SA',
  Tasmania: 'TAS',
  Victoria: 'VIC',
  'Western Australia': 'WA',
};

/** The states by country, under the names that the server uses for the countries. */
const STATES = new Map<string | undefined, Map<string, string>>([
  ['United States', new Map(Object.entries(UNITED_STATES))],
  ['USA', new Map(Object.entries(UNITED_STATES))],
  ['Canada', new Map(Object.entries(CANADA))],
  [
    'Australia',
    new Map(
      Object.entries(AUSTRALIA).flatMap(([name, state]) => [
        [name, state],
        [`State of ${name}`, state],
      ]),
    ),
  ],
]);

const COUNTRIES_WITH_THE = new Set([
  'bahamas',
  'british virgin islands',
  'cayman islands',
  'central african republic',
  'comoros',
  'czech republic',
  'dominican republic',
  'falkland islands',
  'gambia',
  'isle of man',
  'ivory coast',
  'maldives',
  'marshall islands',
  'netherlands',
  'philippines',
  'solomon islands',
  'turks and caicos islands',
  'united arab emirates',
  'united kingdom',
  'united states',
]);

const isEmpty = (place: MaybePlace): place is null | undefined => !place || Object.keys(place).length === 0;

/** The server has several names for the United States, which all become "US". */
const getCountry = ({ countryName }: Location) => (countryName ?? '').replace(/^(usa|united states)$/i, 'US');

/** Whether a town in this country is named with its state, such as "Austin, TX". */
const isNamedWithState = (country: string) => /^(us|canada|australia)$/i.test(country);

/** The state or province of a town, abbreviated where that is usual. Empty for a division, such as a state itself. */
export function stateAbbr(place: MaybePlace): string {
  if (isEmpty(place) || place.featureClass === 'A') return '';
  const state = place.admin1Name ?? '';
  return STATES.get(place.countryName)?.get(state) ?? state;
}

/** The name of a place as members read it. */
export function locationName(
  place: MaybePlace,
  withCountry = false,
  separator = ', ',
  abbreviated = true,
): string {
  if (isEmpty(place)) return '';
  const { admin1Name, featureClass, featureCode } = place;
  const name = place.name ?? '';
  const country = getCountry(place);
  const addsCountry = withCountry && featureCode !== 'PCLI';

  if (!isNamedWithState(country)) {
    if (!addsCountry || featureCode === 'CONT') return name;
    const isArgentineDivision = featureCode === 'ADM2' && country.toLowerCase() === 'argentina';
    return [name, isArgentineDivision && admin1Name, country].filter(Boolean).join(separator);
  }

  const state = abbreviated ? stateAbbr(place) : featureClass !== 'A' && admin1Name;
  const parts = [name, state, withCountry && featureCode === 'ADM2' && admin1Name].filter(Boolean);
  return parts.join(separator) + (addsCountry ? `, ${country}` : '');
}

/** Abbreviates the country, because "Norwich, United Kingdom" doesn't fit on one line of a narrow phone. */
export const shortPlace = (name: string): string =>
  name.replace(/, United Kingdom$/, ', UK').replace(/, New Zealand$/, ', NZ');

/** The state of a place, in countries that have states. Elsewhere only the country, with `withCountry`. */
export function stateName(place: MaybePlace, withCountry = false, separator = ', '): string {
  if (isEmpty(place)) return '';
  const countryName = place.countryName ?? '';
  // "United States" is left out on purpose: for places under that name, only the country is returned.
  const hasStates = ['US', 'USA', 'Canada', 'Australia'].includes(countryName);
  if (!hasStates) return withCountry ? countryName : '';
  return stateAbbr(place) + (withCountry ? separator + countryName : '');
}

export type LocationType = 'city' | 'place' | 'country' | 'state' | 'region' | 'county' | '';

const COUNTRY_CODES = ['PCLH', 'PCLI', 'PCLIX', 'PCLS'];

/** The kind of place. With `detailed`, counties and smaller places are distinguished from regions. */
export function locationType(place: MaybePlace, detailed = false): LocationType {
  if (isEmpty(place)) return '';
  const { featureClass } = place;
  const featureCode = place.featureCode ?? '';
  if (featureClass === 'P') return 'city';
  if (featureClass !== 'A') return 'place';
  if (COUNTRY_CODES.includes(featureCode)) return 'country';

  const level = /^ADM([123])H?$/.exec(featureCode)?.[1];
  if (['US', 'Canada', 'Australia'].includes(getCountry(place))) {
    if (level === '1') return 'state';
    return level === '3' && detailed ? 'county' : 'region';
  }
  if (!detailed || level === '1') return 'region';
  return level === '2' ? 'county' : 'place';
}

/** Whether the country's name needs "the" within a sentence. */
export const getHasThePrefix = (country: string | null | undefined) =>
  COUNTRIES_WITH_THE.has(country?.toLowerCase() ?? '');

/** Capitalises the name of a country, because the server sends it in lower case. */
export function temporarilyFixCountryNameCase(name: string): string {
  return name
    .replace(/(^|\s)\w/g, (start) => start.toUpperCase())
    .replace(/\s(And|Of|The)(?=\s|$)/g, (word) => word.toLowerCase());
}
