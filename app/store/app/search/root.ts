import { combineReducers } from 'redux';
import { listings } from './listings';
import { places } from './places';
import { profiles } from './profiles';
import { listingsSearchCalls, profilesSearchCalls } from './searchCalls';

/** What each search is looking for. Its results stand in the `api` tree. */
export const search = combineReducers({
  places,
  listings,
  profiles,
  listingsSearchCalls,
  profilesSearchCalls,
});
