import { DEFAULT_SEARCH_TYPE } from '../../model/search/searchTypes';
import type { KeyGenerator } from '../actionTypes';

/** Each type of listing search has a status of its own, whatever its id. */
export const generateSearchListingObjectKey: KeyGenerator = ({ filters }, _settings, defaultKey) => {
  const { searchType = DEFAULT_SEARCH_TYPE } = (filters ?? {}) as { searchType?: unknown };
  return searchType === DEFAULT_SEARCH_TYPE ? defaultKey : searchType;
};
