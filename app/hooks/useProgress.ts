import { useEffect, useEffectEvent } from 'react';
import type { ApiAction, AppAction } from '../actions/actionTypes';
import type { Followed } from '../selectors/app/progress';
import { selectors } from '../selectors/selectors';
import { useAppDispatch } from './useAppDispatch';
import { useAppSelector } from './useAppSelector';

/**
 * How far the action has come, whoever sent it. An app action without an id may be named by its settings. One that is
 * done shows as running again only when it is sent with `forceReload`.
 */
export const useProgress = (action: Followed | null) => useAppSelector(selectors.app.getProgress, action);

/**
 * Sends the action when the caller is first drawn, and again when it comes to ask for something else; `null` asks for
 * nothing yet. The first drawing precedes the sending, so a loader shows while `!hasEnded`.
 */
export function useLoad(action: ApiAction | AppAction<object> | null) {
  const dispatch = useAppDispatch();
  const send = useEffectEvent(() => action && dispatch(action));
  const asked = JSON.stringify(action);
  useEffect(() => {
    if (asked) send();
  }, [asked]);
  return useProgress(action);
}
