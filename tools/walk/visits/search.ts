import { actions } from '../../../app/actions/actions';
import type { Visits } from '../visit';

/** The search hub waits for the phone's location, which the app requests only some seconds after the sign-in. */
const located = [actions.app.getLocation()];

const A_SIT = 'Georgian terrace, cheerful spaniel';

export const searchVisits: Visits<'search'> = {
  Search: [
    { as: 'owner', actionsBefore: located, sees: ['Search sitter by location', /^\S+ United Kingdom$/] },
    { as: 'combined', actionsBefore: located, sees: [/sits worldwide accepting applications$/, A_SIT] },
    {
      as: 'combined',
      actionsBefore: located,
      variant: 'editing saved searches',
      given: ({ make, member }) => make.savedSearch(member('combined'), 'With a car', { carIncluded: true }),
      params: () => ({ focusedTab: 'saved' }),
      sees: ['With a car'],
      andThen: async (phone) => {
        await phone.press('Edit');
        phone.sees('Select all');
      },
    },
    { as: 'partial-sitter', actionsBefore: located, sees: [A_SIT, 'Get sitter membership'] },
    { as: 'partial-owner', actionsBefore: located, sees: ['Get pet parent membership'] },
  ],
  SitterSearchListings: [{ as: 'sitter', sees: ['FIND A HOUSE SIT', A_SIT] }],
  Favourites: [
    { as: 'owner', sees: [/^Hugo/], andThen: (phone) => phone.press('Saved your listing') },
    { as: 'sitter', sees: [/^Wooden machiya/] },
    { as: 'partial-sitter', sees: ['You haven’t saved any sits'] },
  ],
  FavouriteListingsFilters: [
    {
      as: 'sitter',
      scenesBelow: () => [{ scene: 'Favourites' }],
      sees: ['See filtered favourites (4)'],
      andThen: (phone) => phone.press('All'),
    },
  ],
  FavouriteProfilesFilters: [
    {
      as: 'owner',
      scenesBelow: () => [{ scene: 'Favourites' }],
      sees: ['See filtered favourites (3)'],
      andThen: (phone) => phone.press('Closest to my home'),
    },
  ],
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
    { as: 'sitter', variant: 'no group', sees: [A_SIT] },
  ],
  SavedSearch: [{ as: 'sitter', sees: ['Cats by the sea', /England, United Kingdom/] }],
};
