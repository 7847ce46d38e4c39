import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef, type Ref } from 'react';
import { Animated, ScrollView, StyleSheet, Text, type ViewStyle } from 'react-native';
import { scrolledTo, testHeaderContract } from '../../testing/headerContract';
import { loadStates } from '../../testing/loadStates';
import { FlatListWithHeaderView, styles } from '.';
import type { DragAreaProps } from './dragAreaProps';
import type { FlatListWithHeaderProps } from './FlatListWithHeaderView';

/** The props of the mocked `DragArea`. Tests call them to simulate a drag. */
const mockFinger: Partial<DragAreaProps> = {};
jest.mock('./DragArea', () => ({
  DragArea: (props: DragAreaProps) => {
    Object.assign(mockFinger, props);
    return props.children;
  },
}));

const list = (
  props: Partial<FlatListWithHeaderProps<string>> & { ref?: Ref<FlatListWithHeaderView<string>> },
  header = <Text>header</Text>,
) => (
  <FlatListWithHeaderView
    data={['content']}
    renderItem={({ item }) => <Text>{item}</Text>}
    testID="list"
    {...props}
  >
    {header}
  </FlatListWithHeaderView>
);

testHeaderContract((header, props) => list(props, header));

const rows = (count: number) => Array.from({ length: count }, (_, index) => `row ${index}`);
/** Under Jest a list is 900 high and each row 100. */
const scrollToRow = (index: number) =>
  fireEvent.scroll(screen.getByTestId('list'), scrolledTo(index * 100 + 50 - 900));

test('the next page is requested once for each length of the list, and again after a page that added nothing', async () => {
  const onScrolledToBottom = jest.fn();
  const page = (count: number, nextPage?: 'loading') =>
    list({
      data: rows(count),
      nextPage,
      onScrolledToBottom,
      scrolledToBottomThreshold: { index: count - 4 },
    });
  const { rerender } = await render(page(20));
  await scrollToRow(15);
  expect(onScrolledToBottom).toHaveBeenCalledTimes(0);
  await scrollToRow(16);
  await scrollToRow(19);
  expect(onScrolledToBottom).toHaveBeenCalledTimes(1);

  await rerender(page(20, 'loading'));
  expect(screen.getByRole('progressbar')).toBeTruthy();
  await scrollToRow(18);
  await rerender(page(30));
  expect(onScrolledToBottom).toHaveBeenCalledTimes(1);
  await scrollToRow(26);
  expect(onScrolledToBottom).toHaveBeenCalledTimes(2);

  await rerender(page(30, 'loading'));
  await rerender(page(30));
  expect(onScrolledToBottom).toHaveBeenCalledTimes(2);
  await scrollToRow(27);
  expect(onScrolledToBottom).toHaveBeenCalledTimes(3);
});

test('a list that shrinks while it is scrolled far down shows the remaining rows', async () => {
  const { rerender } = await render(list({ data: rows(100) }));
  await scrollToRow(90);
  expect(screen.getByText('row 90')).toBeTruthy();
  await rerender(list({ data: ['left'] }));
  await scrollToRow(9);
  expect(screen.getByTestId('list')).toHaveTextContent('left');
});

test('rows that have moved ignore presses at first; the rows before and after them don’t', async () => {
  const byName = { keyExtractor: String };
  const { rerender } = await render(list({ ...byName, data: ['a', 'b', 'c'] }));
  const shielded = async (...data: string[]) => {
    await rerender(list({ ...byName, data }));
    const shield = screen.queryByTestId('PressShield');
    if (!shield) return null;
    const { top, height } = StyleSheet.flatten<ViewStyle>(shield.props.style);
    return [top, height ?? 'to the end'];
  };
  expect(await shielded('a', 'b', 'c', 'd')).toBeNull();
  expect(await shielded('a', 'c', 'd')).toEqual([100, 'to the end']);
  await waitFor(() => expect(screen.queryByTestId('PressShield')).toBeNull());
  expect(await shielded('a', 'c')).toBeNull();
  expect(await shielded('d', 'a', 'c')).toEqual([0, 'to the end']);
  expect(await shielded('d', 'c', 'a', 'e')).toEqual([100, 'to the end']);
  expect(await shielded('c', 'd', 'a', 'e')).toEqual([0, 200]);
});

const Dash = () => <Text>-</Text>;

