import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';
import { type DrawnPart, drawnParts, type Load, loadsOn } from '../actions/drawnLoads';
import type { Answer } from '../selectors/app/progress';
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
export function useDrawnLoads(getLoads: DrawnPart['getLoads'], freshFor?: number) {
  const scene = useContext(RouteContext)?.key;
  const latest = useEffectEvent(getLoads);
  useEffect(() => {
    const part: DrawnPart = { scene, freshFor, getLoads: (isWanted) => latest(isWanted) };
    drawnParts.add(part);
    return () => void drawnParts.delete(part);
  }, [scene, freshFor]);
}

/**
 * Sends the action when the caller is first drawn, and again when it comes to ask for something else; `null` asks for
 * nothing yet. A caller that says what it draws of the answer, a record or a list, learns what may be drawn:
 *
 *     const sits = useAppSelector(selectors.getOwnerPastAssignments);
 *     const answer = useLoad(actions.app.owner.loadPastAssignments(), sits);
 */
export function useLoad(loads: Loads): void;
export function useLoad(loads: Loads, held: unknown): Answer;
export function useLoad(loads: Loads, ...drawn: [held?: unknown]): Answer {
  const store = useStore<RootState>();
  const all = [loads].flat().filter((load) => load !== null);
  const send = useEffectEvent(() => {
    for (const load of all) {
      // A shadow update would leave the last failure standing until its answer has come.
      const hasFailed = selectors.app.isInVain(store.getState(), load);
      store.dispatch(hasFailed ? { ...load, shadowUpdate: false } : load);
    }
  });
  const asked = JSON.stringify(loads);
  const sent = useRef<string>(undefined);
  useEffect(() => {
    sent.current = asked;
    send();
  }, [asked]);
  useDrawnLoads((isWanted = () => true) => all.filter(isWanted));

  // Who draws nothing of it isn't drawn again for its progress.
  const followed = drawn.length > 0 ? loads : null;
  return useAppSelector((state) =>
    selectors.app.getAnswer(state, followed, drawn[0], sent.current !== asked),
  );
}

/** Gives what "Try again" does: it repeats all that the caller's scene has asked for in vain. */
export function useRetry() {
  const store = useStore<RootState>();
  const scene = useContext(RouteContext)?.key;
  return () => {
    const hasFailed = (load: Load) => selectors.app.isInVain(store.getState(), load);
    for (const load of loadsOn(scene, hasFailed)) store.dispatch({ ...load, shadowUpdate: false });
  };
}
