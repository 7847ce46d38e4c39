import type { RootState } from '../../store/types';

export const getCountries = (state: RootState) => state.api.places.countries;
