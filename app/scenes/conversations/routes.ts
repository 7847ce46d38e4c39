import type { SceneRoutes } from '../lazyScene';
import { notHereYet } from '../notHereYet';

export const conversationsRoutes: SceneRoutes<'conversations'> = {
  ...notHereYet('conversations'),
};
