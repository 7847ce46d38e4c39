import { combineReducers } from 'redux';
import { listings } from './listings';
import { places } from './places';
import { profiles } from './profiles';
import { listingsSearchCalls, profilesSearchCalls } from './searchCalls';

/** The filters of each search. The results are in the `api` tree. */
export const search = combineReducers({
  places,
  listings,
  profiles,
  listingsSearchCalls,
  profilesSearchCalls,
});
