import type { MapPoint } from '../platform/map/types';
import type { Coordinates } from './records/common';

export const toMapPoint = ({ lat, lon }: Coordinates): MapPoint => ({ latitude: lat, longitude: lon });

/**
 * The slugs that identify a place, by its GeoNames feature code. The lower its level in the hierarchy, the more slugs.
 */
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

/** The slugs by which a search identifies a place. */
export type GeoHierarchy = { [Name in Slug]?: string };

/**
 * Null for a place that is no continent, country or division, such as a town. A search uses the position
 * of such a place.
 */
export function getGeoHierarchy(place: GeoHierarchy & { featureCode?: string }): GeoHierarchy | null {
  // A historical division ("ADM1H") has the same level as its present counterpart.
  const code = place.featureCode?.replace(/^(ADM\d)H$/, '$1') ?? '';
  if (!Object.hasOwn(HIERARCHY, code)) return null;
  const slugs: readonly Slug[] = HIERARCHY[code as keyof typeof HIERARCHY];
  return Object.fromEntries(slugs.map((slug) => [slug, place[slug]]));
}
