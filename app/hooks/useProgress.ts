import type { LoadState, Loads, TrackedAction } from '../selectors/app/progress';
import { selectors } from '../selectors/selectors';
import { useAppSelector } from './useAppSelector';

/**
 * How far the action has come, whoever sent it. An app action without an id may be named by its settings. What may be
 * drawn of a load is told by `useLoad` and `useLoadState`.
 */
export const useProgress = (action: TrackedAction | null) =>
  useAppSelector(selectors.app.getProgress, action);

/** What may be drawn of loads that somebody else sends; `content` is what is drawn of them, as in `useLoad`. */
export const useLoadState = (loads: Loads, content: unknown): LoadState =>
  useAppSelector(selectors.app.getLoadState, loads, content);
