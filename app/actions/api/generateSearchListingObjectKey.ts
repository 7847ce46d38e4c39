import { DEFAULT_SEARCH_TYPE } from '../../model/search/searchTypes';
import type { KeyGenerator } from '../actionTypes';

/**
 * A `searchType` in the filters takes precedence over the id. The app never sends one there, so in the app the id alone
 * decides.
 */
export const generateSearchListingObjectKey: KeyGenerator = ({ filters }, _settings, defaultKey) => {
  const { searchType = DEFAULT_SEARCH_TYPE } = (filters ?? {}) as { searchType?: unknown };
  return searchType === DEFAULT_SEARCH_TYPE ? defaultKey : searchType;
};
