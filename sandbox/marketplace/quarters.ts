/*
 * Holds fixed coordinates for named quarters of London, Paris and New York, in that order, with
 * western longitudes negative, so that a quarter's name is enough to place a home.
 */
import type { Coordinates } from './places';

/** Parts of large cities with homes in them. The browser's map shows their names too. */
export const quarters = {
  'Little Venice': { lat: 51.522, lon: -0.184 },
  Haggerston: { lat: 51.537, lon: -0.074 },
  Peckham: { lat: 51.472, lon: -0.067 },
  'Elephant and Castle': { lat: 51.493, lon: -0.099 },
  Greenwich: { lat: 51.477, lon: -0.006 },
  Hampstead: { lat: 51.557, lon: -0.177 },
  Walthamstow: { lat: 51.584, lon: -0.019 },
  Brixton: { lat: 51.458, lon: -0.111 },

  'Saint-Germain': { lat: 48.852, lon: 2.331 },
  Montmartre: { lat: 48.888, lon: 2.343 },
  'Saint-Martin': { lat: 48.873, lon: 2.364 },
  Belleville: { lat: 48.872, lon: 2.386 },
  Marais: { lat: 48.857, lon: 2.363 },
  Vincennes: { lat: 48.845, lon: 2.433 },
  'Quartier Latin': { lat: 48.842, lon: 2.349 },

  'Park Slope': { lat: 40.671, lon: -73.978 },
  Harlem: { lat: 40.805, lon: -73.946 },
  'Carroll Gardens': { lat: 40.68, lon: -73.998 },
  'Jackson Heights': { lat: 40.75, lon: -73.887 },
  'Upper West Side': { lat: 40.785, lon: -73.966 },
  Chelsea: { lat: 40.744, lon: -73.992 },
  'City Island': { lat: 40.847, lon: -73.787 },
} satisfies Record<string, Coordinates>;

/**
 * The union of the exact names above. It depends on `satisfies`: a plain annotation as
 * Record<string, Coordinates> would widen this type to string, and misspelt names would compile.
 */
export type Quarter = keyof typeof quarters;
