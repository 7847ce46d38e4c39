/*
 * Runs the account workflows through a client and a marketplace that the tests control. A test
 * signs a member in, sends actions, and then checks toasts, popups, the store, the navigation or
 * the requests. Rules set with `fail` make requests fail, be refused or arrive late, and
 * `carriesOut` saves a change whose reply is lost. That separates a rejected change from one whose
 * outcome is unknown. `client.settled()` comes before checks that depend on work which a reply
 * sets off.
 */
import { actions } from '../../../actions/actions';
import { openWebPage } from '../../../actions/everyday';
import { plansQuery } from '../../../model/plansQuery';
import { webPages } from '../../../model/webPages';
import { selectors } from '../../../selectors/selectors';
import { clientsForTests, loseReplyOnce } from '../../../testing/client';
import { openPageGroup } from '../../../testing/marketplace';

const clients = clientsForTests();
const { api, app } = actions;

async function signedIn(email: string) {
  const client = await clients.start();
  await client.signIn(email);
  return client;
}

it('shows a toast for a changed setting, unless the caller suppresses it, and the error’s own text after a rejection', async () => {
  const client = await signedIn('owner@example.com');
  // `options` comes last, so that one call can add `suppressToastMessage` without touching the
  // others.
  const change = (data: object, options = {}) =>
    client.request(api.account.updateSettings({ data, forceReload: true, ...options }));
  await change({ firstName: 'Olive' });
  await change({ firstName: 'Olivia' }, { suppressToastMessage: true });
  await change({ phone: null });
  await client.settled();
  // Three changes give two toasts: the second change was silent, and the last shows why the null
  // phone was rejected.
  expect(client.toasts()).toEqual(['Account settings updated', 'Please enter a valid phone number']);
});

it('shows a change whose reply was lost as soon as the server replies again', async () => {
  const client = await signedIn('sitter@example.com');
  const path = '/api/v3/account/*';
  // The server saves the new name, but the client sees only a failure.
  const stopFailing = clients.control().fail({ path, effect: 'fail', carriesOut: true });
  await client.request(api.account.updateSettings({ data: { lastName: 'Moss' } }));
  stopFailing();
  // Nothing here asks for the settings again. The reply to an unrelated request has to be enough
  // to bring the saved name into the store.
  await client.request(api.plans.load({ forceReload: true }));
  await client.settled();
  expect(client.state().api.account.settings.lastName).toBe('Moss');
  expect(client.toasts()).toEqual([]);
});

it('changes the password twice in a row, and continues with the session of the last change', async () => {
  const client = await signedIn('owner@example.com');
  const member = clients.control().marketplace.memberByEmail('owner@example.com');
  // The second round matters most: it has to work with the session that the first change has left
  // behind.
  for (const password of ['first-secret', 'second-secret']) {
    await client.perform(app.account.changePassword({ data: { password } }));
    const ends = client.seen.filter(({ type }) => type.includes('DONE'));
    // The action that asks for the change carries the password, but no DONE may pass it on.
    expect(JSON.stringify(ends)).not.toContain(password);
  }
  expect(member?.password).toBe('second-secret');
  expect(client.toasts()).toEqual(['Account password updated', 'Account password updated']);
  // A forced load goes to the server, so the status 200 shows that the session still works after
  // both changes.
  const account = await client.request(api.account.load({ forceReload: true }));
  expect(account?.statusCode).toBe(200);
});

it('shows a toast for a rejected password, and sends no empty one', async () => {
  const client = await signedIn('owner@example.com');
  await client.perform(app.account.changePassword({ data: { password: 'short' } }));
  expect(client.toasts()).toEqual(['There was an error updating your password.']);
  await client.perform(app.account.changePassword({ data: { password: '' } }));
  // The one request is that of the rejected password. The empty one ended before anything was
  // sent.
  expect(clients.requests().filter((line) => line.includes('change-password'))).toHaveLength(1);
});

