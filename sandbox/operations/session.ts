/*
 * Signs members in by password, by provider token, by an existing session's token, or by staff on
 * a customer's behalf. The routes that start from an e-mail address look it up with `memberAt`,
 * and each successful sign-in ends in `sessions.begin`. It also plays the part of the social
 * network's server for the profile of a signed-in user.
 */
import type { Marketplace } from '../marketplace/marketplace';
import { emailOfToken, facebookIdOf, personOf } from '../marketplace/providers';
import { GENERAL, invalid, signedOut } from '../server/errorReply';
import { email, read, text } from '../server/input';
import { type Call, open, staffOnly } from '../server/operation';
import { providers, readProviderEmail } from './providerToken';

/** Finds a member by e-mail address, but none who has left the marketplace. */
const memberAt = (marketplace: Marketplace, address: string) => {
  const member = marketplace.memberByEmail(address);
  return member?.isRedacted ? undefined : member;
};

/**
 * Makes one route for each provider in the token table, so a provider added there gets its sign-in
 * here.
 */
const providerSignIns = providers.map(({ name, unknownPerson }) =>
  open(`POST auth/${name}/`, ({ marketplace, body }: Call) => {
    const member = memberAt(marketplace, readProviderEmail(name, body));
    if (!member) throw invalid(GENERAL, unknownPerson);
    return marketplace.sessions.begin(member);
  }),
);

export const sessionOperations = [
  open('GET version/', () => ({ version: '3' })),

  open('POST /api-token-auth/', ({ marketplace, body }) => {
    const { username, password } = read(body, { username: text, password: text });
    const member = memberAt(marketplace, username);
    // An unknown address gives `undefined` here, which differs from any text, so it gets the same
    // error as a wrong password.
    if (member?.password !== password) {
      throw invalid(GENERAL, 'Unable to log in with provided credentials.');
    }
    return marketplace.sessions.begin(member);
  }),

  open('POST /api-token-refresh/', ({ marketplace, body }) => {
    const member = marketplace.sessions.holderOf(read(body, { token: text }).token);
    if (!member) throw signedOut();
    return marketplace.sessions.begin(member);
  }),

  ...providerSignIns,

  staffOnly('POST auth/customer/', ({ marketplace, body }) => {
    // Needs no password of the customer, because `staffOnly` guards the route.
    const customer = memberAt(marketplace, read(body, { email }).email);
    if (!customer) throw invalid('email', 'User not found.');
    return marketplace.sessions.begin(customer);
  }),

  /** Replaces the social network's own server, which returns the signed-in user. */
  open('GET /social-graph/me', ({ marketplace, headers }) => {
    // The token may come with or without the "Bearer " prefix.
    const address = emailOfToken('facebook', headers.authorization?.replace(/^Bearer /, '') ?? '');
    if (address === undefined) throw signedOut();
    const person = personOf(marketplace, address);
    return {
      id: facebookIdOf(address),
      email: address,
      name: `${person.firstName} ${person.lastName}`.trim(),
      first_name: person.firstName,
      last_name: person.lastName,
    };
  }),
];
