import { lookUp } from '../../model/lookUp';
import type { Id } from '../../model/records/common';
import type { ServerListing } from '../../model/records/payloads';
import { DEFAULT_SEARCH_TYPE } from '../../model/search/searchTypes';
import type { ListingsFilters, ProfilesFilters } from '../../model/search/storedFilters';
import type { RootState } from '../../store/types';
import { assignmentsDateSortHelper } from '../dateSort';
import { noFields } from '../empty';
import { createSelector } from '../memoised';

/** The filters of a search for sits, or for sitters. */
export const getSearchListingsFilters = (
  state: RootState,
  searchType = DEFAULT_SEARCH_TYPE,
): Readonly<ListingsFilters> => lookUp(state.app.search.listings, searchType) ?? noFields;
export const getSearchProfilesFilters = (
  state: RootState,
  searchType = DEFAULT_SEARCH_TYPE,
): Readonly<ProfilesFilters> => lookUp(state.app.search.profiles, searchType) ?? noFields;

/** How many searches of the type were started, further pages included. */
export const getListingsSearchCalls = (state: RootState, searchType: string) =>
  lookUp(state.app.search.listingsSearchCalls, searchType) ?? 0;
export const getProfilesSearchCalls = (state: RootState, searchType: string) =>
  lookUp(state.app.search.profilesSearchCalls, searchType) ?? 0;

/** The place that the member chose last in a search tab. */
export const getLastPlaceSearched = (state: RootState, tab: string) =>
  lookUp(state.app.search.places, tab) ?? null;
export const getLastPlaceSearchedName = (state: RootState, tab: string) =>
  getLastPlaceSearched(state, tab)?.search ?? null;
export const getLastPlaceSearchedItem = (state: RootState, tab: string) =>
  getLastPlaceSearched(state, tab)?.item ?? null;

/** @public */
export const getSavedSearchFilters = (state: RootState) => state.api.search.savedSearchFilters;

/** The listing's past sits, sorted by start date, latest first. Null if the listing isn't in the store. */
export const getSearchListingPastAssignments = createSelector(
  [(state: RootState, listingId: Id) => lookUp(state.api.search.listing, listingId)],
  (listing) => (listing ? assignmentsDateSortHelper([...(listing.pastAssignments ?? [])]) : null),
);

/**
 * The first sit in the listing's `assignments`. Null as long as the normaliser sorts these into other lists, such as
 * `openAssignments`.
 */
export const getSearchListingAssignment = (state: RootState, listingId: Id) => {
  const listing: ServerListing | undefined = lookUp(state.api.search.listing, listingId);
  return listing?.assignments?.[0] ?? null;
};
/** @public */
export const getSearchListingFeedback = (state: RootState, listingId: Id) =>
  getSearchListingAssignment(state, listingId)?.feedback ?? null;
