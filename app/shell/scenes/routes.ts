import type { SceneRoutes } from '../../scenes/lazyScene';
import { notHereYet } from '../../scenes/notHereYet';

export const shellRoutes: SceneRoutes<'shell'> = {
  ...notHereYet('shell'),
};
