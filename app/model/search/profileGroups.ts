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

/** What the groups know of the member. The first listing names the country. */
interface Owner {
  listings: readonly Pick<Listing, 'animals' | 'location'>[];
  yearOfBirth?: number;
}

const YOUNGEST = 21;

const bestReviewed = new Reviews({ quantityMinimum: 1, ratingMinimum: 5 });
const verified = new VerificationLevel(VERIFICATION_LEVELS.map(({ type }) => type));

const knowing = (kind: string) => () => [new AnimalExperience([kind])];

const knowingTheirPets = ({ listings }: Owner) =>
  new AnimalExperience(
    uniqueArray(listings.flatMap(({ animals }) => animals ?? []).flatMap(({ slug }) => slug ?? [])),
  );

function ofTheirAge({ yearOfBirth }: Owner) {
  if (!yearOfBirth) return [];
  const age = new Date().getFullYear() - yearOfBirth;
  return [new Age({ minimum: Math.max(age - 5, YOUNGEST), maximum: age + 5 })];
}

function drawnToTheirCountry({ listings }: Owner) {
  const country = listings[0]?.location?.countrySlug;
  return country ? [new Preferences({ countries: [country] })] : [];
}

const FILTERS: Partial<Record<ProfilesRecommendation, (owner: Owner) => Filter[]>> = {
  experiencedWithAnimals: (owner) => [bestReviewed, knowingTheirPets(owner)],
  favouriteYourLocation: (owner) => [...drawnToTheirCountry(owner), bestReviewed, verified, new Photos()],
  newWithReferences: () => [new Photos(), new References({ quantityMinimum: 1 }), verified],
  yourKindOfSitters: (owner) => [...ofTheirAge(owner), knowingTheirPets(owner)],

  experiencedWithDogs: knowing(Animal.DOG),
  experiencedWithCats: knowing(Animal.CAT),
  experiencedWithReptiles: knowing(Animal.REPTILE),
  experiencedWithHorses: knowing(Animal.HORSE),
  experiencedWithFish: knowing(Animal.FISH),
  experiencedWithBirds: knowing(Animal.BIRD),
  experiencedWithPoultry: knowing(Animal.POULTRY),
  // These two go with a hyphen, unlike everywhere else.
  experiencedWithFarmAnimals: knowing('farm-animal'),
  experiencedWithSmallPets: knowing('small-pet'),
};

/** Nothing for an id that has no query of its own. */
export function createProfilesGroupQuery(id: string, owner: Owner) {
  const filters = Object.hasOwn(FILTERS, id) && FILTERS[id as ProfilesRecommendation]?.(owner);
  if (!filters) return undefined;
  return startQuery()
    .filter(...filters)
    .sortAll(id === PROFILES_RECOMMENDATION.yourKindOfSitters ? [] : LATEST_FIRST);
}
