import { notHereYet } from '../notHereYet';
import type { SceneRoutes } from '../sceneRoutes';
import { SavedSearch } from './SavedSearch';
import { Search } from './Search/Search';
import { SearchListings } from './SearchListings';
import { SitterSearchListings } from './SitterSearchListings/SitterSearchListings';

export const searchRoutes: SceneRoutes<'search'> = {
  ...notHereYet('search'),
  Search: () => Search,
  SitterSearchListings: () => SitterSearchListings,
  SearchListings: () => SearchListings,
  SavedSearch: () => SavedSearch,
};
