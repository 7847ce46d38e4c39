import { accountRoutes } from '../../scenes/account/routes';
import { applicationsRoutes } from '../../scenes/applications/routes';
import { conversationsRoutes } from '../../scenes/conversations/routes';
import { dashboardRoutes } from '../../scenes/dashboard/routes';
import { decisionsRoutes } from '../../scenes/decisions/routes';
import { filtersRoutes } from '../../scenes/filters/routes';
import { guideRoutes } from '../../scenes/guide/routes';
import { ownerRoutes } from '../../scenes/owner/routes';
import { profilesRoutes } from '../../scenes/profiles/routes';
import { reviewsRoutes } from '../../scenes/reviews/routes';
import { searchRoutes } from '../../scenes/search/routes';
import { ImageGallery } from '../../widgets/ImageGallery';
import { Debug } from '../scenes/Debug/Debug';

/**
 * All scenes that only members see. In a browser they are a lazy bundle, with everything that only they import. A bundle for
 * each family would gain nothing, because Expo moves code that several lazy bundles share into a bundle that the start needs.
 */
export const memberScenes = {
  Debug: () => Debug,
  ImageGallery: () => ImageGallery,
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
