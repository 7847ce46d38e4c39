/*
 * Checks what the next person to sign in finds after a session has ended by itself. Unlike a
 * logout by choice, this keeps records on the phone, because the same member may return. They must
 * reappear for that member and be gone for anyone else, in the store as well as in the storage.
 * Most tests begin with a member whose stored session the server rejects at a restart, and then
 * vary who signs in and which request fails. The last group does the same for drafts whose stored
 * record doesn't say who wrote them.
 */
import { accountOf } from '../../../sandbox/views/account';
import { PASSWORD } from '../../../sandbox/worlds/builders';
import { actions, settings } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { networkState } from '../../platform/networkState';
import { pushNotifications } from '../../platform/pushNotifications';
import { selectors } from '../../selectors/selectors';
import { initialState as noSitter } from '../../store/api/sitter/root';
import { writeStoreNow } from '../../store/persistence/records';
import type { Client } from '../../testing/client';
import { marketplaceForTests } from '../../testing/marketplace';

const { start, control, createOwnerAndSitter, sent } = marketplaceForTests();

/** Signs in a member who is both owner and sitter. At the next start, the server rejects their session. */
async function startAfterEndedSession() {
  // The first client only fills the storage. The second one starts from it, as after a restart.
  await (await start()).signIn('combined@example.com');
  const client = await start();
  // Refuses a single refresh, so that the sign-ins that follow in the tests are not rejected as
  // well.
  control().fail({ path: '/api-token-refresh/', effect: 'refuse', status: 401, times: 1 });
  await client.open();
  expect(client.flow()).toBe('SignUpRoot');
  return client;
}

/**
 * Leaves out the bookkeeping that redux-persist adds to a stored slice, so the rest can be
 * compared with the initial state.
 */
const sitterOf = (client: Client) => ({ ...client.state().api.sitter, _persist: undefined });

const register = (client: Client) =>
  client.perform(
    actions.app.createAccount({
      data: {
        name: 'Nia',
        email: 'nia@example.com',
        password: 'a long secret 1',
        membershipType: 'homeowner',
        policyAgreement: true,
      },
    }),
  );

test.each([
  ['signs in', (client: Client) => client.signIn('owner@example.com'), 'owner@example.com'],
  ['registers', register, 'nia@example.com'],
])('another member who %s after a session has ended finds no records', async (_how, enter, email) => {
  const client = await startAfterEndedSession();
  await client.request(actions.api.plans.load());
  // Encoded twice, because redux-persist turns each value into JSON and then the whole record
  // again. A profile {"a":1} is found in the record as "{\"a\":1}".
  const storedProfile = JSON.stringify(JSON.stringify(sitterOf(client).profile));
  // The old profile has to be in the storage at this point, or its absence further down would show
  // nothing.
  expect(await keyValueStorage.getItem('persist:kwk_api_sitter')).toContain(storedProfile);

  await enter(client);
  expect(sitterOf(client)).toEqual(noSitter);
  const next = await start();
  // Looks at the storage before the app opens, so the old profile must already have been replaced
  // by then and not by the requests of this start.
  expect(await keyValueStorage.getItem('persist:kwk_api_sitter')).not.toContain(storedProfile);
  await next.open();
  expect(next.state().api.account.settings.email).toBe(email);
});

test('the same member keeps their records', async () => {
  const client = await startAfterEndedSession();
  const { profile } = sitterOf(client);
  // With this load failing, the profile can't come from the server again. It has to be the one
  // that was kept.
  control().fail({ path: '/api/v3/sitter/profile/', effect: 'fail' });
  await client.signIn('combined@example.com');
  // Compares the object itself, so even an equal copy would fail.
  expect(sitterOf(client).profile).toBe(profile);
});

// The number is how often the notifications are dismissed during the sign-in: once for another
// member, not at all for the same one.
test.each([
  ['another member finds no notifications', 'owner@example.com', 1],
  ['the same member still finds the notifications', 'combined@example.com', 0],
])('after a session has ended, %s on the phone', async (_who, email, times) => {
  const client = await startAfterEndedSession();
  // The promise stays pending for good, so the sign-in reaches the app only if it doesn't wait for
  // the dismissal. The spy starts after the session has ended and counts nothing from before.
  const dismiss = jest.spyOn(pushNotifications, 'dismissAll').mockReturnValue(new Promise(() => {}));
  await client.signIn(email);
  expect(client.flow()).toBe('AppOwnerCombinedRoot');
  expect(dismiss).toHaveBeenCalledTimes(times);
});

test('reloading the account keeps all lists, even if the account’s details have another id', async () => {
  const { make, owner, sitter } = createOwnerAndSitter();
  make.message(owner, sitter, { by: 'owner', body: 'Hello' });
  const { details, ...account } = accountOf(control().marketplace, sitter);
  // Only the id within the details differs, and the rest is the sitter's real account. Whether the
  // member is still the same must not be judged by that id, or each reload would empty the lists.
  const body = { ...account, details: { ...details, id: 'details-1' } };
  // With status 200, this is a successful reply with a body of the test's choice. It serves the
  // sign-in and the later reload.
  control().fail({ path: '/api/v3/account/', effect: 'refuse', status: 200, body });
  const client = await start();
  await client.signIn(sitter.settings.email);
  await client.perform(actions.app.messages.loadInbox());
  await client.perform(actions.app.refreshAccount());
  expect(selectors.getInboxMessages(client.state())).toHaveLength(1);
});

