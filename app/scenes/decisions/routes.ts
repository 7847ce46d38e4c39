import { notHereYet } from '../notHereYet';
import type { SceneRoutes } from '../sceneRoutes';

export const decisionsRoutes: SceneRoutes<'decisions'> = {
  ...notHereYet('decisions'),
};
