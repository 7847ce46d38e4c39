import { combineReducers } from 'redux';
import { listings, profiles } from './entries';
import { favouritedYou, favourites } from './favourites';
import { countries, facets, places } from './places';
import { listing, profile } from './records';
import { savedSearchFilters } from './savedSearchFilters';
import { sitemap } from './sitemap';

/** The results of the member's searches. Their filters are in the `app` tree. */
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
