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

/** Long enough for everything that only waits for this computer. */
const IDLE_TICKS = 20;
const nextTick = () => new Promise(setImmediate);

/** One run of the app without its screens: the real store and workflows, over what storage holds. */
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
    /** Sends a server action and gives its own DONE. */
    request: (action: ApiAction) => run(() => request(action)),
    /** Runs the task of an app action and gives its DONE. */
    perform: (action: AppAction<object>) => run(() => perform(action)),

    /** What was dispatched under the action's type, oldest first. */
    dispatched: dispatchedLike,
    /** Everything that was dispatched, for where the order between kinds matters. */
    seen: seen as readonly UnknownAction[],
    toasts: () => dispatchedLike(actions.app.showToastMessage).map(({ data }) => data.message),
    popups: () => dispatchedLike(actions.app.showAcknowledgeMessage).map(({ data }) => data),
    events: () => dispatchedLike(actions.app.trackAnalyticsEvent).map(({ data }) => data.type),

    flow: () => getActiveFlowRoot(state().navigation).flowSceneName,
    scene: () => getLastRouteInActiveFlowScene(state().navigation)?.routeName,
    /** The scenes of the active flow, the one on top last. */
    stack: () => getActiveFlowRoot(state().navigation).flowScene.routes.map(({ routeName }) => routeName),
    /** Those of the scene on top. */
    params: () => getLastRouteInActiveFlowScene(state().navigation)?.params ?? {},

    /** Waits until a change of the store makes the condition true. */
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

    /** Waits until nothing is under way but what waits for a clock. */
    async settled() {
      for (let idleTicks = 0; idleTicks < IDLE_TICKS; idleTicks += 1) {
        const before = seen.length;
        await nextTick();
        if (seen.length !== before || requests('REQUESTED') > requests('DONE')) idleTicks = 0;
      }
    },

    /** Opens the app as a member does: it finds out by itself where it begins. */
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

/** A store with the tasks of one watcher alone, and no server: what they hand over is recorded and goes no further. */
export function startWatcher(watcher: () => Generator, ...earlier: UnknownAction[]) {
  const client = startClient({ withWorkflows: false });
  for (const action of earlier) client.store.dispatch(action);
  client.run(watcher);
  return client;
}

/** Dispatches as a scene does, and waits for all that follows. */
export async function dispatchAndSettle(client: Client, ...dispatched: UnknownAction[]) {
  for (const action of dispatched) client.store.dispatch(action);
  await client.settled();
}

/** The server carries out the next change, and nobody hears of it. */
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

/** Whatever the server says comes too late for who waits only so long, as for a look that follows a change. */
export function timeOutDeliveryChecks() {
  const { setTimeout: wait } = globalThis;
  const shortTimeout = (run: () => void, ms?: number) => wait(run, ms === 6000 ? 0 : ms);
  jest.spyOn(globalThis, 'setTimeout').mockImplementation(shortTimeout as typeof setTimeout);
}

/**
 * Lets the first requests that `action` sends wait at the server. Gives the function that lets them be answered: from what
 * the server has by then, or, if they are `late`, had when they came.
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

/** Logic runs with the browser's storage, what draws with a phone's. */
async function emptyStorage() {
  if (typeof localStorage === 'undefined')
    return keyValueStorage.multiRemove(await keyValueStorage.getAllKeys());
  localStorage.clear();
  phoneStorage.set('uniqueId', 'this-phone');
}

/**
 * For tests of workflows: a sandbox with a fresh world before each test, and clients that talk to it over a real
 * connection, with the phone services of the browser.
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

  // The phone's own questions come seconds after the first screen, when the test is long over.
  Object.defineProperty(AppConfig, 'didCheckForPermissions', { get: () => true, set: () => undefined });

  beforeEach(async () => {
    // Node.js has no cookies to clear.
    jest.spyOn(cookies, 'clearAll').mockResolvedValue();
    jest.spyOn(cookies, 'clearByName').mockResolvedValue();
    sandbox.control.freshWorld();
    await emptyStorage();
  });

  /** What the last run still does must not reach into the next one. */
  async function close() {
    if (!current) return;
    sandbox.control.failures.turnAllOff();
    await current.settled();
    await writeStoreNow();
    AppConfig.storePersistor?.pause();
    // Whoever asks again until there is an answer would ask for ever.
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
    /** Closes the app that runs, with all that it stored, and starts it again. */
    async start() {
      await close();
      current = startClient();
      return current;
    },
    /** Keeps an operation waiting until the app gives it up, which it then does after a moment. */
    neverReply(path: string) {
      sandbox.control.fail({ path, effect: 'stall' });
      // All others keep their time, or a busy computer would fail them as well.
      axios.interceptors.request.use((config) =>
        new URL(config.url ?? '').pathname === path ? { ...config, timeout: 50 } : config,
      );
    },
    /** What the sign-in kits would give for a person, member or not. */
    identitiesOf(email: string) {
      const person = sandbox.control.members().find((member) => member.email === email);
      if (!person) throw new Error(`Nobody is called ${email}`);
      return person.identities;
    },
    /** The requests that the server received, such as "PUT /api/v3/account/app/". */
    requests: () => sandbox.control.requests.entries().map(({ method, path }) => `${method} ${path}`),
  };
}
