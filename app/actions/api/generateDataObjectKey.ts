import type { KeyGenerator } from '../actionTypes';

/** For lists that can be filtered: each combination of data and filters has a status of its own. */
export const generateDataObjectKey: KeyGenerator = ({ data, filters }) =>
  `${JSON.stringify(data)}-${filters ? JSON.stringify(filters) : 'all'}`;
