import { useSelector } from 'react-redux';
import type { RootState } from '../store/types';

/** Reads the store, and re-renders when the selector's result changes: `useAppSelector(selectors.getListing, id)`. */
export const useAppSelector = <Args extends unknown[], Result>(
  selector: (state: RootState, ...args: Args) => Result,
  ...args: Args
) => useSelector((state: RootState) => selector(state, ...args));
