import { useContext, useEffect, useEffectEvent, useState } from 'react';
import type { ApiAction, AppAction } from '../actions/actionTypes';
import type { Followed } from '../selectors/app/progress';
import { selectors } from '../selectors/selectors';
import { useAppDispatch } from './useAppDispatch';
import { useAppSelector } from './useAppSelector';
import { RouteContext } from './useRoute';

/**
 * How far the action has come, whoever sent it. An app action without an id may be named by its settings. A load
 * that is done shows as running again only when it is sent with `forceReload`.
 */
export const useProgress = (action: Followed | null) => useAppSelector(selectors.app.getProgress, action);

/** The loads of all that is drawn, each with the key of its scene. */
const loads = new Set<{ scene?: string; retry(): void }>();

/**
 * Sends the action when the caller is first drawn, and again when it comes to ask for something else; `null` asks for
 * nothing yet. The first drawing precedes the sending, so a loader shows while `!hasEnded`.
 */
export function useLoad(action: ApiAction | AppAction<object> | null) {
  const dispatch = useAppDispatch();
  const progress = useProgress(action);
  const send = useEffectEvent(() => {
    if (!action) return;
    // A shadow update would leave the last failure standing until its answer has come.
    dispatch(progress.hasFailed ? { ...action, shadowUpdate: false } : action);
  });
  const asked = JSON.stringify(action);
  useEffect(() => {
    if (asked) send();
  }, [asked]);

  const scene = useContext(RouteContext)?.key;
  const retry = useEffectEvent(() => {
    // An app action that loads ends well whatever became of its requests.
    if (progress.hasFailed || (action && 'statuses' in action)) send();
  });
  useEffect(() => {
    const load = { scene, retry: () => retry() };
    loads.add(load);
    return () => void loads.delete(load);
  }, [scene]);

  return progress;
}

/** Gives what "Try again" does: it repeats every `useLoad` of the caller's scene that may have failed. */
export function useRetry() {
  const scene = useContext(RouteContext)?.key;
  return () => {
    for (const load of [...loads]) if (load.scene === scene) load.retry();
  };
}

/**
 * Loads the record that a page is about, and gives the two properties of the page's container. After a failure a record
 * that `isHeld`, or that the page has shown already, is drawn all the same, unless the server has refused it.
 */
export function useRecordLoad(load: ApiAction, isHeld = false) {
  const { hasSucceeded, hasFailed } = useLoad(load);
  const wasRefused = useAppSelector(selectors.app.wasRefused, load);
  const [wasShown, setShown] = useState(false);
  if (hasSucceeded && !wasShown) setShown(true);
  const makesDo = hasFailed && !wasRefused && (isHeld || wasShown);
  return { isLoading: !hasSucceeded && !makesDo, hasFailed: hasFailed && !makesDo };
}
