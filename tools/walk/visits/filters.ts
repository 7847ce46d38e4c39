import type { Visits } from '../visit';

export const filtersVisits: Visits<'filters'> = {
  SearchProfiles: [{ as: 'owner' }],
  SearchPlace: [
    { as: 'sitter', params: () => ({ selectedTab: 'listings', searchType: 'default' }) },
    { as: 'owner', params: () => ({ selectedTab: 'sitters', searchType: 'default' }) },
  ],
  SearchListingsFilters: [{ as: 'sitter', params: () => ({ searchType: 'default' }) }],
  SearchProfilesFilters: [{ as: 'owner', params: () => ({ searchType: 'default' }) }],
  SearchMap: [
    {
      as: 'sitter',
      over: () => [{ scene: 'SearchListings', params: { forcedUpdate: true } }],
      params: () => ({ searchType: 'default' }),
    },
  ],
};
