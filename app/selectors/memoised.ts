import { createSelectorCreator, weakMapMemoize } from 'reselect';
import type { RootState } from '../store/types';
import { noItems } from './empty';

/**
 * Any change of a slice makes its lists anew. One that holds the same records again stays the list that it was: each is
 * found again by its first record, since many rows ask one selector for lists of their own.
 */
function memoiseWithLists<Make extends (...inputs: never[]) => unknown>(make: Make) {
  const lists = new WeakMap<object, readonly unknown[]>();
  const keepList = (made: unknown) => {
    if (!Array.isArray(made)) return made;
    if (made.length === 0) return noItems;
    // A caller that sorts the list itself would sort it for all the others: it is told while it is being written.
    if (process.env.NODE_ENV !== 'production') Object.freeze(made);
    const [first]: unknown[] = made;
    if (typeof first !== 'object' || !first) return made;
    const previous = lists.get(first);
    if (previous?.length === made.length && previous.every((record, index) => record === made[index]))
      return previous;
    lists.set(first, made);
    return made;
  };
  return weakMapMemoize(((...inputs) => keepList(make(...inputs))) as Make);
}

/**
 * For every selector that makes something new. Results are held weakly by the stored objects that they come from, so a
 * hundred rows may ask for a hundred ids, and what the store lets go is forgotten. Two rules keep it so: inputs only
 * read the store, and those that give an object stand before those that give an id or a day.
 */
export const createSelector = createSelectorCreator(memoiseWithLists).withTypes<RootState>();

/** The same for a function of stored records. */
export { weakMapMemoize as memoised } from 'reselect';

type FlagsByName<Name extends string> = Readonly<Record<Name, boolean>>;

const parseFlags = weakMapMemoize((text: string): FlagsByName<string> => JSON.parse(text), { maxSize: 500 });

/** One record for equal answers, whoever asks, so that a scene draws again only when an answer changes. */
export const reuseEqualFlags = <Name extends string>(flags: readonly (readonly [Name, boolean])[]) =>
  parseFlags(JSON.stringify(Object.fromEntries(flags))) as FlagsByName<Name>;
