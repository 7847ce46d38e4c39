import type { AppleCredential } from '../platform/appleSignIn/types';
import type { GoogleSignInResult } from '../platform/googleSignIn/types';
import type { MembershipType } from './enums';

/** How a member signs in or registers; the values travel to the server. */
export const REGISTRATION_METHODS = {
  facebook: 'facebook',
  apple: 'apple',
  email: 'email',
  google: 'google',
} as const;

export type RegistrationMethod = keyof typeof REGISTRATION_METHODS;
export type Provider = Exclude<RegistrationMethod, 'email'>;

/** With what each method signs in. */
export interface Credentials {
  email: { username: string; password: string };
  facebook: Record<'email' | 'userId' | 'accessToken', string | undefined>;
  apple: { clientId: string } & Pick<AppleCredential, 'authorizationCode' | 'identityToken'>;
  google: { credential: string | null };
}

/** What the pages of a registration hand on of a provider's answer. Facebook's is in the store. */
export interface ProviderResults {
  email: object;
  facebook: object;
  apple: { appleAuthRequestResponse: AppleCredential };
  google: { googleSignInRequestResponse: GoogleSignInResult };
}

export type LinkedAccount = { [By in Provider]: { registrationMethod: By } & ProviderResults[By] }[Provider];

/** What a new member fills in. Whoever has linked an account only agrees. */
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
