import type { Provider } from '../../app/model/registrationMethods';
import type { SandboxPerson } from '../../app/platform/sandbox';
import type { Marketplace } from './marketplace';

export interface Person {
  email: string;
  firstName: string;
  lastName: string;
}

/** A person who has accounts with the sign-in providers, but not with the marketplace. */
export const NEWCOMER: Person = { email: 'new@example.com', firstName: 'Robin', lastName: 'Newcombe' };

const prefix = (provider: Provider) => `sandbox-${provider}:`;

/** A fake token of a sign-in provider. It contains the person's e-mail address, and no proof. */
export const providerToken = (provider: Provider, email: string) => `${prefix(provider)}${email}`;

export const emailOfToken = (provider: Provider, token: string): string | undefined =>
  token.startsWith(prefix(provider)) ? token.slice(prefix(provider).length) : undefined;

export const personOf = (marketplace: Marketplace, email: string): Person => {
  const settings = marketplace.memberByEmail(email)?.settings;
  if (settings) return { email, firstName: settings.firstName, lastName: settings.lastName };
  return email === NEWCOMER.email ? NEWCOMER : { email, firstName: email.split('@')[0] ?? '', lastName: '' };
};

export const facebookIdOf = (email: string) => `fb-${email.replace(/[^a-z0-9]+/gi, '-')}`;

type Identities = SandboxPerson['identities'] & Record<Provider, object>;

/** The data that the SDKs of the sign-in providers return for this person. The SDKs' replacements in a browser use it. */
export const identitiesOf = ({ email, firstName, lastName }: Person): Identities => ({
  facebook: { userID: facebookIdOf(email), accessToken: providerToken('facebook', email) },
  google: {
    idToken: providerToken('google', email),
    user: { email, givenName: firstName, familyName: lastName },
  },
  apple: {
    user: `apple-${email}`,
    email,
    fullName: { givenName: firstName },
    authorizationCode: `code-${email}`,
    identityToken: providerToken('apple', email),
  },
});
