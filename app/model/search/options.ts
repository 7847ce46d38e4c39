import { textFor } from '../../texts/textFor';
import { Animal, HomeType, LocalAttraction, VerificationLevel } from '../enums';
import type { DateOption } from './storedFilters';

/** Glyphs of the icon font. */
export const ANIMAL_TO_ICON = {
  [Animal.DOG]: 'dog',
  [Animal.CAT]: 'cat',
  [Animal.BIRD]: 'bird',
  [Animal.FISH]: 'fish',
  [Animal.REPTILE]: 'lizard',
  [Animal.SMALLPET]: 'smallPets',
  [Animal.FARMANIMAL]: 'farm',
  [Animal.POULTRY]: 'poultry',
  [Animal.HORSE]: 'horse',
} as const satisfies Record<Animal, string>;

/** The icon for a kind of animal. It is a paw for kinds that the app doesn't know. */
export const animalIcon = (kind: string | undefined) => textFor(ANIMAL_TO_ICON, kind) ?? 'paw';

/**
 * The kinds of pets, in the order of every pet picker. The texts table has the labels of all options in this file,
 * under their `type`.
 */
export const PETS = [
  Animal.DOG,
  Animal.CAT,
  Animal.REPTILE,
  Animal.HORSE,
  Animal.FISH,
  Animal.BIRD,
  Animal.POULTRY,
  Animal.FARMANIMAL,
  Animal.SMALLPET,
].map((type) => ({ type, icon: ANIMAL_TO_ICON[type] }));

export const LOCAL_ATTRACTIONS = [
  { type: LocalAttraction.BEACH, icon: 'beach', selectedIcon: 'beach-invert' },
  { type: LocalAttraction.CITY, icon: 'city', selectedIcon: 'city-invert' },
  { type: LocalAttraction.COUNTRYSIDE, icon: 'countryside', selectedIcon: 'countryside-invert' },
  { type: LocalAttraction.MOUNTAIN, icon: 'mountain', selectedIcon: 'mountain-invert' },
] as const;

/** Each `type` is also the field of the stored filters that the option sets. */
export const HOME_FILTERS = [
  { type: 'familyFriendly' },
  { type: 'wifiAvailable' },
  { type: 'disabledAccess' },
  { type: 'carIncluded' },
] as const;

export const HOME_TYPES = [{ type: HomeType.HOUSE }, { type: HomeType.APARTMENT }] as const;

/** None at present: the filter page then shows no such options. */
export const DATE_OPTIONS: readonly { type: DateOption }[] = [];

export const TRUST_AND_SAFETIES = [{ type: 'memberReviews' }, { type: 'houseSittingExperience' }] as const;

/** Null means no limit. */
export const AGE_FROM_OPTIONS = [null, '25', '35', '45', '55', '65+'] as const;
export const AGE_TO_OPTIONS = [null, '24', '34', '44', '54', '64'] as const;

export const PROFILE_FILTERS = [{ type: 'familyFriendly' }, { type: 'travellingWithPartner' }] as const;

export const VERIFICATION_LEVELS = Object.values(VerificationLevel).map((type) => ({ type }));

export const RESULTS_PER_PAGE = 100;

/**
 * The GeoNames feature codes of the places that a place search by text finds: countries and their parts, administrative
 * divisions, and towns.
 */
export const DEFAULT_FEATURE_CODES = [
  'PCLI',
  'PCL',
  'PCLS',
  'PCLD',
  'PCLIX',
  'ADM1',
  'ADM2',
  'ADM3',
  'ADM4',
  'ADMD',
  'PPLC',
  'PPL',
  'PPLA',
  'PPLA2',
  'PPLA3',
  'PPLA4',
  'PCLF',
] as const;