test('a member who signs in again after their session was rejected sees messages that came meanwhile', async () => {
  const { make, owner, sitter, signIn } = createOwnerAndSitter();
  make.message(owner, sitter, { by: 'owner', body: 'Hello' });
  await signIn('sitter');
  const client = await start();
  const path = '/api-token-refresh/';
  // The long delay keeps the rejection back until deliverReply is called, so the inbox can load
  // while the old session still seems valid.
  const deliverReply = control().fail({ path, effect: 'refuse', status: 401, delay: 60_000 });
  const opening = client.open();
  // Opening the app isn't awaited, so wait here until the refresh has really been sent.
  while (!sent(path).length) await new Promise(setImmediate);
  // The inbox also loads if a push arrives before the server's reply.
  await client.perform(actions.app.messages.loadInbox());
  expect(selectors.getInboxMessages(client.state())).toHaveLength(1);
  deliverReply();
  await opening;
  // Sent after the rejection, so the inbox that was loaded before can't contain it.
  make.message(owner, sitter, { by: 'owner', body: 'Are you there?' });
  await client.signIn(sitter.settings.email);
  await client.perform(actions.app.messages.loadInbox());
  // Both messages belong to one conversation, which takes a single place in the inbox. A list kept
  // from before the rejection would still show Hello.
  expect(selectors.getInboxMessages(client.state())).toMatchObject([{ body: 'Are you there?' }]);
});

test('a sign-in whose account can’t be loaded leaves no records in the store', async () => {
  const client = await startAfterEndedSession();
  control().fail({ path: '/api/v3/account/', effect: 'fail' });
  await client.signIn('owner@example.com');
  // Neither the former member's sitter data nor any account settings may remain, because without
  // the account nobody knows whose records they are.
  expect([sitterOf(client), client.state().api.account.settings]).toEqual([noSitter, {}]);
});

test('an app that was closed before the account of a sign-in had loaded does not open offline', async () => {
  const client = await startAfterEndedSession();
  control().fail({ path: '/api/v3/account/', effect: 'stall' });
  // Dispatched without waiting, because the sign-in can't end while the account request stalls.
  client.store.dispatch(
    actions.app.authenticate({ data: { username: 'owner@example.com', password: PASSWORD } }),
  );
  await client.until(() => client.dispatched({ type: settings.account.load.REQUESTED }).length > 0);
  // Stores the state halfway through the sign-in, before the new member's account has arrived.
  await writeStoreNow();
  // The first client is still running in this test. Pausing its persistor stands for closing the
  // app, so it doesn't go on writing to the storage that the next client reads.
  AppConfig.storePersistor?.pause();

  const next = await start();
  // Offline, the missing account can't be loaded either, so the app has to fall back to the
  // sign-up flow.
  jest.spyOn(networkState, 'fetch').mockResolvedValue({ type: 'none' });
  await next.open();
  expect(next.flow()).toBe('SignUpRoot');
});

describe('a draft that was written before an upgrade of the app', () => {
  const text = { contactType: 'owner', ownerId: '1', sitterId: '2', body: 'Hello' } as const;

  const restart = async () => {
    const client = await start();
    await client.open();
    return client;
  };
  const endSession = async (client: Client) => {
    await client.perform(actions.app.logout({ sessionEnded: true }));
    return client;
  };
  // The account request fails once only, so that the sign-in at the end of the test can load its
  // account and show whose drafts are kept.
  const signInWithoutAccount = async (client: Client) => {
    control().fail({ path: '/api/v3/account/', effect: 'fail', times: 1 });
    await client.signIn('owner@example.com');
    return client;
  };

  /** Earlier versions stored the account, but not who had written the drafts. */
  async function upgrade() {
    const before = await start();
    await before.signIn('combined@example.com');
    before.store.dispatch(actions.app.messages.saveMessageDraft({ data: text }));
    await before.settled();
    await writeStoreNow();
    const key = 'persist:kwk_app_combined';
    // Takes the writer out of the stored record and keeps the draft. If the record is missing,
    // parsing the empty text throws, so the setup can't pass unnoticed without a draft.
    const { draftsWriter: _, ...record } = JSON.parse((await keyValueStorage.getItem(key)) ?? '');
    await keyValueStorage.setItem(key, JSON.stringify(record));
    return restart();
  }

  // The end of the session and the restart come in both orders, because the draft must survive in
  // the store as well as in the storage.
  describe.each([
    ['the end of the session', [endSession]],
    ['the end of the session and a restart', [endSession, restart]],
    ['a restart and the end of the session', [restart, endSession]],
    ['a sign-in whose account can’t be loaded', [endSession, signInWithoutAccount]],
  ])('is kept after %s', (_what, steps) => {
    test.each([
      ['for its writer', 'combined@example.com', ['Hello']],
      ['but is never shown to another member', 'owner@example.com', []],
    ])('%s', async (_whom, member, texts) => {
      let client = await upgrade();
      // A step returns the client to continue with, which after a restart is a new one.
      for (const step of steps) client = await step(client);
      await client.signIn(member);
      // Compares only the texts, so the test doesn't depend on the keys under which drafts are
      // kept.
      expect(Object.values(client.state().app.messageDrafts)).toEqual(texts);
    });
  });
});
