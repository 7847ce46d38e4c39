import type { SceneRoutes } from '../lazyScene';
import { notHereYet } from '../notHereYet';

export const guideRoutes: SceneRoutes<'guide'> = {
  ...notHereYet('guide'),
};
