import { act, screen } from '@testing-library/react-native/pure';
import type { ComponentType } from 'react';
import { AppRegistry, Platform } from 'react-native';
import type { UnknownAction } from 'redux';
import { REHYDRATE } from 'redux-persist';
import { actions } from '../../app/actions/actions';
import { ApiConfig } from '../../app/config/ApiConfig';
import { AppConfig } from '../../app/config/AppConfig';
import {
  AGREEMENT_PAGES,
  AVAILABLE_FLOWS,
  INITIAL_SCENE_BY_FLOW,
  SCENES_BY_FLOW,
} from '../../app/model/navigation/flows';
import { getActiveFlowRoot } from '../../app/model/navigation/navigationState';
import type { SceneTarget } from '../../app/model/navigation/params';
import type { SceneName } from '../../app/model/navigation/scenes';
import { networkState } from '../../app/platform/networkState';
import { selectors } from '../../app/selectors/selectors';
import type { AppStore } from '../../app/shell/configureStore';
import { texts } from '../../app/texts/texts';
import { EMPTY_STATE } from '../../app/widgets/NoData';
import { DIALECTS, type DialectName } from '../../sandbox/server/dialect';
import { type Sandbox, startSandbox } from '../../sandbox/start';
import { PASSWORD } from '../../sandbox/worlds/builders';
import { WAY_OUT } from '../wander/checks';
import { leaveAppFor } from './phone/appState';
import { complain, takeComplaints } from './phone/complaints';
import { connection, countRequests } from './phone/network';
import { onThePhone, phone } from './phone/phone';
import type { AnyVisit } from './visit';
import { emailOf, worldOf } from './world';

const { navigation, authenticate, logout } = actions.app;

/** The first scenes of flows, the inbox, and the pages that ask for consent, which close once they are answered. */
const SCENES_WITHOUT_BACK_BUTTON: readonly SceneName[] = [
  ...Object.values(INITIAL_SCENE_BY_FLOW),
  ...AGREEMENT_PAGES,
  'Conversations',
];

/** An error reply that means "there is none". One dialect may send it where another sends an empty success. */
const NONE = /failed: 40[03] .*Not found/;

function checkComplaints(failing: RegExp[], dialect?: DialectName) {
  const excused = dialect ? [...failing, NONE] : failing;
  const complaints = takeComplaints();
  for (const text of complaints) if (!excused.some((request) => request.test(text))) complain(text);
  for (const request of dialect ? [] : failing) {
    if (!complaints.some((text) => request.test(text))) complain(`No request like ${request} failed`);
  }
}

/** iOS has no system back button, so a scene on top of another must have a button that closes it. */
function checkWayOut(scene: SceneName) {
  if (Platform.OS !== 'ios' || SCENES_WITHOUT_BACK_BUTTON.includes(scene)) return;
  const ways = [...screen.queryAllByLabelText(WAY_OUT), ...screen.queryAllByText(WAY_OUT)];
  if (ways.length === 0) complain(`${scene} offers neither "Back" nor another way out`);
}

const textOf = (view: ReturnType<typeof screen.getByTestId>): string =>
  view.children.map((child) => (typeof child === 'string' ? child : textOf(child))).join(' ');

/** The texts on screen that say that there is nothing, such as "No photos yet". */
const emptyStates = () => screen.queryAllByTestId(EMPTY_STATE).map(textOf);

/** Faulty replies to loads: an error, a text in place of JSON, and a list with an empty record. */
const WRONG_REPLIES = [
  { status: 500 },
  { status: 200, body: 'Down for a moment' },
  { status: 200, body: { results: [null] } },
];
/** The error page of a proxy. Its 404 doesn't mean that a record is gone. */
const PROXY_ERROR_PAGE = { status: 404, body: '<!doctype html><title>Not found</title>' };

/** The words that occur more often than in `others`. */
function without(words: readonly string[], others: readonly string[]) {
  const left = [...others];
  return words.filter((word) => {
    const at = left.indexOf(word);
    if (at >= 0) left.splice(at, 1);
    return at < 0;
  });
}

