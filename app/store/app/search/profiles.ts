import { actionsSettings, settings } from '../../../actions/actions';
import type { ApiAction } from '../../../actions/actionTypes';
import type { ProfilesFilters } from '../../../model/search/storedFilters';
import type { SortEntry } from '../../../model/sorting';
import { createSlice, whenAny } from '../../slice';
import {
  type FiltersByType,
  type FilterUpdate,
  updateFilters,
  updateLocation,
  withoutLoneDate,
} from './filters';

const { search } = actionsSettings.app;

/** Filter of the query → its option in the filter scene. A filter that is an empty object counts as set. */
const TRUST_AND_SAFETIES = {
  reviews: 'memberReviews',
  verificationLevel: 'verifications',
  hasExperience: 'houseSittingExperience',
};
const PROFILE_FILTERS = {
  travellingWithChildren: 'familyFriendly',
  travellingWithPartner: 'travellingWithPartner',
};

type QueryFilters = ProfilesFilters & {
  [Name in keyof (typeof TRUST_AND_SAFETIES & typeof PROFILE_FILTERS)]?: unknown;
};

export interface ProfilesSearch extends ApiAction {
  data: { searchType: string; rawFilters?: { filters: QueryFilters; sort?: readonly SortEntry[] } };
}

/** Removes the table's filters from `filters`, and returns their options. */
function takeOptions(filters: QueryFilters, table: Readonly<Partial<Record<keyof QueryFilters, string>>>) {
  const found = (Object.keys(table) as (keyof QueryFilters)[]).filter((name) => filters[name]);
  for (const name of found) delete filters[name];
  return found.map((name) => table[name]) as string[];
}

/** The filters of each search for sitters, as they were last edited or sent. */
export const initialState: FiltersByType<ProfilesFilters> = {};

export const profiles = createSlice(initialState, {
  ...whenAny(
    [search.updateSearchProfilesFilters.REQUEST, search.updateFavouriteProfilesFilters.REQUEST],
    (state: typeof initialState, action: FilterUpdate<ProfilesFilters>) =>
      updateFilters(state, { ...action, data: { ...action.data, overridePlaceFilters: false } }),
  ),
  [search.updateSearchProfilesFiltersLocation.REQUEST]: updateLocation,
  [settings.search.loadProfiles.REQUEST]: (state, { data: { searchType, rawFilters } }: ProfilesSearch) => {
    if (!rawFilters) return state;
    const searched = { ...rawFilters.filters };
    searched.availability = withoutLoneDate(searchType, searched.availability ?? {});
    if (rawFilters.sort) searched.sort = rawFilters.sort;
    const trustAndSafeties = takeOptions(searched, TRUST_AND_SAFETIES);
    if (trustAndSafeties.length) searched.trustAndSafeties = trustAndSafeties;
    const profileFilters = takeOptions(searched, PROFILE_FILTERS);
    if (profileFilters.length) searched.profileFilters = profileFilters;
    return { ...state, [searchType]: searched };
  },
});
