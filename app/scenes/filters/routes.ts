import { notHereYet } from '../notHereYet';
import type { SceneRoutes } from '../sceneRoutes';

export const filtersRoutes: SceneRoutes<'filters'> = {
  ...notHereYet('filters'),
};
