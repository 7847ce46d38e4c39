import { notHereYet } from '../notHereYet';
import type { SceneRoutes } from '../sceneRoutes';

export const profilesRoutes: SceneRoutes<'profiles'> = {
  ...notHereYet('profiles'),
};
