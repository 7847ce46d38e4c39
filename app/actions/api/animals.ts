import { generateApiActions } from '../generateApiAction';

export const animals = generateApiActions({
  // The server offers these, and nothing sends them.
  load: ['ANIMALS', 'LOAD', 'animals/'],
  loadBreeds: ['ANIMALS_BREEDS', 'LOAD', 'animals/:id:/breeds/'],
});
