/*
 * Describes the visits made before a member is fully signed in. Most are made as a visitor, and
 * the agreement scenes as a member who still has them to accept. Signing in and registering go on
 * after the scene has opened, and end by looking for a text of the page that follows.
 */
import { identitiesOf, NEWCOMER } from '../../../sandbox/marketplace/providers';
import { PASSWORD } from '../../../sandbox/worlds/builders';
import type { Phone } from '../phone/phone';
import type { Visits } from '../visit';

/**
 * Uses the password shared by the sandbox's builders, so the address must belong to a member made
 * there. Finding the inbox shows that the login went through.
 */
async function signIn(phone: Phone) {
  await phone.type('Email', 'combined@example.com');
  await phone.type('Password', PASSWORD);
  await phone.press('Login');
  phone.sees('Inbox');
}

/**
 * The typographic apostrophe in the button's text is part of the match, so a straight one would
 * not find it.
 */
async function register(phone: Phone) {
  await phone.press(/privacy policy/i);
  await phone.press('Let’s go');
  phone.sees('Yes, please');
}

export const onboardingVisits: Visits<'onboarding'> = {
  Intro: [{ as: 'visitor', sees: ['Sign in to your account'] }],
  SignIn: [{ as: 'visitor' }],
  SignInDetails: [{ as: 'visitor', andThen: signIn }],
  PasswordReset: [
    { as: 'visitor' },
    {
      as: 'visitor',
      variant: 'while the server fails',
      // Makes the reset request fail before the visit starts. The failing pattern below names the
      // same request, so the two paths must stay in step.
      given: ({ control }) => control.fail({ path: '*/password-reset/', effect: 'fail' }),
      andThen: async (phone) => {
        await phone.type('Email', 'owner@example.com');
        await phone.press('Submit');
      },
      failing: [/^POST .*password-reset/],
    },
  ],
  Register: [{ as: 'visitor' }],
  RegisterMethods: [{ as: 'visitor', params: () => ({ membershipType: 'homeowner' }) }],
  RegisterDetails: [{ as: 'visitor', params: () => ({ membershipType: 'homeowner' }) }],
  RegisterThirdParty: [
    {
      as: 'visitor',
      // The identity has to come from the provider named in registrationMethod, so change both
      // together.
      params: () => ({
        registrationMethod: 'google',
        googleSignInRequestResponse: identitiesOf(NEWCOMER).google,
        membershipType: 'housesitter',
      }),
      andThen: register,
    },
  ],
  PoliciesAgreements: [{ as: 'agreements' }],
  MarketingAgreement: [{ as: 'agreements' }],
  CodeOfConduct: [{ as: 'agreements' }],
};
