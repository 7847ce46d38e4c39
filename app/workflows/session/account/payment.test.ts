/*
 * Runs the payment task against a test server and checks what the member sees and which order is
 * reported. Each scenario signs in, opens the payment page over another scene and then performs
 * the task that the page starts. Some change the server's record through `pay`, others leave it as
 * it was or edit it by hand, to show how the task behaves while the account lags behind. The last
 * tests call the comparison of plans and the order's description directly, without a client.
 */
import { actions } from '../../../actions/actions';
import { ApiConfig } from '../../../config/ApiConfig';
import { getLastRouteInActiveFlowScene } from '../../../model/navigation/navigationState';
import type { MembershipPlan } from '../../../model/records/account';
import { webPages } from '../../../model/webPages';
import { selectors } from '../../../selectors/selectors';
import { clientsForTests, dispatchAndSettle } from '../../../testing/client';
import { describeOrder } from './describeOrder';
import { getIsUpgradeOrDowngrade } from './getIsUpgradeOrDowngrade';

const clients = clientsForTests();
const { app } = actions;

/** Signs in and opens the page of the plans, over the scene that leads there. */
async function memberAtPayment(email: string, from?: 'AccountAllMembershipPlans') {
  const client = await clients.start();
  await client.signIn(email);
  if (from) client.store.dispatch(app.navigation.navigate({ scene: from }));
  client.store.dispatch(
    app.navigation.modalNavigate({ scene: 'WebView', params: { pageDetails: webPages.EXPLORE_PLANS } }),
  );

  const { marketplace } = clients.control();
  const member = clients.control().member(email);
  // The state is read before anything is paid, so `previousPlan` keeps the old membership even
  // after the account reloads.
  const { navigation, api } = client.state();
  const payment = app.reloadAfterPaymentInWebView({
    callerScene: getLastRouteInActiveFlowScene(navigation)?.key,
    data: { previousPlan: api.account.membershipPlan },
  });
  /** Does what the web page does when its button is pressed. */
  const pay = async (planId: number) => {
    // This request changes only the server's record. The client learns of the new plan when the
    // task performed below reloads the account.
    const response = await fetch(`${ApiConfig.siteUrl}/accounts/explore-plans/payment/`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ pass: marketplace.pagePass(member), planId }),
    });
    expect(response.status).toBe(200);
    return client.perform(payment);
  };
  // Reads the dispatched events at each call, so a test can check that none was sent before a step
  // and one after it.
  const orders = () =>
    client
      .dispatched(app.trackAnalyticsEvent)
      .filter(({ data }) => data.type === 'Order Completed')
      .map(({ data }) => data.properties);
  return { client, member, payment, pay, orders };
}

it('brings an expired owner back to the dashboard as an active member', async () => {
  const { client, member, pay, orders } = await memberAtPayment(
    'expired-owner@example.com',
    'AccountAllMembershipPlans',
  );
  // The label is "renewing_owner" because the old plan has an expiry date but is no longer active,
  // so no upgrade or downgrade is looked for.
  await pay(13);
  expect(client.scene()).toBe('Dashboard');
  expect(client.state().api.account.membershipPlan.expiryDate).toBe(clients.control().clock.day(365));
  expect(orders()).toEqual([
    expect.objectContaining({
      customerType: 'Renewing',
      label: 'renewing_owner',
      prevMembershipTier: 'standard',
      membershipTier: 'standard',
      order_id: member.membership.transactionId,
      total: 119,
      userId: member.id,
    }),
  ]);
});

it('keeps the page covered until the account shows the payment', async () => {
  const { client, member, payment, orders } = await memberAtPayment('expired-sitter@example.com');
  // The task starts without a payment on the server. The account loads, but the member is still
  // expired, so the task waits before it reports the order or closes the page.
  const ending = client.perform(payment);
  await client.settled();
  expect([client.scene(), orders()]).toEqual(['WebView', []]);
  // An edit of the server's record stands for the payment's late arrival and ends the wait.
  member.membership.expiryDate = clients.control().clock.day(365);
  await ending;
  expect([client.flow(), orders().length]).toEqual(['AppSitterRoot', 1]);
});

