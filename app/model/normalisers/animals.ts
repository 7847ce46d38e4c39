/*
 * Copies animal groups with each slug mapped to the app's key.
 */
import { animalMapping } from '../keywords';
import type { AnimalGroup } from '../records/common';

export const getAnimals = (animals: readonly AnimalGroup[]): AnimalGroup[] =>
  animals.map((animal) => ({ ...animal, slug: animalMapping(animal.slug) }));
