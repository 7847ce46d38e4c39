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
import { MANNERS, type MannerName } from '../../sandbox/server/manner';
import { type Sandbox, startSandbox } from '../../sandbox/start';
import { PASSWORD } from '../../sandbox/worlds/builders';
import { WAY_OUT } from '../wander/checks';
import { complain, takeComplaints } from './phone/complaints';
import { line } from './phone/network';
import { onThePhone, phone } from './phone/phone';
import type { AnyVisit } from './visit';
import { addressOf, worldOf } from './world';

const { navigation, authenticate, logout } = actions.app;

/** First pages of flows and tabs, and the agreements, which are left by an answer. */
const LEFT_OTHERWISE: readonly SceneName[] = [
  ...Object.values(INITIAL_SCENE_BY_FLOW),
  ...AGREEMENT_PAGES,
  'Conversations',
];

/** How another manner says that there is none; the usual one may have said so without failing, or the other way round. */
const NONE = /failed: 40[03] .*Not found/;

function excuse(failing: RegExp[], manner?: MannerName) {
  const excused = manner ? [...failing, NONE] : failing;
  const complaints = takeComplaints();
  for (const text of complaints) if (!excused.some((request) => request.test(text))) complain(text);
  for (const request of manner ? [] : failing) {
    if (!complaints.some((text) => request.test(text))) complain(`No request like ${request} failed`);
  }
}

/** iOS has no back button of its own, so a page over another brings one. */
function findWayOut(scene: SceneName) {
  if (Platform.OS !== 'ios' || LEFT_OTHERWISE.includes(scene)) return;
  const ways = [...screen.queryAllByLabelText(WAY_OUT), ...screen.queryAllByText(WAY_OUT)];
  if (ways.length === 0) complain(`${scene} offers neither "Back" nor another way out`);
}

const textOf = (view: ReturnType<typeof screen.getByTestId>): string =>
  view.children.map((child) => (typeof child === 'string' ? child : textOf(child))).join(' ');

/** What the screen says of things that it takes not to be there. */
const emptyStates = () => screen.queryAllByTestId(EMPTY_STATE).map(textOf);

/** What loads get in place of their answer: a broken server's refusal and nonsense … */
const WRONG_ANSWERS = [
  { status: 500 },
  { status: 200, body: 'Down for a moment' },
  { status: 200, body: { results: [null] } },
];
/** … or what a proxy says of itself. */
const PAGE_OF_A_PROXY = { status: 404, body: '<!doctype html><title>Not found</title>' };

/** What the one has more often than the other. */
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

const isOfferedAgain = () => screen.queryAllByText(texts.button.tryAgain).length > 0;

/** Nobody knows what there is while no load has an answer. */
function findHastyWords() {
  for (const text of emptyStates()) complain(`Says that there is nothing after a load has failed: ${text}`);
  const { loading } = texts.text;
  if (screen.queryAllByLabelText(loading).length + screen.queryAllByText(loading).length > 0) {
    complain('A loader stays after its load has failed');
  }
  if (screen.queryAllByText(texts.error.notAvailable).length > 0) {
    complain('Says that something is gone after a load has failed');
  }
}

/** In ms: what is asked so soon after the line is back gets lost too. */
const FIRST_ANSWERS = 3000;
/** In seconds, until what has got lost must have come. */
const PATIENCE = 20;

async function tellOfLine(type: 'none' | 'wifi') {
  line.backAt = type === 'none' ? Number.POSITIVE_INFINITY : Date.now() + FIRST_ANSWERS;
  await act(() => line.listener({ type }));
}

