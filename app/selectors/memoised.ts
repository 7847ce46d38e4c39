import { createSelectorCreator, weakMapMemoize } from 'reselect';
import type { RootState } from '../store/types';
import { noItems } from './empty';

/**
 * Returns the previous list if a new one contains the same records, so that components don't re-render after other changes in
 * the slice. The previous list is found by its first record, because one selector may create many lists, such as one for each
 * row.
 */
function memoiseWithLists<Make extends (...inputs: never[]) => unknown>(make: Make) {
  const lists = new WeakMap<object, readonly unknown[]>();
  const keepList = (made: unknown) => {
    if (!Array.isArray(made)) return made;
    if (made.length === 0) return noItems;
    // All callers share the list. Frozen during development, it throws if one of them sorts it in place.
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
 * Use this for every selector that creates an object or a list. Results are cached for each combination of arguments, and
 * released together with the stored objects that they were made from. This needs two rules: input selectors only read from the
 * store, and those that return an object come before those that return an id or a day.
 */
export const createSelector = createSelectorCreator(memoiseWithLists).withTypes<RootState>();

/** Caches the results of a function whose arguments are stored records, and releases them together with these records. */
export { weakMapMemoize as memoised } from 'reselect';

type FlagsByName<Name extends string> = Readonly<Record<Name, boolean>>;

const parseFlags = weakMapMemoize((text: string): FlagsByName<string> => JSON.parse(text), { maxSize: 500 });

/** Returns the same object for equal flags, so that scenes re-render only when a flag changes. */
export const reuseEqualFlags = <Name extends string>(flags: readonly (readonly [Name, boolean])[]) =>
  parseFlags(JSON.stringify(Object.fromEntries(flags))) as FlagsByName<Name>;
