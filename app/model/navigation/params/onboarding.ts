import type { MembershipType } from '../../enums';
import type { NoParams } from './common';

export interface OnboardingParams {
  Intro: NoParams;
  SignIn: NoParams;
  SignInDetails: NoParams;
  PasswordReset: NoParams;
  Register: NoParams;
  RegisterMethods: { membershipType: MembershipType };
  RegisterDetails: { membershipType: MembershipType };
  RegisterThirdParty: {
    registrationMethod: 'facebook' | 'apple' | 'google';
    membershipType?: MembershipType;
    googleSignInRequestResponse?: object;
    appleAuthRequestResponse?: object;
  };
  PoliciesAgreements: NoParams;
  MarketingAgreement: { membershipType?: MembershipType };
  CodeOfConduct: NoParams;
}
