import type { SceneRoutes } from '../lazyScene';
import { notHereYet } from '../notHereYet';

export const searchRoutes: SceneRoutes<'search'> = {
  ...notHereYet('search'),
};
