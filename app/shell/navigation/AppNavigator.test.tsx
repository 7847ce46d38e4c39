/*
 * Tests the navigator with the real navigation reducer and a real store, but with one mock
 * component in place of all scenes. Each test dispatches navigation actions or swipes a card, lets
 * fake time pass, and then compares the visible texts or the recorded renders. A toast serves as
 * the store change that scenes react to: since the mock scene reads its message, the records show
 * which scenes the store's news has reached, and when.
 */
import 'react-native-gesture-handler/jestSetup';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { State } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { actions } from '../../actions/actions';
import { showToast } from '../../actions/everyday';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useRoute } from '../../hooks/useRoute';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import { crashReporter } from '../../platform/crashReporter';
import { createRootReducer } from '../../store/root';
import { texts } from '../../texts/texts';
import { Dialog } from '../../widgets/Dialog';
import { AppNavigator } from './AppNavigator';
import { navigationReducer } from './navigationReducer';
import { PressShields } from './PressShields';

/**
 * Called once for each mount with the scene's name, so a test can tell a new mount from a
 * re-render.
 */
const mounted = jest.fn();
/**
 * The scene with this name throws when it renders. Undefined lets all scenes work.
 */
let brokenScene: string | undefined;
/**
 * Gets the scene's name and the toast it sees at each render.
 */
const rendered = jest.fn();
function MockScene() {
  const { routeName } = useRoute();
  rendered(
    routeName,
    useAppSelector((state) => state.app.app.toast?.message),
  );
  // Comes after the record above, so a render that fails is counted too.
  if (routeName === brokenScene) throw new Error('no such record');
  useEffect(() => void mounted(routeName), [routeName]);
  // The toast "Search asks" opens the dialog of Search alone, and any other toast closes it.
  const isAsking = useAppSelector((state) => state.app.app.toast?.message === `${routeName} asks`);
  return (
    <>
      <Text>{routeName}</Text>
      <Dialog visible={isAsking} onRequestClose={jest.fn()}>
        <Text>Really?</Text>
      </Dialog>
    </>
  );
}
// Any scene name yields a function that returns the mock, which is the shape the navigator calls.
// Jest moves this call above the imports and accepts `MockScene` in it because the name begins
// with "mock".
jest.mock('./scenes', () => ({ scenes: new Proxy({}, { get: () => () => MockScene }) }));

const { navigate, modal, modalPush, navigateReset, reset, back, finish } = actions.app.navigation;

/** Renders a flow at its first scene. `after` dispatches an action, waits for the transition, and returns all visible texts. */
async function renderNavigator() {
  jest.useFakeTimers();
  const store = createStore(createRootReducer({ navigation: navigationReducer }, true));
  store.dispatch(navigate({ scene: 'AppPartialRoot' }));
  await render(
    <Provider store={store}>
      <AppNavigator />
      <PressShields hasTabs />
    </Provider>,
  );
  const after = async (action: Parameters<typeof store.dispatch>[0]) => {
    // The 600 ms are longer than any transition here, so the texts are those of the settled stack.
    await act(async () => {
      store.dispatch(action);
      await jest.advanceTimersByTimeAsync(600);
    });
    // Hidden elements are included because covered scenes are hidden but still mounted. The texts
    // come in the order of the stack, with the top scene last.
    return screen.queryAllByText(/./, { includeHiddenElements: true }).map(({ children }) => children.join());
  };
  return { store, after };
}

/**
 * Cards are found by the prop through which their gesture handler reports; the last in the tree is
 * the one on top.
 */
const topCard = () => screen.container.queryAll(({ props }) => props.onGestureHandlerStateChange).at(-1);

/**
 * Swipes a card to the right, by default the one on top. Returns the card, so that a test can end the swipe on it after another
 * card has opened over it.
 */
async function swipe(state: State, card = topCard()) {
  // Taken from the card itself, as the event must carry the tag of the handler that it is meant
  // for.
  const { handlerTag, onGestureHandlerStateChange } = card?.props ?? {};
  await act(async () => {
    const nativeEvent = { handlerTag, state, translationX: 700, velocityX: 100 };
    onGestureHandlerStateChange({ nativeEvent });
    await jest.advanceTimersByTimeAsync(600);
  });
  return card;
}

