import { Platform } from 'react-native';
import type { SceneFamily, SceneName } from '../../app/model/navigation/scenes';
import { appOnThePhone } from './app';
import type { AnyVisit, Visits } from './visit';
import { accountVisits } from './visits/account';
import { applicationsVisits } from './visits/applications';
import { conversationsVisits } from './visits/conversations';
import { dashboardVisits } from './visits/dashboard';
import { decisionsVisits } from './visits/decisions';
import { filtersVisits } from './visits/filters';
import { guideVisits } from './visits/guide';
import { onboardingVisits } from './visits/onboarding';
import { ownerVisits } from './visits/owner';
import { profilesVisits } from './visits/profiles';
import { reviewsVisits } from './visits/reviews';
import { searchVisits } from './visits/search';
import { shellVisits } from './visits/shell';

const families: { [Family in SceneFamily]: Visits<Family> } = {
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

const app = appOnThePhone();

for (const [family, scenes] of Object.entries(families)) {
  const visits = Object.entries<AnyVisit[]>(scenes)
    .flatMap(([scene, plans]) => plans.map((plan) => ({ scene: scene as SceneName, plan })))
    .sort((a, b) => a.plan.as.localeCompare(b.plan.as));

  for (const { scene, plan } of visits) {
    const name = [`${family}/${scene} as ${plan.as}`, plan.variant].filter(Boolean).join(', ');
    test(name, () => app.visit(scene, plan, family));
  }

  // Failures are the same on both phones. The shell's loaders wait for the start, a web page or a picture.
  if (Platform.OS !== 'ios' || family === 'shell') continue;
  for (const [scene, [plan]] of Object.entries<AnyVisit[]>(scenes)) {
    test(`${family}/${scene} while loads fail`, () => app.visitInVain(scene as SceneName, plan));
  }
}
