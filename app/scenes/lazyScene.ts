import type { ComponentType } from 'react';
import type { SceneRoute } from '../model/navigation/navigationState';
import type { SceneFamily, SceneName } from '../model/navigation/scenes';

/** What the navigator hands every scene. The same object as long as the route is. */
export interface SceneProps {
  navigation: { state: SceneRoute };
}

type LoadScene = () => ComponentType<SceneProps>;

/** What a family exports in its `routes.ts`. */
export type SceneRoutes<Family extends SceneFamily = SceneFamily> = Readonly<
  Record<SceneName<Family>, LoadScene>
>;

/**
 * Names a scene by a function, so that its module runs when the scene is first drawn. A scene may state the params
 * that it is opened with: `({ navigation }: { navigation: { state: { params: { listingId: Id } } } })`.
 */
export const lazyScene = <Navigation>(load: () => ComponentType<{ navigation: Navigation }>) =>
  load as unknown as LoadScene;
