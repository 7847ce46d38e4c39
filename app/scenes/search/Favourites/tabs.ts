import { actions } from '../../../actions/actions';
import type { Page } from '../../../actions/app/search';
import { EVENT_TYPES } from '../../../model/analytics/events';
import type { PlanTier } from '../../../model/enums';
import { isHigherTier, type MembershipFlags } from '../../../model/membership';
import { FAVOURITE_SEARCH_TYPE } from '../../../model/search/searchTypes';
import { lists } from '../../../selectors/lists';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';

const { app, api } = actions;
const { title, text } = texts;

const favourites = { data: { id: FAVOURITE_SEARCH_TYPE } };

/** The first two keys name the side of the member: a sitter saves sits, an owner saves sitters. */
export const TABS = {
  sitter: {
    getFavourites: selectors.getSearchListingsFavourites,
    list: lists.favouriteListings,
    createLoad: (data: Page) => app.search.searchFavouriteListings({ data, forceReload: true }),
    load: api.search.loadListingsFavourites(favourites),
    filtersScene: 'FavouriteListingsFilters',
    cardScene: 'SitterOwnerListing',
    cardEvent: EVENT_TYPES.VIEWED_FAVOURITE_LISTING,
    tapDescription: 'favourites tab listings',
    empty: { title: title.emptyFavouritesSits, message: text.emptyFavouritesSits },
  },
  owner: {
    getFavourites: selectors.getSearchProfilesFavourites,
    list: lists.favouriteProfiles,
    createLoad: (data: Page) => app.search.searchFavouriteProfiles({ data, forceReload: true }),
    load: api.search.loadProfilesFavourites(favourites),
    filtersScene: 'FavouriteProfilesFilters',
    cardScene: 'OwnerSitterProfile',
    cardEvent: EVENT_TYPES.VIEWED_FAVOURITE_PROFILE,
    tapDescription: 'favourites tab sitters',
    empty: { title: title.emptyFavouritesSitters, message: text.emptyFavouritesSitters },
  },
  savedYourListing: {
    getFavourites: selectors.getSearchProfilesFavouritedYou,
    list: lists.favouritedYou,
    createLoad: (data: Page) => app.search.searchSavedYourListingProfiles({ data }),
    load: api.search.loadProfilesFavouritedYou(),
    filtersScene: null,
    cardScene: 'OwnerSitterProfile',
    cardEvent: EVENT_TYPES.VIEWED_FAVOURITE_SAVED_YOUR_LISTING_PROFILE,
    tapDescription: 'favourites tab saved your listing',
    empty: { title: title.emptyFavouritesSavedYourListing, message: text.emptyFavouritesSavedYourListing },
  },
} as const;

export type FavouritesTab = keyof typeof TABS;

export const FIRST_PAGE = { page: 1 };

/** In the order shown. */
export function getAvailableTabs(
  { isOwner, isSitter }: MembershipFlags,
  tier?: PlanTier | null,
): FavouritesTab[] {
  if (!isOwner) return ['sitter'];
  const ownTabs: FavouritesTab[] = isSitter ? ['sitter', 'owner'] : ['owner'];
  return isHigherTier(tier) ? [...ownTabs, 'savedYourListing'] : ownTabs;
}
