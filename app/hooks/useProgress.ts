import type { Answer, Followed, Loads } from '../selectors/app/progress';
import { selectors } from '../selectors/selectors';
import { useAppSelector } from './useAppSelector';

/**
 * How far the action has come, whoever sent it. An app action without an id may be named by its settings. What may be
 * drawn of a load is told by `useLoad` and `useAnswer`.
 */
export const useProgress = (action: Followed | null) => useAppSelector(selectors.app.getProgress, action);

/** What may be drawn of loads that somebody else sends; `held` is what is drawn of them, as in `useLoad`. */
export const useAnswer = (loads: Loads, held: unknown): Answer =>
  useAppSelector(selectors.app.getAnswer, loads, held);
