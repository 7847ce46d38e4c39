import { actionsSettings, settings } from '../../../actions/actions';
import type { ApiAction } from '../../../actions/actionTypes';
import {
  DATE_OPTION_NAMES,
  type ListingsFilters,
  type SitFilters,
} from '../../../model/search/storedFilters';
import type { SortEntry } from '../../../model/sorting';
import { createSlice, whenAny } from '../../slice';
import { type FiltersByType, updateBounds, updateFilters, updateLocation, withoutLoneDate } from './filters';

const { search } = actionsSettings.app;

export interface ListingsSearch extends ApiAction {
  data: { searchType: string; rawFilters?: { filters: ListingsFilters; sort?: readonly SortEntry[] } };
}

/** Moves the date options that are true into the list `dateOptions`, which the filter scene edits. */
function foldDateOptions(assignments: SitFilters): SitFilters {
  const dateOptions = DATE_OPTION_NAMES.filter((option) => assignments[option] === true);
  if (!dateOptions.length) return assignments;
  const folded = { ...assignments, dateOptions };
  for (const option of dateOptions) delete folded[option];
  return folded;
}

/** The filters of each search for sits, as they were last edited or sent. */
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
      // The query lacks these two, so they stay as they are.
      christmasFilter: state[searchType]?.christmasFilter,
      place: state[searchType]?.place,
    };
    return { ...state, [searchType]: sort ? { ...searched, sort } : searched };
  },
});