test('the rendered scenes always match the stack', async () => {
  const { store, after } = await renderNavigator();
  expect(await after(navigate({ scene: 'Listings' }))).toEqual(['Search', 'Listings']);
  expect(await after(modal({ scene: 'Listing', params: { id: 7 } }))).toEqual([
    'Search',
    'Listings',
    'Listing',
  ]);
  expect(await after(back())).toEqual(['Search', 'Listings']);
  // The key of Listings lets `navigateReset` name the scene from which the stack is replaced:
  // Account takes its place, and Search stays below.
  const { index, routes } = store.getState().navigation;
  const { key } = routes[index].routes[1];
  expect(await after(navigateReset({ scene: 'Account', key }))).toEqual(['Search', 'Account']);
  expect(await after(reset('Favourites'))).toEqual(['Favourites']);
});

test('a covered scene re-renders only when it is uncovered, or when a swipe begins to uncover it', async () => {
  const { after } = await renderNavigator();
  await after(navigate({ scene: 'Listings' }));
  const rendersDuring = async (step: Promise<unknown>) => {
    rendered.mockClear();
    await step;
    return rendered.mock.calls;
  };
  expect(await rendersDuring(after(showToast('one')))).toEqual([['Listings', 'one']]);
  // Search missed the toast while it was covered, and catches up as soon as the swipe begins.
  expect(await rendersDuring(swipe(State.ACTIVE))).toEqual([['Search', 'one']]);
  // The cancelled swipe covers Search again, so "two" doesn't reach it. When it is uncovered at
  // the end, it goes from "one" straight to "three".
  await swipe(State.CANCELLED);
  await after(showToast('two'));
  expect(await rendersDuring(after(showToast('three')))).toEqual([['Listings', 'three']]);
  expect(await rendersDuring(after(back()))).toEqual([['Search', 'three']]);
});

test('a dialog is hidden while its scene is covered, and stays closed if the scene has closed it meanwhile', async () => {
  const { after } = await renderNavigator();
  expect(await after(showToast('Search asks'))).toEqual(['Search', 'Really?']);
  expect(await after(navigate({ scene: 'Listings' }))).toEqual(['Search', 'Listings']);
  expect(await after(back())).toEqual(['Search', 'Really?']);
  // This time the toast changes while Search is covered. Search learns of it only when it is
  // uncovered, and must not show the old question again then.
  await after(navigate({ scene: 'Listings' }));
  await after(showToast('The answer has come'));
  expect(await after(back())).toEqual(['Search']);
});

test('a closing scene keeps its content until its animation has ended', async () => {
  const { store, after } = await renderNavigator();
  await after(navigate({ scene: 'Listings' }));
  await after(showToast('asked'));
  rendered.mockClear();
  // Both actions come before the next render, so Listings is already closing when "answered" could
  // reach it. It must go on showing "asked", while Search, now uncovered, gets even the toast that
  // arrives in mid-transition.
  await act(async () => {
    store.dispatch(showToast('answered'));
    store.dispatch(back());
    await jest.advanceTimersByTimeAsync(100);
    store.dispatch(showToast('later'));
  });
  const renderedTexts = (scene: string) =>
    rendered.mock.calls.filter(([name]) => name === scene).map(([, toast]) => toast);
  expect(new Set(renderedTexts('Listings'))).toEqual(new Set(['asked']));
  expect(renderedTexts('Search')).toContain('later');
  // An action that changes nothing just lets the remaining time pass, after which the closed card
  // is gone.
  expect(await after({ type: 'nothing' })).toEqual(['Search']);
});

test.each([
  [undefined, ['Search', 'Notifications']],
  [{ scene: 'Account' } as const, ['Search', 'Account', 'Notifications']],
])(
  'closing a group of pages below another scene, with %j as the next one, does not re-render the scene on top',
  async (next, expected) => {
    const { store, after } = await renderNavigator();
    await after(navigate({ scene: 'Listings' }));
    const { index, routes } = store.getState().navigation;
    const { key } = routes[index].routes[1];
    // `callerScene` ties Listing to Listings, so `finish` with that key closes both. Notifications
    // has no such tie and stays on top.
    await after(modalPush({ scene: 'Listing', params: { id: 7, callerScene: key } }));
    await after(modalPush({ scene: 'Notifications' }));
    const before = topCard();
    rendered.mockClear();
    mounted.mockClear();
    // No time passes here, so the checks below see the moment right after the change, when a
    // needless transition would still be running.
    await act(async () => void store.dispatch(finish({ callerScene: key }, next)));
    // Account is left out because it is new in the second case and has to render once.
    expect(rendered.mock.calls.filter(([name]) => name !== 'Account')).toEqual([]);
    expect([topCard(), screen.queryByTestId('PressShield')]).toEqual([before, null]);
    expect(await after({ type: 'nothing' })).toEqual(expected);
  },
);

