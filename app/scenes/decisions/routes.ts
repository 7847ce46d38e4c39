import type { SceneRoutes } from '../lazyScene';
import { notHereYet } from '../notHereYet';

export const decisionsRoutes: SceneRoutes<'decisions'> = {
  ...notHereYet('decisions'),
};
