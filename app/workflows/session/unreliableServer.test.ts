import axios from 'axios';
import { PASSWORD } from '../../../sandbox/worlds/builders';
import { actions } from '../../actions/actions';
import { type Client, clientsForTests, timeOutDeliveryChecks } from '../../testing/client';
import { texts } from '../../texts/texts';

const { start, control, neverReply } = clientsForTests();

const faults = {
  'is refused': (path: string) => control().fail({ path, effect: 'refuse', status: 500 }),
  'breaks off': (path: string) => control().fail({ path, effect: 'fail' }),
  'is never answered': neverReply,
  'is answered late': (path: string) => control().fail({ path, effect: 'late', delay: 100 }),
  'comes from too old an app': (path: string) => control().fail({ path, effect: 'refuse', status: 426 }),
};
const failures = ['is refused', 'breaks off', 'is never answered'] as const;

interface Outcome {
  flow: string;
  hasSession: boolean;
  /** Toasts, and the titles of popups. */
  told: string[];
}

const outcomeOf = (client: Client) => ({
  flow: client.flow(),
  hasSession: client.state().api.session.token !== '',
  told: [...client.toasts(), ...client.popups().map(({ title }) => title)],
});

/** Each operation with what its failure leads to; a late answer leads to `usual`. */
const casesOf = (usual: Outcome, afterFailure: Record<string, Outcome>) =>
  Object.entries(afterFailure).flatMap(([path, outcome]) => [
    ...failures.map((fault) => [path, fault, outcome] as const),
    [path, 'is answered late', usual] as const,
  ]);

const sitterHome = { flow: 'AppSitterRoot', hasSession: true, told: [] };
const signedOut = { flow: 'SignUpRoot', hasSession: false };
const staffHome = { flow: 'AppOwnerCombinedRoot', hasSession: true, told: [] };
const withoutAccount = { hasSession: true, told: [texts.toast.errorLoadingUserData] };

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
])('%s comes in while nothing else is answered than who they are', async (member, flow) => {
  const client = await start();
  await client.open();
  for (const path of ['account/*/', 'plans/', 'notifications/', 'sitter/*', 'owner/*']) {
    control().fail({ path: `/api/v3/${path}`, effect: 'stall' });
  }
  timeOutDeliveryChecks();
  const data = { username: member, password: PASSWORD };
  const entry = await client.perform(actions.app.authenticate({ data }));
  expect([entry?.isSignedIn, client.flow()]).toEqual([true, flow]);
});

describe.each([
  ['is refused', ['There was an error with your request: 500']],
  ['comes from too old an app', ['There was an error with your request: 426']],
  // The shell tells.
  ['breaks off', []],
  ['is never answered', []],
] as const)('a sign-in that %s', (fault, told) => {
  test('blames no details', async () => {
    const client = await start();
    await client.open();
    faults[fault]('/api-token-auth/');
    await client.signIn('sitter@example.com');
    expect(outcomeOf(client)).toEqual({ ...signedOut, told });
  });

  test('blames no details of a customer either', async () => {
    const client = await start();
    await client.signIn('staff@example.com');
    faults[fault]('/api/v3/auth/customer/');
    await client.perform(actions.app.loginAsCustomer({ data: { email: 'sitter@example.com' } }));
    expect(outcomeOf(client)).toEqual({ ...staffHome, told });
  });
});

test.each(
  casesOf(sitterHome, {
    '/api-token-refresh/': sitterHome,
  }),
)('a staff member turns to a customer while %s %s', async (path, fault, outcome) => {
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
)('a staff member leaves a customer while %s %s', async (path, fault, outcome) => {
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
])('a 200 that holds %j', (data) => {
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