test('if the page below closes during a swipe back, the next one is uncovered; the swipe closes only the page on which it began', async () => {
  const { store, after } = await renderNavigator();
  await after(navigate({ scene: 'Listings' }));
  await after(modalPush({ scene: 'Account' }));
  await after(modalPush({ scene: 'Notifications' }));
  const [, , account] = getActiveFlowRoot(store.getState().navigation).flowScene.routes;
  // The swipe stays unfinished, with Notifications half off and Account showing below it. Account
  // then closes, so Listings must take over as the live scene below.
  const card = await swipe(State.ACTIVE);
  await after(finish({ callerScene: account.key }));
  rendered.mockClear();
  await after(showToast('news'));
  expect(rendered.mock.calls).toEqual([
    ['Listings', 'news'],
    ['Notifications', 'news'],
  ]);

  await after(modalPush({ scene: 'Favourites' }));
  // The swipe ends on the card of Notifications although Favourites is now on top. Only
  // Notifications may close.
  await swipe(State.END, card);
  expect(await after({ type: 'nothing' })).toEqual(['Search', 'Listings', 'Favourites']);
});

test('opening a scene again mounts it anew only for another record', async () => {
  const { after } = await renderNavigator();
  const profile = (id: number, disableInvitation?: boolean) =>
    after(navigate({ scene: 'OwnerSitterProfile', params: { id, disableInvitation } }));
  await profile(1);
  mounted.mockClear();
  // The id is the same and only another param differs, so the mounted scene is kept. Id 2 is
  // another record: it replaces the scene, and the stack doesn't grow.
  await profile(1, true);
  expect(mounted).not.toHaveBeenCalled();
  expect(await profile(2)).toEqual(['Search', 'OwnerSitterProfile']);
  expect(mounted.mock.calls).toEqual([['OwnerSitterProfile']]);
});

test('presses are blocked until the scene on top has opened, even if several transitions follow each other', async () => {
  const { store } = await renderNavigator();
  const isShieldedAfter = async (time: number, action?: Parameters<typeof store.dispatch>[0]) => {
    if (action) await act(async () => void store.dispatch(action));
    await act(() => jest.advanceTimersByTimeAsync(time));
    return screen.queryByTestId('PressShield') !== null;
  };
  expect(await isShieldedAfter(0)).toBe(false);
  // The shield is still there 400 ms after a transition begins. `back` then starts a new one, so
  // the shield outlasts the first transition and is gone 500 ms after the second began.
  expect(await isShieldedAfter(400, navigate({ scene: 'Listings' }))).toBe(true);
  expect(await isShieldedAfter(400, back())).toBe(true);
  expect(await isShieldedAfter(100)).toBe(false);
  // Search is on top already, so nothing opens and nothing is blocked.
  expect(await isShieldedAfter(0, navigate({ scene: 'Search' }))).toBe(false);
  // A reset shows its scene without a transition, so the shield is shorter: there at 200 ms, gone
  // at 300 ms.
  expect(await isShieldedAfter(200, reset('Favourites'))).toBe(true);
  expect(await isShieldedAfter(100)).toBe(false);
});

test('a scene that throws is reported, and offers "Back" and "Try again"', async () => {
  // React logs errors that a boundary catches, which would fill the test output.
  jest.spyOn(console, 'error').mockImplementation();
  const report = jest.spyOn(crashReporter, 'captureException');
  const { after } = await renderNavigator();
  const press = async (label: string) => {
    await fireEvent.press(screen.getByText(label));
    return after({ type: 'nothing' });
  };
  brokenScene = 'Listings';
  expect(await after(navigate({ scene: 'Listings' }))).toContain(texts.error.scene);
  expect(report.mock.calls).toEqual([[new Error('The scene Listings failed: Error: no such record')]]);
  expect(await press('Back')).toEqual(['Search']);

  await after(navigate({ scene: 'Listings' }));
  // The cause is gone before the second press, so "Try again" must render the scene anew where it
  // stands.
  brokenScene = undefined;
  expect(await press('Try again')).toEqual(['Search', 'Listings']);
});
