import { accountRoutes } from '../../scenes/account/routes';
import { applicationsRoutes } from '../../scenes/applications/routes';
import { conversationsRoutes } from '../../scenes/conversations/routes';
import { dashboardRoutes } from '../../scenes/dashboard/routes';
import { decisionsRoutes } from '../../scenes/decisions/routes';
import { filtersRoutes } from '../../scenes/filters/routes';
import { guideRoutes } from '../../scenes/guide/routes';
import { onboardingRoutes } from '../../scenes/onboarding/routes';
import { ownerRoutes } from '../../scenes/owner/routes';
import { profilesRoutes } from '../../scenes/profiles/routes';
import { reviewsRoutes } from '../../scenes/reviews/routes';
import type { SceneRoutes } from '../../scenes/sceneRoutes';
import { searchRoutes } from '../../scenes/search/routes';
import { shellRoutes } from '../scenes/routes';

export const scenes: SceneRoutes = {
  ...shellRoutes,
  ...onboardingRoutes,
  ...searchRoutes,
  ...profilesRoutes,
  ...applicationsRoutes,
  ...conversationsRoutes,
  ...ownerRoutes,
  ...decisionsRoutes,
  ...dashboardRoutes,
  ...filtersRoutes,
  ...reviewsRoutes,
  ...guideRoutes,
  ...accountRoutes,
};
