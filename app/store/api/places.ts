/*
 * Keeps the list of countries, which each successful load replaces as a whole.
 */
import { actionsSettings, settings } from '../../actions/actions';
import type { ApiSuccess } from '../../actions/actionTypes';
import type { Country } from '../../model/records/common';
import { createSlice } from '../slice';

/** A logout keeps the countries. */
export const initialState: { countries: readonly Country[] } = { countries: [] };

export const places = createSlice(initialState, {
  [actionsSettings.app.logout.REQUEST]: (state) => state,
  // The default covers only undefined data, which empties the list.
  [settings.places.loadCountries.SUCCESS]: (state, { data = [] }: ApiSuccess<readonly Country[]>) => ({
    ...state,
    countries: data,
  }),
});
