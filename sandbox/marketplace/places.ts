/**
 * Holds the fixed tables of countries and towns and turns their short rows into full places when
 * the module loads. Countries are built first, because each town copies its country's fields and
 * then replaces those that differ. The slug and area helpers shape both kinds of place and also
 * serve the gazetteer, which builds further places in the same form. Lookups by code or name throw
 * on an unknown value, so a mistyped one shows up at once.
 */
export interface Coordinates {
  lat: number;
  lon: number;
}

/** The administrative areas that hold a place, from the region down; "" where there is none. */
type Areas = Record<`admin${1 | 2 | 3 | 4}${'Code' | 'Name' | 'Slug'}`, string>;

export interface Place extends Areas {
  /**
   * A text in one of several forms: "2635167" for a country in the table, "9000000" for the first
   * town, or a path joined with ">" for other places from the gazetteer.
   */
  id: string;
  name: string;
  slug: string;
  countryName: string;
  countrySlug: string;
  countryCode: string;
  continentName: string;
  continentSlug: string;
  coordinates: Coordinates;
  /** GeoNames: "A" an administrative area, "P" a populated place. */
  featureClass: 'A' | 'P';
  /**
   * "PCLI" for a country and "PPL" for a town. The gazetteer adds "ADMD" for a landscape and
   * "ADM1", "ADM2" and so on for an area, by its depth, and its search can filter by these codes.
   */
  featureCode: string;
}

/** The place where a member lives. Old records have no coordinates. */
export type Location = Omit<Place, 'coordinates'> & { coordinates?: Coordinates };

/** Replacements for letters that aren't a plain letter with an accent. */
const PLAIN: Record<string, string> = {
  ł: 'l',
  ø: 'o',
  đ: 'd',
  ð: 'd',
  þ: 'th',
  ß: 'ss',
  æ: 'ae',
  œ: 'oe',
  ı: 'i',
};

/**
 * Splitting accents from their letters must come first, or "é" would end up as a hyphen. Lower
 * case must come before the lookup in `PLAIN`, which has only small letters. "Provence-Alpes-Côte
 * d'Azur" becomes "provence-alpes-cote-d-azur". Each run of other characters gives one hyphen, so
 * removing one at each end is enough. A name without any Latin letters or digits gives "".
 */
export const slugOf = (name: string): string =>
  name
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replace(/[łøđðþßæœı]/g, (letter) => PLAIN[letter] ?? letter)
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

/**
 * The id may also be a text, because the gazetteer passes the country code there for a country
 * outside this table.
 */
type Country = readonly [
  code: string,
  id: number | string,
  name: string,
  continent: string,
  lat: number,
  lon: number,
];

/**
 * Each code used in `TOWNS` needs a row here, or building the towns throws while the module loads.
 */
const COUNTRIES: readonly Country[] = [
  ['AD', 3041565, 'Andorra', 'Europe', 42.55, 1.58],
  ['AR', 3865483, 'Argentina', 'South America', -34, -64],
  ['AT', 2782113, 'Austria', 'Europe', 47.33, 13.33],
  ['AU', 2077456, 'Australia', 'Oceania', -25, 135],
  ['BA', 3277605, 'Bosnia and Herzegovina', 'Europe', 44.25, 17.83],
  ['BE', 2802361, 'Belgium', 'Europe', 50.75, 4.5],
  ['CA', 6251999, 'Canada', 'North America', 60.11, -113.64],
  ['CH', 2658434, 'Switzerland', 'Europe', 47, 8.01],
  ['CR', 3624060, 'Costa Rica', 'North America', 10, -84],
  ['CZ', 3077311, 'Czechia', 'Europe', 49.75, 15],
  ['DE', 2921044, 'Germany', 'Europe', 51.5, 10.5],
  ['DK', 2623032, 'Denmark', 'Europe', 56, 10],
  ['ES', 2510769, 'Spain', 'Europe', 40, -4],
  ['FR', 3017382, 'France', 'Europe', 46, 2],
  ['GB', 2635167, 'United Kingdom', 'Europe', 54.76, -2.7],
  ['GR', 390903, 'Greece', 'Europe', 39, 22],
  ['IE', 2963597, 'Ireland', 'Europe', 53, -8],
  ['IT', 3175395, 'Italy', 'Europe', 42.83, 12.83],
  ['JP', 1861060, 'Japan', 'Asia', 35.69, 139.75],
  ['MX', 3996063, 'Mexico', 'North America', 23, -102],
  ['NL', 2750405, 'Netherlands', 'Europe', 52.25, 5.75],
  ['NO', 3144096, 'Norway', 'Europe', 62, 10],
  ['NZ', 2186224, 'New Zealand', 'Oceania', -42, 174],
  ['PT', 2264397, 'Portugal', 'Europe', 39.6, -8],
  ['SE', 2661886, 'Sweden', 'Europe', 62, 15],
  ['TH', 1605651, 'Thailand', 'Asia', 15.5, 101],
  ['US', 6252001, 'United States', 'North America', 39.76, -98.5],
  ['VC', 3577815, 'Saint Vincent and the Grenadines', 'North America', 13.08, -61.2],
  ['ZA', 953987, 'South Africa', 'Africa', -29, 24],
];

