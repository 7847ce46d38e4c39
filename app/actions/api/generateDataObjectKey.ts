import type { KeyGenerator } from '../actionTypes';

/** Keeps the answers for each combination of data and filters apart. */
export const generateDataObjectKey: KeyGenerator = ({ data, filters }) =>
  `${JSON.stringify(data)}-${filters ? JSON.stringify(filters) : 'all'}`;
