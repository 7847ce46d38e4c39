/**
 * Records as the store keeps them: what the app reads of each, told once. Any field may be missing, and the server
 * sends null for one that has no value yet: ask with `??` or `== null`, since the default of a destructuring lets null
 * through. A stored record may carry more than its type names.
 */

/** The server sends texts; links and pushes also bring numbers. */
export type Id = string | number;

/** The part that a member takes in a sit. One member may take either. */
export type Side = 'owner' | 'sitter';

/** A photo or a video at the image service, which `publicId` names there. */
export interface Media {
  id?: string;
  publicId?: string;
  description?: string;
  /** True while this phone sends the picture; `source` is then its content. */
  uploading?: boolean;
  source?: string;
}

/** A place of the GeoNames hierarchy: where a home or a sitter is. */
export interface Location {
  id?: string;
  name?: string;
  slug?: string;
  /** The first-level division that holds the place: a state, province or region. */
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