it('closes the page after a change of an active plan, but takes no other payment until the account shows it', async () => {
  // This member is active already, so the task doesn't wait before it closes the page. It waits
  // afterwards, because the plan is still the same as before.
  const { client, member, payment } = await memberAtPayment('sitter@example.com');
  const ending = client.perform(payment);
  await client.until(() => client.scene() !== 'WebView');
  await client.settled();
  const { getProgress, isProcessingPayment } = selectors.app;
  // The first value shows that the app is usable again, the second that the task still runs and so
  // blocks another payment.
  expect([isProcessingPayment(client.state()), getProgress(client.state(), payment).isRunning]).toEqual([
    false,
    true,
  ]);
  member.membership.membershipType = 'combined';
  await dispatchAndSettle(client, app.refreshAccount());
  await ending;
  expect(client.flow()).toBe('AppOwnerCombinedRoot');
});

it('does not wait for a renewal that begins only when the current plan ends', async () => {
  const { client, member, payment, orders } = await memberAtPayment('sitter@example.com');
  const control = clients.control();
  const { clock, requests } = control;
  // The id differs from the current plan's, so the task takes this one as the purchased plan. Its
  // start on day 30 is after today, which ends the task without a wait.
  const following = { ...member.membership, id: 99, startDate: clock.day(30), expiryDate: clock.day(395) };
  const path = '/api/v3/account/membership-plan/subscribed/';
  // With status 200 the prepared body arrives as a successful reply, not as an error.
  control.fail({ path, effect: 'refuse', status: 200, body: following });
  // Drops the requests made so far, so that the count below covers the payment alone. A single
  // load of the account shows that the task didn't keep asking for a change.
  requests.clear();
  await client.perform(payment);
  expect(orders()).toHaveLength(1);
  expect(requests.entries().filter((request) => request.path === '/api/v3/account/')).toHaveLength(1);
});

it('asks a new member for the code of conduct only after they have left a page with unsaved input', async () => {
  const { client, pay } = await memberAtPayment('partial-sitter@example.com');
  // Holds back the account's reply, which gives the member time to leave the payment page while
  // the task is still loading.
  const deliverReply = clients.control().fail({ path: '/api/v3/account/', effect: 'stall' });
  const ending = pay(22);
  await client.until(() => client.dispatched(app.reloadAfterPaymentInWebView).length > 0);
  client.store.dispatch(app.navigation.back());
  // With this page on top, the task finds its own page covered or gone and must not open the code
  // of conduct over the member's input.
  client.store.dispatch(app.navigation.modalNavigate({ scene: 'AccountSettingsDetails' }));
  deliverReply();
  await ending;
  expect(client.scene()).toBe('AccountSettingsDetails');
  await dispatchAndSettle(client, app.navigation.back());
  expect(client.scene()).toBe('CodeOfConduct');
});

it('asks a member who never paid for the code of conduct, and then opens the app', async () => {
  const { client, pay, orders } = await memberAtPayment('partial-combined@example.com');
  await pay(32);
  expect(client.scene()).toBe('CodeOfConduct');
  // No expiry date before the payment makes the order "New", and the previous type is null even if
  // the unpaid plan already had one.
  expect(orders()).toEqual([
    expect.objectContaining({ customerType: 'New', label: 'new_combined', prevMembershipType: null }),
  ]);
  // Stands for the answer on the last agreement page. `goToAppRoot` makes the task after the
  // update start the member's flow.
  await client.request(
    actions.api.account.updateSettings({ data: { hasAcceptedCodeOfConduct: true }, goToAppRoot: true }),
  );
  await client.settled();
  expect(client.flow()).toBe('AppOwnerCombinedRoot');
});

