import { invalid } from './errorReply';

const wholeNumber = (query: URLSearchParams, name: string, fallback: number): number => {
  const given = query.get(name);
  if (!given) return fallback;
  if (!/^[1-9]\d{0,3}$/.test(given)) throw invalid(name, 'A valid integer is required.');
  return Number(given);
};

/**
 * One page of a list, after the record in `starting_after`. `records` also has those that are no longer `listed`, so a cursor
 * stays valid if its record has been archived meanwhile.
 */
export const pageOf = <T extends { id: string }>(
  records: T[],
  query: URLSearchParams,
  { size = 25, listed = () => true }: { size?: number; listed?: (record: T) => boolean } = {},
) => {
  const limit = wholeNumber(query, 'limit', size);
  const cursor = query.get('starting_after');
  const position = cursor ? records.findIndex(({ id }) => id === cursor) : -1;
  if (cursor && position < 0) throw invalid('starting_after', 'Invalid cursor.');
  const rest = records.slice(position + 1).filter(listed);
  return {
    results: rest.slice(0, limit),
    hasMore: rest.length > limit,
    count: records.filter(listed).length,
  };
};
