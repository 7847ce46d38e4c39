import { notHereYet } from '../notHereYet';
import type { SceneRoutes } from '../sceneRoutes';

export const conversationsRoutes: SceneRoutes<'conversations'> = {
  ...notHereYet('conversations'),
};
