/*
 * Checks that the open flow follows the member's plan when it changes during a session. The tests
 * sign a member in, change the plan on the test server or in the store, and let the app refresh
 * the account. They also cover when the switch must wait: for an agreement, for a page with
 * unsaved input, or for the server's reply.
 */
import { actions, settings } from '../../actions/actions';
import type { SceneTarget } from '../../model/navigation/params';
import { webPages } from '../../model/webPages';
import { clientsForTests, dispatchAndSettle } from '../../testing/client';
import { success } from '../../testing/stateAfter';

const { start, control, requests } = clientsForTests();
const { app } = actions;

const ACCOUNT = '/api/v3/account/';
const EXPIRED = 'expired-sitter@example.com';

type Member = ReturnType<ReturnType<typeof control>['member']>;
/**
 * These helpers change the server's record in place, so the client learns of the change only with
 * its next load of the account.
 */
const pay = ({ membership }: Member) => Object.assign(membership, { expiryDate: control().clock.day(365) });
const runOut = ({ membership }: Member) => Object.assign(membership, { expiryDate: control().clock.day(-1) });
const addOwner = ({ membership }: Member) => Object.assign(membership, { membershipType: 'combined' });

/** Signs a member in, then changes their plan, as if on another device or because a day has passed. */
async function changeWhileSignedIn(email: string, change: (member: Member) => void, page?: SceneTarget) {
  const client = await start();
  await client.signIn(email);
  if (page) client.store.dispatch(app.navigation.modalNavigate(page));
  change(control().member(email));
  await dispatchAndSettle(client, app.refreshAccount());
  return client;
}

test.each([
  ['sitter', addOwner, 'AppOwnerCombinedRoot'],
  ['sitter', runOut, 'AppSitterExpiredRoot'],
  ['expired-sitter', pay, 'AppSitterRoot'],
  ['expired-owner', pay, 'AppOwnerCombinedRoot'],
])('%s@ gets the flow of the new plan: %p', async (name, change, flow) => {
  const client = await changeWhileSignedIn(`${name}@example.com`, change);
  // The stack length of 1 shows that the new flow has replaced the old screens instead of opening
  // on top of them.
  expect([client.flow(), client.stack().length]).toEqual([flow, 1]);
});

test('a member who has paid for the first time is asked for the code of conduct before their flow opens', async () => {
  const client = await changeWhileSignedIn('partial-sitter@example.com', pay);
  expect(client.stack()).toEqual(['Search', 'CodeOfConduct']);
  // A second refresh must not put the same page on the stack again.
  await dispatchAndSettle(client, app.refreshAccount());
  expect(client.stack()).toEqual(['Search', 'CodeOfConduct']);
  const data = { hasAcceptedCodeOfConduct: true };
  await dispatchAndSettle(client, actions.api.account.updateSettings({ data, goToAppRoot: true }));
  expect(client.flow()).toBe('AppSitterRoot');
});

test('the new flow opens at once from the page of plans, but only after the member has left a page with unsaved input', async () => {
  // The page of plans holds no unsaved input, so the flow changes without a step back.
  const offer = await changeWhileSignedIn(EXPIRED, pay, { scene: 'AccountAllMembershipPlans' });
  expect(offer.flow()).toBe('AppSitterRoot');

  const site = { scene: 'WebView', params: { pageDetails: webPages.DASHBOARD } } as const;
  for (const page of [site, { scene: 'AccountSettingsDetails' } as const]) {
    // The first round has already paid for this member, so the second needs a new world in which
    // the plan is expired again.
    control().freshWorld();
    const client = await changeWhileSignedIn(EXPIRED, pay, page);
    expect(client.stack()).toEqual(['Dashboard', page.scene]);
    // Only requests caused by the step back should count from here on.
    control().requests.clear();
    await dispatchAndSettle(client, app.navigation.back());
    // The empty list shows that leaving the page opens the flow from the account already loaded,
    // without asking the server again.
    expect([client.flow(), requests()]).toEqual(['AppSitterRoot', []]);
  }
});

test('a member who left the plans before their payment was complete gets in, even if the account is requested repeatedly', async () => {
  // Nothing changes on the server yet, so the first refresh still finds an expired plan.
  const client = await changeWhileSignedIn(EXPIRED, () => undefined);
  await dispatchAndSettle(client, app.refreshAccount(), app.refreshAccount());
  pay(control().member(EXPIRED));
  // Nothing is dispatched after the payment, so the new flow can open only if the app keeps
  // requesting the account by itself.
  await client.until(() => client.flow() === 'AppSitterRoot');
});

test('a plan that expires while the app is open is checked with the server before the flow changes', async () => {
  const client = await start();
  await client.signIn('sitter@example.com');
  client.store.dispatch(app.navigation.modalNavigate({ scene: 'Notifications' }));
  // Only the store gets the expired date. The server still has the valid plan, so the two disagree
  // until the next reply.
  const expiredPlan = { ...client.state().api.account.membershipPlan, expiryDate: control().clock.day(-1) };
  client.store.dispatch(success(settings.account.loadMembership, expiredPlan));
  // The reply is held back until `deliverReply` runs, which makes the state in between visible.
  const deliverReply = control().fail({ path: ACCOUNT, effect: 'stall' });
  client.store.dispatch(app.navigation.back());
  // The expired date in the store alone must not change the flow while the reply is pending.
  expect(client.flow()).toBe('AppSitterRoot');
  deliverReply();
  await client.settled();
  expect([client.flow(), client.state().api.account.membershipPlan.expiryDate]).toEqual([
    'AppSitterRoot',
    control().member('sitter').membership.expiryDate,
  ]);
});

test('the account is requested until the server replies, by one task at a time', async () => {
  const client = await start();
  await client.signIn('expired-sitter@example.com');
  pay(control().member('expired-sitter'));
  // Each request for the account now fails with status 500 until `repair` is called.
  const repair = control().fail({ path: ACCOUNT, effect: 'refuse', status: 500 });
  await dispatchAndSettle(client, app.refreshAccount());
  // This second refresh would show up as an extra request below if it had started a task of its
  // own.
  await dispatchAndSettle(client, app.refreshAccount());
  expect(client.flow()).toBe('AppSitterExpiredRoot');

  repair();
  // The failed attempts are removed from the record, so the count below covers only what follows
  // the repair.
  control().requests.clear();
  // The account reloads as soon as the server replies to any request.
  await dispatchAndSettle(client, actions.api.plans.load({ forceReload: true }));
  expect(client.flow()).toBe('AppSitterRoot');
  // Exactly one load of the account shows that both refreshes share a single waiting task.
  expect(requests().filter((request) => request === `GET ${ACCOUNT}`)).toHaveLength(1);
});
