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
const pay = ({ membership }: Member) => Object.assign(membership, { expiryDate: control().clock.day(365) });
const runOut = ({ membership }: Member) => Object.assign(membership, { expiryDate: control().clock.day(-1) });
const addOwner = ({ membership }: Member) => Object.assign(membership, { membershipType: 'combined' });

/** The member is inside, and their plan changes: on another device, or because a day has passed. */
async function changeWhileInside(email: string, change: (member: Member) => void, page?: SceneTarget) {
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
])('%s@ goes into the flow of the new plan: %p', async (name, change, flow) => {
  const client = await changeWhileInside(`${name}@example.com`, change);
  expect([client.flow(), client.stack().length]).toEqual([flow, 1]);
});

test('a new member is asked for the code of conduct on the way', async () => {
  const client = await changeWhileInside('partial-sitter@example.com', pay);
  expect(client.stack()).toEqual(['Search', 'CodeOfConduct']);
  await dispatchAndSettle(client, app.refreshAccount());
  expect(client.stack()).toEqual(['Search', 'CodeOfConduct']);
  const data = { hasAcceptedCodeOfConduct: true };
  await dispatchAndSettle(client, actions.api.account.updateSettings({ data, goToAppRoot: true }));
  expect(client.flow()).toBe('AppSitterRoot');
});

test('from offers of what is paid they go at once, from a page that alone knows their words when they leave it', async () => {
  const offer = await changeWhileInside(EXPIRED, pay, { scene: 'AccountAllMembershipPlans' });
  expect(offer.flow()).toBe('AppSitterRoot');

  const site = { scene: 'WebView', params: { pageDetails: webPages.DASHBOARD } } as const;
  for (const page of [site, { scene: 'AccountSettingsDetails' } as const]) {
    control().freshWorld();
    const client = await changeWhileInside(EXPIRED, pay, page);
    expect(client.stack()).toEqual(['Dashboard', page.scene]);
    control().requests.clear();
    await dispatchAndSettle(client, app.navigation.back());
    expect([client.flow(), requests()]).toEqual(['AppSitterRoot', []]);
  }
});

test('who left the plans before their payment was through is let in, however often the account is asked for', async () => {
  const client = await changeWhileInside(EXPIRED, () => undefined);
  await dispatchAndSettle(client, app.refreshAccount(), app.refreshAccount());
  pay(control().member(EXPIRED));
  await client.until(() => client.flow() === 'AppSitterRoot');
});

test('who has the app open when their last day ends is asked about before they are shut out', async () => {
  const client = await start();
  await client.signIn('sitter@example.com');
  client.store.dispatch(app.navigation.modalNavigate({ scene: 'Notifications' }));
  const held = { ...client.state().api.account.membershipPlan, expiryDate: control().clock.day(-1) };
  client.store.dispatch(success(settings.account.loadMembership, held));
  const answer = control().fail({ path: ACCOUNT, effect: 'stall' });
  client.store.dispatch(app.navigation.back());
  expect(client.flow()).toBe('AppSitterRoot');
  answer();
  await client.settled();
  expect([client.flow(), client.state().api.account.membershipPlan.expiryDate]).toEqual([
    'AppSitterRoot',
    control().member('sitter').membership.expiryDate,
  ]);
});

test('the account is asked for until the server tells, by one at a time', async () => {
  const client = await start();
  await client.signIn('expired-sitter@example.com');
  pay(control().member('expired-sitter'));
  const repair = control().fail({ path: ACCOUNT, effect: 'refuse', status: 500 });
  await dispatchAndSettle(client, app.refreshAccount());
  await dispatchAndSettle(client, app.refreshAccount());
  expect(client.flow()).toBe('AppSitterExpiredRoot');

  repair();
  control().requests.clear();
  // As soon as it answers anything.
  await dispatchAndSettle(client, actions.api.plans.load({ forceReload: true }));
  expect(client.flow()).toBe('AppSitterRoot');
  expect(requests().filter((request) => request === `GET ${ACCOUNT}`)).toHaveLength(1);
});
