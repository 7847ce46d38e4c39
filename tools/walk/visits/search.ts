import type { Visits } from '../visit';

const A_SIT = 'Georgian terrace with a cheerful spaniel';

export const searchVisits: Visits<'search'> = {
  Search: [
    { as: 'owner', sees: ['Search sitter by location', 'Nora & Emil'] },
    { as: 'combined', sees: [/sits worldwide accepting applications$/, A_SIT] },
    {
      as: 'combined',
      variant: 'editing saved searches',
      given: ({ make, member }) => make.savedSearch(member('combined'), 'With a car', { carIncluded: true }),
      params: () => ({ focusedTab: 'saved' }),
      sees: ['With a car'],
      andThen: async (phone) => {
        await phone.press('Edit');
        phone.sees('Select all');
      },
    },
    { as: 'partial-sitter', sees: [A_SIT, 'Get sitter membership'] },
    { as: 'partial-owner', sees: ['Get pet parent membership'] },
  ],
  SitterSearchListings: [{ as: 'sitter', sees: ['FIND A HOUSE SIT', A_SIT] }],
  Favourites: [{ as: 'owner' }, { as: 'sitter' }],
  FavouriteListingsFilters: [{ as: 'sitter' }],
  FavouriteProfilesFilters: [{ as: 'owner' }],
  SearchListings: [
    {
      as: 'sitter',
      params: () => ({ searchType: 'notificationFilters', forcedUpdate: true }),
      sees: ['Search location', A_SIT],
    },
    {
      as: 'sitter',
      variant: 'a saved search',
      params: () => ({ searchType: 'savedSearch', title: 'Anywhere at all', forcedUpdate: true }),
      sees: ['Anywhere at all', A_SIT],
    },
    { as: 'sitter', variant: 'no group', sees: ['No search results this time, sorry!'] },
  ],
  SavedSearch: [{ as: 'sitter', sees: ['Cats by the sea', /England, United Kingdom/] }],
};
