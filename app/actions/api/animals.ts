import { generateApiActions, unusedRows } from '../generateApiAction';

export const animals = generateApiActions({
  ...unusedRows({
    load: ['ANIMALS', 'LOAD', 'animals/'],
    loadBreeds: ['ANIMALS_BREEDS', 'LOAD', 'animals/:id:/breeds/'],
  }),
});
