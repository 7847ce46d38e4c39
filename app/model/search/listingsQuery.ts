import { isValid } from 'date-fns/isValid';
import { parseDate, today, toISODate } from '../dates';
import { WifiAvailable as WifiLevel } from '../enums';
import { GeoBounds, GeoHierarchy, GeoPoint } from './filters';
import {
  Assignments,
  CarIncluded,
  DisabledAccess,
  FamilyFriendly,
  HomeType,
  LocalAttractions,
  Pet,
  Published,
  type WantedSits,
  WifiAvailable,
} from './listingFilters';
import { PETS } from './options';
import { startQuery } from './query';
import { DATE_OPTION_NAMES, type ListingsFilters, type SitFilters } from './storedFilters';

/** A facet that counts the sits by their length. */
export const LENGTH_FACET = 'length';

/** Sits that accept applications: neither paused nor confirmed. */
export const OPEN_SITS = { reviewing: false, confirmed: false } as const;

export const NEWEST_FIRST = [{ published: 'desc' }] as const;

interface Options {
  filters: ListingsFilters;
  page?: number;
  facets?: readonly string[];
  /** "length" ignores the filter for the length of the sits. */
  ignoredFilters?: readonly (typeof LENGTH_FACET)[];
  /**
   * Finds homes that had a sit up to today. The dates, the length and the number of applicants in the
   * filters are ignored.
   */
  searchPastAssignments?: boolean;
  /** Finds only homes with open dates. */
  isForActiveTotal?: boolean;
}

function readDay(text: string | null | undefined) {
  const date = parseDate(text);
  return date && isValid(date) ? toISODate(date) : undefined;
}

/** A limit of 0 means no limit. */
function comingSits(
  { dateFrom, dateTo, durationInDays, numberOfApplicants }: SitFilters,
  ignoresDuration: boolean,
): WantedSits {
  const duration = ignoresDuration ? undefined : durationInDays;
  return {
    ...((dateFrom || dateTo || duration) && OPEN_SITS),
    dateFrom: readDay(dateFrom) ?? (duration && toISODate(today())),
    dateTo: readDay(dateTo),
    minimumDurationInDays: duration?.minimum || undefined,
    maximumDurationInDays: duration?.maximum || undefined,
    minimumNumberOfApplicants: numberOfApplicants?.minimum || undefined,
    maximumNumberOfApplicants: numberOfApplicants?.maximum || undefined,
  };
}

function sitsFilter({ filters, ignoredFilters = [], searchPastAssignments, isForActiveTotal }: Options) {
  const sits = filters.assignments ?? {};
  const day = toISODate(today());
  const wanted: WantedSits = searchPastAssignments
    ? { dateTo: day }
    : comingSits(sits, ignoredFilters.includes(LENGTH_FACET));
  if (isForActiveTotal) Object.assign(wanted, OPEN_SITS, !sits.dateFrom && { dateFrom: day });
  for (const option of DATE_OPTION_NAMES) if (sits.dateOptions?.includes(option)) wanted[option] = true;
  return new Assignments(wanted);
}

/** All nine kinds together are no filter, because they would exclude homes without pets. */
function petFilters({ pets }: ListingsFilters) {
  if (!pets || pets.filter(({ exclude }) => !exclude).length === PETS.length) return [];
  return pets.map(({ type, exclude }) => new Pet(type, { exclude }));
}

/** Builds the query for stored filters. */
export function createListingsSearchQuery(options: Options) {
  const { filters, page = 1, facets = [] } = options;
  const { published, localAttractions, homeType, geoPoint, geoHierarchy, geoBounds } = filters;
  const query = startQuery(filters.activeMembership).filter(sitsFilter(options));

  if (published) {
    query.filter(
      new Published({ after: published.after || undefined, before: published.before || undefined }),
    );
  }
  query.filter(...petFilters(filters));
  if (localAttractions?.length) query.filter(new LocalAttractions(localAttractions));
  if (homeType?.length) query.filter(new HomeType(homeType));
  if (filters.familyFriendly) query.filter(new FamilyFriendly());
  if (filters.wifiAvailable?.length) query.filter(new WifiAvailable([WifiLevel.HIGHSPEED]));
  if (filters.disabledAccess) query.filter(new DisabledAccess());
  if (filters.carIncluded) query.filter(new CarIncluded());

  // Each of these replaces the one before. The server may send the numbers of a saved search as texts.
  if (geoPoint)
    query.filter(new GeoPoint(Number(geoPoint.latitude), Number(geoPoint.longitude), geoPoint.distance));
  if (geoHierarchy) query.filter(new GeoHierarchy(geoHierarchy));
  if (geoBounds) {
    const { north, south, east, west } = geoBounds;
    query.filter(new GeoBounds(Number(north), Number(south), Number(east), Number(west)));
  }

  return query
    .sortAll(filters.sort ?? NEWEST_FIRST)
    .page(Math.max(page, 1))
    .facet(...facets);
}
