/*
 * Checks registration, sign-in, membership plans and account settings by sending requests to a
 * sandbox that starts from the world "quiet". `register` creates new accounts, while `as` signs in
 * a member who exists already and gives a client for further requests. The tests work through the
 * interface, except that a member's departure is written straight into the stored records.
 */
import { providerToken } from './marketplace/providers';
import { sandboxForTests } from './testing';
import { PASSWORD } from './worlds/builders';

const { as, control, send } = sandboxForTests('quiet');

/**
 * `proof` is spread into the body beside `settings`, so a provider's credential travels at the top
 * level. The password is sent whatever the method is.
 */
const register = (email: string, method: string, proof: object = {}) =>
  send('POST', `/api/v3/account/?method=${method}`, {
    body: {
      settings: {
        email,
        firstName: 'Robin',
        lastName: 'Newcombe',
        password: PASSWORD,
        hasAcceptedPrivacyPolicy: true,
      },
      membershipPlan: { membershipPlanId: 12, currencyCode: 'GBP' },
      ...proof,
    },
  });

test('the token of a sign-in provider only registers its own e-mail address', async () => {
  const credential = providerToken('google', 'robin@example.com');
  // The refused attempt comes first and uses the same credential, so the success after it also
  // shows that a refusal does not use the credential up.
  expect((await register('other@example.com', 'google', { credential })).status).toBe(400);
  // The capital R differs from the address in the token, so the comparison must ignore case.
  expect((await register('Robin@example.com', 'google', { credential })).status).toBe(200);
});

test('a member who has left cannot sign in, and their profile is not found', async () => {
  const [owner, sitter] = [await as('owner@example.com'), await as('sitter@example.com')];
  // Both ids have to be read now, because the sitter's own requests fail once the member is marked
  // as redacted.
  const { id, user } = await sitter.get('sitter/profile/');
  await owner.post('owner/favourites/', { id });
  control().marketplace.members.get(user.id).isRedacted = true;

  // This client signed in before the change, so a token that was issued earlier must stop working
  // too.
  await expect(sitter.get('account/')).rejects.toThrow(/^401/);
  const username = 'sitter@example.com';
  const credential = providerToken('google', username);
  expect((await send('POST', '/api-token-auth/', { body: { username, password: PASSWORD } })).status).toBe(
    400,
  );
  expect((await send('POST', '/api/v3/auth/google/', { body: { credential } })).status).toBe(400);
  await expect(owner.get(`search/profiles/${id}/`)).rejects.toThrow(/^404/);
  // The favourite was stored while the sitter was still a member, so a total of 0 shows that it no
  // longer counts.
  expect((await owner.get('search/profiles/favourites/')).total).toBe(0);
});

test('choosing a plan changes the membership only for members who have never paid', async () => {
  await register('robin@example.com', 'email');
  const [partial, paying] = [await as('robin@example.com'), await as('owner@example.com')];
  for (const member of [partial, paying]) {
    await member.post('account/membership-plan/incomplete/', { membershipPlanId: 22, currencyCode: 'EUR' });
  }
  const chosen = { membershipPlanId: 22, membershipType: 'housesitter', currencyCode: 'EUR' };
  // Registration named plan 12 in GBP, so plan 22 in EUR can only come from the request in the
  // loop.
  expect(await partial.get('account/membership-plan/')).toMatchObject(chosen);
  expect((await partial.get('account/')).membershipPlan).toMatchObject(chosen);
  expect((await partial.get('sitter/profile/')).isIncomplete).toBe(true);
  expect((await paying.get('account/membership-plan/')).membershipType).toBe('homeowner');
});

test('last name and phone can be empty, the first name cannot', async () => {
  const owner = await as('owner@example.com');
  const settings = { firstName: 'Liv', lastName: '', phone: '' };
  expect(await owner.put('account/settings/', settings)).toMatchObject(settings);
  await expect(owner.put('account/settings/', { firstName: '' })).rejects.toThrow(/^400/);
});
