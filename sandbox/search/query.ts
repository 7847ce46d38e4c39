import { entry } from '../marketplace/entry';
import { kilometresBetween, type Location, slugOf } from '../marketplace/places';
import { invalid } from '../server/errorReply';
import {
  isRecord,
  listOf,
  number,
  optional,
  type Reader,
  read,
  reader,
  record,
  recordOf,
  text,
  wholeNumber,
} from '../server/input';

export interface SearchQuery {
  filters: Record<string, unknown>;
  facets: string[];
  sort: Record<string, unknown>[];
  page: number;
  resultsPerPage: number;
}

const parsed = (json: string): unknown => {
  try {
    return JSON.parse(json);
  } catch {
    throw invalid('query', 'JSON parse error.');
  }
};

/** One query of the clients has an empty record for "no facets". */
const facetNames: Reader<string[]> = (value) => listOf(text)(isRecord(value) ? Object.keys(value) : value);

/** Reads the search criteria, which are JSON in one parameter of the URL. Without it the search finds everything. */
export const readQuery = (parameters: URLSearchParams): SearchQuery => {
  const {
    filters = {},
    facets = [],
    sort = [],
    page = 1,
    resultsPerPage = 12,
  } = read(parsed(parameters.get('query') || '{}'), {
    filters: optional(record),
    facets: optional(facetNames),
    sort: optional(listOf(record)),
    page: optional(wholeNumber(1, 10_000)),
    resultsPerPage: optional(wholeNumber(1, 500)),
  });
  return { filters, facets, sort, page, resultsPerPage };
};

/** Reads a filter's value, and returns a function that tests records. */
type Filter<Candidate> = Reader<(candidate: Candidate) => boolean>;
export type Filters<Candidate> = Record<string, Filter<Candidate>>;

export const filter =
  <Value, Candidate>(
    readValue: Reader<Value>,
    test: (value: Value, candidate: Candidate) => boolean,
  ): Filter<Candidate> =>
  (given) => {
    const wanted = readValue(given);
    return 'message' in wanted ? wanted : { value: (candidate) => test(wanted.value, candidate) };
  };

/** Throws for an unknown filter. Ignoring it would give too many results. */
export const passes = <Candidate>(known: Filters<Candidate>, given: SearchQuery['filters']) => {
  const requested = Object.keys(given).map((name) => {
    const one = entry(known, name);
    if (!one) throw invalid('filters', `Unknown filter "${name}".`);
    return [name, one] as const;
  });
  const tests = Object.values(read(given, Object.fromEntries(requested)));
  return (candidate: Candidate) => tests.every((test) => test(candidate));
};

/** A number, or a text that begins with one: 40, "40km", "65+". */
const amount = optional(
  reader(
    (value): value is number | string =>
      typeof value === 'number' || (typeof value === 'string' && /^\d/.test(value)),
    'A valid number is required.',
  ),
);

const amountOf = (given: number | string | undefined) => Number.parseFloat(String(given));

export const range = recordOf({ minimum: amount, maximum: amount });

export const isWithin = (
  value: number,
  { minimum, maximum }: Partial<Record<'minimum' | 'maximum', number | string>> = {},
): boolean =>
  (!minimum || value >= amountOf(minimum)) &&
  (!maximum || String(maximum).endsWith('+') || value <= amountOf(maximum));

export const mentions = (words: string, { title, introduction }: { title: string; introduction: string }) =>
  `${title} ${introduction}`.toLowerCase().includes(words.toLowerCase());

const DEFAULT_DISTANCE = 40;

export const placeFilters: Filters<{ place: Location }> = {
  geoPoint: filter(
    recordOf({ latitude: number, longitude: number, distance: amount }),
    ({ latitude: lat, longitude: lon, distance }, { place }) =>
      place.coordinates !== undefined &&
      kilometresBetween({ lat, lon }, place.coordinates) <= (amountOf(distance) || DEFAULT_DISTANCE),
  ),
  geoBounds: filter(
    recordOf({ north: number, south: number, east: number, west: number }),
    ({ north, south, east, west }, { place }) => {
      if (!place.coordinates) return false;
      const { lat, lon } = place.coordinates;
      const isInside = east >= west ? lon >= west && lon <= east : lon >= west || lon <= east;
      return isInside && lat >= south && lat <= north;
    },
  ),
  geoHierarchy: filter(
    recordOf({
      continentSlug: optional(text),
      countrySlug: optional(text),
      admin1Slug: optional(text),
      admin2Slug: optional(text),
      admin3Slug: optional(text),
      admin4Slug: optional(text),
    }),
    (wanted, { place }) =>
      Object.entries(wanted).every(
        ([level, slug]) => place[level as keyof typeof wanted] === slugOf(slug ?? ''),
      ),
  ),
};

/** Functions that return the values for sorting. With "desc" the highest value comes first. */
export type SortKeys<Candidate> = Record<string, (candidate: Candidate) => string | number>;

export const sorted = <Candidate>(
  candidates: Candidate[],
  keys: SortKeys<Candidate>,
  sort: SearchQuery['sort'],
): Candidate[] => {
  const orders = sort.flatMap((order) =>
    Object.entries(order).map(([name, given]) => {
      const key = entry(keys, name);
      if (!key) throw invalid('sort', `Cannot sort by "${name}".`);
      const direction = isRecord(given) ? given.order : given;
      // A sort function is sent as `{ name: 'LOCAL_SITS', order: 'asc' }`. There "asc" means the order that the name describes.
      return { key, sign: direction === 'desc' ? -1 : 1 };
    }),
  );
  return [...candidates].sort((a, b) => {
    for (const { key, sign } of orders) {
      const [left, right] = [key(a), key(b)];
      if (left !== right) return left < right ? -sign : sign;
    }
    return 0;
  });
};

/** Finds a page by its cursor if there is one, otherwise by its number. */
export const resultsOf = <Candidate>(
  candidates: Candidate[],
  idOf: (candidate: Candidate) => string,
  { page, resultsPerPage }: SearchQuery,
  cursor: string | null,
): Candidate[] => {
  const position = candidates.findIndex((candidate) => idOf(candidate) === cursor);
  const start = position >= 0 ? position + 1 : (page - 1) * resultsPerPage;
  return candidates.slice(start, start + resultsPerPage);
};