it('applies promo codes one after another, and shows a popup for a wrong one', async () => {
  const client = await signedIn('partial-sitter@example.com');
  const apply = (promoCode: string) =>
    client.perform(app.account.applyPromoCode({ data: { promoCode, currencyCode: 'EUR' } }));
  await apply('PAWS25');
  await apply('FREEYEAR');
  expect(client.popups()).toEqual([]);
  await apply('NOSUCHCODE');
  expect(client.popups()).toMatchObject([{ title: 'Oops, code can’t be applied' }]);
  // A final rejection ends `applyPromoCode` at once, so the plan keeps what it had: FREEYEAR,
  // which had replaced PAWS25.
  expect(selectors.getAccountIncompleteMembershipPlan(client.state())).toMatchObject({
    currencyCode: 'EUR',
    promoCode: { code: 'FREEYEAR' },
  });
});

it.each(['fail', 'refuse'] as const)(
  'shows that a code was not applied if the server has a fault: %s',
  async (effect) => {
    const client = await signedIn('partial-sitter@example.com');
    const path = '/api/v3/account/membership-plan/incomplete/';
    // Only PUT fails. The chosen plan can still be loaded afterwards, and so `applyPromoCode`
    // finds out that the code is not in it. The popup then asks for another try and doesn't call
    // the code wrong.
    clients.control().fail({ path, method: 'PUT', effect, status: 500 });
    await client.perform(app.account.applyPromoCode({ data: { promoCode: 'PAWS25', currencyCode: 'GBP' } }));
    expect(client.popups()).toEqual([
      { title: 'Oops, code can’t be applied', message: 'Please give it another go' },
    ]);
    // The popup is the only notice. The change is sent with `suppressError`, so it adds no toast
    // and leaves the error count at 0.
    expect([client.toasts(), client.state().app.app.error.count]).toEqual([[], 0]);
  },
);

describe('the plans on offer', () => {
  const open = async (client: Awaited<ReturnType<typeof signedIn>>) => {
    // Drops the requests of the sign-in and of earlier steps, so that the result has only those of
    // the page.
    clients.control().requests.clear();
    await client.perform(app.scenes.accountAllMembershipPlans.load({ forceReload: true }));
    return clients.control().requests.entries();
  };

  it('are priced for the chosen plan, else for the current one', async () => {
    const partial = await signedIn('partial-owner@example.com');
    await partial.perform(app.account.applyPromoCode({ data: { promoCode: 'PAWS25', currencyCode: 'EUR' } }));
    // The match also fixes the number of requests. The chosen plan is in the store already, so the
    // page asks only for the prices, with the currency and code of that plan.
    expect(await open(partial)).toMatchObject([
      {
        path: '/api/v3/plans/',
        query: { currency_code: 'EUR', promo_code: 'PAWS25', variation: 'not-real' },
      },
    ]);

    // This member has chosen no plan. The page first asks the server for one, and then takes the
    // currency from the current membership, without a promo code.
    const [incomplete, plans] = await open(await signedIn('owner@example.com'));
    expect(incomplete.path).toBe('/api/v3/account/membership-plan/incomplete/');
    expect(plans.query).toEqual({
      currency_code: 'GBP',
      tiers: ['classic', 'basic', 'standard', 'premium'],
      variation: 'not-real',
    });
  });

  it.each(['arrives', 'is lost'])('have the prices of an applied code whose reply %s', async (fate) => {
    const client = await signedIn('partial-owner@example.com');
    // The plans must be in the store before the code is applied, because `reloadPlans` does
    // nothing if none were loaded.
    await open(client);
    const price = () => selectors.getPlan(client.state(), 'homeowner').price;
    const full = price();
    // Set only after the page has loaded, so that it hits the request for the code and not one of
    // the page's own. `applyPromoCode` then loads the chosen plan to see whether the code has
    // arrived.
    if (fate === 'is lost') loseReplyOnce();
    await client.perform(app.account.applyPromoCode({ data: { promoCode: 'PAWS25', currencyCode: 'GBP' } }));
    expect(price()).not.toEqual(full);
  });

  it('follow the currency that is chosen while a code is being applied', async () => {
    const client = await signedIn('partial-owner@example.com');
    await open(client);
    // Only one request is late, so the code is still in flight when the currency changes.
    clients
      .control()
      .fail({ path: '/api/v3/account/membership-plan/*', effect: 'late', delay: 300, times: 1 });
    // Dispatched without waiting, so that all three overlap.
    client.store.dispatch(app.account.applyPromoCode({ data: { promoCode: 'PAWS25', currencyCode: 'GBP' } }));
    client.store.dispatch(api.account.updateIncompleteMembershipPlan({ data: { currencyCode: 'USD' } }));
    client.store.dispatch(api.plans.load({ filters: plansQuery('USD'), forceReload: true }));
    await client.settled();
    // The page asked for USD without a code. A plan with both USD and PAWS25 needs a later load,
    // which reads the chosen plan from the store.
    expect(selectors.getPlans(client.state())[0]).toMatchObject({ currencyCode: 'USD', code: 'PAWS25' });
  });

  it('are in the currency that the server has stored, if it accepts only the first of two choices', async () => {
    const client = await signedIn('partial-owner@example.com');
    await open(client);
    const pick = (currencyCode: string) => {
      client.store.dispatch(api.account.updateIncompleteMembershipPlan({ data: { currencyCode } }));
      client.store.dispatch(api.plans.load({ filters: plansQuery(currencyCode), forceReload: true }));
    };
    const path = '/api/v3/account/membership-plan/incomplete/';
    clients.control().fail({ path, method: 'PUT', effect: 'refuse', times: 1 });
    // The rule added last takes the first request: USD is saved late, and EUR is refused.
    clients.control().fail({ path, method: 'PUT', effect: 'late', delay: 50, times: 1 });
    pick('USD');
    pick('EUR');
    await client.settled();
    expect(client.toasts()).toHaveLength(1);
    // The store ignores the late reply to USD, because EUR was sent after it. `restorePrices`
    // therefore shows the error for EUR, loads the chosen plan from the server, and then loads the
    // prices that fit it.
    expect(selectors.getAccountIncompleteMembershipPlan(client.state()).currencyCode).toBe('USD');
    expect(selectors.getPlans(client.state())[0].currencyCode).toBe('USD');
  });
});

