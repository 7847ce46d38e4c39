/*
 * Holds the params of the scenes from the intro through registration to the agreements.
 * RegisterMethods and RegisterDetails require a membership type, whereas the three agreement
 * scenes also open without one, by name alone.
 */
import type { MembershipType } from '../../enums';
import type { LinkedAccount } from '../../registrationMethods';
import type { NoParams } from './common';

export interface OnboardingParams {
  Intro: NoParams;
  SignIn: NoParams;
  SignInDetails: NoParams;
  PasswordReset: NoParams;
  Register: NoParams;
  RegisterMethods: { membershipType: MembershipType };
  RegisterDetails: { membershipType: MembershipType };
  RegisterThirdParty: LinkedAccount & { membershipType?: MembershipType };
  PoliciesAgreements: { membershipType?: MembershipType };
  MarketingAgreement: { membershipType?: MembershipType };
  CodeOfConduct: { membershipType?: MembershipType };
}
