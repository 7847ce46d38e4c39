import { createContext, useContext } from 'react';
import type { SceneRoute } from '../model/navigation/navigationState';

/** The navigator lays it around every scene; outside of one there is none. */
export const RouteContext = createContext<SceneRoute | null>(null);

/** The route of the scene that draws the caller, however deep it lies; its `key` is the `callerScene` of what it begins. */
export function useRoute(): SceneRoute {
  const route = useContext(RouteContext);
  if (!route) throw new Error('Only what a scene draws has a route');
  return route;
}
