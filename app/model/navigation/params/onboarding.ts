import type { MembershipType } from '../../enums';
import type { RegistrationMethod } from '../../registrationMethods';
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
    registrationMethod: Exclude<RegistrationMethod, 'email'>;
    membershipType?: MembershipType;
    /** What the provider answered; Facebook's answer is in the store. */
    googleSignInRequestResponse?: object;
    appleAuthRequestResponse?: object;
  };
  PoliciesAgreements: { membershipType?: MembershipType };
  MarketingAgreement: { membershipType?: MembershipType };
  CodeOfConduct: { membershipType?: MembershipType };
}
