import { actionsSettings } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import type { LastPlace } from '../../../model/search/storedFilters';
import { createSlice } from '../../slice';

/** Empty values for the divisions of a country. The place search may return those of its capital. */
const noDivisions = Object.fromEntries(
  [1, 2, 3, 4].flatMap((level) => ['Code', 'Name', 'Slug'].map((field) => [`admin${level}${field}`, ''])),
);

/** The last place of each search tab. */
export const initialState: Readonly<Record<string, LastPlace>> = {};

export const places = createSlice(initialState, {
  [actionsSettings.app.search.updateLastPlaceSearched.REQUEST]: (
    state,
    { data: { searchType, search, item, distance } }: AppAction<LastPlace & { searchType: string }>,
  ) => {
    const isCountry = typeof item === 'object' && item?.featureCode === 'PCLI';
    const place = { search, item: isCountry ? { ...item, ...noDivisions } : item, distance };
    return { ...state, [searchType]: place };
  },
});
