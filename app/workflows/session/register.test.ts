import { actions, actionsSettings } from '../../actions/actions';
import type { ParamsOf } from '../../model/navigation/params';
import { plansQuery } from '../../model/plansQuery';
import type { Registration } from '../../model/registrationMethods';
import { appleSignIn } from '../../platform/appleSignIn';
import { facebookSignIn } from '../../platform/facebookSignIn';
import { googleSignIn } from '../../platform/googleSignIn';
import { clientsForTests } from '../../testing/client';
import { texts } from '../../texts/texts';
import { chooseCurrency } from './createAccount';

const { start, control, identitiesOf } = clientsForTests();
const { app, api } = actions;
const NEW = 'new@example.com';

/** A client that has seen the plans, as the registration scenes load them. */
async function atRegistration() {
  const client = await start();
  await client.open();
  await client.request(api.plans.load({ filters: plansQuery('GBP') }));
  return client;
}

const accountOf = (email: string) =>
  control()
    .members()
    .find((member) => member.email === email);

test.each([
  ['GB', 'GBP'],
  ['AF', 'USD'],
  ['SE', 'USD'],
  [undefined, 'USD'],
])('a phone of region %s pays in %s', (region, currency) => expect(chooseCurrency(region)).toBe(currency));

const data = {
  membershipType: 'homeowner',
  policyAgreement: true,
  name: 'Robin',
  email: 'robin@example.com',
  password: 'a long secret',
} as const satisfies Registration;

test('by e-mail: creates the account and signs in, without the password in the DONE', async () => {
  const client = await atRegistration();
  const done = await client.perform(app.createAccount({ data }));
  expect(done).toMatchObject({ status: actionsSettings.app.createAccount.SUCCESS, data: { name: 'Robin' } });
  expect(JSON.stringify(done)).not.toContain('a long secret');
  expect(accountOf('robin@example.com')).toMatchObject({ firstName: 'Robin', state: 'partial' });
  // A new member is asked about marketing first.
  expect([client.flow(), client.scene()]).toEqual(['SignUpRoot', 'MarketingAgreement']);
  expect(client.events()).toEqual(['Registered With Email']);

  const again = await start();
  await again.open();
  await again.perform(app.createAccount({ data }));
  expect(again.popups()).toEqual([
    { title: texts.popup.registerError.title, message: texts.popup.registerError.messageAlreadyCreatedEmail },
  ]);
  expect(again.events()).toEqual([]);
});

const lost = {
  method: 'POST',
  path: '/api/v3/account/',
  effect: 'fail',
  carriesOut: true,
  times: 1,
} as const;

test.each([
  ['has arrived, but its reply was lost', [lost], []],
  ['has arrived, but a proxy has replied', [{ ...lost, effect: 'refuse', status: 502 }], []],
  [
    'has arrived, but the sign-in after it fails once',
    [lost, { path: '/api-token-auth/', effect: 'fail', times: 1 }],
    [texts.error.notLoaded],
  ],
  [
    'has arrived, but the sign-in after it fails twice',
    [lost, { path: '/api-token-auth/', effect: 'fail', times: 2 }],
    [texts.error.notLoaded, texts.error.notLoaded],
  ],
  ['has never arrived', [{ ...lost, carriesOut: false }], [texts.error.notLoaded]],
] as const)('if a registration %s, repeating it leads to one account', async (_what, faults, toasts) => {
  const client = await atRegistration();
  for (const fault of faults) control().fail(fault);
  for (const _press of ['first', ...toasts]) await client.perform(app.createAccount({ data }));
  expect([client.toasts(), client.popups(), client.state().app.app.error.count]).toEqual([toasts, [], 0]);
  expect([client.scene(), client.events()]).toEqual(['MarketingAgreement', ['Registered With Email']]);
});

test('a new member whose account could not be loaded gets in with the next attempt', async () => {
  const client = await atRegistration();
  control().fail({ method: 'GET', path: '/api/v3/account/', effect: 'refuse', status: 502, times: 1 });
  for (const _press of [1, 2]) await client.perform(app.createAccount({ data }));
  expect([client.toasts(), client.popups()]).toEqual([[texts.toast.errorLoadingUserData], []]);
  expect([client.scene(), client.events()]).toEqual(['MarketingAgreement', ['Registered With Email']]);
});

const PLANS = '/api/v3/plans/';
const noPlans = {
  'are rejected': () => control().fail({ path: PLANS, effect: 'refuse', status: 403 }),
  'get no reply': () => control().fail({ path: PLANS, effect: 'fail' }),
  'are an empty list': () => control().fail({ path: PLANS, effect: 'refuse', status: 200, body: [] }),
  'include none for a year': () =>
    control().fail({
      path: PLANS,
      effect: 'refuse',
      status: 200,
      body: [{ id: 3, membershipType: 'homeowner', months: 3 }],
    }),
};

