/*
 * Answers searches for homes. Each listing with a location is joined with its public sits, its
 * owner's membership status and the searcher's time zone into a candidate, and filters, sort keys
 * and facets all work on these candidates. Filtering comes first, then sorting and the facets, and
 * only the homes of the requested page are turned into replies.
 */
import { isPending } from '../marketplace/applications';
import type { Location } from '../marketplace/places';
import type { Listing, Sit } from '../marketplace/records';
import { invalid } from '../server/errorReply';
import { day, flag, id, listOf, optional, reader, recordOf, text } from '../server/input';
import type { MemberCall } from '../server/operation';
import { isVisibleTo, listingOf } from '../views/listings';
import { cells, durationOf, durations } from './facets';
import {
  type Filters,
  filter,
  isWithin,
  mentions,
  passes,
  placeFilters,
  range,
  readQuery,
  resultsOf,
  type SortKeys,
  sorted,
} from './query';

/** A listing, with the data by which searches filter and sort. */
interface Candidate {
  listing: Listing;
  place: Location;
  /** The listing's public dates, also past ones. */
  sits: Sit[];
  isActive: boolean;
  /**
   * A function, so that applications are counted only for sits that have passed the earlier
   * conditions of `assignments`.
   */
  applicants: (sit: Sit) => number;
  /** The time zone of the searching member, as hours ahead of UTC. */
  zone: number;
}

const kindsOf = ({ pets }: Listing): string[] => pets.map(({ animal }) => animal);

const sitFilters = recordOf({
  dateFrom: optional(day),
  dateTo: optional(day),
  reviewing: optional(flag),
  confirmed: optional(flag),
  approximateDates: optional(flag),
  durationInDays: optional(range),
  numberOfApplicants: optional(range),
});

/**
 * Checks that the text can be parsed but keeps it as text, because `timeOf` still has to see
 * whether it names a zone.
 */
const moment = optional(
  reader(
    (value): value is string => typeof value === 'string' && !Number.isNaN(Date.parse(value)),
    'Datetime has wrong format.',
  ),
);

/** A time without a zone is in the time zone of the searching member. */
const timeOf = (given: string, zone: number): number =>
  /T[\d:.]+$/.test(given) ? Date.parse(`${given}Z`) - zone * 3_600_000 : Date.parse(given);

/**
 * Compares in both directions: `false` finds the homes where the field is `false`, not all homes.
 */
const hasFlag = (name: 'familyFriendly' | 'carIncluded' | 'carRequired' | 'disabledAccess') =>
  filter(flag, (value, { listing }: Candidate) => listing[name] === value);

/**
 * One common value is enough. An empty list of wanted values therefore matches no home.
 */
const isOneOf = (valuesOf: (listing: Listing) => readonly (string | null)[]) =>
  filter(listOf(text), (wanted, { listing }: Candidate) =>
    wanted.some((one) => valuesOf(listing).includes(one)),
  );

/**
 * A home passes `assignments` if a single sit meets all the conditions; two sits that each meet
 * half of them don't count. An empty object also lets homes without sits through. The flags
 * `reviewing`, `confirmed` and `approximateDates` narrow the search only when they are `false`.
 */
const FILTERS: Filters<Candidate> = {
  ...placeFilters,
  activeMembership: filter(flag, (value, { isActive }) => !value || isActive),
  assignments: filter(
    sitFilters,
    (wanted, { sits, applicants }) =>
      Object.keys(wanted).length === 0 ||
      sits.some(
        (sit) =>
          (!wanted.dateFrom || sit.startDate >= wanted.dateFrom) &&
          (!wanted.dateTo || sit.endDate <= wanted.dateTo) &&
          (wanted.reviewing !== false || !sit.isReviewing) &&
          (wanted.confirmed !== false || !sit.profileId) &&
          (wanted.approximateDates !== false || !sit.isApproximateDates) &&
          isWithin(durationOf(sit), wanted.durationInDays) &&
          isWithin(applicants(sit), wanted.numberOfApplicants),
      ),
  ),
  ids: filter(listOf(id), (ids, { listing }) => ids.includes(listing.id)),
  freeText: filter(text, (words, { listing }) => mentions(words, listing)),
  published: filter(recordOf({ after: moment, before: moment }), ({ after, before }, { listing, zone }) => {
    // Without a date this is NaN, and comparisons with NaN are false, so an unpublished home fails
    // as soon as a limit is given.
    const published = Date.parse(listing.publishedDate ?? '');
    return (!after || published >= timeOf(after, zone)) && (!before || published <= timeOf(before, zone));
  }),
  pets: filter(listOf(recordOf({ type: text, exclude: optional(flag) })), (wanted, { listing }) => {
    const here = wanted.filter(({ type }) => kindsOf(listing).includes(type));
    const isAnyWanted = wanted.some(({ exclude }) => !exclude);
    // An excluded animal in the home rules it out. If the search only excludes, any other home
    // passes; otherwise at least one wanted animal must live there. For "dog, but no cat", a home
    // with a bird fails, because nothing in `here` matches.
    return !here.some(({ exclude }) => exclude) && (!isAnyWanted || here.length > 0);
  }),
  familyFriendly: hasFlag('familyFriendly'),
  carIncluded: hasFlag('carIncluded'),
  carRequired: hasFlag('carRequired'),
  disabledAccess: hasFlag('disabledAccess'),
  homeType: isOneOf(({ homeType }) => [homeType]),
  wifiAvailable: isOneOf(({ wifiAvailable }) => [wifiAvailable]),
  localAttractions: isOneOf(({ localAttractions }) => localAttractions),
};

