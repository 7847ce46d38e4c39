import { notHereYet } from '../notHereYet';
import type { SceneRoutes } from '../sceneRoutes';

export const applicationsRoutes: SceneRoutes<'applications'> = {
  ...notHereYet('applications'),
};
