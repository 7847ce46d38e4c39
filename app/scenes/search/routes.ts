import { notHereYet } from '../notHereYet';
import type { SceneRoutes } from '../sceneRoutes';

export const searchRoutes: SceneRoutes<'search'> = {
  ...notHereYet('search'),
};
