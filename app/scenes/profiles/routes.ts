import type { SceneRoutes } from '../lazyScene';
import { notHereYet } from '../notHereYet';

export const profilesRoutes: SceneRoutes<'profiles'> = {
  ...notHereYet('profiles'),
};
