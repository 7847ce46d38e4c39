import { generateApiActions, unsent } from '../generateApiAction';

export const animals = generateApiActions({
  ...unsent({
    load: ['ANIMALS', 'LOAD', 'animals/'],
    loadBreeds: ['ANIMALS_BREEDS', 'LOAD', 'animals/:id:/breeds/'],
  }),
});
