import type { KeyGenerator } from '../actionTypes';

/** Keeps listing searches of different types apart, whatever their ids. */
export const generateSearchListingObjectKey: KeyGenerator = ({ filters }, _settings, defaultKey) => {
  const { searchType = 'default' } = (filters ?? {}) as { searchType?: unknown };
  return searchType === 'default' ? defaultKey : searchType;
};