function findDifference(words: readonly string[], usual: readonly string[]) {
  const [missing, added] = [without(usual, words), without(words, usual)];
  if (missing.length + added.length === 0) return [];
  return [`Says ${JSON.stringify(added)} in place of ${JSON.stringify(missing)}`];
}

function complainOfAllButRequests() {
  for (const text of takeComplaints()) if (!/^\w+ \/\S+ failed/.test(text)) complain(text);
}

const offersTryAgain = () => screen.queryAllByText(texts.button.tryAgain).length > 0;

/** After a failed load the scene doesn't know what exists. So it must not say that there is nothing, or go on loading. */
function checkAfterFailedLoad() {
  for (const text of emptyStates()) complain(`Says that there is nothing after a load has failed: ${text}`);
  const { loading } = texts.text;
  if (screen.queryAllByLabelText(loading).length + screen.queryAllByText(loading).length > 0) {
    complain('A loader stays after its load has failed');
  }
  if (screen.queryAllByText(texts.error.notAvailable).length > 0) {
    complain('Says that something is gone after a load has failed');
  }
}

/** In ms. After the app has been notified that it is online again, requests still fail for so long. */
const RECONNECT_TIME = 3000;
/** In seconds. By then the app must have repeated its failed loads. */
const RECOVERY_TIME = 20;

/** In ms. After more than 30 s in the background, everything reloads. */
const ABSENCE = 31_000;
const MAX_REQUESTS_AFTER_ABSENCE = 13;

async function setConnection(type: 'none' | 'wifi') {
  connection.backAt = type === 'none' ? Number.POSITIVE_INFINITY : Date.now() + RECONNECT_TIME;
  await act(() => connection.listener({ type }));
}