it('reloads the chosen plan when the page of plans opens, if the last change of its currency is in doubt', async () => {
  const client = await signedIn('partial-owner@example.com');
  const path = '/api/v3/account/membership-plan/incomplete/';
  // The rule names no method, so the load of the chosen plan that follows the lost change fails
  // too. This failed load later tells the page that it can't rely on the plan in the store.
  const stopFailing = clients.control().fail({ path, effect: 'fail', carriesOut: true });
  await client.request(api.account.updateIncompleteMembershipPlan({ data: { currencyCode: 'USD' } }));
  await client.settled();
  // Has to come after `settled`. Earlier, the follow-up load could succeed, and the page would
  // have nothing left to put right.
  stopFailing();
  await client.perform(app.scenes.accountAllMembershipPlans.load());
  expect(selectors.getAccountIncompleteMembershipPlan(client.state()).currencyCode).toBe('USD');
  expect(selectors.getPlans(client.state())[0].currencyCode).toBe('USD');
});

it('opens the payment for a chosen plan, and returns to the account after a switch of plans', async () => {
  const client = await signedIn('expired-owner@example.com');
  // The options override the defaults, so a call can name another plan. `openPageGroup` is read at
  // each call, because the open pages differ between the steps.
  const choose = (options: object) =>
    client.request(
      api.account.createIncompleteMembershipPlan({
        data: { membershipPlanId: 13, currencyCode: 'GBP', ...options },
        callerScene: openPageGroup(client),
        forceReload: true,
      }),
    );
  await choose({ navigateToWebViewOnSuccess: true, isExpired: true });
  await client.settled();
  const { routes, index } = client.state().navigation;
  // The last route inside the active one is the page on top.
  expect(routes[index].routes.at(-1)).toMatchObject({
    routeName: 'WebView',
    params: { title: 'Renew membership', pageDetails: { pageTitle: 'Explore Plans' } },
  });

  await choose({});
  await client.settled();
  expect(client.scene()).toBe('Account');

  // The plans were opened from a link, on top of a page with unsaved input.
  client.store.dispatch(openWebPage(webPages.DASHBOARD));
  await choose({});
  await client.settled();
  expect(client.stack()).toEqual(['Account', 'WebView']);

  await choose({ promoCode: 'NOSUCHCODE' });
  await choose({ membershipPlanId: 999 });
  await client.settled();
  // Two failed choices give one popup and one toast. Both lists cover the whole test, so the
  // successful choices before them have shown neither.
  expect(client.popups()).toMatchObject([{ title: 'Whoops! There was an error' }]);
  expect(client.toasts()).toEqual([expect.stringContaining('could not be switched')]);
});

