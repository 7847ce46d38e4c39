import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';
import type { ApiAction, AppAction } from '../actions/actionTypes';
import type { Answer, Followed } from '../selectors/app/progress';
import { selectors } from '../selectors/selectors';
import type { RootState } from '../store/types';
import { useAppSelector } from './useAppSelector';
import { useReturnFromSite } from './useReturnFromSite';
import { RouteContext } from './useRoute';

type Load = ApiAction | AppAction<object> | null;

/** The loads of all that is drawn, each with the key of its scene. */
const drawnLoads = new Set<{ scene?: string; retry(): void; isRunning(): boolean }>();

/** Whether the scene still waits for something that it has asked for with `useLoad`. */
export const isSceneLoading = (scene: string) =>
  [...drawnLoads].some((load) => load.scene === scene && load.isRunning());

/**
 * Sends the action when the caller is first drawn, and again when it comes to ask for something else; `null` asks for
 * nothing yet. A caller that says what it draws of the answer, a record or a list, learns what may be drawn:
 *
 *     const sits = useAppSelector(selectors.getOwnerPastAssignments);
 *     const answer = useLoad(actions.app.owner.loadPastAssignments(), sits);
 */
export function useLoad(loads: Load): void;
export function useLoad(loads: Load | readonly Load[], held: unknown): Answer;
export function useLoad(loads: Load | readonly Load[], ...drawn: [held?: unknown]): Answer {
  const store = useStore<RootState>();
  const progressOf = (load: Followed | null) => selectors.app.getProgress(store.getState(), load);
  const hasFailed = (load: Followed) => selectors.app.isInVain(store.getState(), load);
  const send = useEffectEvent((mayBeSent: (load: NonNullable<Load>) => boolean) => {
    for (const load of [loads].flat()) {
      // A shadow update would leave the last failure standing until its answer has come.
      if (load && mayBeSent(load)) store.dispatch(hasFailed(load) ? { ...load, shadowUpdate: false } : load);
    }
  });
  const asked = JSON.stringify(loads);
  const sent = useRef<string>(undefined);
  useEffect(() => {
    sent.current = asked;
    send(() => true);
  }, [asked]);

  const scene = useContext(RouteContext)?.key;
  const retry = useEffectEvent(() => send(hasFailed));
  const isRunning = useEffectEvent(() => [loads].flat().some((load) => progressOf(load).isRunning));
  useEffect(() => {
    const load = { scene, retry: () => retry(), isRunning: () => isRunning() };
    drawnLoads.add(load);
    return () => void drawnLoads.delete(load);
  }, [scene]);

  useReturnFromSite(() => [loads].flat().filter((load) => load !== null));

  // Who draws nothing of it isn't drawn again for its progress.
  const followed = drawn.length > 0 ? loads : null;
  return useAppSelector((state) =>
    selectors.app.getAnswer(state, followed, drawn[0], sent.current !== asked),
  );
}

/** Gives what "Try again" does: it repeats every `useLoad` of the caller's scene that has failed. */
export function useRetry() {
  const scene = useContext(RouteContext)?.key;
  return () => {
    for (const load of [...drawnLoads]) if (load.scene === scene) load.retry();
  };
}
