/*
 * Starts the app over stored sessions, empty storage and simulated faults, and checks which flow
 * it ends in and what it requests and stores on the way. A client that signs in leaves its records
 * in storage, and the next `start()` restores them, which is how a restart is simulated. `open`
 * then runs the start itself: the version check, the validation of the session, and the records of
 * the first scene. Faults, clock and provider replies therefore have to be set before `open`, and
 * the tests fail, delay or silence single steps of this path.
 */
import axios from 'axios';
import { actions, settings } from '../../actions/actions';
import { analytics } from '../../config/analytics';
import { appleSignIn } from '../../platform/appleSignIn';
import { cookies } from '../../platform/cookies';
import { crashReporter } from '../../platform/crashReporter';
import { device } from '../../platform/device';
import { googleSignIn } from '../../platform/googleSignIn';
import { GoogleSignInError } from '../../platform/googleSignIn/types';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { marketingCloud } from '../../platform/marketingCloud';
import { networkState } from '../../platform/networkState';
import { writeStoreNow } from '../../store/persistence/records';
import { clientsForTests, expireTimeouts } from '../../testing/client';
import { texts } from '../../texts/texts';

const { start, control, requests, identitiesOf } = clientsForTests();

const REFRESH = 'POST /api-token-refresh/';
/** Signs the member in, and returns a client for the next start of the app. */
async function reopenAs(username: string) {
  // This first client is dropped after the sign-in. What matters is the session that it leaves in
  // storage and on the server.
  await (await start()).signIn(username);
  const client = await start();
  // The log then holds only the requests of the second start, so tests can compare it as a whole.
  control().requests.clear();
  return client;
}

test('a member who is signed in starts at their first scene, with everything that it shows', async () => {
  const client = await reopenAs('combined@example.com');
  // The start is handed a push notification, and has to pass it on to its handler once the member
  // is in.
  await client.open({ type: 'message' });
  expect([client.flow(), client.scene()]).toEqual(['AppOwnerCombinedRoot', 'Dashboard']);
  expect(client.dispatched(actions.app.notifications.handlePushNotification)).toMatchObject([
    { data: { type: 'message' } },
  ]);
  expect(requests().filter((request) => request === REFRESH)).toHaveLength(1);
  // `arrayContaining` ignores the order and further requests, so the start may load more than this
  // without breaking the test.
  expect(requests()).toEqual(
    expect.arrayContaining([
      'GET /api/v3/sitter/profile/',
      'GET /api/v3/sitter/assignments/confirmed/',
      'GET /api/v3/owner/listings/',
      'GET /api/v3/owner/favourites/',
      'PUT /api/v3/account/app/',
    ]),
  );
  // The sitter's first scene requests these too, and reuses the result of the start.
  await client.perform(actions.app.sitter.loadConfirmedAssignments());
  expect(requests().filter((request) => request.endsWith('/sitter/assignments/confirmed/'))).toHaveLength(1);
  expect(client.toasts()).toEqual([]);
  expect(client.events()).toContain('Authenticated With Email');
  // One for the sign-in in `reopenAs` and one for this start.
  expect(client.state().settings.userAuthenticatedCount).toBe(2);
});

test('the records of the first scene are restored from storage', async () => {
  const before = await start();
  await before.signIn('combined@example.com');
  const client = await start();
  // The client is not opened, so the start has requested nothing, and the records compared below
  // can only come from storage.
  await client.until(() => client.state().app.app.initialized);
  const getRecords = ({ api: { account, owner, sitter } }: ReturnType<typeof client.state>) => [
    account,
    owner.listings,
    sitter.profile,
    sitter.assignments,
  ];
  expect(getRecords(client.state())).toEqual(getRecords(before.state()));
});

test('the first start opens the sign-up flow without a message', async () => {
  const client = await start();
  await client.open();
  expect(client.flow()).toBe('SignUpRoot');
  // Without a token there is nothing to validate, so the version check is the only request.
  expect(requests()).toEqual(['GET /api/v3/version/']);
  expect([client.toasts(), client.state().app.app.error.count]).toEqual([[], 0]);
});