it('loads the plan that the server has if the reply to a switch was lost', async () => {
  const client = await signedIn('partial-owner@example.com');
  loseReplyOnce();
  await client.request(
    api.account.createIncompleteMembershipPlan({ data: { membershipPlanId: 13, currencyCode: 'EUR' } }),
  );
  await client.settled();
  // The reply with EUR was lost, so the currency has to come from a new load of the chosen plan.
  expect(selectors.getAccountIncompleteMembershipPlan(client.state()).currencyCode).toBe('EUR');
});

it('counts referral e-mails as sent only if the server has accepted them', async () => {
  const client = await signedIn('owner@example.com');
  const invite = async (...emailAddresses: string[]) => {
    await client.request(api.account.sendReferralEmail({ data: { emailAddresses }, forceReload: true }));
    await client.settled();
  };
  // The repeated address counts once, which makes 2 and not 3.
  await invite('a@example.com', 'a@example.com', 'b@example.com');
  await invite('sitter@example.com');
  clients.control().fail({ path: '/api/v3/account/refer-a-friend/email/', effect: 'fail' });
  await invite('c@example.com');
  await client.request(api.account.sendReferralEmail({ forceReload: true }));
  const sent = client
    .dispatched(app.trackAnalyticsEvent)
    .filter(({ data }) => data.type === 'Sent RAF Emails');
  // Four requests give three events: the last has no data, and so no addresses to count.
  expect(sent.map(({ data }) => data.properties)).toEqual([
    { uniqueEmailCount: 2, success: true },
    { uniqueEmailCount: 1, success: false },
    { uniqueEmailCount: 1, success: false },
  ]);
  // Only the success and the rejection show a toast. The two requests under the `fail` rule add
  // none.
  expect(client.toasts()).toEqual([
    expect.stringMatching(/^Invite sent!/),
    'There was an error with your request: emailAddresses: This person is already a member.',
  ]);
});

it('changes the referral code, and shows a popup if it is taken', async () => {
  const client = await signedIn('owner@example.com');
  const change = (referAFriendCode: string) =>
    client.perform(app.account.updateReferAFriendCode({ data: { referAFriendCode } }));
  await change('OLIVE');
  expect(selectors.getAccountDetails(client.state()).referAFriendCode).toBe('OLIVE');
  clients.control().fail({ path: '/api/v3/account/details/', effect: 'refuse' });
  await change('TAKEN');
  expect(client.toasts()).toEqual(['Your new code is set']);
  expect(client.popups()).toMatchObject([{ title: 'Code name unavailable' }]);

  clients.control().failures.turnAllOff();
  // A 503 says nothing about the code. The popup count therefore stays at 1, and the error appears
  // as a toast.
  clients.control().fail({ path: '/api/v3/account/details/', effect: 'refuse', status: 503 });
  await change('FREE');
  expect(client.popups()).toHaveLength(1);
  expect(client.toasts().at(-1)).toMatch(/error with your request: 503/);
});

it('shows the address to which the instructions for a new password were sent', async () => {
  // Nobody signs in here, so the request has to work without a session.
  const client = await clients.start();
  await client.request(api.account.requestPasswordReset({ data: { email: 'owner@example.com' } }));
  await client.settled();
  expect(client.popups()).toEqual([
    { title: 'Check your inbox', message: expect.stringContaining('to owner@example.com.') },
  ]);
});
