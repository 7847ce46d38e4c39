import type { SearchTab } from './search';

export interface FiltersParams {
  SearchProfiles: {
    /** "default" unless given. */
    searchType?: string;
  };
  SearchPlace: {
    /** The tab that the place is for. */
    selectedTab: SearchTab;
    searchType: string;
  };
  SearchListingsFilters: { searchType: string };
  SearchProfilesFilters: { searchType: string };
  SearchMap: {
    searchType: string;
    /** Called on closing, if the member searched the map's area. */
    activateMapArea?: () => void;
  };
}
