import type { LoadState, Loads, TrackedAction } from '../selectors/app/progress';
import { selectors } from '../selectors/selectors';
import { useAppSelector } from './useAppSelector';

/**
 * Whether the action is running, and whether it has succeeded or failed, no matter which component sent it. Instead of an app
 * action without an id, you can pass its settings: `useProgress(actionsSettings.app.authenticate)`. To choose between content,
 * loader and error, use `useLoad` or `useLoadState`.
 */
export const useProgress = (action: TrackedAction | null) =>
  useAppSelector(selectors.app.getProgress, action);

/** Like `useLoad`, for loads that something else sends. */
export const useLoadState = (loads: Loads, content: unknown): LoadState =>
  useAppSelector(selectors.app.getLoadState, loads, content);
