/*
 * Renders `NavigationHeader` with hand-made props, and once `NavigationHeaderView` with a Redux
 * store, then presses buttons and looks at the calls, labels and styles that result. `header`
 * builds the element; in its default stack `listing` is second, so a route made by `opened` has a
 * scene to go back to. The mocks `navigateTo` and `back` are shared by the tests and cleared
 * before each one.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, StyleSheet } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { Palette } from '../../design/tokens';
import { RouteContext } from '../../hooks/useRoute';
import type { Transition } from '../../model/navigation/params';
import { NavigationHeader, type NavigationHeaderOwnProps } from './NavigationHeader';
import { NavigationHeaderView } from './NavigationHeaderView';

const navigateTo = jest.fn();
const back = jest.fn();
const home = { key: 'home', routeName: 'Dashboard' };
const listing = { key: 'listing', routeName: 'Listing' as const };
/**
 * The outer `index` selects an entry whose own `routes` are the stack that the header searches.
 */
const stack = (...routes: { key: string; routeName: string }[]) => ({ index: 0, routes: [{ routes }] });
/**
 * Keeps the key of `listing`, since the header finds its place in the stack by key. The transition
 * is read from this route, not from the one in the stack.
 */
const opened = (transition?: Transition) => ({ ...listing, params: { transition } });

const header = (
  props: NavigationHeaderOwnProps,
  navigator = stack(home, listing),
  notifications: unknown[] = [],
) => (
  <NavigationHeader
    navigator={navigator}
    notifications={notifications}
    navigateTo={navigateTo}
    back={back}
    {...props}
  />
);

beforeEach(() => jest.clearAllMocks());

test.each([
  ['slideFromRight', 'Back'],
  ['fadeIn', 'Back'],
  ['fade', 'close'],
  ['fadeReset', 'close'],
] as const)('a scene opened with %s has the button "%s", which goes back', async (transition, label) => {
  await render(header({ route: opened(transition) }));
  await fireEvent.press(screen.getByLabelText(label));
  // One call without arguments: neither the press event nor any params reach `back`.
  expect(back.mock.calls).toEqual([[]]);
});

test('after a transition that has no icon, the scene chooses the icon', async () => {
  await render(header({ route: opened('popup') }));
  // `popup` has no entry in `ICON_BY_TRANSITION` and no `leftIcon` is given, so the slot stays
  // empty.
  expect(screen.queryByRole('button')).toBeNull();
  await render(header({ route: opened(), leftIcon: 'close', leftAction: navigateTo }));
  await fireEvent.press(screen.getByLabelText('close'));
  // `fadeSlide` is the default of `leftTransition`. The action wins over going back, although the
  // scene is second in its stack.
  expect(navigateTo).toHaveBeenCalledWith({ transition: 'fadeSlide' });
  expect(back).not.toHaveBeenCalled();
});

test('a header stays as it was while its scene slides out', async () => {
  const props = { route: opened('slideFromRight') };
  const { rerender } = await render(header(props));
  // The route has left the stack, so the header must use the record from its first render;
  // `rerender` keeps the instance that holds it. Without that record it would fall back on the
  // home route and show the bell, also a single button, which is why the label is checked too.
  await rerender(header(props, stack(home)));
  expect(screen.getAllByRole('button')).toHaveLength(1);
  expect(screen.getByLabelText('Back')).toBeTruthy();
});

test('a home scene alone in its stack has a bell, which shows whether there are notifications and opens them', async () => {
  const color = () => {
    const [glyph] = screen.getByRole('button').queryAll(({ props }) => props['aria-hidden']);
    return StyleSheet.flatten(glyph.props.style).color;
  };
  const { rerender } = await render(header({}, stack(home)));
  expect(color()).toBe(Palette.Utility.Grey.color());
  // Only the length of the list counts, so an empty object will do as a notification.
  await rerender(header({}, stack(home), [{}]));
  expect(color()).toBe(Palette.Accent.color());
  await fireEvent.press(screen.getByRole('button'));
  expect(navigateTo).toHaveBeenCalledWith({ scene: 'Notifications', params: { transition: 'fade' } });
  // An empty fragment is truthy, so it takes the place of the bell while drawing nothing.
  await rerender(header({ rightView: <></> }, stack(home)));
  expect(screen.queryByRole('button')).toBeNull();
});

test('a press on a right icon or on the right text passes on `rightTransition`', async () => {
  const share = jest.fn();
  await render(
    header({
      rightIcons: [{ name: 'share', action: share }],
      rightText: 'Save',
      rightScene: 'Favourites',
      rightTransition: 'fade',
    }),
  );
  await fireEvent.press(screen.getByLabelText('share'));
  // The icon's own action wins over `rightScene`, which is given as well.
  expect(share).toHaveBeenCalledWith({ transition: 'fade' });
  await fireEvent.press(screen.getByText('Save'));
  // There is no `rightAction`, so the text opens `rightScene`, and `fade` replaces the default
  // `slideFromRight`.
  expect(navigateTo).toHaveBeenCalledWith({ scene: 'Favourites', params: { transition: 'fade' } });
});

test('the title fades in between two scroll offsets, and is fully visible without `scrollY`', async () => {
  const scrollY = new Animated.Value(120);
  const opacity = () => StyleSheet.flatten(screen.getByRole('header').props.style).opacity;
  const { rerender } = await render(header({ title: 'Cottage', titleThreshold: [100, 140], scrollY }));
  // Halfway between the offsets: (120 - 100) / (140 - 100) = 0.5.
  expect(opacity()).toBe(0.5);
  await rerender(header({ title: 'Cottage', titleThreshold: [100, 140] }));
  expect(opacity()).toBe(1);
});

test('scenes get a header that reads the store and dispatches into it', async () => {
  const actions: unknown[] = [];
  const state = { navigation: stack(home, listing), api: { notifications: { results: [], data: {} } } };
  // Records each action and leaves the state alone. Redux dispatches an action of its own on
  // creation, so the test looks at the last entry only.
  const store = legacy_createStore((_: unknown, action) => {
    actions.push(action);
    return state;
  });
  await render(
    <Provider store={store}>
      <RouteContext value={opened('fade')}>
        <NavigationHeaderView />
      </RouteContext>
    </Provider>,
  );
  await fireEvent.press(
    screen.getByTestId('view.navigation:icon-button.left-button:touchable-opacity.button-press-area'),
  );
  expect(actions.at(-1)).toEqual({ type: 'Navigation/BACK' });
});
