import type { Day } from '../marketplace/clock';
import { entry } from '../marketplace/entry';
import { kilometresBetween, type Place, slugOf } from '../marketplace/places';
import { isRecord, number, optional, read, record, text } from '../server/input';
import { invalid } from '../server/refusal';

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

/** The search criteria travel as JSON text in one query parameter. Without it everything is found. */
export const readQuery = (parameters: URLSearchParams): SearchQuery => {
  const given = parsed(parameters.get('query') || '{}');
  const query = read(given, {
    filters: optional(record),
    page: optional(number),
    resultsPerPage: optional(number),
  });
  const { facets, sort } = isRecord(given) ? given : {};
  const { page = 1, resultsPerPage = 12 } = query;
  if (page < 1 || resultsPerPage < 1 || resultsPerPage > 500) throw invalid('page', 'Invalid page.');
  return {
    filters: query.filters ?? {},
    facets: Array.isArray(facets) ? facets.map(String) : [],
    sort: Array.isArray(sort) ? sort.filter(isRecord) : [],
    page,
    resultsPerPage,
  };
};

/** Whether a record passes one filter, given the filter's value. */
export type FilterTest<Subject> = (value: unknown, subject: Subject) => boolean;

/** A filter that the marketplace doesn't know is refused: ignored, it would show too much. */
export const passes = <Subject>(
  tests: Record<string, FilterTest<Subject>>,
  filters: Record<string, unknown>,
): ((subject: Subject) => boolean) => {
  const unknown = Object.keys(filters).find((name) => !Object.hasOwn(tests, name));
  if (unknown) throw invalid('filters', `Unknown filter "${unknown}".`);
  return (subject) => Object.entries(filters).every(([name, value]) => tests[name]?.(value, subject));
};

export const textsOf = (value: unknown): string[] => (Array.isArray(value) ? value.map(String) : []);

export const isWithin = (value: number, bounds: unknown): boolean => {
  const { minimum, maximum } = isRecord(bounds) ? bounds : {};
  return (
    (!minimum || value >= Number.parseInt(String(minimum), 10)) &&
    (!maximum || String(maximum).endsWith('+') || value <= Number.parseInt(String(maximum), 10))
  );
};

export const isBetween = (startDate: Day, endDate: Day, from: unknown, to: unknown): boolean =>
  (!from || startDate >= String(from)) && (!to || endDate <= String(to));

const DEFAULT_DISTANCE = 40;

/** "40km", "40", 40 or nothing. */
const distanceOf = (distance: unknown): number => Number.parseFloat(String(distance)) || DEFAULT_DISTANCE;

export const placeTests: Record<string, FilterTest<Place>> = {
  geoPoint: (value, { coordinates }) => {
    const point = read(value, { latitude: number, longitude: number });
    const center = { lat: point.latitude, lon: point.longitude };
    return kilometresBetween(center, coordinates) <= distanceOf((value as { distance?: unknown }).distance);
  },
  geoBounds: (value, { coordinates: { lat, lon } }) => {
    const { north, south, east, west } = read(value, {
      north: number,
      south: number,
      east: number,
      west: number,
    });
    const isInside = east >= west ? lon >= west && lon <= east : lon >= west || lon <= east;
    return isInside && lat >= south && lat <= north;
  },
  geoHierarchy: (value, place) => {
    const wanted = read(value, {
      continentSlug: optional(text),
      countrySlug: optional(text),
      admin1Slug: optional(text),
    });
    return Object.entries(wanted).every(
      ([level, slug]) => place[level as keyof typeof wanted] === slugOf(slug ?? ''),
    );
  },
};

/** Lets tests of one thing serve for records that hold it. */
export const on = <Outer, Inner>(
  tests: Record<string, FilterTest<Inner>>,
  inner: (outer: Outer) => Inner,
): Record<string, FilterTest<Outer>> =>
  Object.fromEntries(
    Object.entries(tests).map(([name, test]) => [
      name,
      (value: unknown, outer: Outer) => test(value, inner(outer)),
    ]),
  );

/** What records can be sorted by; higher comes first in "desc". */
export type SortKeys<Subject> = Record<string, (subject: Subject) => string | number>;

export const sorted = <Subject>(
  subjects: Subject[],
  keys: SortKeys<Subject>,
  sort: SearchQuery['sort'],
): Subject[] => {
  const orders = sort.flatMap((order) =>
    Object.entries(order).map(([name, given]) => {
      const key = entry(keys, name);
      if (!key) throw invalid('sort', `Cannot sort by "${name}".`);
      const direction = isRecord(given) ? given.order : given;
      // A sort function states its own direction: "asc" gives what its name says.
      return { key, sign: direction === 'desc' ? -1 : 1 };
    }),
  );
  return [...subjects].sort((a, b) => {
    for (const { key, sign } of orders) {
      const [left, right] = [key(a), key(b)];
      if (left !== right) return left < right ? -sign : sign;
    }
    return 0;
  });
};

/** A page by cursor where one is given, else by number. */
export const resultsOf = <Subject>(
  subjects: Subject[],
  idOf: (subject: Subject) => string,
  { page, resultsPerPage }: SearchQuery,
  cursor: string | null,
): Subject[] => {
  const position = subjects.findIndex((subject) => idOf(subject) === cursor);
  const start = position >= 0 ? position + 1 : (page - 1) * resultsPerPage;
  return subjects.slice(start, start + resultsPerPage);
};
