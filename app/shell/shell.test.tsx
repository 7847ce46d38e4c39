/*
 * Runs the toast, the popup, the bottom tabs and the update page against a real Redux store that
 * includes the navigation reducer. Each test renders through `renderInStore`, then drives the
 * component by dispatching actions or pressing its texts, and checks the screen, the current scene
 * or the recorded dispatches. Time is faked, so a message's lifetime is tested by moving the
 * clock, and the delays passed to `after` add up within a test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Profiler, type ReactElement } from 'react';
import { AccessibilityInfo } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore, type UnknownAction } from 'redux';
import { actions, settings } from '../actions/actions';
import { AppConfig } from '../config/AppConfig';
import { getLastRouteInActiveFlowScene } from '../model/navigation/navigationState';
import { createRootReducer } from '../store/root';
import { Dialog } from '../widgets/Dialog';
import { Acknowledge } from './Acknowledge';
import { BottomNavigation } from './BottomNavigation';
import { navigationReducer } from './navigation/navigationReducer';
import { Upgrade } from './scenes/Upgrade';
import { Toast } from './Toast';

const { showToastMessage, showAcknowledgeMessage, logout, navigation } = actions.app;

// Must come before rendering: a timer started on the real clock would not move when a test
// advances the time.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The `first` actions reach the store before anything is mounted, so the component finds their
 * result as existing state instead of seeing a change.
 */
async function renderInStore(element: ReactElement, ...first: UnknownAction[]) {
  const store = createStore(createRootReducer({ navigation: navigationReducer }, true));
  for (const action of first) store.dispatch(action);
  // Spying after the `first` actions keeps them out of the recorded calls, and spying before the
  // render makes components pick up the spied `dispatch`. The spy still passes actions on to the
  // store.
  const dispatch = jest.spyOn(store, 'dispatch');
  await render(<Provider store={store}>{element}</Provider>);
  return {
    dispatch,
    scene: () => getLastRouteInActiveFlowScene(store.getState().navigation)?.routeName,
    async after(time: number, ...steps: UnknownAction[]) {
      // Render before the time passes, because the render starts timers.
      await act(async () => steps.map((step) => store.dispatch(step)));
      await act(() => jest.advanceTimersByTimeAsync(time));
    },
  };
}

test('a toast disappears by itself, and appears again when the same message is dispatched again', async () => {
  const { after } = await renderInStore(
    <Toast />,
    showToastMessage({ data: { message: 'From the last run' } }),
  );
  const saved = showToastMessage({ data: { message: 'Saved' } });
  // A message that was already in the store at mount is not shown.
  expect(screen.queryByText(/./)).toBeNull();

  await after(1000, saved);
  expect(screen.getByText('Saved')).toBeTruthy();
  await after(1000, showToastMessage({ data: { message: 'Sent' } }));
  // "Sent" is 1100 ms old after this step, so a logout doesn't remove it. The next 2000 ms bring
  // it to 3100 ms, when it must be gone.
  await after(100, logout());
  expect(screen.getByText('Sent')).toBeTruthy();
  await after(2000);
  expect(screen.queryByText(/./)).toBeNull();

  // Dispatches the very same action object as before, so showing a toast can't depend on the
  // message being different.
  await after(100, saved, logout());
  expect(screen.getByText('Saved')).toBeTruthy();
});

test('a toast that replaces a fading one stays long enough to be read', async () => {
  const { after } = await renderInStore(<Toast />);
  await after(2400, showToastMessage({ data: { message: 'Saved' } }));
  // "Saved" is 2400 ms old here. "Sent" must get its own full time: still visible after 2000 ms,
  // gone after 4500 ms.
  await after(2000, showToastMessage({ data: { message: 'Sent' } }));
  expect(screen.getByText('Sent')).toBeTruthy();
  await after(2500);
  expect(screen.queryByText(/./)).toBeNull();
});

