/*
 * Builds the query of a recommended group from its id and the member's data. The id picks a
 * function in `THEMES`, whose result `createListingsGroupQuery` lays over the conditions that all
 * groups share. As the themes are functions, today's date and the member's data are read when a
 * query is built, not when the module loads.
 */
import { addDays } from 'date-fns/addDays';
import { today, toISODate } from '../dates';
import { Animal, LocalAttraction } from '../enums';
import type { Profile } from '../records/profiles';
import type { SortEntry } from '../sorting';
import { type Filter, GeoHierarchy } from './filters';
import { Assignments, LocalAttractions, onlyPets, type WantedSits } from './listingFilters';
import { NEWEST_FIRST, OPEN_SITS } from './listingsQuery';
import { type DeviceLocation, nearbyFilters, positionOf } from './position';
import { startQuery } from './query';
import type { ListingsRecommendation } from './searchTypes';
import type { Place } from './storedFilters';

/** The data of the member that the queries of the groups use. */
interface Sitter {
  profile?: Partial<Pick<Profile, 'animals' | 'location' | 'reviewsCount'>>;
  location?: DeviceLocation;
  /** The results of the last place search. */
  places?: readonly Place[];
}

/** The conditions of a group, in addition to open sits from today on. */
interface Theme {
  /**
   * Wins over the shared conditions, field by field.
   */
  sits?: WantedSits;
  filters?: readonly Filter[];
  sort?: readonly SortEntry[];
}

const nearAttraction = (attraction: LocalAttraction): Theme => ({
  filters: [new LocalAttractions([attraction])],
  sort: NEWEST_FIRST,
});

/**
 * Names the wanted kinds, but works by excluding the rest: for dogs alone, the other eight kinds
 * are sent with `exclude: true`.
 */
const withPets = (...kinds: (string | undefined)[]): Theme => ({
  filters: onlyPets(kinds),
  sort: NEWEST_FIRST,
});

const THEMES: Partial<Record<ListingsRecommendation, (sitter: Sitter) => Theme | undefined>> = {
  beach: () => nearAttraction(LocalAttraction.BEACH),
  city: () => nearAttraction(LocalAttraction.CITY),
  countryside: () => nearAttraction(LocalAttraction.COUNTRYSIDE),
  mountains: () => nearAttraction(LocalAttraction.MOUNTAIN),

  // The shared `dateFrom` is today, so on the 10th this asks for the 10th to the 17th.
  canYouHelp: () => ({ sits: { dateTo: toISODate(addDays(today(), 7)), maximumNumberOfApplicants: 3 } }),
  lastMinute: () => ({ sort: [{ start_date: 'asc' }] }),
  newSits: () => ({ sort: NEWEST_FIRST }),
  popularThisWeek: () => ({ sits: { minimumNumberOfApplicants: 8 }, sort: NEWEST_FIRST }),
  shortBreaks: () => ({ sits: { maximumDurationInDays: 3 }, sort: NEWEST_FIRST }),

  nearbySearched: ({ places }) => ({ filters: nearbyFilters(places?.[0]?.location, 100) }),
  // A missing profile or a count of 0 reviews gives 50.
  nearYou: ({ profile, location }) => ({
    filters: nearbyFilters(
      positionOf(location, profile?.location?.coordinates),
      profile?.reviewsCount ? 100 : 50,
    ),
  }),
  // Without a country the group still has a query, just with no condition on the place.
  staycation: ({ profile }) => {
    const countrySlug = profile?.location?.countrySlug;
    return { filters: countrySlug ? [new GeoHierarchy({ countrySlug })] : [] };
  },

  // The default covers a missing profile or list, and an empty list excludes all nine kinds. Null
  // isn't replaced by the default, so it leads to no query at all.
  petsYouLove: ({ profile: { animals = [] } = {} }) =>
    animals ? withPets(...animals.map(({ slug }) => slug)) : undefined,
  tinyFriends: () => withPets(Animal.SMALLPET, Animal.REPTILE, Animal.FISH, Animal.BIRD),
  farmLife: () => withPets(Animal.FARMANIMAL),
  sitsWithDogs: () => withPets(Animal.DOG),
  sitsWithCats: () => withPets(Animal.CAT),
  sitsWithReptiles: () => withPets(Animal.REPTILE),
  sitsWithHorses: () => withPets(Animal.HORSE),
  sitsWithFish: () => withPets(Animal.FISH),
  sitsWithBirds: () => withPets(Animal.BIRD),
  sitsWithPoultry: () => withPets(Animal.POULTRY),
  sitsWithFarmAnimals: () => withPets(Animal.FARMANIMAL),
  sitsWithSmallPets: () => withPets(Animal.SMALLPET),
};

/** Whether the group has a query. Others only contain groups, belong to another search, or come from a newer server. */
export const hasGroupQuery = (id: string): id is ListingsRecommendation => Object.hasOwn(THEMES, id);

/** Undefined for an id without a query. */
export function createListingsGroupQuery(id: string, sitter: Sitter) {
  const theme = hasGroupQuery(id) && THEMES[id]?.(sitter);
  if (!theme) return undefined;
  const { sits, filters = [], sort = [] } = theme;
  // One `Assignments` holds both the shared and the group's conditions, because a second one would
  // replace the first. `sits` is spread last so that the group can override a shared field.
  return startQuery()
    .filter(new Assignments({ ...OPEN_SITS, dateFrom: toISODate(today()), ...sits }), ...filters)
    .sortAll(sort);
}
