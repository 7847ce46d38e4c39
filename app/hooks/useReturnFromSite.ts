import { useContext, useEffect, useEffectEvent } from 'react';
import type { ApiAction, AppAction } from '../actions/actionTypes';
import { RouteContext } from './useRoute';

export type Load = ApiAction | AppAction<object>;

/** All that is drawn of what a server holds, each with the key of its scene. */
export const drawnParts = new Set<{ scene?: string; getLoads(): readonly Load[] }>();

/**
 * What is drawn is loaded again when the member comes back from the site, or to a scene that lay below. `useLoad` sees to it
 * for all that it asks for.
 */
export function useReturnFromSite(getLoads: () => readonly Load[]) {
  const scene = useContext(RouteContext)?.key;
  const latest = useEffectEvent(getLoads);
  useEffect(() => {
    const part = { scene, getLoads: () => latest() };
    drawnParts.add(part);
    return () => void drawnParts.delete(part);
  }, [scene]);
}
