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

/** The member signed in earlier; their next start is about to begin. */
async function reopenAs(username: string) {
  await (await start()).signIn(username);
  return start();
}

test.each(['silence', 408, 426, 429, 500, 502, 503] as const)(
  '%s after the refresh costs no session, and the next answer repeats it',
  async (answer) => {
    const client = await reopenAs('sitter@example.com');
    if (answer === 'silence') neverReply(REFRESH);
    else control().fail({ path: REFRESH, effect: 'refuse', status: answer });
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

test('a start without an answer for the account opens on what is held, and a refusal does not', async () => {
  const silent = await reopenAs('sitter@example.com');
  neverReply(ACCOUNT);
  await silent.open();
  expect([silent.flow(), silent.toasts(), getShownError(silent)]).toEqual([
    'AppSitterRoot',
    [],
    texts.error.notLoaded,
  ]);

  const refused = await start();
  control().fail({ path: ACCOUNT, effect: 'refuse', status: 403 });
  await refused.open();
  expect([refused.flow(), refused.toasts()]).toEqual(['Initializing', [texts.toast.errorLoadingUserData]]);
});

test('a server that refreshes nothing is not asked again after every other answer', async () => {
  const client = await reopenAs('sitter@example.com');
  control().fail({ path: REFRESH, effect: 'refuse', status: 429 });
  await client.open();
  for (let asked = 0; asked < 5; asked += 1) {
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

test.each([400, 401, 403, 404])('a %d to the refresh ends the session', async (status) => {
  const client = await reopenAs('sitter@example.com');
  control().fail({ path: REFRESH, effect: 'refuse', status });
  await client.open();
  expect([client.flow(), client.state().api.session.token]).toEqual(['SignUpRoot', '']);
  expect(client.toasts()).toEqual([texts.toast.sessionEnded]);
});

test('what belongs to a sign-in through Google outlasts a start without an answer', async () => {
  jest.spyOn(googleSignIn, 'signIn').mockResolvedValue(identitiesOf('sitter@example.com').google);
  await (await start()).perform(app.authenticateWithGoogle());
  const client = await start();
  control().fail({ path: REFRESH, effect: 'refuse', status: 502 });
  await client.open();
  expect(client.state().app.app.googleSignInUser).not.toBeNull();
  expect(cookies.clearAll).not.toHaveBeenCalled();
});

test('agreements are asked for without an answer too, and after 14 days the session ends and is told', async () => {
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

test('a staff member who worked as a customer waits at the loader, and is never shown the customer', async () => {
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
  // "Try again" begins anew, and so does the next start of the app.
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

test('a root component that Android builds anew restarts nothing, and hands its notification on', async () => {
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
