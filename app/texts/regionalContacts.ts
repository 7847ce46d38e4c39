import { buildSetting } from '../platform/buildSettings';

/** The phone numbers for members of a region, and how texts name the region. */
export type RegionalContact = {
  phone: string;
  /** For dialling: a plus sign and digits. */
  phoneShort: string;
  phoneVet: string;
  phoneVetShort: string;
  /** Whether `phoneVet` is a number of this region. Otherwise `phoneVetOrigin` is the country of `phoneVet`. */
  phoneVetIsLocal: boolean;
  phoneVetOrigin?: string;
  country: string;
  /** Used before a noun: "Canadian members". */
  countryContext: string;
  currencyCode: string;
};

/** Fictional numbers, for builds without the settings SUPPORT_PHONES and VET_PHONES. */
const fictionalSupportPhones =
  'uk: +44 20 7946 0100, us: +1 202-555-0110, ca: +1 613-555-0110, au: +61 2 5550 0110, nz: +44 1632 960 101, ' +
  'ie: +44 1632 960 102, fr: +33 1 99 00 01 10, nl: +44 1632 960 103, mx: +44 1632 960 104, ' +
  'za: +44 1632 960 105, se: +46 8 465 004 10, default: +44 20 7946 0101';
const fictionalVetPhones =
  'uk: +44 20 7946 0200, us: +1 202-555-0120, ca: +1 613-555-0120, nz: +44 1632 960 201';

type Phones = { [region: string]: string | undefined };

/** Reads "uk: +44 20 7946 0100, us: +1 202-555-0110". */
const phonesOf = (setting: string): Phones =>
  Object.fromEntries(setting.split(',').map((entry) => entry.split(':').map((part) => part.trim())));

const supportPhones = phonesOf(buildSetting('SUPPORT_PHONES') || fictionalSupportPhones);
const vetPhones = phonesOf(buildSetting('VET_PHONES') || fictionalVetPhones);

/** Removes a zero in brackets, which is dialled only within the country. */
const dialable = (phone: string) => phone.replace('(0)', '').replace(/[^+\d]/g, '');

function createContact(region: string, country: string, countryContext: string, currencyCode: string) {
  const phone = supportPhones[region] ?? supportPhones.default ?? '';
  const localVet = vetPhones[region];
  const phoneVet = localVet ?? vetPhones.uk ?? '';
  const record: RegionalContact = {
    phone,
    phoneShort: dialable(phone),
    phoneVet,
    phoneVetShort: dialable(phoneVet),
    phoneVetIsLocal: localVet !== undefined,
    country,
    countryContext,
    currencyCode,
  };
  return localVet ? record : { ...record, phoneVetOrigin: 'UK' };
}

const uk = createContact('uk', 'UK', 'UK', 'GBP');

export const REGIONAL_SETTINGS = {
  uk,
  gb: uk,
  us: createContact('us', 'USA', 'USA', 'USD'),
  ca: createContact('ca', 'Canada', 'Canadian', 'CAD'),
  au: createContact('au', 'Australia', 'Australian', 'AUD'),
  nz: createContact('nz', 'New Zealand', 'New Zealand', 'NZD'),
  ie: createContact('ie', 'Ireland', 'Irish', 'EUR'),
  fr: createContact('fr', 'France', 'French', 'EUR'),
  nl: createContact('nl', 'Netherlands', 'Dutch', 'EUR'),
  mx: createContact('mx', 'Mexico', 'Mexican', 'MXN'),
  za: createContact('za', 'South Africa', 'South Africa', 'ZAR'),
  se: createContact('se', 'Sweden', 'Swedish', 'SEK'),
  default: createContact('default', 'UK', 'UK', 'GBP'),
};

const regionOfCountry = new Map<string | null | undefined, keyof typeof REGIONAL_SETTINGS>([
  ['United Kingdom', 'uk'],
  ['United States', 'us'],
  ['Canada', 'ca'],
  ['Australia', 'au'],
  ['New Zealand', 'nz'],
  ['Ireland', 'ie'],
  ['France', 'fr'],
  ['Netherlands', 'nl'],
  ['Mexico', 'mx'],
  ['South Africa', 'za'],
  ['Sweden', 'se'],
]);

/** Returns a copy of the contacts for the place's country, or of those for the United Kingdom. */
export function getNumbersBasedOnLocation(
  place: { countryName?: string | null } | null | undefined,
): RegionalContact {
  return { ...REGIONAL_SETTINGS[regionOfCountry.get(place?.countryName) ?? 'uk'] };
}
