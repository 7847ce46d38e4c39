/*
 * Maps each scene of the guide family to a function that returns its component. The scenes for
 * details share one module, with a component for each side.
 */
import type { SceneRoutes } from '../sceneRoutes';
import { OwnerWelcomeGuide } from './OwnerWelcomeGuide';
import { SitterWelcomeGuide } from './SitterWelcomeGuide';
import { OwnerWelcomeGuideDetails, SitterWelcomeGuideDetails } from './WelcomeGuideDetails';

export const guideRoutes: SceneRoutes<'guide'> = {
  SitterWelcomeGuide: () => SitterWelcomeGuide,
  SitterWelcomeGuideDetails: () => SitterWelcomeGuideDetails,
  OwnerWelcomeGuide: () => OwnerWelcomeGuide,
  OwnerWelcomeGuideDetails: () => OwnerWelcomeGuideDetails,
};