const sentAccounts = () =>
  control()
    .requests.entries()
    .filter(({ method, path }) => method === 'POST' && path === '/api/v3/account/')
    .map(({ body }) => body);

test.each(Object.keys(noPlans) as (keyof typeof noPlans)[])(
  'members can register even if the plans %s',
  async (fault) => {
    const client = await start();
    await client.open();
    noPlans[fault]();
    await client.perform(app.createAccount({ data }));
    expect(sentAccounts()).toMatchObject([{ email: data.email, membershipPlan: { currencyCode: 'USD' } }]);
    expect(sentAccounts()[0]).not.toHaveProperty('membershipPlan.membershipPlanId');
    expect([client.popups(), client.toasts(), client.scene()]).toEqual([[], [], 'MarketingAgreement']);
  },
);

test('a registration loads the plans if they are missing, and sends the chosen one', async () => {
  const client = await start();
  await client.open();
  await client.perform(app.createAccount({ data }));
  expect(accountOf(data.email)).toMatchObject({ membershipType: 'homeowner' });
});

describe('through a provider', () => {
  const prepare = () => {
    const { facebook, google, apple } = identitiesOf(NEW);
    jest.spyOn(facebookSignIn, 'logIn').mockResolvedValue({ isCancelled: false });
    jest.spyOn(facebookSignIn, 'getCurrentAccessToken').mockResolvedValue(facebook);
    jest.spyOn(googleSignIn, 'signIn').mockResolvedValue(google);
    jest.spyOn(appleSignIn, 'signIn').mockResolvedValue(apple);
  };

  const providers = ['Facebook', 'Google', 'Apple'] as const;
  test.each(providers.flatMap((provider) => [[provider, 'received'] as const, [provider, 'lost'] as const]))(
    '%s: linking the account and agreeing creates a member, with a reply that is %s',
    async (provider, fate) => {
      prepare();
      const client = await atRegistration();
      if (fate === 'lost') control().fail(lost);
      await client.perform(app[`createAccountWith${provider}`]({ membershipType: 'housesitter' }));
      expect(client.scene()).toBe('RegisterThirdParty');

      const linked = client.params() as ParamsOf<'RegisterThirdParty'>;
      const data = { ...linked, method: linked.registrationMethod, policyAgreement: true };
      await client.perform(app.createAccount({ data }));
      expect([client.popups(), client.toasts()]).toEqual([[], []]);
      expect(accountOf(NEW)).toMatchObject({ firstName: 'Robin', membershipType: 'housesitter' });
      expect(client.scene()).toBe('MarketingAgreement');
      expect(client.events()).toEqual([`Registered With ${provider}`]);
      const { appleSignInUser, googleSignInUser, facebookRegistration } = client.state().app.app;
      expect(facebookRegistration).toEqual({});
      expect([appleSignInUser !== null, googleSignInUser !== null]).toEqual([
        provider === 'Apple',
        provider === 'Google',
      ]);
    },
  );

  test('a Google account without a surname leaves that field out, because a server may reject null', async () => {
    const client = await atRegistration();
    const { google } = identitiesOf(NEW);
    const nameless = { ...google, user: { ...google.user, familyName: null } };
    const linked = { registrationMethod: 'google', googleSignInRequestResponse: nameless } as const;
    await client.perform(app.createAccount({ data: { ...linked, method: 'google', policyAgreement: true } }));
    expect([client.popups(), client.scene()]).toEqual([[], 'MarketingAgreement']);
    expect(sentAccounts()).not.toHaveProperty('0.settings.lastName');
  });

  test('if the provider gives no e-mail address or profile, a toast says so and no scene opens', async () => {
    prepare();
    const client = await atRegistration();
    jest.spyOn(appleSignIn, 'signIn').mockResolvedValue({ ...identitiesOf(NEW).apple, email: null });
    await client.perform(app.createAccountWithApple());
    const profile = { id: 'fb-robin', first_name: 'Robin' };
    control().fail({ path: '/social-graph/me', effect: 'refuse', status: 200, body: profile, times: 1 });
    await client.perform(app.createAccountWithFacebook());
    expect(client.toasts()).toEqual([
      texts.toast.missingDataInAppleAuthRequestResponse,
      texts.toast.errorWithFacebookSignUpEmailMissing,
    ]);

    control().fail({ path: '/social-graph/me', effect: 'fail' });
    await client.perform(app.createAccountWithFacebook());
    expect([client.toasts().at(-1), client.scene()]).toEqual([texts.error.notLoaded, 'Intro']);
  });
});
