import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { stateAbbr } from '../../app/model/places';
import {
  areasNamed,
  areasOf,
  type Coordinates,
  countries,
  countryPlace,
  kilometresBetween,
  type Place,
  slugOf,
  towns,
} from './places';

/** The file of `artwork/gazetteer.ts`, with a line for each country, region and town. */
export const GAZETTEER = 'map/gazetteer.txt';

/** Makes different spellings equal, such as "St Albans" and "Saint Albans". */
export const foldName = (name: string): string => slugOf(name).replace(/\bsainte?\b/g, 'st');

/** Makes "King's Lynn" equal to "Kings Lynn", and "Xi’an" to "Xian". */
export const withoutApostrophes = (name: string): string => name.replace(/['‘’]/g, '');

/** The first column: ",-the-hague,-den-haag". Each name begins with a comma, and each of its words with a hyphen. */
export const namesColumn = (folded: readonly string[]): string => folded.map((name) => `,-${name}`).join('');

let read: readonly string[] | undefined;

/** Reads the file at the first search for a place. */
const lines = (): readonly string[] => {
  read ??= readFileSync(join(__dirname, '../../app/assets/generated', GAZETTEER), 'utf8').split('\n');
  return read;
};

/**
 * The columns are written by `artwork/gazetteer.ts`. `around` has the areas of a place, `land` the name of a country or
 * landscape.
 */
const rowOf = (line: string) => {
  const [names = '', , code = '', around = '', town = '', lat, lon, land = ''] = line.split('\t');
  return { names, code, around, town, land, coordinates: { lat: Number(lat), lon: Number(lon) } };
};

type Row = ReturnType<typeof rowOf>;

let countryRows: ReadonlyMap<string, Row> | undefined;

/** The row of the country itself. It has no region and no town. */
const countryRow = (code: string): Row | undefined => {
  countryRows ??= new Map(
    lines()
      .filter((line) => line.includes('\t\t\t'))
      .map(rowOf)
      .map((row) => [row.code, row]),
  );
  return countryRows.get(code);
};

/** Countries without homes have no continent here, because no search needs it. */
const countryAt = (code: string, coordinates: Coordinates): Place => {
  const known = countries.find(({ countryCode }) => countryCode === code);
  if (known) return known;
  const { lat, lon } = coordinates;
  return countryPlace([code, code, countryRow(code)?.land ?? code, '', lat, lon]);
};

/** The towns where members live, by the columns for country, region and town. */
const homeTowns: ReadonlyMap<string, Place> = new Map(
  towns.map((place) => [[place.countryCode, areasOf(place).join('>'), place.name].join('\t'), place]),
);

const placeOf = ({ code, around, town, land, coordinates }: Row): Place => {
  const known = homeTowns.get([code, around, town].join('\t'));
  if (known) return known;
  const country = countryAt(code, coordinates);
  const areas = around.split('>').filter(Boolean);
  if (areas.length === 0 && !town) return country;
  const name = town || land || (areas.at(-1) ?? '');
  return {
    ...country,
    id: [code, ...areas, town || land].join('>'),
    name,
    slug: slugOf(name),
    ...areasNamed(areas),
    coordinates,
    featureClass: town ? 'P' : 'A',
    featureCode: town ? 'PPL' : land ? 'ADMD' : `ADM${areas.length}`,
  };
};

const isNamed = (line: string, beginning: string) => {
  const found = line.indexOf(`-${beginning}`);
  return found >= 0 && found < line.indexOf('\t');
};

const homeCountries: ReadonlySet<string> = new Set(countries.map(({ countryCode }) => countryCode));

/**
 * Ranks a place for a search. A full match of the name comes first, then names that begin with it, then names with the word
 * in a later place, such as "New York" for "York". Large towns come before small ones. Places where members live rank
 * higher, and so do countries with homes.
 */
const rankOf = (line: string, name: string) => {
  const [names = '', population, code = '', around, town] = line.split('\t', 5);
  const isWhole = [`-${name}-`, `-${name},`].some((whole) => `${names},`.includes(whole));
  return (
    Number(population) *
    (isWhole ? 20 : 1) *
    (names.includes(`,-${name}`) ? 100 : 1) *
    (homeCountries.has(code) ? 3 : 1) *
    (homeTowns.has([code, around, town].join('\t')) ? 20 : 1)
  );
};

const begins = (names: string, beginning: string) => `-${names}`.includes(`-${beginning}`);

const liesIn = (place: Place, areas: readonly string[]) => {
  const around = [...areasOf(place), stateAbbr(place), place.countryCode].map(foldName);
  const country = countryRow(place.countryCode)?.names ?? '';
  return areas.every((area) => [...around, country].some((names) => begins(names, area)));
};

/** The parts of a place that its suggestion shows. Two places with the same ones would look like duplicates. */
const suggestionKey = ({ name, admin1Name, countryCode, featureClass }: Place) =>
  [name, admin1Name, countryCode, featureClass].join();

const MAX_RESULTS = 12;

/**
 * Finds places for a text such as "bris" or "texas, united states". The part before the first comma is the beginning of the
 * place's name. The other parts name areas that contain the place.
 */
const find = (search: string, featureCodes: readonly string[]): Place[] => {
  const [name = '', ...areas] = withoutApostrophes(search).split(',').map(foldName);
  const found = new Map<string, Place>();
  const ranked = lines()
    .filter((line) => isNamed(line, name))
    .map((line) => ({ line, rank: rankOf(line, name) }))
    .sort((a, b) => b.rank - a.rank);
  for (const { line } of ranked) {
    const place = placeOf(rowOf(line));
    const isWanted = featureCodes.length === 0 || featureCodes.includes(place.featureCode);
    if (isWanted && liesIn(place, areas) && !found.has(suggestionKey(place)))
      found.set(suggestionKey(place), place);
    if (found.size === MAX_RESULTS) break;
  }
  return [...found.values()];
};

/** Finds places by name, the most likely first. The comma is optional, as in "Portland Oregon". */
export const placesNamed = (search: string, featureCodes: readonly string[] = []): Place[] => {
  const words = search.trim().split(/\s+/);
  for (let end = words.length; end > 0; end -= 1) {
    const parts = [words.slice(0, end), words.slice(end)].map((part) => part.join(' '));
    const found = find(parts.filter(Boolean).join(', '), featureCodes);
    if (found.length > 0) return found;
  }
  return [];
};

/** Towns with at least 20,000 people. A smaller one wouldn't tell members where they are. */
const WELL_KNOWN = /^[^\t]+\t([2-9]\d{4}|\d{6,})\t/;

export const townsNear = (here: Coordinates): Place[] =>
  lines()
    .filter((line) => WELL_KNOWN.test(line))
    .map(rowOf)
    .filter(({ town }) => town !== '')
    .map((row) => ({ row, distance: kilometresBetween(here, row.coordinates) }))
    .sort((a, b) => a.distance - b.distance)
    .slice(0, 8)
    .map(({ row }) => placeOf(row));
