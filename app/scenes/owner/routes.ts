import type { SceneRoutes } from '../lazyScene';
import { notHereYet } from '../notHereYet';

export const ownerRoutes: SceneRoutes<'owner'> = {
  ...notHereYet('owner'),
};
