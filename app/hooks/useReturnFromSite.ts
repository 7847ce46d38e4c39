import { useContext, useEffect, useEffectEvent } from 'react';
import type { ApiAction, AppAction } from '../actions/actionTypes';
import { RouteContext } from './useRoute';

export type Load = ApiAction | AppAction<object>;

interface DrawnPart {
  /** Its key. */
  scene?: string;
  /** It was drawn before the member went to the site, and hasn't been asked for since. */
  isOld?: boolean;
  /** When it was last asked for on the way back from there, in ms. */
  askedAt?: number;
  getLoads(): readonly Load[];
}

/** All that is drawn of what a server holds. */
export const drawnParts = new Set<DrawnPart>();

/**
 * What is drawn is loaded again when the member comes back from the site, or to a scene that lay below. `useLoad` sees to it
 * for all that it asks for.
 */
export function useReturnFromSite(getLoads: () => readonly Load[]) {
  const scene = useContext(RouteContext)?.key;
  const latest = useEffectEvent(getLoads);
  useEffect(() => {
    const part: DrawnPart = { scene, getLoads: () => latest() };
    drawnParts.add(part);
    return () => void drawnParts.delete(part);
  }, [scene]);
}
