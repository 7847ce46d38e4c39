import { generateApiActions } from '../generateApiAction';

export const places = generateApiActions({
  loadCountries: ['PLACES_COUNTRIES', 'LOAD', 'places/countries/', { answers: 'bare list' }],
});
