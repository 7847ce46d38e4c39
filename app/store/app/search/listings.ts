import { actionsSettings, settings } from '../../../actions/actions';
import type { ApiAction } from '../../../actions/actionTypes';
import { DATE_OPTIONS, type ListingsFilters, type SitFilters } from '../../../model/search/storedFilters';
import type { SortEntry } from '../../../model/sorting';
import { createSlice, whenAny } from '../../slice';
import { type FiltersByType, updateBounds, updateFilters, updateLocation, withoutLoneDate } from './filters';

const { search } = actionsSettings.app;

export interface ListingsSearch extends ApiAction {
  data: { searchType: string; rawFilters?: { filters: ListingsFilters; sort?: readonly SortEntry[] } };
}

/** The flags that are on become the list that the filter scene edits. */
function foldDateOptions(assignments: SitFilters): SitFilters {
  const dateOptions = DATE_OPTIONS.filter((option) => assignments[option] === true);
  if (!dateOptions.length) return assignments;
  const folded = { ...assignments, dateOptions };
  for (const option of dateOptions) delete folded[option];
  return folded;
}

/** What each search of sits looks for: as last edited, or as last searched. */
export const initialState: FiltersByType<ListingsFilters> = {};

export const listings = createSlice(initialState, {
  ...whenAny(
    [search.updateSearchListingFilters.REQUEST, search.updateFavouriteListingFilters.REQUEST],
    updateFilters<ListingsFilters>,
  ),
  [search.updateSearchListingFiltersLocation.REQUEST]: updateLocation,
  [search.updateSearchListingFiltersGeoBounds.REQUEST]: updateBounds,
  [settings.search.loadListings.REQUEST]: (state, { data: { searchType, rawFilters } }: ListingsSearch) => {
    if (!rawFilters) return state;
    const { filters, sort } = rawFilters;
    const searched: ListingsFilters = {
      ...filters,
      assignments: foldDateOptions(withoutLoneDate(searchType, filters.assignments ?? {})),
      // No query carries these two.
      christmasFilter: state[searchType]?.christmasFilter,
      place: state[searchType]?.place,
    };
    return { ...state, [searchType]: sort ? { ...searched, sort } : searched };
  },
});