test('sections show their headers even without items, and the threshold counts the items of all sections', async () => {
  const onScrolledToBottom = jest.fn();
  const sections = [
    { key: 'none', header: <Text>no dates</Text>, data: [] },
    { key: 'first', data: ['a', 'b'] },
    { key: 'second', header: <Text>others</Text>, data: ['c'] },
  ];
  const sectioned = (index: number) =>
    list({
      sections,
      renderItem: ({ item, index }) => <Text>{`${item}${index}`}</Text>,
      ItemSeparatorComponent: Dash,
      onScrolledToBottom,
      scrolledToBottomThreshold: { index },
    });
  await render(sectioned(3));
  expect(screen.getByTestId('list')).toHaveTextContent('no datesa0-b1othersc0');
  expect(onScrolledToBottom).toHaveBeenCalledTimes(0);
  await render(sectioned(2));
  expect(onScrolledToBottom).toHaveBeenCalledTimes(1);
});

test('a list header stays while the rows load, and a jump waits until they are rendered', async () => {
  const ref = createRef<FlatListWithHeaderView<string>>();
  const shared = { ref, data: rows(30), ListHeaderComponent: <Text>search</Text> };
  const { rerender } = await render(list({ ...shared, loadState: loadStates.loading }));
  expect(screen.getByText('search')).toBeTruthy();
  expect(screen.getByRole('progressbar')).toBeTruthy();
  expect(screen.queryByText('row 0')).toBeNull();
  ref.current?.scrollToOffset({ offset: 176, animated: false });

  const scrollTo = jest.mocked(ScrollView.prototype.scrollTo).mockClear();
  const grow = () => fireEvent(screen.getByTestId('list'), 'contentSizeChange', 400, 3000);
  await rerender(list(shared));
  await grow();
  expect(scrollTo.mock.calls).toEqual([[{ x: 0, y: 176, animated: false }]]);
  await fireEvent.scroll(screen.getByTestId('list'), scrolledTo(176));
  await fireEvent.scroll(screen.getByTestId('list'), scrolledTo(500));
  await grow();
  expect(scrollTo).toHaveBeenCalledTimes(1);
});

test('an empty list is replaced by the `noData` element, below the header', async () => {
  await render(list({ loadState: loadStates.empty, noData: <Text>nothing found</Text> }));
  expect(screen.getByText('nothing found')).toBeTruthy();
  expect(screen.getByText('header')).toBeTruthy();
  expect(screen.queryByTestId('list')).toBeNull();
});

test.each([
  { loadState: loadStates.loading },
  { loadState: loadStates.empty, noData: <Text>nothing found</Text> },
])('the header expands again when something else replaces the rows (%#)', async (props) => {
  const scrollY = new Animated.Value(0);
  const { rerender } = await render(list({ scrollY }));
  scrollY.setValue(300);
  await rerender(list({ scrollY, nextPage: 'loading' }));
  expect(JSON.stringify(scrollY)).toBe('300');
  await rerender(list({ scrollY, ...props }));
  expect(JSON.stringify(scrollY)).toBe('0');
});

test('in a mirrored list, rows and a footer loader that mirror themselves are upright', async () => {
  await render(
    list({
      reversed: true,
      nextPage: 'loading',
      bottomLoaderStyle: styles.reversed,
      renderItem: ({ item }) => <Text style={styles.reversed}>{item}</Text>,
    }),
  );
  const mirrorsAround = (start: ReturnType<typeof screen.getByText>) => {
    let mirrors = 0;
    for (let element: typeof start | null = start; element; element = element.parent) {
      const { transform } = StyleSheet.flatten(element.props.style as ViewStyle) ?? {};
      mirrors += JSON.stringify(transform) === '[{"scaleY":-1}]' ? 1 : 0;
    }
    return mirrors;
  };
  expect(mirrorsAround(screen.getByText('content')) % 2).toBe(0);
  expect(mirrorsAround(screen.getByRole('progressbar')) % 2).toBe(0);
  expect(mirrorsAround(screen.getByText('content'))).toBeGreaterThan(0);
});

test('a drag is reported with its distance, which is negated for a mirrored list on iOS', async () => {
  const onGestureEvent = jest.fn();
  const onGestureEnded = jest.fn();
  const { rerender } = await render(list({ onGestureEvent, onGestureEnded }));
  mockFinger.onDrag?.(-95);
  expect(onGestureEvent).toHaveBeenLastCalledWith({ nativeEvent: { translationY: -95 } });
  await rerender(list({ onGestureEvent, onGestureEnded, reversed: true }));
  mockFinger.onEnd?.(-95);
  expect(onGestureEnded).toHaveBeenLastCalledWith({ nativeEvent: { translationY: 95 } });
});

test('a layout event of a row that has been removed doesn’t throw', async () => {
  const { rerender } = await render(list({ data: rows(3) }));
  let cell = screen.getByText('row 2').parent;
  while (cell && !cell.props.onLayout) cell = cell.parent;
  const report = cell?.props.onLayout;
  await rerender(list({ data: rows(2) }));
  expect(() => report({ nativeEvent: { layout: { width: 400, height: 100 } } })).not.toThrow();
});
