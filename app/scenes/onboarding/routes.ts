import { lazyScene, type SceneRoutes } from '../lazyScene';
import { notHereYet } from '../notHereYet';

export const onboardingRoutes: SceneRoutes<'onboarding'> = {
  ...notHereYet('onboarding'),
  Intro: lazyScene(() => (require('./Intro') as typeof import('./Intro')).Intro),
  PoliciesAgreements: lazyScene(
    () => (require('./PoliciesAgreements') as typeof import('./PoliciesAgreements')).PoliciesAgreements,
  ),
  MarketingAgreement: lazyScene(
    () => (require('./MarketingAgreement') as typeof import('./MarketingAgreement')).MarketingAgreement,
  ),
  CodeOfConduct: lazyScene(
    () => (require('./CodeOfConduct') as typeof import('./CodeOfConduct')).CodeOfConduct,
  ),
};
