import type { RootState } from '../../store/types';

/** @public */
export const getCountries = (state: RootState) => state.api.places.countries;
