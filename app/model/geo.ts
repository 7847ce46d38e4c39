import type { MapPoint } from '../platform/map/types';
import type { Coordinates } from './records/common';

export const pointOf = ({ lat, lon }: Coordinates): MapPoint => ({ latitude: lat, longitude: lon });

/** How deep in the hierarchy of places a GeoNames feature code stands, and so which slugs name the place. */
const HIERARCHY = {
  CONT: ['continentSlug'],
  PCLH: ['countrySlug'],
  PCLI: ['countrySlug'],
  PCLIX: ['countrySlug'],
  PCLS: ['countrySlug'],
  ADM1: ['countrySlug', 'admin1Slug'],
  ADM2: ['countrySlug', 'admin1Slug', 'admin2Slug'],
  ADM3: ['countrySlug', 'admin1Slug', 'admin2Slug', 'admin3Slug'],
  ADM4: ['countrySlug', 'admin1Slug', 'admin2Slug', 'admin3Slug', 'admin4Slug'],
} as const;

type Slug = (typeof HIERARCHY)[keyof typeof HIERARCHY][number];

/** The slugs by which a search names a place. */
export type GeoHierarchy = { [Name in Slug]?: string };

/** Null for a place that is no continent, country or division, such as a town: a search takes its position. */
export function getGeoHierarchy(place: GeoHierarchy & { featureCode?: string }): GeoHierarchy | null {
  // A historical division ("ADM1H") stands where its present counterpart does.
  const code = place.featureCode?.replace(/^(ADM\d)H$/, '$1') ?? '';
  if (!Object.hasOwn(HIERARCHY, code)) return null;
  const slugs: readonly Slug[] = HIERARCHY[code as keyof typeof HIERARCHY];
  return Object.fromEntries(slugs.map((slug) => [slug, place[slug]]));
}
