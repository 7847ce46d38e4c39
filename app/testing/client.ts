import axios, { type AxiosRequestConfig } from 'axios';
import type { UnknownAction } from 'redux';
import createSagaMiddleware, { END, type Saga } from 'redux-saga';
import { type Sandbox, startSandbox } from '../../sandbox/start';
import { PASSWORD } from '../../sandbox/worlds/builders';
import type { WorldName } from '../../sandbox/worlds/worlds';
import { actions } from '../actions/actions';
import type { ApiAction, ApiStatus, AppAction } from '../actions/actionTypes';
import { perform } from '../actions/requests/perform';
import { request } from '../actions/requests/request';
import { ApiConfig } from '../config/ApiConfig';
import { AppConfig } from '../config/AppConfig';
import { getActiveFlowRoot, getLastRouteInActiveFlowScene } from '../model/navigation/navigationState';
import { phoneStorage } from '../platform/browserStorage';
import { cookies } from '../platform/cookies';
import { keyValueStorage } from '../platform/keyValueStorage';
import { configureStore } from '../shell/configureStore';
import { writeStoreNow } from '../store/persistence/records';
import { type ActionKind, actionsOfType } from './actionsOfType';

/** After so many ticks without an action, the client counts as idle. */
const IDLE_TICKS = 20;
const nextTick = () => new Promise(setImmediate);

/** Starts the app without its scenes: the real store and workflows, with the data in storage. */
export function startClient({ withWorkflows = true } = {}) {
  const seen: UnknownAction[] = [];
  const sagas = createSagaMiddleware();
  const record = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    seen.push(action as UnknownAction);
    return next(action);
  };
  const store = configureStore({ isTest: !withWorkflows, middlewares: [sagas, record] });
  const state = () => store.getState();
  const run = <Result>(saga: () => Generator<unknown, Result>): Promise<Result> =>
    sagas.run(saga as Saga).toPromise();
  const dispatchedLike = <Action extends { type: string } = AppAction>(kind: ActionKind<Action>) =>
    actionsOfType(seen, kind);
  const requests = (status: ApiStatus) =>
    seen.filter(({ type, actionKey }) => actionKey && type.endsWith(`$${status}$`)).length;

  const client = {
    store,
    state,
    run,
    /** Sends a server action and returns its DONE. */
    request: (action: ApiAction) => run(() => request(action)),
    /** Runs the task of an app action and returns its DONE. */
    perform: (action: AppAction<object>) => run(() => perform(action)),

    /** The dispatched actions of this type, oldest first. */
    dispatched: dispatchedLike,
    /** All dispatched actions. */
    seen: seen as readonly UnknownAction[],
    toasts: () => dispatchedLike(actions.app.showToastMessage).map(({ data }) => data.message),
    popups: () => dispatchedLike(actions.app.showAcknowledgeMessage).map(({ data }) => data),
    events: () => dispatchedLike(actions.app.trackAnalyticsEvent).map(({ data }) => data.type),

    flow: () => getActiveFlowRoot(state().navigation).flowSceneName,
    scene: () => getLastRouteInActiveFlowScene(state().navigation)?.routeName,
    /** The scenes of the active flow. The last one is on top. */
    stack: () => getActiveFlowRoot(state().navigation).flowScene.routes.map(({ routeName }) => routeName),
    /** The params of the scene on top. */
    params: () => getLastRouteInActiveFlowScene(state().navigation)?.params ?? {},

    /** Waits until the condition is true, and checks it at every change of the store. */
    until: (condition: () => boolean) =>
      new Promise<void>((resolve) => {
        const stop = store.subscribe(check);
        function check() {
          if (!condition()) return;
          stop();
          resolve();
        }
        check();
      }),

    /** Waits until no request is in flight and no action follows. Timers may still be pending. */
    async settled() {
      for (let idleTicks = 0; idleTicks < IDLE_TICKS; idleTicks += 1) {
        const before = seen.length;
        await nextTick();
        if (seen.length !== before || requests('REQUESTED') > requests('DONE')) idleTicks = 0;
      }
    },

    /** Starts the app as a phone does. */
    async open(launchNotification = {}) {
      store.dispatch(actions.app.init({ data: launchNotification }));
      await client.settled();
    },

    async signIn(username: string, password = PASSWORD) {
      const done = await client.perform(actions.app.authenticate({ data: { username, password } }));
      await client.settled();
      return done;
    },
  };
  return client;
}

export type Client = ReturnType<typeof startClient>;

/** A store with only the tasks of one watcher, and without a server. The actions that they dispatch are recorded. */
export function startWatcher(watcher: () => Generator, ...earlier: UnknownAction[]) {
  const client = startClient({ withWorkflows: false });
  for (const action of earlier) client.store.dispatch(action);
  client.run(watcher);
  return client;
}

