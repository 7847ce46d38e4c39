import { createContext, useContext } from 'react';
import type { SceneRoute } from '../model/navigation/navigationState';

/** The route of the scene that contains the component, or `null` outside of scenes. The navigator provides it. */
export const RouteContext = createContext<SceneRoute | null>(null);

/** The route of the component's scene. Pass its `key` as `callerScene` to pages that belong together with this one. */
export function useRoute(): SceneRoute {
  const route = useContext(RouteContext);
  if (!route) throw new Error('useRoute works only inside a scene');
  return route;
}
