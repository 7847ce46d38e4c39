/*
 * Describes the visits to the search scenes: places, filters, the map and groups of profiles.
 * Scenes that show results have a search action run beforehand, and the action and the scene's
 * parameters carry the same searchType, which links the two.
 */
import { actions } from '../../../app/actions/actions';
import type { Visits } from '../visit';

const { search } = actions.app;
const searchType = 'default';
const own = () => ({ searchType });
/**
 * Built once on loading and shared by three visits, which works because it needs nothing from the
 * world.
 */
const searchSits = search.searchListings({ data: { searchType } });

/**
 * Uses the group for the variant, the search and the parameters alike, so these cannot drift
 * apart.
 */
const ofGroup = (group: string) => ({
  as: 'owner',
  variant: group,
  actionsBefore: [search.searchProfiles({ data: { searchType: group } })],
  params: () => ({ searchType: group }),
  sees: [/^\S+ United Kingdom$/],
});

export const filtersVisits: Visits<'filters'> = {
  SearchProfiles: [ofGroup('experiencedWithDogs'), ofGroup('profilesRecommendations')],
  SearchPlace: [
    {
      as: 'sitter',
      params: () => ({ selectedTab: 'listings', searchType }),
      sees: ['Anywhere', 'London, United Kingdom'],
    },
    {
      as: 'owner',
      params: () => ({ selectedTab: 'sitters', searchType }),
      // Types only the first letters and then expects the full place as a suggestion.
      async andThen(phone) {
        await phone.type('Search sitter by location', 'Bri');
        phone.sees('Bristol, United Kingdom');
      },
    },
  ],
  SearchListingsFilters: [
    {
      as: 'sitter',
      actionsBefore: [searchSits],
      params: own,
      sees: ['All pets', '1 day+'],
      async andThen(phone) {
        await phone.press('Dogs');
        await phone.press('From');
      },
    },
  ],
  SearchProfilesFilters: [{ as: 'owner', params: own, sees: ['Any pet', 'Minimum age'] }],
  SearchMap: [
    {
      as: 'sitter',
      variant: 'pins',
      actionsBefore: [searchSits],
      params: own,
      sees: [/ - \d\d \w{3} \d{4}/],
    },
    {
      as: 'sitter',
      variant: 'clusters',
      // The loop includes 100, so it makes 101 listings in one town, each with its own owner and
      // one sit over the same dates. That lifts the cluster's count to three digits. The pattern
      // below accepts 100 to 199, which leaves room for other listings counted in the same
      // cluster.
      given: ({ make }) => {
        for (let count = 0; count <= 100; count += 1) {
          make.sit(make.listing(make.owner({ name: `Ada Moss${count}` }), { town: 'York' }), {
            from: 10,
            to: 17,
          });
        }
      },
      actionsBefore: [searchSits],
      params: own,
      sees: [/^1\d\d$/],
    },
  ],
};
