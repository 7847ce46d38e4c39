import { dayOf } from '../marketplace/clock';
import type { Marketplace } from '../marketplace/marketplace';
import { kilometresBetween, type Place } from '../marketplace/places';
import type { Availability, Profile } from '../marketplace/records';
import { day, flag, id, listOf, number, optional, read, record, recordOf, text } from '../server/input';
import { availabilitiesOf, profileOf, reputationOf } from '../views/profiles';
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

/** A profile, with the data by which searches filter and sort. */
interface Candidate {
  profile: Profile;
  place: Place;
  isActive: boolean;
  availabilities: () => Availability[];
  joinDate: string;
  age: number;
  reviewsCount: number;
  reviewsAverageScore: number;
}

/** Clients write the name of one kind of animal with a space or with a hyphen. */
const sameKind = (a: string, b: string) => a.replaceAll('-', ' ') === b.replaceAll('-', ' ');

const dayText = (date: string | number) => (typeof date === 'number' ? dayOf(new Date(date)) : date);

const minimum = optional(number);
const choices = optional(listOf(text));

const hasAny = (own: readonly string[], wanted: readonly string[] = []) =>
  wanted.length === 0 || wanted.some((one) => own.includes(one));

const FILTERS: Filters<Candidate> = {
  ...placeFilters,
  activeMembership: filter(flag, (value, { isActive }) => !value || isActive),
  ids: filter(listOf(id), (ids, { profile }) => ids.includes(profile.id)),
  freeText: filter(text, (words, { profile }) => mentions(words, profile)),
  gender: filter(text, (sex, { profile }) => profile.sex === sex),
  age: filter(range, (bounds, { age }) => isWithin(age, bounds)),
  hasExperience: filter(flag, (value, { profile }) => profile.hasExperience === value),
  policeCheck: filter(flag, (value, { profile }) => (profile.verificationLevel === 'enhanced') === value),
  worldwide: filter(flag, () => true),
  travellingWithPartner: filter(record, (_partner, { profile }) => profile.partner !== undefined),
  travellingWithChildren: filter(
    recordOf({ exclude: optional(flag) }),
    ({ exclude = false }, { profile }) => (profile.travellingWithChildren !== undefined) !== exclude,
  ),
  verificationLevel: filter(listOf(text), (levels, { profile }) =>
    levels.includes(profile.verificationLevel),
  ),
  reviews: filter(
    recordOf({ quantityMinimum: minimum, ratingMinimum: minimum }),
    ({ quantityMinimum = 0, ratingMinimum = 0 }, { reviewsCount, reviewsAverageScore }) =>
      reviewsCount >= quantityMinimum && reviewsAverageScore >= ratingMinimum,
  ),
  references: filter(
    recordOf({ quantityMinimum: minimum }),
    ({ quantityMinimum = 0 }, { profile }) => profile.references.length >= quantityMinimum,
  ),
  photos: filter(flag, (value, { profile }) => profile.photos.length > 0 === value),
  availability: filter(
    recordOf({ dateFrom: day, dateTo: day }),
    ({ dateFrom, dateTo }, { availabilities }) => {
      const overlapping = availabilities().filter(
        ({ startDate, endDate }) => dayText(startDate) <= dateTo && endDate >= dateFrom,
      );
      return overlapping.length > 0 && overlapping.every(({ isAvailable }) => isAvailable);
    },
  ),
  preferences: filter(
    recordOf({ localAttractions: choices, countries: choices }),
    ({ localAttractions, countries }, { profile }) =>
      hasAny(profile.localAttractions, localAttractions) &&
      hasAny(
        profile.countries.map(({ countrySlug }) => countrySlug),
        countries,
      ),
  ),
  animalExperience: filter(listOf(text), (kinds, { profile }) =>
    kinds.every((wanted) => profile.animals.some((own) => sameKind(own, wanted))),
  ),
};

const LEVELS = ['basic', 'standard', 'enhanced'];

const sortKeys: SortKeys<Candidate> = {
  indexed_date: ({ joinDate }) => joinDate,
  reviews_count: ({ reviewsCount }) => reviewsCount,
  verification_level: ({ profile }) => LEVELS.indexOf(profile.verificationLevel),
  'completed_verifications.has_verified_criminal_background_check': ({ profile }) =>
    profile.verificationLevel === 'enhanced' ? 1 : 0,
};

const ageOf = ({ birthDate = '' }: Profile, now: Date): number =>
  Math.floor((now.getTime() - Date.parse(birthDate)) / (365.2425 * 86_400_000));

export const searchProfiles = (
  marketplace: Marketplace,
  parameters: URLSearchParams,
  among?: readonly string[],
) => {
  const query = readQuery(parameters);
  const { clock, members } = marketplace;
  const candidateOf = (profile: Profile, place: Place): Candidate => {
    const member = members.get(profile.sitterId);
    const { reviewsCount, reviewsAverageScore = 0 } = reputationOf(marketplace, profile);
    return {
      profile,
      place,
      isActive: marketplace.isActive(member),
      availabilities: () => availabilitiesOf(marketplace, profile),
      joinDate: member.joinDate,
      age: ageOf(profile, clock.now()),
      reviewsCount,
      reviewsAverageScore,
    };
  };
  const found = marketplace.profiles
    .where((profile) => (among ? among.includes(profile.id) : !profile.isIncomplete))
    .filter(({ sitterId }) => !members.get(sitterId).isRedacted)
    .flatMap((profile) => (profile.location ? candidateOf(profile, profile.location) : []))
    .filter(passes(FILTERS, query.filters));
  const { geoPoint } = query.filters;
  const center = geoPoint === undefined ? undefined : read(geoPoint, { latitude: number, longitude: number });
  const nearest = ({ place }: Candidate) =>
    center ? kilometresBetween({ lat: center.latitude, lon: center.longitude }, place.coordinates) : 0;
  const inOrder = sorted(found, { ...sortKeys, nearest }, [...query.sort, { nearest: 'asc' }]);
  const results = resultsOf(inOrder, ({ profile }) => profile.id, query, parameters.get('starting_after'));
  return {
    results: results.map(({ profile }) => profileOf(marketplace, profile)),
    total: found.length,
    facets: {},
  };
};
