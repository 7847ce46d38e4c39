import type { SceneRoutes } from '../sceneRoutes';
import { CodeOfConduct } from './CodeOfConduct';
import { Intro } from './Intro';
import { MarketingAgreement } from './MarketingAgreement';
import { PasswordReset } from './PasswordReset';
import { PoliciesAgreements } from './PoliciesAgreements';
import { Register } from './Register';
import { RegisterDetails } from './RegisterDetails';
import { RegisterMethods } from './RegisterMethods';
import { RegisterThirdParty } from './RegisterThirdParty';
import { SignIn } from './SignIn';
import { SignInDetails } from './SignInDetails';

export const onboardingRoutes: SceneRoutes<'onboarding'> = {
  Intro: () => Intro,
  SignIn: () => SignIn,
  SignInDetails: () => SignInDetails,
  PasswordReset: () => PasswordReset,
  Register: () => Register,
  RegisterMethods: () => RegisterMethods,
  RegisterDetails: () => RegisterDetails,
  RegisterThirdParty: () => RegisterThirdParty,
  PoliciesAgreements: () => PoliciesAgreements,
  MarketingAgreement: () => MarketingAgreement,
  CodeOfConduct: () => CodeOfConduct,
};
