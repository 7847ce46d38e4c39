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
 * Names what the caller shows of a server, and how to ask for it. What of that is missing is asked for again soon after an
 * answer was lost, when the line or the member is back, when its scene is uncovered, and at "Try again". `useLoad` and `usePages`
 * see to it for all that they load.
 */
export function useMountedLoads(getLoads: LoadSource['getLoads'], staleAfter?: number) {
  const scene = useContext(RouteContext)?.key;
  const latestGetLoads = useEffectEvent(getLoads);
  useEffect(() => {
    const source: LoadSource = { scene, staleAfter, getLoads: (isWanted) => latestGetLoads(isWanted) };
    mountedLoads.add(source);
    return () => void mountedLoads.delete(source);
  }, [scene, staleAfter]);
}

/**
 * Sends the action when the caller is first drawn, and again when it comes to ask for something else; `null` asks for
 * nothing yet. A caller that says what it draws of the answer, a record or a list, learns what may be drawn:
 *
 *     const sits = useAppSelector(selectors.getOwnerPastAssignments);
 *     const answer = useLoad(actions.app.owner.loadPastAssignments(), sits);
 */
export function useLoad(loads: Loads): void;
export function useLoad(loads: Loads, content: unknown): LoadState;
export function useLoad(loads: Loads, ...contentArgs: [content?: unknown]): LoadState {
  const store = useStore<RootState>();
  const all = [loads].flat().filter((load) => load !== null);
  const send = useEffectEvent(() => {
    for (const load of all) {
      // A shadow update would leave the last failure standing until its answer has come.
      const hasFailed = selectors.app.hasLastTryFailed(store.getState(), load);
      store.dispatch(hasFailed ? { ...load, shadowUpdate: false } : load);
    }
  });
  const loadsKey = JSON.stringify(loads);
  const sentKey = useRef<string>(undefined);
  useEffect(() => {
    sentKey.current = loadsKey;
    send();
  }, [loadsKey]);
  useMountedLoads((isWanted = () => true) => all.filter(isWanted));

  // Who draws nothing of it isn't drawn again for its progress.
  const trackedLoads = contentArgs.length > 0 ? loads : null;
  return useAppSelector((state) =>
    selectors.app.getLoadState(state, trackedLoads, contentArgs[0], sentKey.current !== loadsKey),
  );
}

/** Gives what "Try again" does: it repeats all that the caller's scene has asked for in vain. */
export function useRetry() {
  const store = useStore<RootState>();
  const scene = useContext(RouteContext)?.key;
  return () => {
    const hasFailed = (load: Load) => selectors.app.hasLastTryFailed(store.getState(), load);
    for (const load of getSceneLoads(scene, hasFailed)) store.dispatch({ ...load, shadowUpdate: false });
  };
}