/** Dispatches the actions, and waits until the client is idle. */
export async function dispatchAndSettle(client: Client, ...dispatched: UnknownAction[]) {
  for (const action of dispatched) client.store.dispatch(action);
  await client.settled();
}

/** Loses the reply to the next change. The server still carries it out. */
export function loseReplyOnce(andThen = () => {}) {
  const { request } = axios;
  const sending = jest.spyOn(axios, 'request');
  const lose = async (config: AxiosRequestConfig) => {
    const reply = request(config);
    if (config.method === 'get') {
      sending.mockImplementationOnce(lose);
      return reply;
    }
    await reply;
    andThen();
    throw new Error('Network Error');
  };
  sending.mockImplementationOnce(lose);
}

/** Makes every `withTimeout` expire at once, such as that of a delivery check. Its timeout is 6000 ms. */
export function expireTimeouts() {
  const { setTimeout: wait } = globalThis;
  const shortTimeout = (run: () => void, ms?: number) => wait(run, ms === 6000 ? 0 : ms);
  jest.spyOn(globalThis, 'setTimeout').mockImplementation(shortTimeout as typeof setTimeout);
}

/**
 * Dispatches `action`, and holds back the replies to its first requests. Returns a function that releases them. The replies
 * contain the server's data at that moment, or with the effect 'late', the data from when the requests arrived.
 */
export async function delayReplies(
  { client, control }: { client: Client; control: () => Sandbox['control'] },
  { path, times = 1, effect = 'stall' }: { path: string; times?: number; effect?: 'stall' | 'late' },
  action: UnknownAction,
) {
  const arrived = () =>
    control()
      .requests.entries()
      .filter((entry) => entry.path === path).length;
  const expected = arrived() + times;
  const release = control().fail({ path, effect, delay: 60_000, times });
  client.store.dispatch(action);
  while (arrived() < expected) await new Promise(setImmediate);
  return async () => {
    release();
    await client.settled();
  };
}

/** `.test.ts` files use the browser's storage, `.test.tsx` files a phone's. */
async function emptyStorage() {
  if (typeof localStorage === 'undefined')
    return keyValueStorage.multiRemove(await keyValueStorage.getAllKeys());
  localStorage.clear();
  phoneStorage.set('uniqueId', 'this-phone');
}

/**
 * For tests of workflows: a sandbox that is reset before each test, and clients that send real requests to it. Phone services
 * are those of the browser.
 */
export function clientsForTests(world: WorldName = 'default') {
  let sandbox: Sandbox;
  let current: Client | undefined;

  beforeAll(async () => {
    sandbox = await startSandbox({ world });
    ApiConfig.siteUrl = sandbox.url;
    AppConfig.environment.facebookGraphUrl = `${sandbox.url}/social-graph/me`;
  });
  afterAll(() => sandbox.close());

  // Skips the check for permissions, which would run seconds after the first scene, when the test has ended.
  Object.defineProperty(AppConfig, 'didCheckForPermissions', { get: () => true, set: () => undefined });

  beforeEach(async () => {
    // Node.js has no cookies.
    jest.spyOn(cookies, 'clearAll').mockResolvedValue();
    jest.spyOn(cookies, 'clearByName').mockResolvedValue();
    sandbox.control.freshWorld();
    await emptyStorage();
  });

  /** Waits until the client is idle, so that the previous run can't affect the next one. */
  async function close() {
    if (!current) return;
    sandbox.control.failures.turnAllOff();
    await current.settled();
    await writeStoreNow();
    AppConfig.storePersistor?.pause();
    // Ends all sagas, because some retry until they get a reply.
    current.store.dispatch(END);
    current = undefined;
  }
  afterEach(async () => {
    await close();
    axios.interceptors.request.clear();
    jest.restoreAllMocks();
  });

  return {
    control: () => sandbox.control,
    /** Starts the app. If it is running, closes it first; the stored data stays. */
    async start() {
      await close();
      current = startClient();
      return current;
    },
    /** Never replies to requests for this path. Their timeout is only 50 ms. */
    neverReply(path: string) {
      sandbox.control.fail({ path, effect: 'stall' });
      // Only for this path, because other requests may take longer on a busy computer.
      axios.interceptors.request.use((config) =>
        new URL(config.url ?? '').pathname === path ? { ...config, timeout: 50 } : config,
      );
    },
    /** The identities that the sign-in SDKs return for a person, whether they are a member or not. */
    identitiesOf(email: string) {
      const person = sandbox.control.members().find((member) => member.email === email);
      if (!person) throw new Error(`No person has the address ${email}`);
      return person.identities;
    },
    /** The requests that the server received, such as "PUT /api/v3/account/app/". */
    requests: () => sandbox.control.requests.entries().map(({ method, path }) => `${method} ${path}`),
  };
}
