import { actions } from '../../../actions/actions';
import type { MembershipFlags } from '../../../model/membership';
import type { SearchTab } from '../../../model/navigation/params/search';
import { MAIN_SEARCH } from '../results/useMainSearch';
import { loadSavedSearches } from '../saved/SavedSearches';

/** In the order shown. */
export function getAvailableTabs({ isSitter, isPartialMember }: MembershipFlags): readonly SearchTab[] {
  if (!isSitter) return ['sitters', 'listings'];
  return isPartialMember ? ['listings', 'sitters'] : ['listings', 'sitters', 'saved'];
}

const firstPage = { forceReload: true, data: { id: MAIN_SEARCH, searchType: MAIN_SEARCH } };

/** What loads each tab from its beginning. */
export const LOADS = {
  listings: () => actions.app.search.searchListings(firstPage),
  sitters: () => actions.app.search.searchProfiles(firstPage),
  saved: loadSavedSearches,
} satisfies Record<SearchTab, unknown>;
