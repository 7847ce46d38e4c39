import { generateApiActions } from '../generateApiAction';

export const animals = generateApiActions({
  load: ['ANIMALS', 'LOAD', 'animals/'],
  loadBreeds: ['ANIMALS_BREEDS', 'LOAD', 'animals/:id:/breeds/'],
});
