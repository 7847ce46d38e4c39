import { format } from 'date-fns/format';
import { subMinutes } from 'date-fns/subMinutes';
import { dateBefore, today, toISODate } from '../dates';
import type { GeoHierarchy } from '../geo';
import type { Id } from '../records/common';
import { createListingsSearchQuery } from './listingsQuery';
import type { ListingsFilters, Place } from './storedFilters';

export interface SavedSearchFilter {
  id: Id;
  name?: string;
  /** The filters of the query that was built when the search was saved. */
  filters?: ListingsFilters;
  /** Found by the app, because the server only stores the position or the slugs. */
  place?: Place;
}

export const withPlace = (savedSearch: SavedSearchFilter, place: Place | false | undefined) =>
  place ? { ...savedSearch, place } : savedSearch;

/**
 * The filters that the server stores for a search. A start date without an end date is left out, because the member
 * hasn't chosen it.
 */
export function filtersToSave({ assignments, ...filters }: ListingsFilters) {
  const sits = assignments?.dateTo ? assignments : { ...assignments, dateFrom: undefined };
  return createListingsSearchQuery({ filters: { ...filters, assignments: sits } }).getRequestData().filters;
}

/**
 * The filters with which a saved search is opened today: without the date of publication, and without days that have
 * passed.
 */
export function filtersToOpen(saved: ListingsFilters | undefined): ListingsFilters {
  const { published: _, ...filters } = saved ?? {};
  if (!filters.assignments) return filters;
  const assignments = { ...filters.assignments };
  if (dateBefore(assignments.dateFrom, today())) assignments.dateFrom = toISODate(today());
  if (dateBefore(assignments.dateTo, today())) delete assignments.dateTo;
  return { ...filters, assignments };
}

/** A search for new results begins this long before the last one. */
const OVERLAP_IN_MINUTES = 11;

export const publishedSince = (filters: ListingsFilters | undefined, time: number): ListingsFilters => ({
  ...filters,
  published: { after: format(subMinutes(time, OVERLAP_IN_MINUTES), "yyyy-MM-dd'T'HH:mm:ss") },
});

const LEVELS = ['admin4Slug', 'admin3Slug', 'admin2Slug', 'admin1Slug', 'countrySlug'] as const;

/** The text that a member would type to find the place, such as "new south wales, australia". */
export const searchTextOf = (hierarchy: GeoHierarchy) =>
  LEVELS.flatMap((level) => hierarchy[level] || [])
    .join(', ')
    .replaceAll('-', ' ');

export const isPlaceOf = (hierarchy: GeoHierarchy, place: Place) =>
  LEVELS.every((level) => (place[level] ?? '') === (hierarchy[level] ?? ''));

/** Whether a feature's variable, such as "GB,US", lists the country. */
export const codeIsIncludedInFeatureVariable = ({
  featureVariable,
  countryCode,
}: {
  featureVariable?: unknown;
  countryCode: string;
}) => typeof featureVariable === 'string' && featureVariable.split(',').includes(countryCode);
