import type { LoadState } from '../selectors/app/progress';

/** For what is drawn without a store; elsewhere only the store's own record of its loads makes answers. */
export const loadStates = {
  ready: 'ready' as LoadState,
  empty: 'empty' as LoadState,
  unavailable: 'unavailable' as LoadState,
  failed: 'failed' as LoadState,
  loading: 'loading' as LoadState,
};
