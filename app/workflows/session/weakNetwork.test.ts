import { actions, settings } from '../../actions/actions';
import { cookies } from '../../platform/cookies';
import { googleSignIn } from '../../platform/googleSignIn';
import { type Client, clientsForTests } from '../../testing/client';
import { texts } from '../../texts/texts';

const { start, control, requests, neverReply, identitiesOf } = clientsForTests();
const { app } = actions;

const REFRESH = '/api-token-refresh/';
const ACCOUNT = '/api/v3/account/';

const refreshes = () => requests().filter((request) => request.endsWith(REFRESH)).length;
const firstNameOf = (client: Client) => client.state().api.account.settings.firstName;
const getShownError = (client: Client) => {
  const { count, message } = client.state().app.app.error;
  return count ? texts.format(texts.error.api, String(message)) : null;
};

/** Signs the member in, and returns a client for the next start of the app. */
async function reopenAs(username: string) {
  await (await start()).signIn(username);
  return start();
}

test.each(['no reply', 408, 426, 429, 500, 502, 503] as const)(
  'a renewal that gets %s does not end the session, and is repeated after the next reply to any request',
  async (reply) => {
    const client = await reopenAs('sitter@example.com');
    if (reply === 'no reply') neverReply(REFRESH);
    else control().fail({ path: REFRESH, effect: 'refuse', status: reply });
    await client.open();
    expect([client.flow(), client.toasts(), getShownError(client)]).toEqual([
      'AppSitterRoot',
      [],
      texts.error.notLoaded,
    ]);

    control().failures.turnAllOff();
    const { token } = client.state().api.session;
    control().requests.clear();
    await client.request(actions.api.plans.load());
    await client.settled();
    expect(refreshes()).toBe(1);
    expect(client.state().api.session.token).not.toBe(token);
    await client.request(actions.api.plans.load({ forceReload: true }));
    expect(refreshes()).toBe(1);
  },
);

test('a start opens with the stored records if the account gets no reply, but not if it is rejected', async () => {
  const silent = await reopenAs('sitter@example.com');
  neverReply(ACCOUNT);
  await silent.open();
  expect([silent.flow(), silent.toasts(), getShownError(silent)]).toEqual([
    'AppSitterRoot',
    [],
    texts.error.notLoaded,
  ]);

  const rejected = await start();
  control().fail({ path: ACCOUNT, effect: 'refuse', status: 403 });
  await rejected.open();
  expect([rejected.flow(), rejected.toasts()]).toEqual(['Initializing', [texts.toast.errorLoadingUserData]]);
});

test('a renewal that keeps failing is not repeated after every reply to another request', async () => {
  const client = await reopenAs('sitter@example.com');
  control().fail({ path: REFRESH, effect: 'refuse', status: 429 });
  await client.open();
  for (let count = 0; count < 5; count += 1) {
    await client.request(actions.api.plans.load({ forceReload: true }));
    await client.settled();
  }
  expect(refreshes()).toBe(2);

  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 61_000);
  control().failures.turnAllOff();
  await client.request(actions.api.plans.load({ forceReload: true }));
  await client.settled();
  expect(refreshes()).toBe(3);
});

test.each([400, 401, 403, 404])('a renewal that gets a %d ends the session', async (status) => {
  const client = await reopenAs('sitter@example.com');
  control().fail({ path: REFRESH, effect: 'refuse', status });
  await client.open();
  expect([client.flow(), client.state().api.session.token]).toEqual(['SignUpRoot', '']);
  expect(client.toasts()).toEqual([texts.toast.sessionEnded]);
});

test('a start without a reply keeps the Google user and the cookies', async () => {
  jest.spyOn(googleSignIn, 'signIn').mockResolvedValue(identitiesOf('sitter@example.com').google);
  await (await start()).perform(app.authenticateWithGoogle());
  const client = await start();
  control().fail({ path: REFRESH, effect: 'refuse', status: 502 });
  await client.open();
  expect(client.state().app.app.googleSignInUser).not.toBeNull();
  expect(cookies.clearAll).not.toHaveBeenCalled();
});

test('agreements are asked for even without a reply, and after 14 days the session ends with a toast', async () => {
  const client = await reopenAs('agreements@example.com');
  control().fail({ path: REFRESH, effect: 'refuse', status: 502 });
  await client.open();
  expect(client.scene()).toBe('PoliciesAgreements');

  const later = await start();
  control().fail({ path: REFRESH, effect: 'refuse', status: 502 });
  await later.until(() => later.state().app.app.initialized);
  const checkedAt = later.state().settings.sessionValidationTimestamp ?? 0;
  jest.spyOn(Date, 'now').mockReturnValue(checkedAt + 14 * 86_400_000 + 1000);
  await later.open();
  expect([later.flow(), later.toasts()]).toEqual(['SignUpRoot', [texts.toast.sessionEnded]]);
});

test('a staff member who worked as a customer stays on the loading scene, and never sees the customer’s records', async () => {
  const before = await start();
  await before.signIn('staff@example.com');
  await before.perform(app.loginAsCustomer({ data: { email: 'sitter@example.com' } }));
  await before.settled();
  expect(firstNameOf(before)).toBe('Sam');

  const fail = () => {
    for (const path of [REFRESH, ACCOUNT]) control().fail({ path, effect: 'refuse', status: 502 });
  };
  let client = await start();
  fail();
  // "Try again" starts from the beginning, and so does the next start of the app.
  for (const begin of [async () => client, async () => client, start]) {
    client = await begin();
    fail();
    await client.open();
    expect([client.flow(), firstNameOf(client)]).toEqual(['Initializing', undefined]);
  }
  control().failures.turnAllOff();
  await client.open();
  expect([client.flow(), firstNameOf(client)]).toEqual(['AppOwnerCombinedRoot', 'Stella']);
});

test('if Android creates the root component again, nothing restarts, and its notification is handled', async () => {
  const client = await start();
  await client.open();
  await client.signIn('owner@example.com');
  client.store.dispatch(app.navigation.navigate({ scene: 'Account' }));
  control().requests.clear();
  await client.open({ type: 'message' });
  expect(requests()).toEqual([]);
  expect(client.scene()).toBe('Account');
  expect(client.dispatched(app.notifications.handlePushNotification).at(-1)?.data).toEqual({
    type: 'message',
  });
  expect(client.dispatched({ type: settings.session.validate.REQUESTED })).toEqual([]);
});
