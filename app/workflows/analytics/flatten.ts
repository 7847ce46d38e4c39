/*
 * Turns applications, assignments and search filters into flat objects of event properties.
 * Records lose just their undefined fields, whereas search filters also lose null, 0 and empty
 * texts. In the searches, defaults are spread first and the member's choices after them, because a
 * later key replaces an earlier one. The functions change neither their arguments nor any shared
 * state.
 */
import { Animal, HomeType, LocalAttraction, WifiAvailable } from '../../model/enums';
import type { Application, Assignment } from '../../model/records/assignments';
import type {
  DateOption,
  ListingsFilters,
  LocationFilters,
  ProfilesFilters,
} from '../../model/search/storedFilters';

/**
 * Drops the missing properties. The analytics reports accept only flat properties, and treat an absent one differently
 * from an empty one.
 */
const without = (isMissing: (value: unknown) => boolean, properties: object) =>
  Object.fromEntries(Object.entries(properties).filter(([, value]) => !isMissing(value)));
/**
 * Keeps null, 0, false and empty texts, so an application with `isInvited: false` still reports
 * it.
 */
const withoutAbsent = (properties: object) => without((value) => value === undefined, properties);
/** Also drops null, 0 and empty texts, but keeps `false`. */
const withoutEmpty = (properties: object) => without((value) => !value && value !== false, properties);

const allSetTo = <Value>(names: readonly string[], value: Value) =>
  Object.fromEntries(names.map((name) => [name, value]));

/**
 * Shares names such as `startDate` and `listingId` with the properties of an assignment. When the
 * two are merged, the one spread last decides.
 */
export const flattenApplication = (application: Partial<Application>) =>
  withoutAbsent({
    applicationId: application.id,
    assignmentId: application.assignmentId,
    isApproximateDates: application.isApproximateDates,
    listingId: application.listingId,
    ownerId: application.ownerId,
    profileId: application.profileId,
    sitterId: application.sitterId,
    startDate: application.startDate,
    endDate: application.endDate,
    isInvited: application.isInvited,
    countryName: application.listingLocation?.countryName,
  });

export const flattenAssignment = (assignment: Partial<Assignment>) =>
  withoutAbsent({
    assignmentId: assignment.id,
    endDate: assignment.endDate,
    isApproximateDates: assignment.isApproximateDates,
    isPrivate: assignment.isPrivate,
    listingId: assignment.listingId,
    ownerId: assignment.ownerId,
    startDate: assignment.startDate,
  });

/** The server sends an owner's own sits without `ownerId`. */
export const flattenOwnAssignment = (ownerId: string, assignment: Partial<Assignment> = {}) =>
  flattenAssignment({ ...assignment, ownerId: assignment.ownerId || ownerId || undefined });

/** The animals that have another name in the reports. */
const ANIMAL_PROPERTIES: Readonly<Record<string, string>> = {
  [Animal.FARMANIMAL]: 'farmAnimal',
  [Animal.SMALLPET]: 'smallPet',
};
/**
 * A name without an entry passes through unchanged: 'dog' stays 'dog', and so does an animal that
 * isn't in `Animal`.
 */
const animalProperty = (animal: string) => ANIMAL_PROPERTIES[animal] ?? animal;

const animals = Object.values(Animal);

/**
 * Parts that are missing come out as undefined, so the result has to go through `withoutEmpty`, as
 * both callers do.
 */
const flattenPlace = ({ place, geoHierarchy }: LocationFilters) => ({
  placeName: place?.name,
  countrySlug: geoHierarchy?.countrySlug,
  admin1Slug: geoHierarchy?.admin1Slug,
  admin2Slug: geoHierarchy?.admin2Slug,
  admin3Slug: geoHierarchy?.admin3Slug,
});

export function flattenSearchListingFilters(filters: ListingsFilters) {
  // These defaults replace undefined only; a null here would fail further down.
  const { assignments = {}, pets = [], localAttractions = [], homeType = [] } = filters;
  // A date option counts whether it is listed in `dateOptions` or set as a flag of its own.
  const isAskedFor = (option: DateOption) =>
    Boolean(assignments.dateOptions?.includes(option) || assignments[option]);
  // The order of the spreads matters. Each animal starts as true, then `pets` overrides: excluding
  // 'small pet' gives `smallPet: false` and leaves `dog` true. If a pet is listed twice, the last
  // entry wins. Attractions and home types start as false instead, and the chosen ones become
  // true.
  return withoutEmpty({
    carIncluded: Boolean(filters.carIncluded),
    disabledAccess: Boolean(filters.disabledAccess),
    familyFriendly: Boolean(filters.familyFriendly),
    highSpeedWifi: Boolean(filters.wifiAvailable?.includes(WifiAvailable.HIGHSPEED)),
    approximateDates: isAskedFor('approximateDates'),
    isReviewingDate: isAskedFor('reviewing'),
    isConfirmedDate: isAskedFor('confirmed'),
    startDate: assignments.dateFrom,
    endDate: assignments.dateTo,
    durationInDaysMinimum: assignments.durationInDays?.minimum,
    durationInDaysMaximum: assignments.durationInDays?.maximum,
    ...allSetTo(animals.map(animalProperty), true),
    ...Object.fromEntries(pets.map(({ type, exclude }) => [animalProperty(type), !exclude])),
    ...allSetTo(Object.values(LocalAttraction), false),
    ...allSetTo(localAttractions, true),
    ...allSetTo(Object.values(HomeType), false),
    ...allSetTo(homeType, true),
    christmasFilter: filters.christmasFilter,
    ...flattenPlace(filters),
  });
}

/**
 * These are reported as false when they aren't chosen. The names in `profileFilters` have no such
 * default and are absent instead.
 */
const TRUST_AND_SAFETIES = ['memberReviews', 'verifications', 'houseSittingExperience'];

export function flattenSearchProfileFilters(filters: ProfilesFilters) {
  const { age, animalExperience = [], availability, profileFilters = [], trustAndSafeties = [] } = filters;
  // An empty list sets no limit, so every animal is wanted. With ['dog'], `dog` is true and the
  // others are false.
  const isWanted = (animal: string) => animalExperience.length === 0 || animalExperience.includes(animal);
  return withoutEmpty({
    ...Object.fromEntries(animals.map((animal) => [animalProperty(animal), isWanted(animal)])),
    ...allSetTo(TRUST_AND_SAFETIES, false),
    ...allSetTo(trustAndSafeties, true),
    ...allSetTo(profileFilters, true),
    minimumAge: age?.minimum,
    maximumAge: age?.maximum,
    startDate: availability?.dateFrom,
    endDate: availability?.dateTo,
    ...flattenPlace(filters),
  });
}
