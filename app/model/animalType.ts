import { Animal } from './enums';

const WRITTEN_FORMS: Record<Animal, readonly string[]> = {
  [Animal.CAT]: ['cat', 'cats'],
  [Animal.DOG]: ['dog', 'dogs'],
  [Animal.REPTILE]: ['reptile', 'reptiles'],
  [Animal.HORSE]: ['horse', 'horses'],
  [Animal.FISH]: ['fish'],
  [Animal.POULTRY]: ['poultry'],
  [Animal.FARMANIMAL]: ['farmanimal', 'farm animal', 'farm animals', 'farm', 'livestock'],
  [Animal.BIRD]: ['bird', 'birds'],
  [Animal.SMALLPET]: [
    'smallpet',
    'smallpets',
    'small pet',
    'small pets',
    'small-pet',
    'small-pets',
    'small-animal',
    'small-animals',
  ],
};

const kinds = new Map(
  Object.entries(WRITTEN_FORMS).flatMap(([kind, forms]) => forms.map((form) => [form, kind] as const)),
);

/** The kind of animal for any of its spellings. An unknown name is returned unchanged. */
export function getAnimalType(name: string): string;
export function getAnimalType(name: string | undefined): string | undefined;
export function getAnimalType(name: string | undefined) {
  return (name && kinds.get(name.toLowerCase())) || name;
}
