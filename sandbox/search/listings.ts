import { isPending } from '../marketplace/applications';
import type { Marketplace } from '../marketplace/marketplace';
import type { Place } from '../marketplace/places';
import type { Listing, Member, Sit } from '../marketplace/records';
import { flag, isRecord, optional, read, text } from '../server/input';
import { invalid } from '../server/refusal';
import { isVisibleTo, listingOf } from '../views/listings';
import { cells, durationOf, durations } from './facets';
import {
  type FilterTest,
  isBetween,
  isWithin,
  on,
  passes,
  placeTests,
  readQuery,
  resultsOf,
  type SortKeys,
  sorted,
  textsOf,
} from './query';

interface Subject {
  listing: Listing;
  place: Place;
  /** The dates that are open to everybody, or were. */
  sits: Sit[];
  isActive: boolean;
  applicants: (sit: Sit) => number;
}

const kindsOf = ({ pets }: Listing): string[] => pets.map(({ animal }) => animal);

const sitPasses = (value: unknown, applicants: Subject['applicants']) => {
  const wanted = read(value, {
    dateFrom: optional(text),
    dateTo: optional(text),
    reviewing: optional(flag),
    confirmed: optional(flag),
    approximateDates: optional(flag),
  });
  const { durationInDays, numberOfApplicants } = value as Record<string, unknown>;
  return (sit: Sit) =>
    isBetween(sit.startDate, sit.endDate, wanted.dateFrom, wanted.dateTo) &&
    (wanted.reviewing !== false || !sit.isReviewing) &&
    (wanted.confirmed !== false || !sit.profileId) &&
    (wanted.approximateDates !== false || !sit.isApproximateDates) &&
    isWithin(durationOf(sit), durationInDays) &&
    isWithin(applicants(sit), numberOfApplicants);
};

const hasFlag =
  (name: 'familyFriendly' | 'carIncluded' | 'carRequired' | 'disabledAccess'): FilterTest<Subject> =>
  (value, { listing }) =>
    listing[name] === value;

const isOneOf =
  (valuesOf: (listing: Listing) => readonly (string | null)[]): FilterTest<Subject> =>
  (value, { listing }) =>
    textsOf(value).some((wanted) => valuesOf(listing).includes(wanted));

const tests: Record<string, FilterTest<Subject>> = {
  ...on(placeTests, ({ place }: Subject) => place),
  activeMembership: (value, { isActive }) => !value || isActive,
  assignments: (value, { sits, applicants }) =>
    !isRecord(value) || Object.keys(value).length === 0 || sits.some(sitPasses(value, applicants)),
  ids: (value, { listing }) => textsOf(value).includes(listing.id),
  freeText: (value, { listing }) =>
    `${listing.title} ${listing.introduction}`.toLowerCase().includes(String(value).toLowerCase()),
  published: (value, { listing: { publishedDate = '' } }) => {
    const { after, before } = read(value, { after: optional(text), before: optional(text) });
    const moment = Date.parse(publishedDate);
    return (!after || moment >= Date.parse(after)) && (!before || moment <= Date.parse(before));
  },
  pets: (value, { listing }) => {
    const kinds = kindsOf(listing);
    const wanted = Array.isArray(value) ? value.filter(isRecord) : [];
    const included = wanted.filter(({ exclude }) => !exclude).map(({ type }) => String(type));
    const excluded = wanted.filter(({ exclude }) => exclude).map(({ type }) => String(type));
    return (
      !kinds.some((kind) => excluded.includes(kind)) &&
      (included.length === 0 || kinds.some((kind) => included.includes(kind)))
    );
  },
  familyFriendly: hasFlag('familyFriendly'),
  carIncluded: hasFlag('carIncluded'),
  carRequired: hasFlag('carRequired'),
  disabledAccess: hasFlag('disabledAccess'),
  homeType: isOneOf(({ homeType }) => [homeType]),
  wifiAvailable: isOneOf(({ wifiAvailable }) => [wifiAvailable]),
  localAttractions: isOneOf(({ localAttractions }) => localAttractions),
};

const isOpenFrom = (today: string) => (sit: Sit) =>
  !sit.profileId && !sit.isReviewing && !sit.isPrivate && sit.startDate >= today;

const sortKeys = (today: string): SortKeys<Subject> => ({
  published: ({ listing }) => listing.publishedDate ?? '',
  start_date: ({ sits }) => sits.find(isOpenFrom(today))?.startDate ?? '9999',
  /** Every named order begins with homes that look for a sitter now. */
  function: ({ sits }) => (sits.some(isOpenFrom(today)) ? 0 : 1),
});

const FACETS: Record<string, (subjects: Subject[], today: string) => unknown> = {
  geohash1: (subjects) =>
    cells(
      subjects.map(({ place }) => place),
      1,
    ),
  geohash2: (subjects) =>
    cells(
      subjects.map(({ place }) => place),
      2,
    ),
  geohash3: (subjects) =>
    cells(
      subjects.map(({ place }) => place),
      3,
    ),
  geohash4: (subjects) =>
    cells(
      subjects.map(({ place }) => place),
      4,
    ),
  length: (subjects, today) => durations(subjects.flatMap(({ sits }) => sits.filter(isOpenFrom(today)))),
};

/** Published homes only, unless `among` names the ones to choose from. */
export const searchListings = (
  marketplace: Marketplace,
  member: Member,
  parameters: URLSearchParams,
  among?: readonly string[],
) => {
  const query = readQuery(parameters);
  const today = marketplace.clock.today();
  const subjectOf = (listing: Listing, place: Place): Subject => ({
    listing,
    place,
    sits: marketplace.sitsOf(listing.id).filter((sit) => isVisibleTo(marketplace, undefined, sit)),
    isActive: (marketplace.members.get(listing.ownerId).membership.expiryDate ?? '') >= today,
    applicants: (sit) =>
      marketplace.applicationsFor(sit.id).filter((application) => isPending(marketplace, application)).length,
  });
  const found = marketplace.listings
    .where(({ id, publishedDate }) => (among ? among.includes(id) : publishedDate !== undefined))
    .flatMap((listing) => (listing.location ? subjectOf(listing, listing.location) : []))
    .filter(passes(tests, query.filters));
  const inOrder = sorted(found, sortKeys(today), [...query.sort, { published: 'desc' }]);
  const unknown = query.facets.find((name) => !Object.hasOwn(FACETS, name));
  if (unknown) throw invalid('facets', `Unknown facet "${unknown}".`);
  return {
    results: resultsOf(inOrder, ({ listing }) => listing.id, query, parameters.get('starting_after')).map(
      ({ listing }) => listingOf(marketplace, member, listing),
    ),
    total: found.length,
    facets: Object.fromEntries(query.facets.map((name) => [name, FACETS[name]?.(found, today)])),
  };
};
