import type { LoadState } from '../selectors/app/progress';

/** Load states for widgets that are rendered without a store. Elsewhere only the selectors can create them. */
export const loadStates = {
  ready: 'ready' as LoadState,
  empty: 'empty' as LoadState,
  unavailable: 'unavailable' as LoadState,
  failed: 'failed' as LoadState,
  loading: 'loading' as LoadState,
};
