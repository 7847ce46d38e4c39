import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { AppConfig } from '../config/AppConfig';
import { HorizontalTabBar } from './HorizontalTabBar';

// Keeps the indicator's animation from running, so that its position can be compared.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const { width: W } = AppConfig.window;
const tabs = ['about', 'pets', 'place', 'reviews'].map((id) => ({ id, text: id }));
const [ACTIVE, OTHER] = ['#ff0000', '#000000'];
const rgba = { [ACTIVE]: 'rgba(255, 0, 0, 1)', [OTHER]: 'rgba(0, 0, 0, 1)', blend: 'rgba(128, 0, 0, 1)' };

/** Renders tabs that are half as wide as the window, and returns functions that read the visible styles. */
async function renderTabBar(props: Partial<HorizontalTabBar['props']>) {
  const bar = createRef<HorizontalTabBar>();
  const onTabBarPress = jest.fn();
  const element = (changes = {}) => (
    <HorizontalTabBar
      ref={bar}
      activeTabColour={ACTIVE}
      onTabBarPress={onTabBarPress}
      tabs={tabs}
      tabsTextColor={OTHER}
      testID="bar"
      {...props}
      {...changes}
    />
  );
  const { rerender, unmount } = await render(element());
  const shown = screen.queryAllByRole('tab');
  for (const [index, tab] of shown.entries()) {
    await fireEvent(tab, 'layout', { nativeEvent: { layout: { x: (index * W) / 2, width: W / 2 } } });
  }
  const row = screen.root?.queryAll(({ props: { horizontal } }) => Boolean(horizontal))[0];
  if (row) await fireEvent(row, 'contentSizeChange', (shown.length * W) / 2, 68);
  const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);
  const indicator = () => {
    const [line] =
      screen.root?.queryAll(({ props: { style } }) => StyleSheet.flatten(style)?.height === 2) ?? [];
    const { left, width } = StyleSheet.flatten(line.props.style);
    return { left, width };
  };
  return {
    bar,
    onTabBarPress,
    rerender: (changes: object) => rerender(element(changes)),
    unmount,
    styleOf,
    indicator,
  };
}

test('a press reports the tab, and the row scrolls to centre it as far as possible', async () => {
  const { bar, onTabBarPress } = await renderTabBar({});
  await fireEvent.press(screen.getByText('place'));
  expect(onTabBarPress).toHaveBeenCalledWith('place', 2);
  expect([0, 1, 2, 3].map((tab) => bar.current?.getTabOffset(tab))).toEqual([0, W / 4, (3 * W) / 4, W]);
  expect(screen.getAllByRole('tab', { selected: true })).toHaveLength(1);
});

test('indicator and colours follow `animatedPage`, whose other listeners survive an unmount of the bar', async () => {
  const animatedPage = new Animated.Value(0);
  const other = jest.fn();
  animatedPage.addListener(other);
  const { unmount, styleOf, indicator } = await renderTabBar({ animatedPage });
  expect(indicator()).toEqual({ left: 24, width: W / 2 - 48 });
  expect([styleOf('about').color, styleOf('pets').color]).toEqual([rgba[ACTIVE], rgba[OTHER]]);
  await act(() => animatedPage.setValue(0.5));
  expect(indicator()).toEqual({ left: 24 + W / 4, width: W / 2 - 48 });
  expect([styleOf('about').color, styleOf('pets').color]).toEqual([rgba.blend, rgba.blend]);
  // A pager that overscrolls at its end.
  await act(() => animatedPage.setValue(3.4));
  expect(styleOf('reviews').color).toBe(rgba[ACTIVE]);
  await unmount();
  other.mockClear();
  animatedPage.setValue(1);
  expect(other).toHaveBeenCalledTimes(1);
});

test('tabs that share the window have the indicator under their text', async () => {
  const { bar } = await renderTabBar({ fullWidth: true, tabs: tabs.slice(0, 2) });
  await fireEvent(screen.getByText('pets'), 'layout', { nativeEvent: { layout: { x: 10, width: 50 } } });
  expect(bar.current?.getTabRelativeOffset(1)).toBe(Math.trunc(W / 2 + (W / 2 - 50) / 2));
  expect(bar.current?.getTabOffset(1)).toBe(0);
});

test.each([0, 1])('a bar with %p tabs renders', async (count) => {
  await renderTabBar({ tabs: tabs.slice(0, count) });
  expect(screen.queryAllByRole('tab')).toHaveLength(count);
});
