import { generateApiActions } from '../generateApiAction';

export const places = generateApiActions({
  // The server offers these, and nothing sends them.
  loadCountries: ['PLACES_COUNTRIES', 'LOAD', 'places/countries/', { answers: 'bare list' }],
});
