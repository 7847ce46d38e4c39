import type { Marketplace } from '../marketplace/marketplace';
import { kilometresBetween, type Place } from '../marketplace/places';
import type { Profile } from '../marketplace/records';
import { isRecord, number, read, text } from '../server/input';
import { profileOf, reputationOf } from '../views/profiles';
import {
  type FilterTest,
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
  profile: Profile;
  place: Place;
  isActive: boolean;
  joinDate: string;
  age: number;
  reviewsCount: number;
  reviewsAverageScore: number;
}

/** Clients write one kind with a space or a hyphen. */
const sameKind = (a: string, b: string) => a.replaceAll('-', ' ') === b.replaceAll('-', ' ');

const dayText = (date: string | number) =>
  typeof date === 'number' ? new Date(date).toISOString().slice(0, 10) : date;

const tests: Record<string, FilterTest<Subject>> = {
  ...on(placeTests, ({ place }: Subject) => place),
  activeMembership: (value, { isActive }) => !value || isActive,
  ids: (value, { profile }) => textsOf(value).includes(profile.id),
  freeText: (value, { profile }) =>
    `${profile.title} ${profile.introduction}`.toLowerCase().includes(String(value).toLowerCase()),
  gender: (value, { profile }) => profile.sex === value,
  age: (value, { age }) => isWithin(age, value),
  hasExperience: (value, { profile }) => profile.hasExperience === value,
  policeCheck: (value, { profile }) => (profile.verificationLevel === 'enhanced') === value,
  worldwide: () => true,
  travellingWithPartner: (_value, { profile }) => profile.partner !== undefined,
  travellingWithChildren: (value, { profile }) =>
    (profile.travellingWithChildren !== undefined) !== (isRecord(value) && value.exclude === true),
  verificationLevel: (value, { profile }) => textsOf(value).includes(profile.verificationLevel),
  reviews: (value, { reviewsCount, reviewsAverageScore }) => {
    const { quantityMinimum, ratingMinimum } = isRecord(value) ? value : {};
    return (
      reviewsCount >= (Number(quantityMinimum) || 0) && reviewsAverageScore >= (Number(ratingMinimum) || 0)
    );
  },
  references: (value, { profile }) =>
    profile.references.length >= (Number(isRecord(value) && value.quantityMinimum) || 0),
  photos: (value, { profile }) => profile.photos.length > 0 === value,
  availability: (value, { profile }) => {
    const { dateFrom, dateTo } = read(value, { dateFrom: text, dateTo: text });
    const periods = profile.availabilities.map((period) => ({
      ...period,
      startDate: dayText(period.startDate),
    }));
    const meets = ({ startDate, endDate }: (typeof periods)[number]) =>
      startDate <= dateTo && endDate >= dateFrom;
    return (
      periods.some((one) => one.isAvailable && meets(one)) &&
      !periods.some((one) => !one.isAvailable && meets(one))
    );
  },
  preferences: (value, { profile }) => {
    const { localAttractions, countries } = isRecord(value) ? value : {};
    const has = (wanted: unknown, own: string[]) =>
      textsOf(wanted).length === 0 || textsOf(wanted).some((one) => own.includes(one));
    return (
      has(localAttractions, profile.localAttractions) &&
      has(
        countries,
        profile.countries.map(({ countrySlug }) => countrySlug),
      )
    );
  },
  animalExperience: (value, { profile }) =>
    textsOf(value).every((wanted) => profile.animals.some((own) => sameKind(own, wanted))),
};

const LEVELS = ['basic', 'standard', 'enhanced'];

const sortKeys: SortKeys<Subject> = {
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
  const subjectOf = (profile: Profile, place: Place): Subject => {
    const { membership, joinDate } = members.get(profile.sitterId);
    const { reviewsCount, reviewsAverageScore = 0 } = reputationOf(marketplace, profile);
    return {
      profile,
      place,
      isActive: (membership.expiryDate ?? '') >= clock.today(),
      joinDate,
      age: ageOf(profile, clock.now()),
      reviewsCount,
      reviewsAverageScore,
    };
  };
  const found = marketplace.profiles
    .where(({ id, isIncomplete }) => (among ? among.includes(id) : !isIncomplete))
    .flatMap((profile) => (profile.location ? subjectOf(profile, profile.location) : []))
    .filter(passes(tests, query.filters));
  const { geoPoint } = query.filters;
  const center = geoPoint === undefined ? undefined : read(geoPoint, { latitude: number, longitude: number });
  const nearest = ({ place }: Subject) =>
    center ? kilometresBetween({ lat: center.latitude, lon: center.longitude }, place.coordinates) : 0;
  const inOrder = sorted(found, { ...sortKeys, nearest }, [...query.sort, { nearest: 'asc' }]);
  const results = resultsOf(inOrder, ({ profile }) => profile.id, query, parameters.get('starting_after'));
  return {
    results: results.map(({ profile }) => profileOf(marketplace, profile)),
    total: found.length,
    facets: {},
  };
};
