import type { KeyGenerator } from '../actionTypes';

/** For lists of which the filters choose a part: keeps each combination of data and filters apart. */
export const generateDataObjectKey: KeyGenerator = ({ data, filters }) =>
  `${JSON.stringify(data)}-${filters ? JSON.stringify(filters) : 'all'}`;
