import type { SceneFamily } from '../../../app/model/navigation/scenes';
import type { Visits } from '../visit';
import { accountVisits } from './account';
import { applicationsVisits } from './applications';
import { conversationsVisits } from './conversations';
import { dashboardVisits } from './dashboard';
import { decisionsVisits } from './decisions';
import { filtersVisits } from './filters';
import { guideVisits } from './guide';
import { onboardingVisits } from './onboarding';
import { ownerVisits } from './owner';
import { profilesVisits } from './profiles';
import { reviewsVisits } from './reviews';
import { searchVisits } from './search';
import { shellVisits } from './shell';

/** Every scene's visits, by family. */
export const allVisits: { [Family in SceneFamily]: Visits<Family> } = {
  shell: shellVisits,
  onboarding: onboardingVisits,
  search: searchVisits,
  profiles: profilesVisits,
  applications: applicationsVisits,
  conversations: conversationsVisits,
  owner: ownerVisits,
  decisions: decisionsVisits,
  dashboard: dashboardVisits,
  filters: filtersVisits,
  reviews: reviewsVisits,
  guide: guideVisits,
  account: accountVisits,
};
