import type { SceneRoutes } from '../sceneRoutes';
import { FavouriteListingsFilters, FavouriteProfilesFilters } from './Favourites/FavouriteFilters';
import { Favourites } from './Favourites/Favourites';
import { SavedSearch } from './SavedSearch';
import { Search } from './Search/Search';
import { SearchListings } from './SearchListings';
import { SitterSearchListings } from './SitterSearchListings/SitterSearchListings';

export const searchRoutes: SceneRoutes<'search'> = {
  Search: () => Search,
  SitterSearchListings: () => SitterSearchListings,
  SearchListings: () => SearchListings,
  SavedSearch: () => SavedSearch,
  Favourites: () => Favourites,
  FavouriteListingsFilters: () => FavouriteListingsFilters,
  FavouriteProfilesFilters: () => FavouriteProfilesFilters,
};