/** Starts a sandbox and the whole app, as a phone does, for the tests of a file. */
export function appOnThePhone() {
  let sandbox: Sandbox;
  let store: AppStore;
  let Root: ComponentType;
  /** The tour and member of the current session, if the next visit may reuse it. */
  let session: string | undefined;

  onThePhone();

  beforeAll(async () => {
    sandbox = await startSandbox();
    ApiConfig.siteUrl = sandbox.url;
    const configure = jest.spyOn(require('../../app/shell/configureStore'), 'configureStore');
    const register = jest.spyOn(AppRegistry, 'registerComponent');
    require('../../index');
    Root = register.mock.lastCall?.[1]() as ComponentType;
    jest.spyOn(networkState, 'subscribe').mockImplementation((listener) => {
      connection.listener = listener;
      return () => {};
    });
    await phone.render(<Root />);
    store = configure.mock.results[0].value;
  });
  afterAll(() => sandbox.close());

  const flow = () => getActiveFlowRoot(store.getState().navigation);
  const top = () => flow().flowScene.routes[flow().flowScene.index];

  async function dispatch(action: UnknownAction) {
    await act(() => void store.dispatch(action));
    await phone.waitUntilIdle();
  }

  /** Logs out, and creates a new world. */
  async function startAfresh(dialect?: DialectName) {
    session = undefined;
    connection.backAt = 0;
    sandbox.control.failures.turnAllOff();
    await dispatch(logout());
    // An error outside the scenes unmounts the whole app. Render it again then.
    if (phone.words().length === 0) await phone.render(<Root />);
    sandbox.control.freshWorld(undefined, dialect && DIALECTS[dialect]);
  }

  async function signIn(member: string) {
    await dispatch(authenticate({ data: { username: emailOf(member), password: PASSWORD } }));
    if (!selectors.getSession(store.getState()).token) throw new Error(`${member} could not sign in`);
  }

  async function open(target: SceneTarget) {
    const { flowSceneName } = flow();
    if (!SCENES_BY_FLOW[flowSceneName].includes(target.scene)) {
      throw new Error(`The member is in ${flowSceneName}, which lacks ${target.scene}`);
    }
    await act(() => void store.dispatch(navigation.modalPush(target)));
    const atOnce = emptyStates();
    await phone.waitUntilIdle();
    const inTheEnd = emptyStates();
    for (const text of atOnce) {
      if (!inTheEnd.includes(text)) complain(`Says that there is nothing while it loads: ${text}`);
    }
    if (top().routeName !== target.scene)
      throw new Error(`${target.scene} was replaced by ${top().routeName}`);
  }

  /**
   * Visits the scene, and returns to it after an absence. The scene then reloads. Since nothing has changed, that must take few
   * requests, and the member must not notice it.
   */
  const visitWithReturn = (scene: SceneName, plan: AnyVisit, tour?: string, dialect?: DialectName) =>
    visit(scene, plan, tour, dialect, async (words) => {
      const before = countRequests();
      await act(() => leaveAppFor(ABSENCE));
      const atOnce = phone.words();
      await phone.waitUntilIdle();
      for (const shown of [atOnce, phone.words()]) findDifference(shown, words).forEach(complain);
      const count = countRequests() - before;
      if (count > MAX_REQUESTS_AFTER_ABSENCE) complain(`Sends ${count} requests after an absence`);
    });

  /**
   * Opens a scene, checks it, and returns the words on screen. A member's visits within a `tour` share one session, because
   * signing in takes longest. Visits with side effects get their own.
   */
  async function visit(
    scene: SceneName,
    plan: AnyVisit,
    tour?: string,
    dialect?: DialectName,
    beforeLeaving?: (words: readonly string[]) => Promise<unknown>,
  ) {
    const { as, given, inFlow, scenesBelow, andThen, actionsBefore = [], sees = [], failing = [] } = plan;
    const hasSideEffects = given || inFlow || andThen || actionsBefore.length > 0;
    const shared = hasSideEffects || tour === undefined ? undefined : `${tour} ${as}`;
    if (!shared || shared !== session) await enterWorld(plan, dialect);
    session = undefined;

    const leave = await reach(scene, plan);
    for (const text of sees) phone.sees(text);
    if (!scenesBelow) checkWayOut(scene);
    await andThen?.(phone);
    const words = phone.words();
    await beforeLeaving?.(words);

    await leave();
    checkComplaints(failing, dialect);
    session = shared;
    return words;
  }

  async function enterWorld({ as, given }: AnyVisit, dialect?: DialectName) {
    await startAfresh(dialect);
    given?.(worldOf(sandbox));
    if (as !== 'visitor') await signIn(as);
  }

  /** Opens the scenes below, runs `beforeScene`, and opens the scene itself. Returns a function that closes them all. */
  async function reach(
    scene: SceneName,
    { inFlow, scenesBelow, actionsBefore = [], params }: AnyVisit,
    beforeScene?: () => Promise<unknown>,
  ) {
    const world = worldOf(sandbox);
    if (inFlow) await dispatch(navigation.navigate({ scene: inFlow }));
    const { key } = top();
    const depth = flow().flowScene.routes.length;
    for (const target of scenesBelow?.(world) ?? []) await open(target);
    await beforeScene?.();
    for (const action of typeof actionsBefore === 'function' ? actionsBefore(world) : actionsBefore)
      await dispatch(action);
    await open({ scene, params: params?.(world, key) } as SceneTarget);
    return async () => {
      const first = flow().flowScene.routes[depth];
      if (first) await dispatch(navigation.back(first.key));
    };
  }

  /**
   * Opens the scene while offline, with only the data that a start loads. Once the network is back, the scene must show the
   * same words as usual.
   */
  async function visitOffline(scene: SceneName, plan: AnyVisit, tour: string) {
    const { andThen } = plan;
    const restoreSettings = saveSettings();
    const usual = await visit(scene, plan, tour);
    await restoreSettings();
    const shared = session;
    if (!shared) await enterWorld(plan);
    session = undefined;
    await dispatch(actions.app.reloadRecords());
    const leave = await reach(scene, plan, () => setConnection('none'));
    await setConnection('wifi');
    for (let second = 0; second < RECOVERY_TIME; second += 1) {
      // With `andThen` the words can't match yet. It must run only after everything has loaded, so wait for the full time.
      if (!andThen && findDifference(phone.words(), usual).length === 0) break;
      await phone.waitUntilIdle();
    }
    connection.backAt = 0;
    await andThen?.(phone);
    findDifference(phone.words(), usual).forEach(complain);
    await leave();
    complainOfAllButRequests();
    session = shared;
  }

  /** Returns a function that restores the current settings, so that hints which show only once show again. */
  function saveSettings() {
    const { settings } = store.getState();
    const key = `${AppConfig.persistStore.key}_settings`;
    return () => dispatch({ type: REHYDRATE, key, payload: settings } as UnknownAction);
  }

  /** Opens the scene with the usual dialect and with another one. It must show the same words, also after an absence. */
  async function visitInDialect(scene: SceneName, plan: AnyVisit, dialect: DialectName) {
    const [began, restoreSettings] = [Date.now(), saveSettings()];

    const usual = await visit(scene, plan).finally(restoreSettings);
    jest.setSystemTime(began);
    const words = await visitWithReturn(scene, plan, undefined, dialect).finally(restoreSettings);
    findDifference(words, usual).forEach(complain);
  }

  /**
   * Opens the scene while every load fails: it must offer "Try again", and recover once loads work. The store has only the
   * account by then, because the loads of the start have failed too. At the end the scene opens once more with failing loads,
   * now that its data has loaded before.
   */
  async function visitWithFailingLoads(scene: SceneName, plan: AnyVisit) {
    const { as, given, sees = [] } = plan;
    await startAfresh();
    given?.(worldOf(sandbox));
    for (const path of ['owner', 'sitter', 'messages', 'search']) {
      sandbox.control.fail({ method: 'GET', path: `/api/*/${path}/*`, effect: 'refuse', status: 500 });
    }
    if (as !== 'visitor') await signIn(as);
    sandbox.control.failures.turnAllOff();

    // Each scene always gets the same faulty reply.
    const reply = WRONG_REPLIES[scene.length % WRONG_REPLIES.length];
    const failWith = (wrong: { status: number; body?: unknown }) =>
      sandbox.control.fail({ method: 'GET', path: '*', effect: 'refuse', ...wrong });
    let stopFailing = () => {};
    const fail = async () => {
      stopFailing = failWith(reply);
    };
    const leave = await reach(scene, plan, fail);
    checkAfterFailedLoad();

    const missing = sees.filter((text) => screen.queryAllByText(text).length === 0);
    if (missing.length > 0 && !offersTryAgain()) complain(`Lacks ${missing}, and offers no other try`);
    if (offersTryAgain()) {
      stopFailing();
      stopFailing = failWith(PROXY_ERROR_PAGE);
      await phone.press(texts.button.tryAgain);
      checkAfterFailedLoad();
      if (!offersTryAgain()) complain('After a second failure there is no other try');
      stopFailing();
      await phone.press(texts.button.tryAgain);
      if (offersTryAgain()) complain('"Try again" has not helped');
      for (const text of sees) phone.sees(text);
    }
    stopFailing();

    await leave();
    if (top().routeName !== scene) await reach(scene, plan, fail);
    else {
      await fail();
      await dispatch(navigation.reset(scene as 'Dashboard'));
    }
    stopFailing();
    if (offersTryAgain()) await phone.press(texts.button.tryAgain);
    if (offersTryAgain()) complain('"Try again" has not helped, although the data had loaded before');
    complainOfAllButRequests();
  }

  /** Signs the member in, in a new world. */
  async function enter(member: string) {
    await startAfresh();
    await signIn(member);
    return worldOf(sandbox);
  }

  /** Renders the app anew with the same store, as Android does if it has destroyed the activity but kept the process. */
  const remount = () => phone.render(<Root />);

  /** Starts the app from its first loader. The store keeps its state, in place of the data that a phone restores. */
  async function restart() {
    await dispatch(navigation.navigate({ scene: AVAILABLE_FLOWS.INITIALIZING }));
    await remount();
  }

  return {
    visit,
    visitWithReturn,
    visitInDialect,
    visitWithFailingLoads,
    visitOffline,
    enter,
    top,
    remount,
    restart,
  };
}