/** `areas` runs from the region down: "England > Cornwall". */
type Town = readonly [name: string, areas: string, country: string, lat: number, lon: number];

/**
 * The position of a row determines the town's id, so a new row belongs at the end; one in the
 * middle would shift the ids of all towns after it. Names must be unique, because `townNamed`
 * returns the first match. Areas are separated by exactly " > ", and there can be at most four, as
 * for Ghent.
 */
const TOWNS: readonly Town[] = [
  ['Andorra la Vella', 'Andorra la Vella', 'AD', 42.51, 1.52],
  ['Rosario', 'Santa Fe > Rosario Department', 'AR', -32.95, -60.64],
  ['Salzburg', 'Salzburg', 'AT', 47.8, 13.04],
  ['Vienna', 'Vienna', 'AT', 48.21, 16.37],
  ['Byron Bay', 'New South Wales', 'AU', -28.64, 153.61],
  ['Fremantle', 'Western Australia', 'AU', -32.06, 115.75],
  ['Hobart', 'Tasmania', 'AU', -42.88, 147.33],
  ['Melbourne', 'Victoria', 'AU', -37.81, 144.96],
  ['Sydney', 'New South Wales', 'AU', -33.87, 151.21],
  ['Mostar', 'Federation of Bosnia and Herzegovina', 'BA', 43.34, 17.81],
  ['Ghent', 'Flanders > East Flanders > Ghent District > City of Ghent', 'BE', 51.05, 3.72],
  ['Montréal', 'Quebec', 'CA', 45.51, -73.59],
  ['Toronto', 'Ontario', 'CA', 43.7, -79.42],
  ['Vancouver', 'British Columbia', 'CA', 49.25, -123.12],
  ['Lucerne', 'Lucerne', 'CH', 47.05, 8.3],
  ['Sámara', 'Guanacaste', 'CR', 9.88, -85.53],
  ['Prague', 'Prague', 'CZ', 50.09, 14.42],
  ['Berlin', 'Berlin', 'DE', 52.52, 13.41],
  ['Freiburg', 'Baden-Württemberg', 'DE', 47.99, 7.85],
  ['Hamburg', 'Hamburg', 'DE', 53.55, 9.99],
  ['Aarhus', 'Central Jutland', 'DK', 56.16, 10.21],
  ['Barcelona', 'Catalonia', 'ES', 41.39, 2.16],
  ['Granada', 'Andalusia', 'ES', 37.18, -3.6],
  ['Palma', 'Balearic Islands', 'ES', 39.57, 2.65],
  ['Annecy', 'Auvergne-Rhône-Alpes > Haute-Savoie', 'FR', 45.9, 6.12],
  ['Bordeaux', 'Nouvelle-Aquitaine > Gironde', 'FR', 44.84, -0.58],
  ['Nice', "Provence-Alpes-Côte d'Azur > Alpes-Maritimes", 'FR', 43.7, 7.27],
  ['Paris', 'Île-de-France', 'FR', 48.85, 2.35],
  ['Bath', 'England > Somerset', 'GB', 51.38, -2.36],
  ['Brighton', 'England > East Sussex', 'GB', 50.83, -0.14],
  ['Bristol', 'England', 'GB', 51.46, -2.59],
  ['Cardiff', 'Wales', 'GB', 51.48, -3.18],
  ['Edinburgh', 'Scotland', 'GB', 55.95, -3.2],
  ['Keswick', 'England > Cumbria > Allerdale', 'GB', 54.6, -3.13],
  ['London', 'England > Greater London', 'GB', 51.51, -0.13],
  ['Manchester', 'England > Greater Manchester', 'GB', 53.48, -2.24],
  ['Oxford', 'England > Oxfordshire', 'GB', 51.75, -1.26],
  ['St Ives', 'England > Cornwall', 'GB', 50.21, -5.48],
  ['Whitby', 'England > North Yorkshire', 'GB', 54.49, -0.61],
  ['York', 'England > North Yorkshire', 'GB', 53.96, -1.08],
  ['Chania', 'Crete', 'GR', 35.51, 24.02],
  ['Dublin', 'Leinster', 'IE', 53.33, -6.25],
  ['Galway', 'Connacht', 'IE', 53.29, -9.05],
  ['Florence', 'Tuscany', 'IT', 43.77, 11.25],
  ['Lecce', 'Apulia', 'IT', 40.36, 18.17],
  ['Kyoto', 'Kyoto', 'JP', 35.02, 135.75],
  ['Oaxaca', 'Oaxaca', 'MX', 17.06, -96.72],
  ['Amsterdam', 'North Holland', 'NL', 52.37, 4.89],
  ['Utrecht', 'Utrecht', 'NL', 52.09, 5.12],
  ['Bergen', 'Vestland', 'NO', 60.39, 5.32],
  ['Queenstown', 'Otago', 'NZ', -45.03, 168.66],
  ['Wellington', 'Wellington', 'NZ', -41.29, 174.78],
  ['Lisbon', 'Lisbon', 'PT', 38.73, -9.15],
  ['Porto', 'Porto', 'PT', 41.15, -8.61],
  ['Tavira', 'Faro', 'PT', 37.13, -7.65],
  ['Gothenburg', 'Västra Götaland', 'SE', 57.71, 11.97],
  ['Chiang Mai', 'Chiang Mai', 'TH', 18.79, 98.98],
  ['Asheville', 'North Carolina', 'US', 35.6, -82.55],
  ['Austin', 'Texas > Travis County', 'US', 30.27, -97.74],
  ['Boulder', 'Colorado', 'US', 40.01, -105.27],
  ['New York City', 'New York', 'US', 40.75, -73.98],
  ['Portland', 'Oregon', 'US', 45.52, -122.68],
  ['San Diego', 'California', 'US', 32.72, -117.16],
  ['Santa Fe', 'New Mexico', 'US', 35.69, -105.94],
  ['Savannah', 'Georgia', 'US', 32.08, -81.1],
  ['Seattle', 'Washington > King County', 'US', 47.61, -122.33],
  ['Kingstown', 'Saint George', 'VC', 13.16, -61.22],
  ['Cape Town', 'Western Cape', 'ZA', -33.93, 18.42],
  ['Ludlow', 'England > Shropshire', 'GB', 52.37, -2.72],
];

