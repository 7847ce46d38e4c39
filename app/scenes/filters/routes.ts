/*
 * Maps scene names to their components. The entries are functions, so a component is handed out
 * when its entry is called and not when the table is built.
 */
import type { SceneRoutes } from '../sceneRoutes';
import { SearchMap } from './map/SearchMap';
import { SearchListingsFilters } from './pages/SearchListingsFilters';
import { SearchProfilesFilters } from './pages/SearchProfilesFilters';
import { SearchPlace } from './SearchPlace';
import { SearchProfiles } from './SearchProfiles';

export const filtersRoutes: SceneRoutes<'filters'> = {
  SearchProfiles: () => SearchProfiles,
  SearchPlace: () => SearchPlace,
  SearchListingsFilters: () => SearchListingsFilters,
  SearchProfilesFilters: () => SearchProfilesFilters,
  SearchMap: () => SearchMap,
};
