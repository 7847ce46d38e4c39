import type { ApiActionSettings } from '../actionTypes';

/**
 * A load that was asked before a change, and is answered after it, may hold what the member has changed as it was. A
 * change concerns every load whose address holds the first word of its own, or of its `thing`: "owner", "favourites".
 */
const successes = new Map<string, number>();

export function noteChange({ verb, silent, endpoint, thing = endpoint }: ApiActionSettings) {
  const word = /^\/(?:api\/v\d\/)?([^/]+)/.exec(thing)?.[1];
  if (word && verb !== 'GET' && !silent) successes.set(word, (successes.get(word) ?? 0) + 1);
}

/** Grows with each success of a change that concerns the load. */
export const countChanges = ({ endpoint }: ApiActionSettings) =>
  endpoint.split('/').reduce((count, word) => count + (successes.get(word) ?? 0), 0);