/**
 * `as const` keeps the literal numbers, so that TypeScript accepts `admin${level}Name` as a key of
 * `Areas`.
 */
const LEVELS = [1, 2, 3, 4] as const;

/** `names` run from the region down. */
export const areasNamed = (names: readonly string[]) =>
  Object.fromEntries(
    LEVELS.flatMap((level) => {
      // Level 1 reads the first name. "England > Cornwall" fills levels 1 and 2, and levels 3 and
      // 4 get "" for code, name and slug. A fifth name would be dropped silently.
      const name = names[level - 1] ?? '';
      return [
        [`admin${level}Code`, slugOf(name)],
        [`admin${level}Name`, name],
        [`admin${level}Slug`, slugOf(name)],
      ];
    }),
  ) as Areas;

/** The names of the areas that hold a place, from the region down. */
export const areasOf = (place: Areas): string[] =>
  LEVELS.map((level) => place[`admin${level}Name`]).filter(Boolean);

/**
 * All area fields are "", so `areasOf` gives an empty list for a country. An empty continent name,
 * as the gazetteer passes, gives an empty slug too.
 */
export const countryPlace = ([code, id, name, continent, lat, lon]: Country): Place => ({
  id: String(id),
  name,
  slug: slugOf(name),
  ...areasNamed([]),
  countryName: name,
  countrySlug: slugOf(name),
  countryCode: code,
  continentName: continent,
  continentSlug: slugOf(continent),
  coordinates: { lat, lon },
  featureClass: 'A',
  featureCode: 'PCLI',
});

/**
 * Must stand above `towns`, whose rows look up their country here during loading.
 */
export const countries: readonly Place[] = COUNTRIES.map(countryPlace);

export const countryOf = (code: string): Place => {
  const country = countries.find(({ countryCode }) => countryCode === code);
  if (!country) throw new Error(`The table of places has no country "${code}".`);
  return country;
};

/**
 * The country is spread first, so the town keeps its country and continent fields while its own
 * id, name, areas and coordinates replace the rest. The second row, at index 1, gets the id
 * "9000001".
 */
const townPlace = ([name, areas, code, lat, lon]: Town, index: number): Place => ({
  ...countryOf(code),
  id: String(9_000_000 + index),
  name,
  slug: slugOf(name),
  ...areasNamed(areas.split(' > ')),
  coordinates: { lat, lon },
  featureClass: 'P',
  featureCode: 'PPL',
});

export const towns: readonly Place[] = TOWNS.map(townPlace);

/**
 * The name must match exactly, including case and accents: "Montréal" is found, but "Montreal"
 * throws.
 */
export const townNamed = (name: string): Place => {
  const town = towns.find((candidate) => candidate.name === name);
  if (!town) throw new Error(`The table of places has no town "${name}".`);
  return town;
};

/**
 * The haversine formula gives the distance along a sphere with a radius of 6371 km. One degree of
 * latitude comes to about 111.2 km. Longitudes on both sides of the 180th meridian need no special
 * case, because the squared sine is the same for a difference of 348 degrees as for 12.
 */
export const kilometresBetween = (a: Coordinates, b: Coordinates): number => {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const haversine = (degrees: number) => Math.sin(radians(degrees) / 2) ** 2;
  const arc =
    haversine(b.lat - a.lat) + Math.cos(radians(a.lat)) * Math.cos(radians(b.lat)) * haversine(b.lon - a.lon);
  // Rounding can push the root slightly above 1 for points on opposite sides of the globe.
  // `Math.asin` would then return NaN, which would upset sorting by distance.
  return 2 * 6371 * Math.asin(Math.min(1, Math.sqrt(arc)));
};
