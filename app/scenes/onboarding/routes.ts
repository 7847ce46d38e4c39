import type { SceneRoutes } from '../lazyScene';
import { notHereYet } from '../notHereYet';

export const onboardingRoutes: SceneRoutes<'onboarding'> = {
  ...notHereYet('onboarding'),
};
