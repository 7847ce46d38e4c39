import { SCENES } from '../../model/navigation/scenes';
import { onboardingRoutes } from '../../scenes/onboarding/routes';
import type { SceneRoutes } from '../../scenes/sceneRoutes';
import { shellRoutes } from '../scenes/routes';
import { LazyScene } from './LazyScene';

const names = Object.values(SCENES).flat();

/** What a visitor can reach comes with the first script; `memberScenes.ts` follows. */
export const scenes = {
  ...Object.fromEntries(names.map((name) => [name, () => LazyScene])),
  ...shellRoutes,
  ...onboardingRoutes,
} as SceneRoutes;
