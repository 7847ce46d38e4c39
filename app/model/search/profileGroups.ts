/*
 * Builds the sitter searches behind the recommendation groups. The id of a group picks a function
 * from a table, which turns the owner's listings and year of birth into filters; these go into a
 * fresh query together with an order. Data that the owner lacks, such as a country, leaves its
 * filter out instead of failing.
 */
import { Animal } from '../enums';
import { uniqueArray } from '../lists';
import type { Listing } from '../records/listings';
import type { Filter } from './filters';
import { VERIFICATION_LEVELS } from './options';
import {
  Age,
  AnimalExperience,
  Photos,
  Preferences,
  References,
  Reviews,
  VerificationLevel,
} from './profileFilters';
import { LATEST_FIRST } from './profilesQuery';
import { startQuery } from './query';
import { PROFILES_RECOMMENDATION, type ProfilesRecommendation } from './searchTypes';

/** The data of the member that the queries of the groups use. The country is that of the first listing. */
interface Owner {
  listings: readonly Pick<Listing, 'animals' | 'location'>[];
  yearOfBirth?: number;
}

const YOUNGEST = 21;

const bestReviewed = new Reviews({ quantityMinimum: 1, ratingMinimum: 5 });
/**
 * Names every level of the enum, so a new level is included without a change here.
 */
const verified = new VerificationLevel(VERIFICATION_LEVELS.map(({ type }) => type));

const experiencedWith = (kind: string) => () => [new AnimalExperience([kind])];

/**
 * Merges the pets of all listings and drops repeats: dog, then cat and dog, gives dog and cat.
 */
const experiencedWithTheirPets = ({ listings }: Owner) =>
  new AnimalExperience(
    uniqueArray(listings.flatMap(({ animals }) => animals ?? []).flatMap(({ slug }) => slug ?? [])),
  );

function ofSimilarAge({ yearOfBirth }: Owner) {
  if (!yearOfBirth) return [];
  // Counts calendar years only, so before the birthday it is one more than the real age.
  const age = new Date().getFullYear() - yearOfBirth;
  // In 2026, a birth year of 2005 gives 21 to 26, because 16 is raised to the lower limit; 1982
  // gives 39 to 49.
  return [new Age({ minimum: Math.max(age - 5, YOUNGEST), maximum: age + 5 })];
}

function preferringTheirCountry({ listings }: Owner) {
  const country = listings[0]?.location?.countrySlug;
  return country ? [new Preferences({ countries: [country] })] : [];
}

const FILTERS: Partial<Record<ProfilesRecommendation, (owner: Owner) => Filter[]>> = {
  experiencedWithAnimals: (owner) => [bestReviewed, experiencedWithTheirPets(owner)],
  favouriteYourLocation: (owner) => [...preferringTheirCountry(owner), bestReviewed, verified, new Photos()],
  newWithReferences: () => [new Photos(), new References({ quantityMinimum: 1 }), verified],
  yourKindOfSitters: (owner) => [...ofSimilarAge(owner), experiencedWithTheirPets(owner)],

  experiencedWithDogs: experiencedWith(Animal.DOG),
  experiencedWithCats: experiencedWith(Animal.CAT),
  experiencedWithReptiles: experiencedWith(Animal.REPTILE),
  experiencedWithHorses: experiencedWith(Animal.HORSE),
  experiencedWithFish: experiencedWith(Animal.FISH),
  experiencedWithBirds: experiencedWith(Animal.BIRD),
  experiencedWithPoultry: experiencedWith(Animal.POULTRY),
  // The server expects these two with a hyphen here, unlike everywhere else.
  experiencedWithFarmAnimals: experiencedWith('farm-animal'),
  experiencedWithSmallPets: experiencedWith('small-pet'),
};

/** Undefined for an id without a query. */
export function createProfilesGroupQuery(id: string, owner: Owner) {
  // The own-key check keeps an id such as "constructor" from finding an inherited function. An
  // empty list of filters is truthy, so it still leads to a query.
  const filters = Object.hasOwn(FILTERS, id) && FILTERS[id as ProfilesRecommendation]?.(owner);
  if (!filters) return undefined;
  return startQuery()
    .filter(...filters)
    .sortAll(id === PROFILES_RECOMMENDATION.yourKindOfSitters ? [] : LATEST_FIRST);
}
