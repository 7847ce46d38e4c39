/*
 * Turns the stored filters of the sitter search into a query, and extends a sort order with fields
 * that show trust. Options are looked up in tables of ready filters, other values are tidied
 * before they become filters, and one place at most is chosen. Blank or half-filled values add no
 * condition, because the query would send whatever it is given.
 */
import type { SortEntry } from '../sorting';
import { type Filter, GeoHierarchy, GeoPoint, omitNullish } from './filters';
import { type DeviceLocation, nearbyFilters, positionOf } from './position';
import {
  Age,
  AnimalExperience,
  Availability,
  HasExperience,
  Preferences,
  Reviews,
  TravellingWithChildren,
  TravellingWithPartner,
} from './profileFilters';
import { startQuery } from './query';
import { DEFAULT_DISTANCE, type ProfilesFilters } from './storedFilters';

export const LATEST_FIRST = [{ indexed_date: 'desc' }] as const;

/** The conditions for the options of the filter page. Any other id adds none. */
const TRUST_FILTERS = new Map<string, Filter>([
  ['memberReviews', new Reviews({ quantityMinimum: 1 })],
  ['houseSittingExperience', new HasExperience()],
]);
const COMPANION_FILTERS = new Map<string, Filter>([
  ['familyFriendly', new TravellingWithChildren()],
  ['travellingWithPartner', new TravellingWithPartner()],
]);

/**
 * The empty array for an unknown id vanishes in `flatMap`, so "verifications" and "memberReviews"
 * together give one filter.
 */
const filtersFor = (table: ReadonlyMap<string, Filter>, ids?: readonly string[]) =>
  ids?.flatMap((id) => table.get(id) ?? []) ?? [];

/**
 * The order of the checks is the priority: a named region wins over a stored point, and the phone
 * comes last. If its position is unknown too, the search has no place.
 */
function placeFilters({ geoHierarchy, geoPoint }: ProfilesFilters, location?: DeviceLocation) {
  if (geoHierarchy) return [new GeoHierarchy(geoHierarchy)];
  if (geoPoint) return [new GeoPoint(geoPoint.latitude, geoPoint.longitude, geoPoint.distance)];
  return nearbyFilters(positionOf(location), DEFAULT_DISTANCE);
}

/** Builds the query for stored filters. Without a place in them, it searches around the phone. */
export function createProfilesSearchQuery(
  page: number | undefined,
  filters: ProfilesFilters,
  location?: DeviceLocation,
) {
  const { availability, animalExperience, age, preferences, sort } = filters;
  const query = startQuery(filters.activeMembership);

  // Both days are needed, since `Availability` parses both and fails on a missing one.
  if (availability?.dateFrom && availability.dateTo) {
    query.filter(new Availability(availability.dateFrom, availability.dateTo));
  }
  // The length is checked before blanks are removed, so [null, false] still sends an empty list.
  if (animalExperience?.length) query.filter(new AnimalExperience(animalExperience.filter(Boolean)));
  // An empty text or 0 becomes null and is then omitted: a minimum of "65+" with a null maximum
  // sends the minimum alone.
  if (age?.minimum || age?.maximum) {
    query.filter(new Age(omitNullish({ minimum: age.minimum || null, maximum: age.maximum || null })));
  }
  if (preferences) query.filter(new Preferences(preferences));

  // An empty stored order counts as none, and page 0 becomes page 1.
  return query
    .filter(...filtersFor(TRUST_FILTERS, filters.trustAndSafeties))
    .filter(...filtersFor(COMPANION_FILTERS, filters.profileFilters))
    .filter(...placeFilters(filters, location))
    .sortAll(sort?.length ? sort : LATEST_FIRST)
    .page(page || 1);
}

const PRIMARY_MARKETS = ['GB', 'US', 'CA', 'AU', 'NZ'];

export const isInAPrimaryMarket = (countryCode = '') => PRIMARY_MARKETS.includes(countryCode);

/**
 * Members who have never paid see the most trusted sitters first. A field by which the results are already sorted
 * isn't added again.
 */
export function mostTrustedFirst(sort: readonly SortEntry[] = [], countryCode?: string): SortEntry[] {
  // The order is the priority of the fields. "US" gets all three, "NZ" the last two, and other or
  // unknown countries only the number of reviews.
  const fields = [
    ...(countryCode === 'US' ? ['completed_verifications.has_verified_criminal_background_check'] : []),
    ...(isInAPrimaryMarket(countryCode) ? ['verification_level'] : []),
    'reviews_count',
  ];
  // A field counts as present whatever its direction, so the member's own choice is kept.
  const missing = fields.filter((field) => !sort.some((entry) => field in entry));
  return [...sort, ...missing.map((field): SortEntry => ({ [field]: 'desc' }))];
}
