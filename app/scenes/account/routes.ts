import { notHereYet } from '../notHereYet';
import type { SceneRoutes } from '../sceneRoutes';

export const accountRoutes: SceneRoutes<'account'> = {
  ...notHereYet('account'),
};
