import { generateApiActions, unusedRows } from '../generateApiAction';

export const places = generateApiActions({
  ...unusedRows({
    loadCountries: ['PLACES_COUNTRIES', 'LOAD', 'places/countries/', { replyKind: 'bare list' }],
  }),
});
