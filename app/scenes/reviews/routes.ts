import { notHereYet } from '../notHereYet';
import type { SceneRoutes } from '../sceneRoutes';

export const reviewsRoutes: SceneRoutes<'reviews'> = {
  ...notHereYet('reviews'),
};
