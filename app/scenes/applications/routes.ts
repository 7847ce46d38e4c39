import type { SceneRoutes } from '../lazyScene';
import { notHereYet } from '../notHereYet';

export const applicationsRoutes: SceneRoutes<'applications'> = {
  ...notHereYet('applications'),
};
