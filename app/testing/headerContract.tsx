/*
 * Registers one shared set of tests against whatever container the given callback renders. A stub
 * header records the scroll value that the container hands it, so the tests can compare that value
 * with the caller's own, with the scroll events fired at the element from `scroller`, and with the
 * texts on screen.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, Text } from 'react-native';
import type { ScrollCallbacks } from '../design/scrolling/scrollCallbacks';
import { nativeOffset } from '../design/scrolling/scrolling';
import type { LoadState } from '../selectors/app/progress';
import { loadStates } from './loadStates';

type ContainerProps = ScrollCallbacks & {
  scrollY?: Animated.Value;
  headerMaxSize?: number;
  footerSize?: number;
  loadState?: LoadState;
};

const receivedScrollY = jest.fn();

/**
 * Leaves `onLayout` unused, so a layout event on its text can reach that callback only if the
 * container attaches it to an element around the header.
 */
function Header({ scrollY }: { scrollY?: Animated.Value; onLayout?: (event: LayoutChangeEvent) => void }) {
  receivedScrollY(scrollY);
  return <Text>header</Text>;
}

/**
 * Searches the rendered tree anew on each call, so the result is current after a rerender. It is
 * undefined when nothing is rendered or no element has `onScroll`.
 */
export const scroller = () => {
  const [found] = screen.root?.queryAll(({ props }) => Boolean(props.onScroll)) ?? [];
  return found;
};

const isNative = (value: Animated.Value) => (value as unknown as { __isNative: boolean }).__isNative;

export const scrolledTo = (y: number) => ({
  nativeEvent: {
    contentOffset: { x: 0, y },
    layoutMeasurement: { width: 400, height: 800 },
    contentSize: { width: 400, height: 2000 },
  },
});

/** Tests for every container that scrolls under a header. `renderContainer` must render the text "content" in it. */
export function testHeaderContract(
  renderContainer: (header: ReactElement, props: ContainerProps) => ReactElement,
) {
  test('the header is above the content, and gets its scroll offset', async () => {
    const scrollY = new Animated.Value(0);
    const onScroll = jest.fn();
    const onMomentumScrollEnd = jest.fn();
    const props = { scrollY, onScroll, onMomentumScrollEnd, headerMaxSize: 144, footerSize: 100 };
    await render(renderContainer(<Header />, props));

    expect(scroller().queryAll(({ children }) => children.includes('content'))).toHaveLength(1);
    // The header must lie outside the scrolling element, or it would move away with the content.
    expect(scroller().queryAll(({ children }) => children.includes('header'))).toHaveLength(0);
    expect(receivedScrollY).toHaveBeenLastCalledWith(scrollY);
    expect(StyleSheet.flatten(scroller().props.contentContainerStyle)).toMatchObject({
      paddingTop: 144,
      paddingBottom: 100,
    });

    await fireEvent.scroll(scroller(), scrolledTo(60));
    // An animated value serializes to its current number, so an offset of 60 gives the text "60".
    expect(JSON.stringify(scrollY)).toBe('60');
    // Opacities use the native driver. Heights can't, so `scrollY` itself stays without it.
    expect([nativeOffset(scrollY), scrollY].map(isNative)).toEqual([true, false]);
    expect(onScroll).toHaveBeenCalledTimes(1);
    await fireEvent(scroller(), 'momentumScrollEnd', scrolledTo(60));
    expect(onMomentumScrollEnd).toHaveBeenCalledWith(scrolledTo(60));
  });

  test('a header inside a fragment gets the offset too, and reports its size', async () => {
    const onLayout = jest.fn();
    const beside = (
      <>
        <Header />
        <Text>beside</Text>
      </>
    );
    // Without a `scrollY` prop the container has to create the value itself.
    const { rerender } = await render(renderContainer(beside, {}));
    expect(receivedScrollY).toHaveBeenLastCalledWith(expect.any(Animated.Value));
    await rerender(renderContainer(<Header onLayout={onLayout} />, {}));
    await fireEvent(screen.getByText('header'), 'layout', {});
    expect(onLayout).toHaveBeenCalledTimes(1);
  });

  test('while loading, the loader replaces the content and the header stays', async () => {
    await render(renderContainer(<Header />, { loadState: loadStates.loading }));
    expect(screen.getByRole('progressbar')).toBeTruthy();
    // `queryByText` returns null for a missing text, where `getByText` would throw.
    expect(screen.queryByText('content')).toBeNull();
    expect(screen.getByText('header')).toBeTruthy();
  });
}
