import { SCENES } from '../../model/navigation/scenes';
import { onboardingRoutes } from '../../scenes/onboarding/routes';
import type { SceneRoutes } from '../../scenes/sceneRoutes';
import { shellRoutes } from '../scenes/routes';
import { LazyScene } from './LazyScene';

const names = Object.values(SCENES).flat();

/** The first bundle contains the scenes that visitors can reach. All others are in the lazy bundle `memberScenes.ts`. */
export const scenes = {
  ...Object.fromEntries(names.map((name) => [name, () => LazyScene])),
  ...shellRoutes,
  ...onboardingRoutes,
} as SceneRoutes;
