import type { ComponentType } from 'react';
import type { SceneProps } from '../model/navigation/params';
import type { SceneFamily, SceneName } from '../model/navigation/scenes';

/**
 * The type of the scenes that a family exports in its `routes.ts`. Each scene is behind a function, because the bundle
 * runs a module only when one of its exports is first used. So a scene costs nothing until it is rendered.
 */
export type SceneRoutes<Family extends SceneFamily = SceneFamily> = {
  readonly [Name in SceneName<Family>]: () => ComponentType<SceneProps<Name>>;
};
