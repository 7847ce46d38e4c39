import { DEFAULT_SEARCH_TYPE } from '../../model/search/searchTypes';
import type { KeyGenerator } from '../actionTypes';

/** Keeps listing searches of different types apart, whatever their ids. */
export const generateSearchListingObjectKey: KeyGenerator = ({ filters }, _settings, defaultKey) => {
  const { searchType = DEFAULT_SEARCH_TYPE } = (filters ?? {}) as { searchType?: unknown };
  return searchType === DEFAULT_SEARCH_TYPE ? defaultKey : searchType;
};
