import type { Answer } from '../selectors/app/progress';

/** For what is drawn without a store; elsewhere only the store's own record of its loads makes answers. */
export const answers = {
  there: 'there' as Answer,
  empty: 'empty' as Answer,
  refused: 'refused' as Answer,
  failed: 'failed' as Answer,
  loading: 'loading' as Answer,
};
