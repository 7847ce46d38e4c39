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

/** A member who owns and sits was signed in; the next start finds their session refused. */
async function startAfterEndedSession() {
  await (await start()).signIn('combined@example.com');
  const client = await start();
  control().fail({ path: '/api-token-refresh/', effect: 'refuse', status: 401, times: 1 });
  await client.open();
  expect(client.flow()).toBe('SignUpRoot');
  return client;
}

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
])('another member who %s after a session has ended finds nothing of it', async (_how, enter, email) => {
  const client = await startAfterEndedSession();
  await client.request(actions.api.plans.load());
  const storedProfile = JSON.stringify(JSON.stringify(sitterOf(client).profile));
  expect(await keyValueStorage.getItem('persist:kwk_api_sitter')).toContain(storedProfile);

  await enter(client);
  expect(sitterOf(client)).toEqual(noSitter);
  const next = await start();
  expect(await keyValueStorage.getItem('persist:kwk_api_sitter')).not.toContain(storedProfile);
  await next.open();
  expect(next.state().api.account.settings.email).toBe(email);
});

test('the same member keeps their records', async () => {
  const client = await startAfterEndedSession();
  const { profile } = sitterOf(client);
  control().fail({ path: '/api/v3/sitter/profile/', effect: 'fail' });
  await client.signIn('combined@example.com');
  expect(sitterOf(client).profile).toBe(profile);
});

test.each([
  ['another member finds none of the pushes', 'owner@example.com', 1],
  ['the same one still finds the pushes', 'combined@example.com', 0],
])('after a session has ended %s on the phone’s tray', async (_who, email, times) => {
  const client = await startAfterEndedSession();
  const dismiss = jest.spyOn(pushNotifications, 'dismissAll').mockReturnValue(new Promise(() => {}));
  await client.signIn(email);
  expect(client.flow()).toBe('AppOwnerCombinedRoot');
  expect(dismiss).toHaveBeenCalledTimes(times);
});

test('a return leaves all lists in place, also where the account’s details have an id of their own', async () => {
  const { make, owner, sitter } = createOwnerAndSitter();
  make.message(owner, sitter, { by: 'owner', body: 'Hello' });
  const { details, ...account } = accountOf(control().marketplace, sitter);
  const body = { ...account, details: { ...details, id: 'details-1' } };
  control().fail({ path: '/api/v3/account/', effect: 'refuse', status: 200, body });
  const client = await start();
  await client.signIn(sitter.settings.email);
  await client.perform(actions.app.messages.loadInbox());
  await client.perform(actions.app.refreshAccount());
  expect(selectors.getInboxMessages(client.state())).toHaveLength(1);
});

test('who signs in again after a start that refused their session reads what came meanwhile', async () => {
  const { make, owner, sitter, signIn } = createOwnerAndSitter();
  make.message(owner, sitter, { by: 'owner', body: 'Hello' });
  await signIn('sitter');
  const client = await start();
  const path = '/api-token-refresh/';
  const answer = control().fail({ path, effect: 'refuse', status: 401, delay: 60_000 });
  const opening = client.open();
  while (!sent(path).length) await new Promise(setImmediate);
  // As a push does that comes first.
  await client.perform(actions.app.messages.loadInbox());
  expect(selectors.getInboxMessages(client.state())).toHaveLength(1);
  answer();
  await opening;
  make.message(owner, sitter, { by: 'owner', body: 'Are you there?' });
  await client.signIn(sitter.settings.email);
  await client.perform(actions.app.messages.loadInbox());
  expect(selectors.getInboxMessages(client.state())).toMatchObject([{ body: 'Are you there?' }]);
});

test('a sign-in that never learns whose it is keeps nobody’s', async () => {
  const client = await startAfterEndedSession();
  control().fail({ path: '/api/v3/account/', effect: 'fail' });
  await client.signIn('owner@example.com');
  expect([sitterOf(client), client.state().api.account.settings]).toEqual([noSitter, {}]);
});

test('an app that was ended before a sign-in knew whose it is does not open without a network', async () => {
  const client = await startAfterEndedSession();
  control().fail({ path: '/api/v3/account/', effect: 'stall' });
  client.store.dispatch(
    actions.app.authenticate({ data: { username: 'owner@example.com', password: PASSWORD } }),
  );
  await client.until(() => client.dispatched({ type: settings.account.load.REQUESTED }).length > 0);
  await writeStoreNow();
  AppConfig.storePersistor?.pause();

  const next = await start();
  jest.spyOn(networkState, 'fetch').mockResolvedValue({ type: 'none' });
  await next.open();
  expect(next.flow()).toBe('SignUpRoot');
});

describe('what was typed before an upgrade', () => {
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
  const signInUnknown = async (client: Client) => {
    control().fail({ path: '/api/v3/account/', effect: 'fail', times: 1 });
    await client.signIn('owner@example.com');
    return client;
  };

  /** Earlier versions kept the account, and no word of who has written. */
  async function upgrade() {
    const before = await start();
    await before.signIn('combined@example.com');
    before.store.dispatch(actions.app.messages.saveMessageDraft({ data: text }));
    await before.settled();
    await writeStoreNow();
    const key = 'persist:kwk_app_combined';
    const { draftsWriter: _, ...record } = JSON.parse((await keyValueStorage.getItem(key)) ?? '');
    await keyValueStorage.setItem(key, JSON.stringify(record));
    return restart();
  }

  describe.each([
    ['a session that ends', [endSession]],
    ['one that ends before a restart', [endSession, restart]],
    ['one that ends after a restart', [restart, endSession]],
    ['a sign-in that never learns whose it is', [endSession, signInUnknown]],
  ])('outlasts %s', (_what, steps) => {
    test.each([
      ['for its writer', 'combined@example.com', ['Hello']],
      ['and is never shown to another', 'owner@example.com', []],
    ])('%s', async (_whom, member, texts) => {
      let client = await upgrade();
      for (const step of steps) client = await step(client);
      await client.signIn(member);
      expect(Object.values(client.state().app.messageDrafts)).toEqual(texts);
    });
  });
});
