import { createSelectorCreator, weakMapMemoize } from 'reselect';
import type { RootState } from '../store/types';

/** Any change of a slice makes its lists anew; one that holds the same records again keeps its identity. */
const areSameLists = (a: unknown, b: unknown) =>
  Array.isArray(a) &&
  Array.isArray(b) &&
  a.length === b.length &&
  a.every((item, index) => item === b[index]);

/**
 * For every selector that makes something new. Results are held weakly by the stored objects that they come from, so a
 * hundred rows may ask for a hundred ids, and what the store lets go is forgotten. Two rules keep it so: inputs only
 * read the store, and those that give an object stand before those that give an id or a day.
 */
export const createSelector = createSelectorCreator({
  memoize: weakMapMemoize,
  memoizeOptions: { resultEqualityCheck: areSameLists },
}).withTypes<RootState>();

/** The same for a function of stored records. */
export const memoised = weakMapMemoize;

type Answers<Name extends string> = Readonly<Record<Name, boolean>>;

const answersOf = weakMapMemoize((text: string): Answers<string> => JSON.parse(text), { maxSize: 500 });

/** One record for equal answers, whoever asks, so that a scene draws again only when an answer changes. */
export const sameAnswers = <Name extends string>(answers: readonly (readonly [Name, boolean])[]) =>
  answersOf(JSON.stringify(Object.fromEntries(answers))) as Answers<Name>;