it('closes the page once the account has loaded, and returns to the scene below', async () => {
  const { client, pay, orders } = await memberAtPayment('sitter@example.com');
  // Only GET requests for the account fail, so the payment itself still succeeds.
  const stopFailing = clients
    .control()
    .fail({ method: 'GET', path: '/api/v3/account/', effect: 'refuse', status: 500 });
  const payment = pay(23);
  await client.until(() => client.toasts().length > 0);
  await client.settled();
  // Until the account has loaded, the page stays open and no order is reported, since the plan
  // that was paid isn't known yet.
  expect(client.scene()).toBe('WebView');
  expect(client.toasts()).toEqual(['There was an error loading user data']);
  expect(orders()).toEqual([]);

  stopFailing();
  // The account reloads as soon as the server replies to any request.
  await dispatchAndSettle(client, actions.api.account.loadSettings({ forceReload: true }));
  await payment;
  expect(client.scene()).toBe('SitterSearchListings');
  expect(orders()).toHaveLength(1);
});

it('continues after a payment even if all loads except the account fail', async () => {
  const { client, pay, orders } = await memberAtPayment('partial-combined@example.com');
  // Without a subscribed plan the task reports the current plan as the purchased one, so the order
  // still has its tier.
  for (const path of ['account/membership-plan/subscribed/', 'account/card/', 'sitter/*', 'owner/*']) {
    clients.control().fail({ path: `/api/v3/${path}`, effect: 'refuse', status: 403 });
  }
  await pay(32);
  expect([client.scene(), client.toasts()]).toEqual(['CodeOfConduct', []]);
  expect(orders()).toMatchObject([{ label: 'new_combined', membershipTier: 'basic' }]);
});

// Losing a side outweighs a higher tier, as from homeowner basic to housesitter premium. A gained
// side counts as an upgrade only at the same tier, so homeowner standard to combined basic is a
// downgrade. "gold" is no known tier and gives undefined.
it.each([
  ['homeowner basic', 'combined basic', 'upgrade'],
  ['homeowner standard', 'combined basic', 'downgrade'],
  ['homeowner classic', 'combined classic', 'upgrade'],
  ['combined premium', 'housesitter premium', 'downgrade'],
  ['homeowner basic', 'housesitter premium', 'downgrade'],
  ['housesitter basic', 'housesitter basic', 'noChange'],
  ['housesitter basic', 'housesitter classic', undefined],
  ['housesitter classic', 'housesitter premium', 'upgrade'],
  ['housesitter premium', 'housesitter gold', undefined],
  ['', 'housesitter basic', undefined],
])('a change from "%s" to "%s" is: %s', (from, to, change) => {
  const [fromMembershipType, fromMembershipTier] = from.split(' ');
  const [toMembershipType, toMembershipTier] = to.split(' ');
  expect(
    getIsUpgradeOrDowngrade({ fromMembershipType, fromMembershipTier, toMembershipType, toMembershipTier }),
  ).toBe(change);
});

it('names an order without a transaction after its plan', () => {
  const previousPlan: MembershipPlan = {
    membershipType: 'housesitter',
    tier: 'basic',
    expiryDate: '2999-01-01',
  };
  const currentPlan = { ...previousPlan, userId: 7 };
  // The fields of `purchased` replace those of the current plan. The first order below keeps the
  // tier "basic" and so is a renewal, while "premium" makes the second an upgrade.
  const order = (purchased: MembershipPlan) =>
    describeOrder({ previousPlan, currentPlan, purchasedPlan: { ...currentPlan, ...purchased } });
  expect(order({ id: 42, isOnFreeTrial: true })).toMatchObject({
    order_id: 'freeTrial_membershipId_42',
    subscriberId: 'S7',
    label: 'renewing_sitter',
  });
  expect(order({ id: 42, tier: 'premium' })).toMatchObject({
    order_id: 'membershipId_42',
    label: 'upgrading',
  });
});
