import type { ComponentType } from 'react';
import type { SceneProps } from '../model/navigation/params';
import type { SceneFamily, SceneName } from '../model/navigation/scenes';

/**
 * What a family exports in its `routes.ts`. Each scene stands behind a function: the built script runs a module when
 * one of its names is first used, so a scene costs nothing until it is drawn.
 */
export type SceneRoutes<Family extends SceneFamily = SceneFamily> = {
  readonly [Name in SceneName<Family>]: () => ComponentType<SceneProps<Name>>;
};
