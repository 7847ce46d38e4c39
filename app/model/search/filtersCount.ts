import type { ListingsFilters, ProfilesFilters } from './storedFilters';

const countSet = (...conditions: unknown[]) => conditions.filter(Boolean).length;

const countDatesAndHome = ({ assignments, ...filters }: ListingsFilters) =>
  countSet(
    assignments?.dateFrom && assignments.dateTo,
    assignments?.durationInDays,
    filters.familyFriendly,
    filters.homeType?.length,
    filters.localAttractions?.length,
    filters.carIncluded,
    filters.disabledAccess,
    filters.wifiAvailable?.length,
  );

/**
 * The number on the "Filter" button of the member's own search. The place doesn't count, because it has a
 * field of its own.
 */
export const getListingsFiltersCount = ({ listingsFilters = {} }: { listingsFilters?: ListingsFilters }) =>
  countDatesAndHome(listingsFilters) + countSet(listingsFilters.pets?.some(({ exclude }) => exclude));

/** The same for the results of a recommended group. Here the place counts too, and so do any pets, even excluded ones. */
export const getGroupFiltersCount = ({ listingsFilters = {} }: { listingsFilters?: ListingsFilters }) =>
  countDatesAndHome(listingsFilters) +
  countSet(listingsFilters.geoPoint || listingsFilters.geoHierarchy, listingsFilters.pets?.length);

type CountedProfilesFilters = ProfilesFilters & { familyFriendly?: unknown; travellingWithPartner?: unknown };

export function getProfilesFiltersCount({
  profilesFilters = {},
}: {
  profilesFilters?: CountedProfilesFilters;
}) {
  const { availability, age } = profilesFilters;
  return countSet(
    availability?.dateFrom && availability.dateTo,
    profilesFilters.familyFriendly,
    age?.minimum || age?.maximum,
    profilesFilters.animalExperience?.length,
    profilesFilters.trustAndSafeties?.length,
    profilesFilters.travellingWithPartner,
    profilesFilters.profileFilters?.length,
  );
}
