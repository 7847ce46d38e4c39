import type { SceneRoutes } from '../lazyScene';
import { notHereYet } from '../notHereYet';

export const filtersRoutes: SceneRoutes<'filters'> = {
  ...notHereYet('filters'),
};