/** For the tests of a file: the whole app, started as a phone starts it, against a sandbox. */
export function appOnThePhone() {
  let sandbox: Sandbox;
  let store: AppStore;
  let Root: ComponentType;
  /** Whose session the next visit may go on with. */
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
      line.listener = listener;
      return () => {};
    });
    await phone.draw(<Root />);
    store = configure.mock.results[0].value;
  });
  afterAll(() => sandbox.close());

  const flow = () => getActiveFlowRoot(store.getState().navigation);
  const top = () => flow().flowScene.routes[flow().flowScene.index];

  async function dispatch(action: UnknownAction) {
    await act(() => void store.dispatch(action));
    await phone.settle();
  }

  /** A fresh world, and a phone that remembers no member. */
  async function startAfresh(manner?: MannerName) {
    session = undefined;
    line.backAt = 0;
    sandbox.control.failures.turnAllOff();
    await dispatch(logout());
    // An error outside the scenes takes the whole app down, and nothing can be read any more.
    if (phone.words().length === 0) await phone.draw(<Root />);
    sandbox.control.freshWorld();
    if (manner) sandbox.control.manner = MANNERS[manner];
  }

  async function signIn(member: string) {
    await dispatch(authenticate({ data: { username: addressOf(member), password: PASSWORD } }));
    if (!selectors.getSession(store.getState()).token) throw new Error(`${member} could not sign in`);
  }

  async function open(target: SceneTarget) {
    const { flowSceneName } = flow();
    if (!SCENES_BY_FLOW[flowSceneName].includes(target.scene)) {
      throw new Error(`The member is in ${flowSceneName}, which lacks ${target.scene}`);
    }
    await act(() => void store.dispatch(navigation.modalPush(target)));
    const atOnce = emptyStates();
    await phone.settle();
    const inTheEnd = emptyStates();
    for (const text of atOnce) {
      if (!inTheEnd.includes(text)) complain(`Says that there is nothing while it loads: ${text}`);
    }
    if (top().routeName !== target.scene) throw new Error(`${target.scene} gave way to ${top().routeName}`);
  }

  /**
   * Signing in takes longest, so a member's visits within a `tour` share it, unless they leave traces. Gives the words
   * that the member has read in the end.
   */
  async function visit(scene: SceneName, plan: AnyVisit, tour?: string, manner?: MannerName) {
    const { as, given, inFlow, over, andThen, after = [], sees = [], failing = [] } = plan;
    const leavesTraces = given || inFlow || andThen || after.length > 0;
    const shared = leavesTraces || tour === undefined ? undefined : `${tour} ${as}`;
    if (!shared || shared !== session) await enterWorld(plan, manner);
    session = undefined;

    const leave = await reach(scene, plan);
    for (const text of sees) phone.sees(text);
    if (!over) findWayOut(scene);
    await andThen?.(phone);
    const words = phone.words();

    await leave();
    excuse(failing, manner);
    session = shared;
    return words;
  }

  async function enterWorld({ as, given }: AnyVisit, manner?: MannerName) {
    await startAfresh(manner);
    given?.(worldOf(sandbox));
    if (as !== 'visitor') await signIn(as);
  }

  /** Opens the scene by its way; gives the way back. */
  async function reach(
    scene: SceneName,
    { inFlow, over, after = [], params }: AnyVisit,
    onTheWay?: () => Promise<unknown>,
  ) {
    const world = worldOf(sandbox);
    if (inFlow) await dispatch(navigation.navigate({ scene: inFlow }));
    const { key } = top();
    const height = flow().flowScene.routes.length;
    for (const target of over?.(world) ?? []) await open(target);
    await onTheWay?.();
    for (const action of typeof after === 'function' ? after(world) : after) await dispatch(action);
    await open({ scene, params: params?.(world, key) } as SceneTarget);
    return async () => {
      const first = flow().flowScene.routes[height];
      if (first) await dispatch(navigation.back(first.key));
    };
  }

  /** Opened in a lift, with nothing held but what a start brings, the scene says in the end what it says otherwise. */
  async function visitInLift(scene: SceneName, plan: AnyVisit, tour: string) {
    const { andThen } = plan;
    const forget = keepSettings();
    const usual = await visit(scene, plan, tour);
    await forget();
    const shared = session;
    if (!shared) await enterWorld(plan);
    session = undefined;
    await dispatch(actions.app.reloadRecords());
    const leave = await reach(scene, plan, () => tellOfLine('none'));
    await tellOfLine('wifi');
    for (let second = 0; second < PATIENCE; second += 1) {
      // Nobody presses anything before the rest has come.
      if (!andThen && findDifference(phone.words(), usual).length === 0) break;
      await phone.settle();
    }
    line.backAt = 0;
    await andThen?.(phone);
    findDifference(phone.words(), usual).forEach(complain);
    await leave();
    complainOfAllButRequests();
    session = shared;
  }

  /** What is told once on a phone is told again after the function has been called. */
  function keepSettings() {
    const { settings } = store.getState();
    const key = `${AppConfig.persistStore.key}_settings`;
    return () => dispatch({ type: REHYDRATE, key, payload: settings } as UnknownAction);
  }

  /** What the marketplace tells in another manner reads as always. */
  async function compare(scene: SceneName, plan: AnyVisit, manner: MannerName) {
    const [began, forget] = [Date.now(), keepSettings()];

    const usual = await visit(scene, plan).finally(forget);
    jest.setSystemTime(began);
    const words = await visit(scene, plan, undefined, manner).finally(forget);
    findDifference(words, usual).forEach(complain);
  }

  /**
   * With every load failing from the moment it is opened, the scene doesn't wait for ever, and gets well again. Nor has
   * the start brought anything but the account, so that nothing is held. Then it is opened once more, having been well.
   */
  async function visitInVain(scene: SceneName, plan: AnyVisit) {
    const { as, given, sees = [] } = plan;
    await startAfresh();
    given?.(worldOf(sandbox));
    for (const path of ['owner', 'sitter', 'messages', 'search']) {
      sandbox.control.fail({ method: 'GET', path: `/api/*/${path}/*`, effect: 'refuse', status: 500 });
    }
    if (as !== 'visitor') await signIn(as);
    sandbox.control.failures.turnAllOff();

    // One kind for each scene, and always the same.
    const answer = WRONG_ANSWERS[scene.length % WRONG_ANSWERS.length];
    const failWith = (wrong: { status: number; body?: unknown }) =>
      sandbox.control.fail({ method: 'GET', path: '*', effect: 'refuse', ...wrong });
    let mend = () => {};
    const fail = async () => {
      mend = failWith(answer);
    };
    const leave = await reach(scene, plan, fail);
    findHastyWords();

    const missing = sees.filter((text) => screen.queryAllByText(text).length === 0);
    if (missing.length > 0 && !isOfferedAgain()) complain(`Lacks ${missing}, and offers no other try`);
    if (isOfferedAgain()) {
      mend();
      mend = failWith(PAGE_OF_A_PROXY);
      await phone.press(texts.button.tryAgain);
      findHastyWords();
      if (!isOfferedAgain()) complain('After a second failure there is no other try');
      mend();
      await phone.press(texts.button.tryAgain);
      if (isOfferedAgain()) complain('"Try again" has not helped');
      for (const text of sees) phone.sees(text);
    }
    mend();

    await leave();
    if (top().routeName !== scene) await reach(scene, plan, fail);
    else {
      await fail();
      await dispatch(navigation.reset(scene as 'Dashboard'));
    }
    mend();
    if (isOfferedAgain()) await phone.press(texts.button.tryAgain);
    if (isOfferedAgain()) complain('"Try again" has not helped where all had been well before');
    complainOfAllButRequests();
  }

  /** The member on their first scene, in a fresh world. */
  async function enter(member: string) {
    await startAfresh();
    await signIn(member);
    return worldOf(sandbox);
  }

  /** As Android does within a process that has lived on: the store stays as it is. */
  const rebuild = () => phone.draw(<Root />);

  /** The store stands for what the phone has kept; the app begins at its loader. */
  async function restart() {
    await dispatch(navigation.navigate({ scene: AVAILABLE_FLOWS.INITIALIZING }));
    await rebuild();
  }

  return { visit, compare, visitInVain, visitInLift, enter, top, rebuild, restart };
}
