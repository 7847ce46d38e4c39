import type { SceneRoutes } from '../lazyScene';
import { notHereYet } from '../notHereYet';

export const accountRoutes: SceneRoutes<'account'> = {
  ...notHereYet('account'),
};
