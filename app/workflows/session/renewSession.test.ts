/*
 * Runs whole clients against a simulated server to pin down how an expired token is renewed: how
 * many renewals are sent, which requests are repeated, and when the member is signed out. Tests
 * that begin with signedIn get an emptied request log, so their counts cover only what follows.
 * They then stop the session, send ordinary requests, and compare the log with the client's token,
 * flow and toasts. After 'expire' a renewal succeeds, while after 'end' it is rejected too and the
 * member is signed out.
 */
import { actions } from '../../actions/actions';
import { isSuccess } from '../../actions/requests/request';
import { type Client, clientsForTests } from '../../testing/client';
import { texts } from '../../texts/texts';

const { start, control, requests, neverReply } = clientsForTests();
const { api, app } = actions;

const REFRESH = '/api-token-refresh/';
const SETTINGS = '/api/v3/account/settings/';
const CARD = '/api/v3/account/card/';
const rename = (firstName: string) => api.account.updateSettings({ data: { firstName } });
const load = () => api.account.loadCard({ forceReload: true });

/**
 * Log entries begin with the HTTP method, as in "POST /api-token-refresh/", so the path is matched
 * at the end and the method doesn't count.
 */
const countOf = (path: string) => requests().filter((request) => request.endsWith(path)).length;

async function signedIn(username = 'sitter@example.com') {
  const client = await start();
  await client.open();
  await client.signIn(username);
  // The sign-in sends requests of its own. Without this, they would be part of the counts.
  control().requests.clear();
  return client;
}

/** Waits until the server has received this many requests for the path. */
async function waitForRequests(path: string, times = 1) {
  // setImmediate lets timers and network callbacks run between two checks. Awaiting a resolved
  // promise instead would keep the loop in microtasks, and the request would never get out.
  while (countOf(path) < times) await new Promise(setImmediate);
}

const tokenOf = (client: Client) => client.state().api.session.token;

test('all requests that are rejected because of an expired token wait for one renewal, and are then carried out once', async () => {
  const client = await signedIn();
  control().stopSessions('sitter', 'expire');
  const rejected = [load(), rename('Samuel'), api.sitter.loadProfile({ forceReload: true })];
  const replies = await Promise.all(rejected.map(client.request));
  expect(replies.map(isSuccess)).toEqual([true, true, true]);
  // Three rejections share one renewal. The settings are requested twice: once with the expired
  // token, and once more after the renewal.
  expect([countOf(REFRESH), countOf(SETTINGS)]).toEqual([1, 2]);
  expect(control().member('sitter').settings.firstName).toBe('Samuel');
  expect([client.flow(), client.toasts()]).toEqual(['AppSitterRoot', [texts.toast.accountSettingsUpdated]]);
});

test('a sign-in keeps a token that was renewed meanwhile', async () => {
  const client = await start();
  await client.open();
  const signingIn = client.signIn('sitter@example.com');
  // The sign-in has stored its token here but is still running, because it wasn't awaited. Its
  // remaining requests therefore meet the expired session.
  await client.until(() => tokenOf(client) !== '');
  control().stopSessions('sitter', 'expire');
  await signingIn;
  expect([client.flow(), countOf(REFRESH)]).toEqual(['AppSitterRoot', 1]);
  expect(isSuccess(await client.request(load()))).toBe(true);
  // Still one renewal, so the store holds the renewed token and not the one with which the sign-in
  // began.
  expect(countOf(REFRESH)).toBe(1);
});

test('a late rejection of the old token causes no second renewal', async () => {
  const client = await signedIn();
  control().stopSessions('sitter', 'expire');
  // Holds back the reply to the card request until `arrive` is called. With `times: 1`, the
  // repeated request gets a normal reply.
  const arrive = control().fail({ path: CARD, effect: 'late', delay: 60_000, times: 1 });
  const late = client.request(load());
  // The card request has to leave with the old token. If the renaming came first, it would carry
  // the new one and never be rejected.
  await waitForRequests(CARD);
  await client.request(rename('Samuel'));
  arrive();
  expect(isSuccess(await late)).toBe(true);
  expect(countOf(REFRESH)).toBe(1);
});

test('a renewal without a reply leaves the session as it is, and the next request renews it', async () => {
  const client = await signedIn();
  control().stopSessions('sitter', 'expire');
  neverReply(REFRESH);
  const token = tokenOf(client);
  const done = await client.request(rename('Samuel'));
  // A status code of null stands for a missing reply. The single settings request shows that
  // nothing is repeated without a renewal.
  expect([done?.statusCode, tokenOf(client), countOf(SETTINGS)]).toEqual([null, token, 1]);
  const { count, message } = client.state().app.app.error;
  expect([count, texts.format(texts.error.api, String(message))]).toEqual([1, texts.error.notLoaded]);

  control().failures.turnAllOff();
  // The old token is still stored, so this request is rejected first, then renewed and repeated.
  expect(isSuccess(await client.request(rename('Samuel')))).toBe(true);
});

