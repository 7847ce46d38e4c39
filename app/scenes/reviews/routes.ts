import type { SceneRoutes } from '../lazyScene';
import { notHereYet } from '../notHereYet';

export const reviewsRoutes: SceneRoutes<'reviews'> = {
  ...notHereYet('reviews'),
};