test('a toast is announced to screen readers, and repeated messages only once', async () => {
  const { after } = await renderInStore(<Toast />);
  const region = screen.root;
  expect(region).toHaveProp('accessibilityLiveRegion', 'polite');
  const said = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockClear();
  const noNetwork = showToastMessage({ data: { message: 'No network' } });
  await after(0, showToastMessage({ data: { message: 'Invited' } }));
  // The copies are new objects with equal text, once within the same step and once in a later one.
  // Neither may cause another announcement.
  await after(0, noNetwork, { ...noNetwork });
  await after(0, { ...noNetwork });
  expect(region).toHaveTextContent('No network');
  expect(said.mock.calls).toEqual([
    ['Invited', { queue: true }],
    ['No network', { queue: true }],
  ]);
});

test('a toast is rendered in every open dialog, also in a closing scene, which gets no new state', async () => {
  // Never receives the actions below, since `after` dispatches to the other store. The dialog
  // under it must therefore get the toast some other way.
  const frozenStore = createStore(createRootReducer({ navigation: navigationReducer }, true));
  const { after } = await renderInStore(
    <Toast>
      <Acknowledge />
      <Provider store={frozenStore}>
        <Dialog visible onRequestClose={jest.fn()} />
      </Provider>
    </Toast>,
  );
  // The popup has to be open before the toast arrives, so that its dialog counts among the three
  // places.
  await after(0, showAcknowledgeMessage({ data: { title: 'Whoops!', message: 'First' } }));
  await after(0, showToastMessage({ data: { message: 'Not sent' } }));
  expect(screen.getAllByText('Not sent', { includeHiddenElements: true })).toHaveLength(3);
});

test('a popup needs a title and a message, and stays until it is confirmed', async () => {
  const { after } = await renderInStore(<Acknowledge />);
  const showPopup = (title: string, message: string) =>
    after(0, showAcknowledgeMessage({ data: { title, message } }));
  await showPopup('Only a title', '');
  expect(screen.queryByText('OK')).toBeNull();
  await showPopup('Whoops!', 'First');
  await showPopup('Whoops!', 'Second');
  // Neither ten seconds nor a logout closes the popup.
  await after(10_000, logout());
  expect(screen.getByText('Second')).toBeTruthy();
  await fireEvent.press(screen.getByText('OK'));
  expect(screen.queryByText('Second')).toBeNull();
});

test('only the sits and the account are enabled for an expired sitter', async () => {
  const { scene } = await renderInStore(
    <BottomNavigation />,
    {
      type: settings.account.loadMembership.SUCCESS,
      data: { membershipType: 'housesitter', expiryDate: '2020-01-31' },
    },
    navigation.navigate({ scene: 'AppSitterExpiredRoot' }),
  );
  const sceneAfter = async (label: string) => {
    await fireEvent.press(screen.getByText(label));
    return scene();
  };
  // Goes first to give the loop a known scene: a disabled tab must leave "Account" in place.
  expect(await sceneAfter('Me')).toBe('Account');
  for (const closed of ['Find a Sit', 'Inbox', 'Favourites'])
    expect(await sceneAfter(closed)).toBe('Account');
  expect(await sceneAfter('Your Sits')).toBe('Dashboard');
});

test('the tabs re-render only when something that they show changes', async () => {
  const onRender = jest.fn();
  const { after } = await renderInStore(
    <Profiler id="tabs" onRender={onRender}>
      <BottomNavigation />
    </Profiler>,
    navigation.navigate({ scene: 'AppOwnerCombinedRoot' }),
  );
  // Drops the renders of mounting, so only later ones count.
  onRender.mockClear();
  await after(0, showToastMessage({ data: { message: 'Saved' } }));
  await after(0, navigation.navigate({ scene: 'Listings' }));
  expect(onRender).not.toHaveBeenCalled();
  // Proves that the profiler does report a change, without which the check above could pass for
  // nothing.
  await after(0, navigation.reset('Account'));
  expect(onRender).toHaveBeenCalled();
});

test('"Maybe later" continues with the flow that the update page has interrupted', async () => {
  // `AppConfig` is shared by the whole module, so the flow is set before rendering, and the press
  // must clear it again.
  AppConfig.nextFlow = 'AppPartialRoot';
  const { dispatch } = await renderInStore(<Upgrade params={{}} />);
  await fireEvent.press(screen.getByText('Maybe later'));
  expect(dispatch).toHaveBeenCalledWith(actions.app.startFlow({ flow: 'AppPartialRoot' }));
  expect(AppConfig.nextFlow).toBeUndefined();
});
