import { onboardingRoutes } from '../../scenes/onboarding/routes';
import type { SceneRoutes } from '../../scenes/sceneRoutes';
import { shellRoutes } from '../scenes/routes';
import { memberScenes } from './memberScenes';

export const scenes: SceneRoutes = { ...shellRoutes, ...onboardingRoutes, ...memberScenes };