test('an expired session ends with a toast and is deleted, and the next start shows no toast', async () => {
  const unidentify = jest.spyOn(marketingCloud, 'unidentify');
  const setUser = jest.spyOn(crashReporter, 'setUser');
  const client = await reopenAs('owner@example.com');
  const member = control().member('owner');
  // As when the password was changed on another phone.
  member.passwordChanges += 1;
  await client.open();
  expect([client.flow(), client.scene()]).toEqual(['SignUpRoot', 'Intro']);
  expect(cookies.clearAll).toHaveBeenCalled();
  expect(client.toasts()).toEqual(['Your session has ended. Please sign in again.']);
  expect(client.state().api.session.token).toBe('');
  // One more start shows that the emptied session was stored. If the old token were still there,
  // it would be rejected again, with a second toast.
  const next = await start();
  await next.open();
  expect([next.flow(), next.toasts()]).toEqual(['SignUpRoot', []]);
  // Covers both starts: only the first one had a member to sign out.
  expect(unidentify.mock.calls).toEqual([['SOFF']]);
  expect(setUser).toHaveBeenLastCalledWith(null);
});

test('the start waits for a session that the phone is slow to read', async () => {
  await (await start()).signIn('owner@example.com');
  // Keeps the real function before the spy replaces it. Calling `keyValueStorage.getItem` inside
  // the mock would call the mock again, without end.
  const { getItem } = keyValueStorage;
  jest.spyOn(keyValueStorage, 'getItem').mockImplementation(async (key) => {
    // Only the record with the session is slow. The others arrive at once, so the start could go
    // on without the session if it didn't wait for it.
    if (key === 'persist:kwk_api') await new Promise((resolve) => setTimeout(resolve, 300));
    return getItem(key);
  });
  const client = await start();
  await client.open();
  // Waits for the decision. Otherwise the expectation could meet the app while it is still
  // initializing.
  await client.until(() => client.flow() !== 'Initializing');
  expect(client.flow()).toBe('AppOwnerCombinedRoot');
});

test('a membership that expired while the app was closed opens the flow of expired members', async () => {
  const client = await reopenAs('sitter@example.com');
  const member = control().member('sitter');
  // Changed on the server only. The stored membership is still the valid one, so the flow has to
  // follow what the start loads.
  member.membership.expiryDate = control().clock.day(-1);
  await client.open();
  expect(client.flow()).toBe('AppSitterExpiredRoot');
});

test('maintenance stops the start before the session is validated', async () => {
  const client = await reopenAs('owner@example.com');
  control().fail({ path: '/api/v3/version/', effect: 'refuse', status: 503 });
  await client.open();
  expect(client.flow()).toBe('MaintenanceModeRoot');
  expect(requests()).toEqual(['GET /api/v3/version/']);
  // Maintenance is no sign-out: the token stays for the next start.
  expect(client.state().api.session.token).not.toBe('');
});

