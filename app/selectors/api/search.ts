/*
 * Reads search results, favourites, places and sitemap entries from the `search` slice. Listings
 * and profiles are stored by id and the result lists refer to them by id, so the list selectors
 * join the two with `lookUpAll`. Results, totals, facets and places are kept per search type, and
 * a call without one falls back to `DEFAULT_SEARCH_TYPE`. Where nothing is loaded, many of the
 * selectors give a shared empty value instead of undefined.
 */
import { lookUp, lookUpAll } from '../../model/lookUp';
import type { Id } from '../../model/records/common';
import type { Listing } from '../../model/records/listings';
import type { Profile } from '../../model/records/profiles';
import { DEFAULT_SEARCH_TYPE } from '../../model/search/searchTypes';
import type { Facets, ResultList } from '../../store/api/search/entries';
import type { RootState } from '../../store/types';
import { assignmentsDateSortHelper } from '../dateSort';
import { noFields, noItems } from '../empty';
import { createSelector } from '../memoised';
import { orderBySentAtMostToLeastRecent } from '../profileRules';

/**
 * These constants are shared on purpose: a new `{}` on each call would look like a change to
 * anything that compares results by reference.
 */
const noListing: Partial<Listing> = noFields;
const noProfile: Partial<Profile> = noFields;
const noFacets: Facets = noFields;

export const getSearchListing = (state: RootState, listingId: Id) =>
  lookUp(state.api.search.listing, listingId) ?? noListing;
/**
 * Gives the same empty list for a listing that isn't loaded and for one without `pets`, so the
 * result can't tell the two apart.
 */
export const getSearchListingPets = (state: RootState, listingId: Id) =>
  getSearchListing(state, listingId).pets ?? noItems;
export const getSearchProfile = (state: RootState, profileId: Id) =>
  lookUp(state.api.search.profile, profileId) ?? noProfile;

/**
 * The default also applies if a caller passes `undefined` explicitly, which is why the selectors
 * below can hand on their optional `searchType` unchecked. Undefined if there is no entry for that
 * type.
 */
const getListingsEntry = (state: RootState, searchType = DEFAULT_SEARCH_TYPE) =>
  lookUp(state.api.search.listings, searchType);
const getProfilesEntry = (state: RootState, searchType = DEFAULT_SEARCH_TYPE) =>
  lookUp(state.api.search.profiles, searchType);

/**
 * The inputs must stay in the order in which `lookUpAll` takes its arguments: the records first,
 * then the ids. A change to either of them, such as a listing that is loaded again, calls for a
 * new result.
 */
export const getSearchListings = createSelector(
  [
    (state) => state.api.search.listing,
    (state: RootState, searchType?: string) => getListingsEntry(state, searchType)?.results ?? noItems,
  ],
  lookUpAll,
);
/**
 * 0 may mean that the search found nothing or that it has no entry yet.
 */
export const getSearchListingsTotal = (state: RootState, searchType?: string) =>
  getListingsEntry(state, searchType)?.total ?? 0;
export const getSearchListingsFacets = (state: RootState, searchType?: string) =>
  getListingsEntry(state, searchType)?.facets ?? noFacets;

export const getSearchProfiles = createSelector(
  [
    (state) => state.api.search.profile,
    (state: RootState, searchType?: string) => getProfilesEntry(state, searchType)?.results ?? noItems,
  ],
  lookUpAll,
);
/** @public */
export const getSearchProfilesTotal = (state: RootState, searchType?: string) =>
  getProfilesEntry(state, searchType)?.total ?? 0;
/** @public */
export const getSearchProfilesFacets = (state: RootState, searchType?: string) =>
  getProfilesEntry(state, searchType)?.facets ?? noFacets;

/** Reviews of a sitter's past sits, followed by references, each sorted by date, latest first. */
export const getSearchProfileReviewsAndReferences = createSelector(
  [getSearchProfile],
  ({ pastAssignments, references }) => [
    ...assignmentsDateSortHelper((pastAssignments ?? []).filter(({ review }) => review)),
    ...(references ?? []).filter(({ reference }) => reference).sort(orderBySentAtMostToLeastRecent),
  ],
);

/** A sitter's favourite listings. */
export const getSearchListingsFavourites = createSelector(
  [(state) => state.api.search.listing, (state) => state.api.search.favourites.listings.results],
  lookUpAll,
);
/** An owner's favourite sitters. */
export const getSearchProfilesFavourites = createSelector(
  [(state) => state.api.search.profile, (state) => state.api.search.favourites.profiles.results],
  lookUpAll,
);
/** The sitters who have the owner's listing among their favourites. */
export const getSearchProfilesFavouritedYou = createSelector(
  [(state) => state.api.search.profile, (state) => state.api.search.favouritedYou.results],
  lookUpAll,
);

/** @public */
export const getSearchProfilesFavouritedYouTotal = (state: RootState) => state.api.search.favouritedYou.total;

/** The number of favourites that match the filters. Undefined until the server has replied to the latest filters. */
const totalOf = ({ total, isOutdated }: ResultList) => (isOutdated ? undefined : total);
/**
 * Unlike `getSearchListingsTotal`, this doesn't turn a missing number into 0, so callers must
 * handle undefined while the list is outdated.
 */
export const getSearchListingsFavouritesTotal = (state: RootState) =>
  totalOf(state.api.search.favourites.listings);
export const getSearchProfilesFavouritesTotal = (state: RootState) =>
  totalOf(state.api.search.favourites.profiles);

export const getSearchPlaces = (state: RootState, searchType = DEFAULT_SEARCH_TYPE) =>
  lookUp(state.api.search.places, searchType) ?? noItems;
/** @public */
export const getSearchCountries = (state: RootState) => state.api.search.countries;

/**
 * An entry holds `pages` next to its levels, and each level holds its locations by page. The
 * selectors below turn whatever is missing on that path into false.
 */
const getSitemap = (state: RootState, type: string) => lookUp(state.api.search.sitemap, type);
/** @public */
export const getSitemapPages = (state: RootState, type: string) => getSitemap(state, type)?.pages ?? false;
/** @public */
export const getSitemapLocations = (state: RootState, type: string, level: string, page: Id) =>
  (getSitemap(state, type)?.[level] as Readonly<Record<Id, unknown>> | undefined)?.[page] ?? false;

/** These selectors are also available under `selectors.app`. */
export { getSavedSearchFilters, getSearchListingsFilters, getSearchProfilesFilters } from '../app/search';