test.each([{}, { token: null }])(
  'a renewal with the reply %j extends the session with its token',
  async (body) => {
    // These are the values before the second start. Within this test, `api` is a part of the state
    // and hides the actions of the same name.
    const { api, settings } = (await signedIn()).state();
    const client = await start();
    control().fail({ path: REFRESH, effect: 'refuse', status: 200, body });
    await client.open();
    expect([tokenOf(client), client.state().app.app.error.count]).toEqual([api.session.token, 0]);
    const renewedAt = client.state().settings.sessionValidationTimestamp;
    // The token is the old one, but the time of validation moves on. Offline starts measure their
    // 14 days from it.
    expect(renewedAt).toBeGreaterThan(Number(settings.sessionValidationTimestamp));
  },
);

test('after a logout during a renewal, the member stays signed out, and nothing is sent with the next member’s session', async () => {
  const client = await signedIn();
  control().stopSessions('sitter', 'expire');
  const deliverReply = control().fail({ path: REFRESH, effect: 'stall', times: 1 });
  const renaming = client.request(rename('Samuel'));
  // The logout has to fall between the renewal's request and its reply, which is stalled until
  // `deliverReply`.
  await waitForRequests(REFRESH);
  await client.perform(app.logout());
  await client.perform(app.authenticate({ data: { username: 'owner@example.com', password: 'pawprint' } }));
  const token = tokenOf(client);
  deliverReply();
  expect(isSuccess(await renaming)).toBe(false);
  await client.settled();
  // The one settings request is the rejected first attempt. A second would mean that the renaming
  // was sent with the owner's token.
  expect([tokenOf(client), countOf(SETTINGS)]).toEqual([token, 1]);
  expect([client.flow(), client.toasts()]).toEqual(['AppOwnerCombinedRoot', []]);
});

test.each([
  ['sitter@example.com', ['Half a text', 'On its way']],
  ['owner@example.com', []],
])('the end of a session shows one toast, and %s then finds %j', async (next, found) => {
  const client = await signedIn();
  const [me, owner] = [control().member('sitter').id, control().member('owner').id];
  const conversation = { contactType: 'owner', ownerId: owner, sitterId: me } as const;
  // The draft and the message below are the unsent texts that must outlive the session for the
  // same member, and disappear for another.
  client.store.dispatch(app.messages.saveMessageDraft({ data: { ...conversation, body: 'Half a text' } }));

  control().stopSessions('sitter', 'end');
  client.store.dispatch(app.messages.sendMessage({ data: { ...conversation, body: 'On its way' } }));
  client.store.dispatch(load());
  client.store.dispatch(rename('Samuel'));
  await client.settled();
  expect([client.flow(), client.scene(), tokenOf(client)]).toEqual(['SignUpRoot', 'Intro', '']);
  expect([client.toasts(), client.state().app.app.error.count]).toEqual([[texts.toast.sessionEnded], 0]);
  // Three requests are rejected at about the same time, but they lead to one renewal, one logout
  // and one toast.
  expect(countOf(REFRESH)).toBe(1);

  // A new client knows only what was stored, so the texts are looked for in storage and not in the
  // first client's memory.
  const restarted = await start();
  await restarted.open();
  await restarted.signIn(next);
  const { messageDrafts, outbox } = restarted.state().app;
  // Not every entry of the outbox has a body, so those without one are left out.
  const texted = outbox.flatMap((message) => ('body' in message ? [message.body] : []));
  expect([...Object.values(messageDrafts), ...texted]).toEqual(found);
});

test.each([
  ['a sign-in', '/api-token-auth/', api.session.create()],
  [
    'a piece of a photo',
    '/api/v2/media/upload/photo/',
    api.medias.uploadChunk({ data: { mediaType: 'photo' } }),
  ],
])('a 401 for %s does not end the session', async (_what, path, action) => {
  const client = await signedIn();
  control().fail({ path, effect: 'refuse', status: 401 });
  expect((await client.request(action))?.statusCode).toBe(401);
  // The caller gets the 401 as it is. No renewal is tried, so none can be rejected and sign the
  // member out.
  expect([countOf(REFRESH), client.flow()]).toEqual([0, 'AppSitterRoot']);
});

test('a staff member gets their own session back when the customer’s session ends', async () => {
  const client = await signedIn('staff@example.com');
  await client.perform(app.loginAsCustomer({ data: { email: 'sitter@example.com' } }));
  await client.settled();
  // Ends the customer's session only. The staff member's own token, stored separately since
  // `loginAsCustomer`, still works and is restored instead of a sign-out.
  control().stopSessions('sitter', 'end');
  await client.request(load());
  await client.settled();
  expect([client.state().api.account.settings.firstName, client.scene()]).toEqual([
    'Stella',
    'AccountSettingsLoginAsCustomer',
  ]);
});
