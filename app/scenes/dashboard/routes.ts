import type { SceneRoutes } from '../lazyScene';
import { notHereYet } from '../notHereYet';

export const dashboardRoutes: SceneRoutes<'dashboard'> = {
  ...notHereYet('dashboard'),
};
