import type { AppleCredential } from '../platform/appleSignIn/types';
import type { GoogleSignInResult } from '../platform/googleSignIn/types';
import type { MembershipType } from './enums';

/** The ways to sign in or register. The values are sent to the server. */
export const REGISTRATION_METHODS = {
  facebook: 'facebook',
  apple: 'apple',
  email: 'email',
  google: 'google',
} as const;

export type RegistrationMethod = keyof typeof REGISTRATION_METHODS;
export type Provider = Exclude<RegistrationMethod, 'email'>;

/** The credentials for each way to sign in. */
export interface Credentials {
  email: { username: string; password: string };
  facebook: Record<'email' | 'userId' | 'accessToken', string | undefined>;
  apple: { clientId: string } & Pick<AppleCredential, 'authorizationCode' | 'identityToken'>;
  google: { credential: string | null };
}

/** The parts of a provider's reply that the registration pages pass on. Facebook's reply is in the store instead. */
export interface ProviderResults {
  email: object;
  facebook: object;
  apple: { appleAuthRequestResponse: AppleCredential };
  google: { googleSignInRequestResponse: GoogleSignInResult };
}

export type LinkedAccount = { [By in Provider]: { registrationMethod: By } & ProviderResults[By] }[Provider];

/** The fields that a new member fills in. With a linked account only the agreement is needed. */
export interface RegistrationForm {
  /** Whether the privacy policy was accepted. */
  policyAgreement: boolean;
  name?: string;
  email?: string;
  password?: string;
}

export type Registration = RegistrationForm &
  (
    | { method?: 'email'; membershipType: MembershipType }
    | ({ method: Provider; membershipType?: MembershipType } & LinkedAccount)
  );
