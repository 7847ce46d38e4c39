import { generateApiActions, unsent } from '../generateApiAction';

export const places = generateApiActions({
  ...unsent({
    loadCountries: ['PLACES_COUNTRIES', 'LOAD', 'places/countries/', { answers: 'bare list' }],
  }),
});
