import { notHereYet } from '../notHereYet';
import type { SceneRoutes } from '../sceneRoutes';

export const ownerRoutes: SceneRoutes<'owner'> = {
  ...notHereYet('owner'),
};
