/**
 * Records as they are in the store, with the fields that the app reads. Any field may be missing, and the server sends
 * null for a field without a value. Check with `??` or `== null`, because a default value in a destructuring doesn't
 * replace null. A stored record may have more fields than its type.
 */

/** Most ids in the store are texts; those of accounts and plans are numbers. Links and pushes may contain either. */
export type Id = string | number;

/** The part that a member takes in a sit. One member may take either. */
export type Side = 'owner' | 'sitter';

/** A photo or a video at the image service, where `publicId` identifies it. */
export interface Media {
  id?: string;
  publicId?: string;
  description?: string;
  /** True while this phone uploads the picture. `source` is then the content of the picture. */
  uploading?: boolean;
  source?: string;
}

/** A place of the GeoNames hierarchy: where a home or a sitter is. */
export interface Location {
  id?: string;
  name?: string;
  slug?: string;
  /** The first-level division in which the place lies: a state, province or region. */
  admin1Name?: string;
  admin1Slug?: string;
  countryName?: string;
  countrySlug?: string;
  continentName?: string;
  continentSlug?: string;
  coordinates?: Coordinates;
  /** "P" for towns, "A" for administrative divisions. */
  featureClass?: string;
  featureCode?: string;
}

export interface Coordinates {
  lat: number;
  lon: number;
}

export interface Country {
  id?: string;
  name?: string;
  slug?: string;
}

/** A kind of animal; a listing counts its pets by kind. */
export interface AnimalGroup {
  id?: string;
  name?: string;
  slug?: string;
  count?: number;
}

/** Calendar days, "YYYY-MM-DD". */
export interface DateRange {
  startDate?: string;
  endDate?: string;
}
