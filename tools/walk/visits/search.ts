import type { Visits } from '../visit';

export const searchVisits: Visits<'search'> = {
  Search: [{ as: 'owner' }, { as: 'combined' }, { as: 'partial-sitter' }],
  SitterSearchListings: [{ as: 'sitter' }],
  Favourites: [{ as: 'owner' }, { as: 'sitter' }],
  FavouriteListingsFilters: [{ as: 'sitter' }],
  FavouriteProfilesFilters: [{ as: 'owner' }],
  SearchListings: [{ as: 'sitter', params: () => ({ forcedUpdate: true }) }],
  SavedSearch: [{ as: 'sitter' }],
};
