/*
 * Runs the request workflow in a redux store against an HTTP server on a local port, and checks
 * the dispatched actions, what callers get back and what arrives at the server. `start` builds the
 * store and the sagas for a test. The server adds a request to `received` and passes it to
 * `respond`, which is looked up at that moment, so a test can change the server's behaviour
 * between two requests. `beforeEach` resets `received`, `respond` and the cache table. A test that
 * changes `failingType` or the timeout sets it back itself.
 */
import { createServer, type IncomingHttpHeaders, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { applyMiddleware, combineReducers, legacy_createStore, type UnknownAction } from 'redux';
import createSagaMiddleware, { END, type Saga } from 'redux-saga';
import { all, call, put, take } from 'typed-redux-saga';
import { ApiConfig } from '../../config/ApiConfig';
import { status } from '../../store/api/status';
import { actions, actionsSettings } from '../actions';
import type { ApiAction, ApiActionSettings, ApiDone, ApiStatus, AppAction } from '../actionTypes';
import { NO_REPLY_ERROR } from './http';
import { perform } from './perform';
import { createSafeChannel } from './reportError';
import { request } from './request';
import { watchApiRequests } from './watchApiRequests';
import { watchTask } from './watchTask';
import { WITHOUT_PROGRESS } from './withoutProgress';

interface Received {
  method?: string;
  url?: string;
  headers: IncomingHttpHeaders;
  body: string;
}

let server: Server;
let received: Received[];
/**
 * Gets the request once its body has arrived completely. It may reply at once, later or not at
 * all.
 */
let respond: (response: ServerResponse, to: Received) => void;

const json = (response: ServerResponse, body: unknown, code = 200) =>
  response.writeHead(code, { 'content-type': 'application/json' }).end(JSON.stringify(body));

// Port 0 lets the system choose a free port. The number is known only when `listen` has called
// back, so the site URL is set after that.
beforeAll(async () => {
  server = createServer(async (incoming, response) => {
    let body = '';
    for await (const piece of incoming) body += piece;
    const { method, url, headers } = incoming;
    const one = { method, url, headers, body };
    // Recorded before the reply, so tests can count the requests that have arrived while their
    // replies are still held back.
    received.push(one);
    respond(response, one);
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  ApiConfig.siteUrl = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  // Must match the key under which `start` puts the status and the session in the store.
  ApiConfig.storePrefixPath = ['api'];
});
afterAll(() => new Promise((resolve) => server.close(resolve)));

beforeEach(() => {
  received = [];
  // By default the reply contains the requested URL, so a test can read from the DONE which path
  // was called.
  respond = (response, { url }) => json(response, { url });
  ApiConfig.cache = { OWNER_LISTING: { hours: 4 } };
});
/** Ends the workflows of a test. Otherwise they would go on during the next one. */
let end = () => {};
afterEach(() => {
  end();
  jest.restoreAllMocks();
});

/** A store in which the request workflow is running. `log` has all dispatched actions. */
function start() {
  const log: UnknownAction[] = [];
  // With saga's standard channel, the `take` pattern that throws in a test below would make the
  // dispatch itself fail.
  const sagas = createSagaMiddleware({ channel: createSafeChannel() });
  // The session is a constant, so the token is still there after a logout. The status comes from
  // the app's own reducer.
  const api = combineReducers({ status, session: () => ({ token: 'secret' }) });
  const store = legacy_createStore(
    combineReducers({
      api,
      // Logs the action before it may throw, so `types` also lists an action that broke the
      // reducer. The state is `null` because `combineReducers` doesn't accept `undefined`.
      log: (state: null = null, action: UnknownAction) => {
        log.push(action);
        // The error leaves the dispatch, and the store keeps its previous state, including the
        // status that `api` has just computed for this action.
        if (action.type === failingType) throw new Error('broken reducer');
        return state;
      },
    }),
    applyMiddleware(sagas),
  );
  // END closes the channel, which terminates the workflows that wait in a `take`.
  end = () => void store.dispatch(END);
  sagas.run(watchApiRequests);
  // Runs a saga beside the request workflow, as a caller in the app would. The promise has the
  // saga's return value, and rejects if the saga throws.
  const run = <Result>(saga: () => Generator<unknown, Result>): Promise<Result> =>
    sagas.run(saga as Saga).toPromise();
  const watch = (type: string, task: (action: AppAction) => Generator) =>
    sagas.run(function* () {
      yield* watchTask(type, task);
    });
  return {
    store,
    log,
    run,
    watch,
    // Leaves out the actions that redux and redux-saga dispatch themselves, such as the one that
    // initialises the store.
    types: () => log.map(({ type }) => type).filter((type) => type.startsWith('@KWK')),
  };
}
/**
 * The type of the action on which the `log` reducer throws. It outlives the store of a test, so it
 * has to be cleared before the next request.
 */
let failingType: string | undefined;

const { loadListing } = actionsSettings.api.owner;
const loadListing5 = () => actions.api.owner.loadListing({ data: { id: 5 } });

it('dispatches REQUESTED, SUCCESS and DONE for a request, and returns the DONE to its caller', async () => {
  const { run, log, types, store } = start();
  const done = await run(() => request(loadListing5()));
  expect(types()).toEqual([
    loadListing.REQUEST,
    loadListing.REQUESTED,
    loadListing.SUCCESS,
    loadListing.DONE,
  ]);
  expect(done).toMatchObject({
    status: loadListing.SUCCESS,
    statusCode: 200,
    data: { url: '/api/v3/owner/listings/5/' },
    requestData: { id: 5 },
    actionKey: 'OWNER_LISTING:5:0',
  });
  // DONE is the last entry in the log, so the one before it is the SUCCESS.
  expect(log.at(-2)).toMatchObject({ data: done?.data, requestData: { id: 5 }, statusCode: 200 });
  expect(store.getState().api.status['OWNER_LISTING:5:0'].LOAD.status).toBe('SUCCESS');
  expect(received[0].headers).toMatchObject({ authorization: 'JWT secret' });
});

// The first call has already dispatched REQUESTED when the second one starts, so the second finds
// its load in flight. The third is sent all the same because of `forceReload`, which makes two
// requests for three calls.
it('gives each caller of the same load a result of its own: the DONE to the first, `null` to the second', async () => {
  const { run } = start();
  const [first, second, forced] = await run(function* () {
    return yield* all([
      call(request, loadListing5()),
      call(request, loadListing5()),
      call(request, { ...loadListing5(), forceReload: true, callerScene: 'forced' }),
    ]);
  });
  expect(first?.status).toBe(loadListing.SUCCESS);
  expect(second).toBeNull();
  expect(forced?.action.callerScene).toBe('forced');
  expect(received).toHaveLength(2);
});

// Both limits are inclusive: a reply that is exactly 4 h old (14,400 s) still counts as cached,
// and a load that was sent 30 s ago still counts as in flight. One second later the load is sent
// again. Without an entry in the table, even a reply from 1,000,000 s ago is used.
it.each([
  // last status, its age in seconds, cache time, whether the load is sent again
  ['SUCCESS', 4 * 3600, { hours: 4 }, false],
  ['SUCCESS', 4 * 3600 + 1, { hours: 4 }, true],
  ['SUCCESS', 1e6, undefined, false],
  ['REQUESTED', 30, { hours: 4 }, false],
  ['REQUESTED', 31, { hours: 4 }, true],
  ['FAILURE', 0, { hours: 4 }, true],
  ['ERROR', 0, { hours: 4 }, true],
] as const)(
  'after %s %d s ago, with the cache time %j: sent %s',
  async (lastStatus, age, validity, isSent) => {
    ApiConfig.cache = validity ? { OWNER_LISTING: validity } : {};
    const { run, store } = start();
    const now = Date.now();
    // The dispatched action contains no time, so the clock is set back while the store records the
    // status. Afterwards it stands still at `now`, which keeps the age exact to the second.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(now - age * 1000);
    const action = loadListing5();
    store.dispatch({
      type: loadListing[lastStatus],
      action,
      apiAction: loadListing,
      actionKey: 'OWNER_LISTING:5:0',
    });
    clock.mockReturnValue(now);
    // `null` means that nothing was sent. A load that was sent ends with a DONE, whatever the
    // reply.
    expect((await run(() => request(action))) !== null).toBe(isSent);
  },
);

it.each([
  ['the cache table', { SEARCH_LISTING: { hours: 1 } }, false],
  ['its row, if the table has no entry', {}, true],
])('takes the cache time of a reply from %s', async (_source, cache, isSentAgain) => {
  ApiConfig.cache = cache;
  const { run } = start();
  // The row of this load says one minute.
  const load = () => run(() => request(actions.api.search.loadListing({ data: { id: 5 } })));
  await load();
  // Two minutes later, the reply is older than the minute in the row but younger than the hour in
  // the table. So the second load shows which of the two applied.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 120_000);
  expect((await load()) !== null).toBe(isSentAgain);
});

// Path parameters come before the last colon, joined by a slash if there are several: listing 5
// and photo 7 give `5/7`.
it.each([
  ['a path parameter', loadListing5(), 'OWNER_LISTING:5:0'],
  [
    'a path parameter that is not called `id`',
    actions.api.owner.loadListingPets({ data: { listingId: 5 } }),
    'OWNER_LISTING_PETS:5:0',
  ],
  [
    'several path parameters',
    actions.api.owner.loadListingPetPhotos({ data: { listingId: 5, id: 7 } }),
    'OWNER_LISTING_PET_PHOTOS:5/7:0',
  ],
  ['the id, if the URL has no parameters', actions.api.account.loadCard({ id: 9 }), 'ACCOUNT_CARD:9:0'],
])('builds the status key of a request from %s', async (_name, action, key) => {
  const { run } = start();
  expect((await run(() => request(action)))?.actionKey).toBe(key);
});

it('uses the second reply of a load during many changes, then loads once more without progress', async () => {
  const { run, log } = start();
  const change = { type: actionsSettings.api.owner.updateListing.REQUEST, data: { id: 5 } };
  let changes = 0;
  // While a GET is open, a change is sent and completed, so the reply to that GET may be out of
  // date. The first GET gets change 1 and the second gets change 2. The third finds `changes` at 2
  // and is answered at once. The nested request isn't a GET, so it doesn't start another change.
  respond = async (response, { method }) => {
    if (method === 'GET' && changes < 2)
      await run(() => request({ ...change, data: { id: 5, changes: ++changes } }));
    json(response, { id: 5, changes });
  };
  const done = await run(() => request(loadListing5()));
  // The server sends the id as a number, and the DONE has it as a string.
  expect(done?.data).toEqual({ id: '5', changes: 2 });
  const hasReloaded = () => log.filter(({ type }) => type === loadListing.DONE).length > 1;
  // No caller waits for the additional load, so the test watches the log until a second DONE of
  // this load appears.
  while (!hasReloaded()) await new Promise(setImmediate);
  expect(received.filter(({ method }) => method === 'GET')).toHaveLength(3);
  expect(log.at(-1)).toMatchObject({ action: { shadowUpdate: true } });
});

it('shows no error if a load without progress fails, but sends the next load despite the cache', async () => {
  const { run, log } = start();
  const load = (options = {}) => run(() => request({ ...loadListing5(), ...options }));
  await load();
  // Closes the connection without a reply, so the request ends with ERROR and not with FAILURE.
  respond = (response) => response.destroy();
  await load(WITHOUT_PROGRESS);
  expect(log.at(-2)).toMatchObject({ type: loadListing.ERROR, suppressError: true });
  respond = (response) => json(response, { id: 5 });
  // The failed load has replaced the SUCCESS in the status, so the earlier reply no longer counts
  // as cached. This load succeeds, and the next one gets `null`.
  expect(await load()).not.toBeNull();
  expect(await load()).toBeNull();
});

it('ends with FAILURE after an error reply and with ERROR after a timeout, and sends the next request', async () => {
  const { run, log } = start();
  respond = (response) => json(response, { title: ['required'] }, 400);
  const rejected = await run(() => request(loadListing5()));
  expect(rejected).toMatchObject({
    status: loadListing.FAILURE,
    statusCode: 400,
    data: { title: ['required'] },
  });

  respond = () => {};
  ApiConfig.timeout = 50;
  const timedOut = await run(() => request(loadListing5()));
  // Set back before the checks, so that a failing check doesn't leave the following tests with a
  // timeout of 50 ms.
  ApiConfig.timeout = 15000;
  expect(timedOut).toMatchObject({ status: loadListing.ERROR, statusCode: null, data: null });
  // The message is the same for every timeout, because it is the key of the members' text.
  expect(log.at(-2)).toMatchObject({ type: loadListing.ERROR, error: NO_REPLY_ERROR });
});

it('sends bodies as JSON and raw data unchanged, and no token to the place service', async () => {
  const { run } = start();
  // This isn't valid JSON, and serialising it would add quotes and escapes. It arrives unchanged
  // only if nobody parses or serialises it.
  const piece = '{"not": json';
  // The requests run one after another, so `received` has them in this order.
  await run(function* () {
    yield* request(actions.api.notifications.acknowledgeNotification({ data: { id: 7, isRead: false } }));
    yield* request(
      actions.api.medias.uploadChunk({
        data: { mediaType: 'photo' },
        rawData: piece,
        headers: { 'Content-Type': 'application/octet-stream', 'X-File-Id': '9' },
      }),
    );
    yield* request(actions.api.search.loadPlaces({ filters: { search: 'Bath & Wells' } }));
  });
  const [acknowledged, uploaded, places] = received;
  expect(acknowledged).toMatchObject({ method: 'PUT', url: '/api/v3/notifications/7/' });
  // The body says `true` although the action says `false`: what is sent for this action isn't
  // simply its data.
  expect(JSON.parse(acknowledged.body)).toEqual({ id: 7, isRead: true });
  expect(uploaded).toMatchObject({ method: 'POST', url: '/api/v2/media/upload/photo/', body: piece });
  expect(uploaded.headers).toMatchObject({ 'content-type': 'application/octet-stream', 'x-file-id': '9' });
  // The ampersand must be encoded, or the server would read the rest of the text as another
  // parameter.
  expect(places.url).toBe('/locis/v1/predictions?search=Bath%20%26%20Wells');
  expect(places.headers).toMatchObject({ 'api-version': ApiConfig.apiVersion });
  expect(places.headers).not.toHaveProperty('authorization');
  expect(places.headers).not.toHaveProperty('timezone-offset');
});

it('ends a request at a logout, and gives its reply neither to the store nor to a task', async () => {
  const { run, watch, types, store } = start();
  const afterEffect = jest.fn();
  watch(loadListing.DONE, function* () {
    yield* call(afterEffect);
  });
  // The logout happens while the request is open, just before the server replies. The caller still
  // gets a DONE, but with ERROR and without data, as if no reply had come.
  respond = (response) => {
    store.dispatch(actions.app.logout());
    json(response, {});
  };
  const done = await run(() => request(loadListing5()));
  expect(afterEffect).not.toHaveBeenCalled();
  expect(done).toMatchObject({ status: loadListing.ERROR, data: null, statusCode: null });
  expect(types()).not.toContain(loadListing.SUCCESS);
  expect(store.getState().api.status).toEqual({});
});

describe('an error ends only the request in which it is thrown', () => {
  const { createFavourite } = actionsSettings.api.owner;
  const searching = actionsSettings.api.search.loadListings as Required<ApiActionSettings>;
  const heart = actions.api.owner.createFavourite({ data: { id: 7 } });
  const broken = () => {
    throw new Error('broken');
  };
  // Returns a function because the table below is built before any test runs. The reducer must not
  // fail until the test has started its store.
  const breakStore = (type: string) => () => {
    failingType = type;
  };
  // Replaces one setting in the row that the workflow itself uses. `restoreAllMocks` puts the
  // original back.
  const breakRow = (row: ApiActionSettings, part: keyof ApiActionSettings, value: unknown) => () =>
    void jest.replaceProperty(row as unknown as Record<string, unknown>, part, value);
  // `JSON.stringify` calls `toJSON`, so the error is thrown while the body is built.
  const unserialisable = { ...heart, data: { id: 7, toJSON: broken } };
  const check = { loads: () => [loadListing5()], find: () => false };

  // The expected status is ERROR unless a row names another. On DONE the outcome is already
  // settled, so it stays SUCCESS. In the delivery check the server has already replied to the
  // change with a 500, so it stays FAILURE.
  it.each<[step: string, action: ApiAction, breakIt: () => void, status?: ApiStatus]>([
    [
      'in the key generator',
      actions.api.search.loadListings(),
      () => void jest.spyOn(searching, 'keyGenerator').mockImplementation(broken),
    ],
    ['in a reducer, on REQUESTED', loadListing5(), breakStore(loadListing.REQUESTED)],
    ['in a reducer, on SUCCESS', loadListing5(), breakStore(loadListing.SUCCESS)],
    ['in a reducer, on DONE', loadListing5(), breakStore(loadListing.DONE), 'SUCCESS'],
    ['while the data is serialised', unserialisable, () => {}],
    ['while the path is filled, without data', { ...heart, data: undefined as never }, () => {}],
    [
      'in `loads` of the delivery check',
      heart,
      breakRow(createFavourite, 'deliveryCheck', { ...check, loads: broken }),
      'FAILURE',
    ],
    [
      'in `find` of the delivery check',
      heart,
      breakRow(createFavourite, 'deliveryCheck', { ...check, find: broken }),
      'FAILURE',
    ],
  ])('%s', async (_step, action, breakIt, status = 'ERROR') => {
    const report = jest.spyOn(console, 'error').mockImplementation();
    // Changes fail with a 500, which leads to the delivery check. Loads succeed, so the check gets
    // a reply in which `find` can search.
    respond = (response, { method }) => json(response, { id: 5 }, method === 'GET' ? 200 : 500);
    const { run, types } = start();
    breakIt();
    const done = await run(() => request({ ...action }));
    // The last request of this test must find a working reducer, as it must find the original
    // settings after `restoreAllMocks`.
    failingType = undefined;
    expect(done?.status).toMatch(status);
    // The server may have carried out a change all the same.
    expect(Boolean(done?.isInDoubt)).toBe(done?.apiAction.verb !== 'GET');
    expect(types().at(-1)).toMatch(/DONE/);
    expect(report).toHaveBeenCalled();
    jest.restoreAllMocks();
    // Shows that the workflow is still running. In the row for DONE the first load has succeeded
    // and is cached, so without `forceReload` this one would return `null`.
    expect((await run(() => request({ ...loadListing5(), forceReload: true })))?.statusCode).toBe(200);
  });

  it("in another task's `take` pattern", async () => {
    const report = jest.spyOn(console, 'error').mockImplementation();
    const { run } = start();
    // Not awaited, because a pattern that throws matches nothing. The task ends with the END after
    // the test.
    run(function* () {
      yield* take(broken);
    });
    expect((await run(() => request(loadListing5())))?.statusCode).toBe(200);
    expect(report).toHaveBeenCalled();
  });
});

describe('changes', () => {
  const { account, owner } = actions.api;
  const consent = (hasAcceptedMarketingComms: boolean) =>
    account.updateSettings({ data: { hasAcceptedMarketingComms } });
  const heart = (id: number) => owner.createFavourite({ data: { id } });
  const unheart = (id: number) => owner.removeFavourite({ data: { id } });
  const text = (body: string) => owner.createConversation({ data: { contactId: 3, body } });

  /** Sends all changes at once. The server replies to the oldest request each time `replyToNext` is called. */
  function sendTogether(...changes: ApiAction[]) {
    const pendingReplies: (() => void)[] = [];
    respond = (response) => pendingReplies.push(() => json(response, { id: 1 }));
    const client = start();
    const results = client.run(() => all(changes.map((change) => call(request, change))));
    // Waits until `count` requests have arrived, then returns all that are there. If one was sent
    // too early, the list is longer than `count` and the check of its length fails.
    const arrived = async (count: number) => {
      while (received.length < count) await new Promise(setImmediate);
      // Time for a request that should have waited, but was sent.
      await new Promise((resolve) => setTimeout(resolve, 20));
      // Drops the first three parts of the path: `/api/v3/owner/listings/5/` becomes
      // `owner/listings/5/`.
      return received.map(
        ({ method, url, body }) => `${method} ${url?.split('/').slice(3).join('/')} ${body}`,
      );
    };
    return { ...client, results, arrived, replyToNext: () => pendingReplies.shift()?.() };
  }

  it('are sent once while an identical one is in flight, and again after it has ended', async () => {
    const { run, types, results, arrived, replyToNext } = sendTogether(consent(true), consent(true));
    expect(await arrived(1)).toHaveLength(1);
    replyToNext();
    const [first, second] = (await results) as ApiDone[];
    expect(first.statusCode).toBe(200);
    // Both callers get the same object, not two equal ones, because there was one request and one
    // DONE.
    expect(second).toBe(first);
    expect(types().filter((type) => type === actionsSettings.api.account.updateSettings.DONE)).toHaveLength(
      1,
    );

    respond = (response) => json(response, { hasAcceptedMarketingComms: true });
    await run(() => request(consent(true)));
    expect(received).toHaveLength(2);
  });

  // The number says how many requests are open before the first reply. The third change to one
  // setting equals the first but not the one directly before it, so it is sent. Equal messages in
  // a conversation are both sent as well.
  it.each([
    ['one setting', [consent(true), consent(false), consent(true)], 1],
    ['one favourite, with different URLs', [heart(7), unheart(7), heart(7)], 1],
    ['different favourites', [heart(7), heart(8), unheart(9)], 3],
    ['one conversation, with equal texts', [text('Hi'), text('Hi')], 1],
  ])(
    'to %s are all sent, one after another if they affect the same record',
    async (_name, changes, atOnce) => {
      const { results, arrived, replyToNext } = sendTogether(...changes);
      // With three changes and one at a time, this expects 1, 2 and 3 requests, with a reply after
      // each step. With three at once it runs a single time, and the loop below releases the other
      // two replies.
      for (let count = atOnce; count <= changes.length; count += 1) {
        expect(await arrived(count)).toHaveLength(count);
        replyToNext();
      }
      for (let rest = 1; rest < atOnce; rest += 1) replyToNext();
      await results;
      // A removal has no body, so it is compared with an empty string. The order must be that of
      // the calls, or the server would end up with the wrong final state.
      expect(received.map(({ body }) => body && JSON.parse(body))).toEqual(
        changes.map(({ type, data }) => (type.includes('REMOVE') ? '' : data)),
      );
    },
  );

  it('wait for the last one in the queue, even if the first has ended', async () => {
    const { run, results, arrived, replyToNext } = sendTogether(heart(7), unheart(7));
    await arrived(1);
    replyToNext();
    await arrived(2);
    const third = run(() => request(heart(7)));
    // The count is still 2 after the additional wait in `arrived`: the third change waits for the
    // removal, although the first change has ended.
    expect(await arrived(2)).toHaveLength(2);
    replyToNext();
    expect(await arrived(3)).toHaveLength(3);
    replyToNext();
    await Promise.all([results, third]);
  });

  it('of a member who has logged out do not delay those of the next member', async () => {
    const { store, run, results, arrived, replyToNext } = sendTogether(consent(true), consent(false));
    await arrived(1);
    store.dispatch(actions.app.logout());
    const next = run(() => request(consent(true)));
    // The second request is the next member's. It doesn't wait for the change that is still open,
    // and the waiting `consent(false)` isn't sent, as the final count of 2 confirms.
    expect(await arrived(2)).toHaveLength(2);
    replyToNext();
    replyToNext();
    expect((await next)?.statusCode).toBe(200);
    await results;
    expect(received).toHaveLength(2);
  });
});

describe('tasks of app actions', () => {
  const { loadInvitations } = actions.app.sitter;
  const { REQUEST, SUCCESS, DONE } = actionsSettings.app.sitter.loadInvitations;
  // Ends a task in the usual way, with the action's own DONE. `more` adds fields such as the
  // status, by which the tests recognise the result.
  const finish = (action: AppAction, more = {}) => put({ ...action, ...more, type: action.statuses.DONE });

  it('give each caller its own DONE, even if they are done during the dispatch', async () => {
    const { run, watch } = start();
    // The second task sends its DONE at once, while its caller is still dispatching, and the first
    // one does so after a request. With the id as status, a mixed-up result would show.
    watch(REQUEST, function* (action) {
      if (action.data.isSlow) yield* request(loadListing5());
      yield* finish(action, { status: action.data.id });
    });
    const results = await run(function* () {
      return yield* all([
        call(perform, loadInvitations({ data: { id: 1, isSlow: true } })),
        call(perform, loadInvitations({ data: { id: 2 } })),
      ]);
    });
    expect(results.map((done) => done?.status)).toEqual([1, 2]);
  });

  it('that change something run once for the same data, and all callers get the DONE', async () => {
    const { run, watch, types } = start();
    const { archiveMessages } = actions.app.messages;
    const settings = actionsSettings.app.messages.archiveMessages;
    watch(settings.REQUEST, function* (action) {
      const done = yield* request(loadListing5());
      yield* finish(action, { status: done?.status });
    });
    const archive = (contactId: number) =>
      call(perform, archiveMessages({ data: [{ membershipType: 'owner', contactId: String(contactId) }] }));
    const results = await run(() => all([archive(1), archive(1), archive(2)]));
    // The two equal calls share one task and its SUCCESS. The task for contact 2 runs at the same
    // time, finds the listing's load in flight and gets `null`, hence `undefined`.
    expect(results.map((done) => done?.status)).toEqual([
      loadListing.SUCCESS,
      loadListing.SUCCESS,
      undefined,
    ]);
    await run(() => archive(1));
    // One DONE for the shared run, one for contact 2, and one for the repetition after the first
    // run had ended.
    expect(types().filter((type) => type === settings.DONE)).toHaveLength(3);
  });

  it('end with exactly one DONE, also after an error or if they send none', async () => {
    const report = jest.spyOn(console, 'error').mockImplementation();
    const { run, watch, types } = start();
    // Task 1 throws, task 2 returns without a DONE, and task 3 sends its own. Each caller must get
    // one DONE, and only the first case is reported as an error.
    watch(REQUEST, function* (action) {
      if (action.data.id === 1) throw new Error('broken task');
      if (action.data.id === 3) yield* finish(action);
    });
    for (const id of [1, 2, 3]) {
      expect(await run(() => perform(loadInvitations({ data: { id } })))).toMatchObject({ data: { id } });
    }
    expect(report).toHaveBeenCalledTimes(1);
    expect(types().filter((type) => type === DONE)).toHaveLength(3);
  });

  it('end at a logout, with a DONE without their data', async () => {
    const { run, watch, store, types } = start();
    respond = (response) => {
      store.dispatch(actions.app.logout());
      json(response, {});
    };
    watch(REQUEST, function* (action) {
      yield* request(loadListing5());
      yield* put({ ...action, type: SUCCESS });
    });
    const done = await run(() => perform(loadInvitations({ data: { id: 1 } })));
    // The task's DONE comes at the logout, before the request has ended. A task that was still
    // running would send SUCCESS after the request's DONE, so the check waits for that.
    await run(function* () {
      yield* take(loadListing.DONE);
    });
    expect(done?.data).toEqual({});
    expect(types()).not.toContain(SUCCESS);
  });

  it('are not ended by a failing task that starts on their SUCCESS', async () => {
    jest.spyOn(console, 'error').mockImplementation();
    const { run, watch, types } = start();
    watch(REQUEST, function* (action) {
      yield* put({ ...action, type: SUCCESS });
      yield* request(loadListing5());
      yield* finish(action, { status: SUCCESS });
    });
    // The follower fails while the first task waits for its request. The first task must still
    // reach its own DONE.
    watch(SUCCESS, function* () {
      yield* call(() => Promise.reject(new Error('broken follower')));
    });
    expect(await run(() => perform(loadInvitations()))).toMatchObject({ status: SUCCESS });
    expect(types().filter((type) => type === DONE)).toHaveLength(1);
  });
});
