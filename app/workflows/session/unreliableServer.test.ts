import axios from 'axios';
import { PASSWORD } from '../../../sandbox/worlds/builders';
import { actions } from '../../actions/actions';
import { type Client, clientsForTests, expireTimeouts } from '../../testing/client';
import { texts } from '../../texts/texts';

const { start, control, neverReply } = clientsForTests();

const faults = {
  'fails with a 500': (path: string) => control().fail({ path, effect: 'refuse', status: 500 }),
  'is blocked by a firewall': (path: string) =>
    control().fail({ path, effect: 'refuse', status: 403, body: { title: 'Access denied', status: 403 } }),
  'loses the connection': (path: string) => control().fail({ path, effect: 'fail' }),
  'times out': neverReply,
  'is slow': (path: string) => control().fail({ path, effect: 'late', delay: 100 }),
  'fails with a 426': (path: string) => control().fail({ path, effect: 'refuse', status: 426 }),
};
const failures = [
  'fails with a 500',
  'is blocked by a firewall',
  'loses the connection',
  'times out',
] as const;

interface Outcome {
  flow: string;
  hasSession: boolean;
  /** Toasts, and the titles of popups. */
  messages: string[];
}

const outcomeOf = (client: Client) => ({
  flow: client.flow(),
  hasSession: client.state().api.session.token !== '',
  messages: [...client.toasts(), ...client.popups().map(({ title }) => title)],
});

/**
 * A test case for each path and fault. After a failure, the outcome is that of the path; after a slow reply, it is
 * `usual`.
 */
const casesOf = (usual: Outcome, afterFailure: Record<string, Outcome>) =>
  Object.entries(afterFailure).flatMap(([path, outcome]) => [
    ...failures.map((fault) => [path, fault, outcome] as const),
    [path, 'is slow', usual] as const,
  ]);

const sitterHome = { flow: 'AppSitterRoot', hasSession: true, messages: [] };
const signedOut = { flow: 'SignUpRoot', hasSession: false };
const staffHome = { flow: 'AppOwnerCombinedRoot', hasSession: true, messages: [] };
const withoutAccount = { hasSession: true, messages: [texts.toast.errorLoadingUserData] };

test.each(
  casesOf(sitterHome, {
    '/api/v3/version/': sitterHome,
    '/api-token-refresh/': sitterHome,
    '/api/v3/account/': sitterHome,
    '/api/v3/account/card/': sitterHome,
    '/api/v3/notifications/': sitterHome,
    '/api/v3/sitter/profile/': sitterHome,
  }),
)('a restart while %s %s', async (path, fault, outcome) => {
  await (await start()).signIn('sitter@example.com');
  const client = await start();
  faults[fault](path);
  await client.open();
  expect(outcomeOf(client)).toEqual(outcome);
});

test.each(
  casesOf(sitterHome, {
    '/api/v3/account/': { ...withoutAccount, flow: 'SignUpRoot' },
  }),
)('a sign-in while %s %s', async (path, fault, outcome) => {
  const client = await start();
  await client.open();
  faults[fault](path);
  await client.signIn('sitter@example.com');
  expect(outcomeOf(client)).toEqual(outcome);
});

test.each([
  ['sitter@example.com', 'AppSitterRoot'],
  ['partial-owner@example.com', 'AppPartialRoot'],
])('%s gets in even if no other request than that for the account gets a reply', async (member, flow) => {
  const client = await start();
  await client.open();
  for (const path of ['account/*/', 'plans/', 'notifications/', 'sitter/*', 'owner/*']) {
    control().fail({ path: `/api/v3/${path}`, effect: 'stall' });
  }
  expireTimeouts();
  const data = { username: member, password: PASSWORD };
  const entry = await client.perform(actions.app.authenticate({ data }));
  expect([entry?.isSignedIn, client.flow()]).toEqual([true, flow]);
});

describe.each([
  ['fails with a 500', ['There was an error with your request: 500']],
  ['fails with a 426', ['There was an error with your request: 426']],
  // The shell shows these errors.
  ['is blocked by a firewall', []],
  ['loses the connection', []],
  ['times out', []],
] as const)('a sign-in that %s', (fault, messages) => {
  test('does not blame the credentials', async () => {
    const client = await start();
    await client.open();
    faults[fault]('/api-token-auth/');
    await client.signIn('sitter@example.com');
    expect(outcomeOf(client)).toEqual({ ...signedOut, messages });
  });

  test('as a customer does not blame the e-mail address', async () => {
    const client = await start();
    await client.signIn('staff@example.com');
    faults[fault]('/api/v3/auth/customer/');
    await client.perform(actions.app.loginAsCustomer({ data: { email: 'sitter@example.com' } }));
    expect(outcomeOf(client)).toEqual({ ...staffHome, messages });
  });
});

test.each(
  casesOf(sitterHome, {
    '/api-token-refresh/': sitterHome,
  }),
)('a staff member starts to work as a customer while %s %s', async (path, fault, outcome) => {
  const client = await start();
  await client.signIn('staff@example.com');
  faults[fault](path);
  await client.perform(actions.app.loginAsCustomer({ data: { email: 'sitter@example.com' } }));
  await client.settled();
  expect(outcomeOf(client)).toEqual(outcome);
});

test.each(
  casesOf(staffHome, {
    '/api-token-refresh/': staffHome,
    '/api/v3/account/': { ...withoutAccount, flow: 'Initializing' },
  }),
)('a staff member stops working as a customer while %s %s', async (path, fault, outcome) => {
  const client = await start();
  await client.signIn('staff@example.com');
  await client.perform(actions.app.loginAsCustomer({ data: { email: 'sitter@example.com' } }));
  await client.settled();
  faults[fault](path);
  await client.perform(actions.app.logout());
  expect(outcomeOf(client)).toEqual(outcome);
});

describe.each([
  ['<html>Welcome to our hotel</html>'],
  [[]],
  [null],
  [{ id: null, token: null, settings: null }],
])('a 200 with %j', (data) => {
  const { api } = actions;
  test.each([
    ['account', api.account.load({ forceReload: true })],
    ['session after a sign-in', api.session.create({ forceReload: true })],
    ['session after a new password', api.account.changePassword()],
  ])('is no %s', async (_what, action) => {
    const client = await start();
    await client.signIn('sitter@example.com');
    const { account, session } = client.state().api;
    jest.spyOn(axios, 'request').mockResolvedValue({ status: 200, data });
    const done = await client.request(action);
    expect(done?.status).toBe(done?.apiAction.ERROR);
    expect(client.state().api).toMatchObject({ account, session });
  });
});
