import { combineReducers } from 'redux';
import { listings, profiles } from './entries';
import { favouritedYou, favourites } from './favourites';
import { countries, facets, places } from './places';
import { listing, profile } from './records';
import { savedSearchFilters } from './savedSearchFilters';
import { sitemap } from './sitemap';

/** What the member's searches brought back. What they looked for stands in the `app` tree. */
export const search = combineReducers({
  countries,
  listing,
  listings,
  profile,
  profiles,
  facets,
  places,
  favourites,
  favouritedYou,
  savedSearchFilters,
  sitemap,
});