describe('a late reply that reports maintenance', () => {
  const VERSION = '/api/v3/version/';

  /** Makes the server reply with a 503 to this path, but delays the requests until the returned function is called. */
  function delayMaintenance(path: string) {
    // The empty function only satisfies the type checker, which can't tell that the promise runs
    // its callback at once. By the time of the return, `deliver` resolves the promise.
    let deliver = () => {};
    const delivered = new Promise<void>((resolve) => {
      deliver = resolve;
    });
    axios.interceptors.request.use(async (config) => {
      // Compares the path alone, so a query doesn't matter. Requests for other paths go out
      // without delay.
      if (new URL(config.url ?? '').pathname === path) await delivered;
      return config;
    });
    control().fail({ path, effect: 'refuse', status: 503 });
    return deliver;
  }

  test.each([
    ['a visitor', 'SignUpRoot', start],
    ['a member who is using the app', 'AppOwnerCombinedRoot', () => reopenAs('owner@example.com')],
  ])('stops %s', async (_who, flow, begin) => {
    const client = await begin();
    // Lets the start give up waiting for the version reply, so that it gets to a flow while the
    // reply is still held back.
    expireTimeouts();
    const deliverReply = delayMaintenance(VERSION);
    // Dispatched without waiting for its end, because the test has to act while the start is still
    // running.
    client.store.dispatch(actions.app.init({ data: {} }));
    await client.until(() => client.flow() === flow);
    deliverReply();
    await client.settled();
    // The late reply has to replace a flow that is already open.
    expect(client.flow()).toBe('MaintenanceModeRoot');
  });

  test.each(['owner@example.com', 'agreements@example.com'])('stops %s at the start', async (username) => {
    const client = await reopenAs(username);
    expireTimeouts();
    // Both the version check and the renewal will report maintenance. The functions that release
    // them are kept in this order.
    const deliveries = [VERSION, '/api-token-refresh/'].map(delayMaintenance);
    client.store.dispatch(actions.app.init({ data: {} }));
    // The validation has to be under way before the first reply is released. Otherwise maintenance
    // would stop the start earlier, and the second reply would never play a part.
    await client.until(() => client.dispatched({ type: settings.session.validate.REQUESTED }).length > 0);
    for (const deliver of deliveries) {
      deliver();
      // Gives each reply time to take effect before the next. The start, which goes on after the
      // renewal, must not replace the maintenance flow with the member's own.
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
    expect(client.flow()).toBe('MaintenanceModeRoot');
  });
});

// The last column counts the sign-in and the start: 1 + 1 = 2. Neither counts for a member who
// stops at the agreements, which leaves 0.
test.each([
  ['agreements@example.com', 'PoliciesAgreementRoot', 'PoliciesAgreements', 0],
  ['expired-sitter@example.com', 'AppSitterExpiredRoot', 'Dashboard', 2],
  ['partial-owner@example.com', 'AppPartialRoot', 'Search', 2],
])('%s starts in %s at %s', async (username, flow, scene, countedSignIns) => {
  const client = await reopenAs(username);
  await client.open();
  expect([client.flow(), client.scene()]).toEqual([flow, scene]);
  expect(client.state().settings.userAuthenticatedCount).toBe(countedSignIns);
});

test('a partial member gets the plans of their currency, and nothing that only paying members see', async () => {
  const client = await reopenAs('partial-sitter@example.com');
  await client.open();
  // Looks at the recorded entries, because the strings of `requests()` leave out the query.
  const plans = control()
    .requests.entries()
    .find(({ path }) => path === '/api/v3/plans/');
  expect(plans?.query).toEqual({
    currency_code: 'GBP',
    tiers: ['classic', 'basic', 'standard', 'premium'],
    variation: 'not-real',
  });
  expect(requests()).not.toContain('GET /api/v3/notifications/');
});

test('a failing analytics service, crash reporter or device service keeps no member out', async () => {
  const client = await reopenAs('owner@example.com');
  // Keeps the expected errors out of the test output, and counts them.
  const report = jest.spyOn(console, 'error').mockImplementation();
  // Throws at once instead of returning a rejected promise, so the start has to catch errors of
  // the call itself too.
  const fail = () => {
    throw new Error('not today');
  };
  jest.spyOn(crashReporter, 'setUser').mockImplementation(fail);
  jest.spyOn(device, 'getUniqueId').mockImplementation(fail);
  jest.spyOn(analytics, 'identify').mockImplementation(fail);
  // Two requests of the start are refused as well, and these must not keep the member out either.
  control().fail({ path: '/api/v3/account/card/', effect: 'refuse', status: 500 });
  control().fail({ path: '/api/v3/account/app/', effect: 'refuse', status: 500 });
  await client.open();
  expect(client.flow()).toBe('AppOwnerCombinedRoot');
  // Three services throw, which makes three reports. The refused requests add none.
  expect(report).toHaveBeenCalledTimes(3);
});

describe('a sign-in through a provider is checked at each start', () => {
  const { app } = actions;
  // These are functions so that the spies are set when a test calls them, and not while Jest is
  // collecting the tests.
  const providers = {
    Apple: () => {
      jest.spyOn(appleSignIn, 'signIn').mockResolvedValue(identitiesOf('sitter@example.com').apple);
      return app.authenticateWithApple();
    },
    Google: () => {
      jest.spyOn(googleSignIn, 'signIn').mockResolvedValue(identitiesOf('sitter@example.com').google);
      return app.authenticateWithGoogle();
    },
  };

  // The client is returned unopened, so that the test can still choose the provider's reply to the
  // check.
  async function reopenWith(provider: keyof typeof providers) {
    await (await start()).perform(providers[provider]());
    return start();
  }

  test.each([
    ['Apple', 'REVOKED', 'Invalid Apple sign in credential state'],
    ['Apple', 'NOT_FOUND', 'Invalid Apple sign in credential state'],
    ['Apple', 'TRANSFERRED', 'Invalid Apple sign in credential state'],
    ['Google', 'a failure', 'There was an error with Google sign in'],
  ] as const)('%s replies with %s: a toast, and the session ends', async (provider, state, toast) => {
    const client = await reopenWith(provider);
    const ask = jest.spyOn(appleSignIn, 'getCredentialState');
    // In the Google row, the state is only a label for the test's name, so Apple's spy doesn't get
    // it.
    if (provider === 'Apple') ask.mockResolvedValue(state);
    // A plain error counts as Google's refusal and ends the session, unlike the NO_CONNECTION
    // error in the next test.
    jest.spyOn(googleSignIn, 'getTokens').mockRejectedValue(new Error());
    await client.open();
    expect([client.flow(), client.toasts()]).toEqual(['SignUpRoot', [toast]]);
    const { appleSignInUser, googleSignInUser } = client.state().app.app;
    // The stored provider users have to go together with the token. Otherwise the next start would
    // find a user to check but no session.
    expect([appleSignInUser, googleSignInUser, client.state().api.session.token]).toEqual([null, null, '']);
  });

  test.each(['Apple', 'Google'] as const)('%s can’t be reached: the session stays', async (provider) => {
    const client = await reopenWith(provider);
    // If the question itself fails, nothing is known about the credential, and the member gets the
    // benefit of the doubt.
    jest.spyOn(appleSignIn, 'getCredentialState').mockRejectedValue(new Error());
    jest.spyOn(googleSignIn, 'signInSilently').mockRejectedValue(new GoogleSignInError('NO_CONNECTION'));
    await client.open();
    expect([client.flow(), client.toasts()]).toEqual(['AppSitterRoot', []]);
  });

  test.each(['Apple', 'Google'] as const)('%s never replies: the session stays', async (provider) => {
    const client = await reopenWith(provider);
    // A promise of `never` fits the return types of both functions, so one mock serves both
    // providers.
    const silence = () => new Promise<never>(() => {});
    jest.spyOn(appleSignIn, 'getCredentialState').mockImplementation(silence);
    jest.spyOn(googleSignIn, 'signInSilently').mockImplementation(silence);
    // Only a timeout can end the wait for a provider that is silent. The test depends on the start
    // having one.
    expireTimeouts();
    await client.open();
    await client.until(() => client.flow() !== 'Initializing');
    expect([client.flow(), client.toasts()]).toEqual(['AppSitterRoot', []]);
  });

  test.each(['Apple', 'Google'] as const)('%s accepts the sign-in: the session stays', async (provider) => {
    const client = await reopenWith(provider);
    jest.spyOn(googleSignIn, 'signInSilently').mockResolvedValue();
    await client.open();
    expect(client.flow()).toBe('AppSitterRoot');
  });
});

describe('offline', () => {
  // In milliseconds: 14 × 86,400,000 = 1,209,600,000.
  const FORTNIGHT = 14 * 86_400_000;
  // The phone reports no connection in each test of this block, also while `reopenAs` prepares the
  // session.
  beforeEach(() => jest.spyOn(networkState, 'fetch').mockResolvedValue({ type: 'none' }));

  // The limit is inclusive: at exactly 14 days the session still counts, and 1,000 ms later it
  // doesn't.
  test.each([
    ['opens if the session was validated 14 days ago', 0, 'AppOwnerCombinedRoot'],
    ['signs the member out after that', 1000, 'SignUpRoot'],
  ])('the app %s', async (_what, more, flow) => {
    const client = await reopenAs('owner@example.com');
    // The timestamp is restored from storage, so it can't be read before the client is
    // initialized.
    await client.until(() => client.state().app.app.initialized);
    const checkedAt = client.state().settings.sessionValidationTimestamp ?? 0;
    // Only `Date.now` is fixed. Timers run on as usual, so the start can still finish.
    jest.spyOn(Date, 'now').mockReturnValue(checkedAt + FORTNIGHT + more);
    await client.open();
    expect(client.flow()).toBe(flow);
    // The version check is still tried, but there is no attempt to renew the token, whatever its
    // age.
    expect(requests()).toEqual(['GET /api/v3/version/']);
  });

  test('the account loads as soon as the phone is online', async () => {
    const client = await reopenAs('owner@example.com');
    await client.open();
    const { settings: stored } = control().member('owner@example.com');
    // Changes the server's own record in place. The client started with the old name from storage,
    // so the new one can only come from a request.
    Object.assign(stored, { lastName: 'Changed on the site' });
    // Nothing but the change of the connection sets off the loading; no scene asks for the account
    // here.
    client.store.dispatch(actions.app.updateConnectionStatus({ data: { isConnected: true } }));
    await client.settled();
    expect(client.state().api.account.settings.lastName).toBe('Changed on the site');
  });

  test('agreements are asked for as well', async () => {
    const client = await reopenAs('agreements@example.com');
    // Nothing can be loaded, so the open agreements have to be recognized from the stored account.
    await client.open();
    expect([client.flow(), client.scene()]).toEqual(['PoliciesAgreementRoot', 'PoliciesAgreements']);
  });

  test('the first start shows a connection error', async () => {
    const client = await start();
    await client.open();
    const { count, message } = client.state().app.app.error;
    expect(client.flow()).toBe('SignUpRoot');
    // The online first start counts no error. Here the failed version check counts one, and its
    // message is turned into the text that the member reads.
    expect([count, texts.format(texts.error.api, String(message))]).toEqual([
      1,
      'There was an error. Please check your connection.',
    ]);
  });
});

describe('the session of an older version', () => {
  // The session is a JSON string inside a JSON object, so it has to be parsed twice. A token "abc"
  // is stored as {"session":"{\"token\":\"abc\"}"}.
  const storeOlderSession = (session: string) =>
    localStorage.setItem('persist:kwk', JSON.stringify({ session }));

  async function tokenOf(username: string) {
    await (await start()).signIn(username);
    const client = await start();
    await client.until(() => client.state().app.app.initialized);
    const { token } = client.state().api.session;
    // The token stays valid on the server, while the phone looks as if only the older version had
    // ever run on it.
    localStorage.clear();
    return token;
  }

  test('is taken over even if the server is slow, and its unencrypted record is deleted', async () => {
    const token = await tokenOf('owner@example.com');
    storeOlderSession(JSON.stringify({ token }));
    const client = await start();
    const deliverReply = control().fail({ path: '/api/v3/version/', effect: 'stall' });
    const opening = client.open();
    // The version request is on its way and its reply is stalled, so the start is held at its
    // first step.
    await client.until(
      () => client.dispatched({ type: settings.version.getVersionInformation.REQUESTED }).length > 0,
    );
    // Forces a write in the middle of the start, as when the app is stored while the server is
    // slow. The older session must survive this and still open the member's flow.
    await writeStoreNow();
    deliverReply();
    await opening;
    expect(client.flow()).toBe('AppOwnerCombinedRoot');
    // The older record is looked for after one more start, by which time it has to be gone.
    await start();
    expect(localStorage.getItem('persist:kwk')).toBeNull();
  });

  test('is not tried again once the server has rejected it, and is ignored if it can’t be read', async () => {
    storeOlderSession(JSON.stringify({ token: 'of long ago' }));
    const rejected = await start();
    await rejected.open();
    expect([rejected.flow(), rejected.toasts()]).toEqual([
      'SignUpRoot',
      ['Your session has ended. Please sign in again.'],
    ]);
    // A second start without a toast shows that the rejected token wasn't taken from the older
    // record again.
    const again = await start();
    await again.open();
    expect(again.toasts()).toEqual([]);

    // Removes what the first two starts have stored, so that the next client meets nothing but the
    // older record.
    localStorage.clear();
    // The outer object is valid JSON and only the session in it is cut off, so the first parse
    // works and the second one throws.
    storeOlderSession('{"token":');
    const unreadable = await start();
    await unreadable.open();
    // An unreadable session counts as none: the member sees the sign-up flow, and no message about
    // a session that has ended.
    expect([unreadable.flow(), unreadable.toasts()]).toEqual(['SignUpRoot', []]);
  });
});
