import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';
import { getSceneLoads, type Load, type LoadSource, mountedLoads } from '../actions/mountedLoads';
import type { LoadState } from '../selectors/app/progress';
import { selectors } from '../selectors/selectors';
import type { RootState } from '../store/types';
import { useAppSelector } from './useAppSelector';
import { RouteContext } from './useRoute';

type Loads = Load | null | readonly (Load | null)[];

/**
 * Registers the loads behind what the component shows. They are repeated when their data is out of date, and after a failure: some
 * seconds after a lost reply, when the phone is back online, when the member returns to the app or the scene, and on "Try again".
 * `useLoad` and `usePages` call this for their own loads.
 */
export function useMountedLoads(getLoads: LoadSource['getLoads']) {
  const scene = useContext(RouteContext)?.key;
  const latestGetLoads = useEffectEvent(getLoads);
  useEffect(() => {
    const source: LoadSource = { scene, getLoads: (isWanted) => latestGetLoads(isWanted) };
    mountedLoads.add(source);
    return () => void mountedLoads.delete(source);
  }, [scene]);
}

/**
 * Sends the loads when the component mounts, and again when they change and after news or an absence; `null` sends nothing. A
 * reload of `content` that is on the screen shows neither progress nor an error, and neither does any reload without `content`.
 * With `shadowUpdate: false` a load shows its progress when the component mounts or its loads change, for other components that
 * follow the load. Automatic repeats never show progress.
 *
 * Pass the loaded record or list as `content` to get its load state:
 *
 *     const sits = useAppSelector(selectors.getOwnerPastAssignments);
 *     const loadState = useLoad(actions.app.owner.loadPastAssignments(), sits);
 */
export function useLoad(loads: Loads): void;
export function useLoad(loads: Loads, content: unknown): LoadState;
export function useLoad(loads: Loads, ...contentArgs: [content?: unknown]): LoadState {
  return useLoads(loads, contentArgs, true);
}

/**
 * Like `useLoad`, but the loads are only repeated after a failure, not when their data is out of date. For records that the
 * scene doesn't show, or that its other loads bring up to date, such as the applications in a conversation.
 */
export function useLoadOnce(loads: Loads): void;
export function useLoadOnce(loads: Loads, content: unknown): LoadState;
export function useLoadOnce(loads: Loads, ...contentArgs: [content?: unknown]): LoadState {
  return useLoads(loads, contentArgs, false);
}

function useLoads(loads: Loads, contentArgs: [content?: unknown], reloadsOutdated: boolean): LoadState {
  const store = useStore<RootState>();
  const all = [loads].flat().filter((load) => load !== null);
  const send = useEffectEvent(() => {
    const state = store.getState();
    const { getLoadState, hasLastTryFailed, hasSucceededBefore } = selectors.app;
    const hasContent = contentArgs.length === 0 || getLoadState(state, loads, contentArgs[0]) === 'ready';
    for (const load of all) {
      // A reload of what is on the screen shows no error, because the member hasn't asked for it.
      if (hasContent && hasSucceededBefore(state, load))
        store.dispatch({ shadowUpdate: true, suppressError: true, ...load });
      // With `shadowUpdate`, the component would show the last error until the reply comes, and not the loader.
      else store.dispatch(hasLastTryFailed(state, load) ? { ...load, shadowUpdate: false } : load);
    }
  });
  const loadsKey = JSON.stringify(loads);
  const sentKey = useRef<string>(undefined);
  useEffect(() => {
    sentKey.current = loadsKey;
    send();
  }, [loadsKey]);
  useMountedLoads((isWanted = () => reloadsOutdated) => all.filter(isWanted));

  // Without `content`, the component needn't re-render when the load's progress changes.
  const trackedLoads = contentArgs.length > 0 ? loads : null;
  return useAppSelector((state) =>
    selectors.app.getLoadState(state, trackedLoads, contentArgs[0], sentKey.current !== loadsKey),
  );
}

/** Returns the handler of "Try again", which repeats all failed loads of the scene. */
export function useRetry() {
  const store = useStore<RootState>();
  const scene = useContext(RouteContext)?.key;
  return () => {
    const hasFailed = (load: Load) => selectors.app.hasLastTryFailed(store.getState(), load);
    for (const load of getSceneLoads(scene, hasFailed)) store.dispatch({ ...load, shadowUpdate: false });
  };
}
