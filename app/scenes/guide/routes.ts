import { notHereYet } from '../notHereYet';
import type { SceneRoutes } from '../sceneRoutes';

export const guideRoutes: SceneRoutes<'guide'> = {
  ...notHereYet('guide'),
};
