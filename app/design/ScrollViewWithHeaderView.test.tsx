import { fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, StyleSheet, Text } from 'react-native';
import ScrollViewWithHeaderView, { type ScrollViewWithHeaderProps } from './ScrollViewWithHeaderView';

const followed = jest.fn();

function Header({ scrollY }: { scrollY?: Animated.Value; onLayout?: () => void }) {
  followed(scrollY);
  return <Text>header</Text>;
}

const scene = (props: ScrollViewWithHeaderProps, header = <Header />) => (
  <ScrollViewWithHeaderView testID="scene" {...props}>
    {header}
    {false}
    <Text>content</Text>
  </ScrollViewWithHeaderView>
);

const scrollView = () => {
  const [found] = screen.getByTestId('scene').queryAll(({ props }) => Boolean(props.onScroll));
  return found;
};

const scrolledTo = (y: number) => ({
  nativeEvent: {
    contentOffset: { x: 0, y },
    layoutMeasurement: { height: 800 },
    contentSize: { height: 2000 },
  },
});

test('the header stands over the content and follows its offset', async () => {
  const scrollY = new Animated.Value(0);
  const onScroll = jest.fn();
  const onMomentumScrollEnd = jest.fn();
  await render(scene({ scrollY, onScroll, onMomentumScrollEnd, headerMaxSize: 144, footerSize: 100 }));

  expect(scrollView().queryAll(({ children }) => children.includes('content'))).toHaveLength(1);
  expect(scrollView().queryAll(({ children }) => children.includes('header'))).toHaveLength(0);
  expect(followed).toHaveBeenLastCalledWith(scrollY);
  expect(StyleSheet.flatten(scrollView().props.contentContainerStyle)).toMatchObject({
    paddingTop: 144,
    paddingBottom: 100,
  });

  await fireEvent.scroll(scrollView(), scrolledTo(60));
  expect(JSON.stringify(scrollY)).toBe('60');
  expect(onScroll).toHaveBeenCalledTimes(1);
  await fireEvent(scrollView(), 'momentumScrollEnd', scrolledTo(60));
  expect(onMomentumScrollEnd).toHaveBeenCalledWith(scrolledTo(60));
});

test('a header inside a fragment follows too, and its size is reported to the scene', async () => {
  const onLayout = jest.fn();
  const { rerender } = await render(
    scene(
      {},
      <>
        <Header />
        <Text>beside</Text>
      </>,
    ),
  );
  expect(followed).toHaveBeenLastCalledWith(expect.any(Animated.Value));
  await rerender(scene({}, <Header onLayout={onLayout} />));
  await fireEvent(screen.getByText('header'), 'layout', {});
  expect(onLayout).toHaveBeenCalledTimes(1);
});

test('while it loads, the loader stands in place of the content and the header stays', async () => {
  await render(scene({ isLoading: true }));
  expect(screen.getByRole('progressbar')).toBeTruthy();
  expect(screen.queryByText('content')).toBeNull();
  expect(screen.getByText('header')).toBeTruthy();
});
