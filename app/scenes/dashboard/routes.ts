import { notHereYet } from '../notHereYet';
import type { SceneRoutes } from '../sceneRoutes';

export const dashboardRoutes: SceneRoutes<'dashboard'> = {
  ...notHereYet('dashboard'),
};