/**
 * Days are compared as text, which follows the calendar for dates written as year, month, day. A
 * sit that starts today is still open.
 */
const isOpenFrom = (today: string) => (sit: Sit) =>
  !sit.profileId && !sit.isReviewing && !sit.isPrivate && sit.startDate >= today;

const sortKeys = (today: string): SortKeys<Candidate> => ({
  published: ({ listing }) => listing.publishedDate ?? '',
  // "9999" is greater than any date with a four-digit year up to then, so homes without open dates
  // come last in ascending order.
  start_date: ({ sits }) => sits.find(isOpenFrom(today))?.startDate ?? '9999',
  /** Replaces all of the server's own sort functions, such as "LOCAL_SITS": homes with open dates come first. */
  function: ({ sits }) => (sits.some(isOpenFrom(today)) ? 0 : 1),
});

/**
 * Homes without coordinates drop out here, as `flatMap` flattens the empty array to nothing.
 */
const cellsOf = (length: number) => (candidates: Candidate[]) =>
  cells(
    candidates.flatMap(({ place }) => place.coordinates ?? []),
    length,
  );

const FACETS: Record<string, (candidates: Candidate[], today: string) => unknown> = {
  geohash1: cellsOf(1),
  geohash2: cellsOf(2),
  geohash3: cellsOf(3),
  geohash4: cellsOf(4),
  // Counts sits, not homes: a home with two open sits adds two.
  length: (candidates, today) => durations(candidates.flatMap(({ sits }) => sits.filter(isOpenFrom(today)))),
};

/** Searches the published homes, or those in `among`. */
export const searchListings = (
  { marketplace, member, query: parameters, headers }: MemberCall,
  among?: readonly string[],
) => {
  const query = readQuery(parameters);
  const today = marketplace.clock.today();
  const candidateOf = (listing: Listing, place: Location): Candidate => ({
    listing,
    place,
    sits: marketplace.sitsOf(listing.id).filter((sit) => isVisibleTo(marketplace, undefined, sit)),
    isActive: marketplace.isActive(marketplace.members.get(listing.ownerId)),
    zone: Number(headers['timezone-offset']) || 0,
    applicants: (sit) =>
      marketplace.applicationsFor(sit.id).filter((application) => isPending(marketplace, application)).length,
  });
  // With `among`, the date of publication doesn't matter, so listed homes that are unpublished are
  // found too, and an empty list finds none. Homes of redacted owners and homes without a location
  // are left out in both cases.
  const found = marketplace.listings
    .where((listing) => (among ? among.includes(listing.id) : listing.publishedDate !== undefined))
    .filter(({ ownerId }) => !marketplace.members.get(ownerId).isRedacted)
    .flatMap((listing) => (listing.location ? candidateOf(listing, listing.location) : []))
    .filter(passes(FILTERS, query.filters));
  // The date of publication comes last, so it only decides between homes that are equal by the
  // requested keys, newest first.
  const inOrder = sorted(found, sortKeys(today), [...query.sort, { published: 'desc' }]);
  // `Object.hasOwn` keeps inherited names such as "toString" from counting as facets.
  const unknown = query.facets.find((name) => !Object.hasOwn(FACETS, name));
  if (unknown) throw invalid('facets', `Unknown facet "${unknown}".`);
  // The total and the facets cover all the homes found, not just those on this page.
  return {
    results: resultsOf(inOrder, ({ listing }) => listing.id, query, parameters.get('starting_after')).map(
      ({ listing }) => listingOf(marketplace, member, listing),
    ),
    total: found.length,
    facets: Object.fromEntries(query.facets.map((name) => [name, FACETS[name]?.(found, today)])),
  };
};
