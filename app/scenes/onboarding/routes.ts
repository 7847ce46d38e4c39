import { lazyScene, type SceneRoutes } from '../lazyScene';

export const onboardingRoutes: SceneRoutes<'onboarding'> = {
  Intro: lazyScene(() => (require('./Intro') as typeof import('./Intro')).Intro),
  SignIn: lazyScene(() => (require('./SignIn') as typeof import('./SignIn')).SignIn),
  SignInDetails: lazyScene(
    () => (require('./SignInDetails') as typeof import('./SignInDetails')).SignInDetails,
  ),
  PasswordReset: lazyScene(
    () => (require('./PasswordReset') as typeof import('./PasswordReset')).PasswordReset,
  ),
  Register: lazyScene(() => (require('./Register') as typeof import('./Register')).Register),
  RegisterMethods: lazyScene(
    () => (require('./RegisterMethods') as typeof import('./RegisterMethods')).RegisterMethods,
  ),
  RegisterDetails: lazyScene(
    () => (require('./RegisterDetails') as typeof import('./RegisterDetails')).RegisterDetails,
  ),
  RegisterThirdParty: lazyScene(
    () => (require('./RegisterThirdParty') as typeof import('./RegisterThirdParty')).RegisterThirdParty,
  ),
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
