import { useContext, useEffect, useEffectEvent } from 'react';
import type { ApiAction, AppAction } from '../actions/actionTypes';
import { RouteContext } from './useRoute';

export type Load = ApiAction | AppAction<object>;

/** The loads of all that is drawn, each with the key of its scene. */
export const drawnLoads = new Set<{ scene?: string; get(): readonly Load[] }>();

/**
 * What is drawn is loaded again when the member comes back from the site, or to a scene that lay below. `useLoad` sees to it
 * for all that it asks for.
 */
export function useReturnFromSite(getLoads: () => readonly Load[]) {
  const scene = useContext(RouteContext)?.key;
  const latest = useEffectEvent(getLoads);
  useEffect(() => {
    const loads = { scene, get: () => latest() };
    drawnLoads.add(loads);
    return () => void drawnLoads.delete(loads);
  }, [scene]);
}
