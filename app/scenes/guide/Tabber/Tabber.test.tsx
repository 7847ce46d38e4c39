import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { FlatList, Text } from 'react-native';
import { Provider } from 'react-redux';
import { startClient } from '../../../testing/client';
import { heightAfterScroll } from './scrollRules';
import { Tabber, type TabberProps } from './Tabber';

const at = (y: number) => ({
  contentOffset: { x: 0, y },
  contentSize: { width: 375, height: 2000 },
  layoutMeasurement: { width: 375, height: 800 },
});

test.each([
  ['shrinks with the finger', 200, 30, 30, 170],
  ['stops at its minimum height', 60, 30, 500, 44],
  ['grows only to its middle height far from the top', 90, -30, 500, 108],
  ['grows to its full height near the top', 108, -50, 20, 158],
  ['ignores a pull above the top', 150, -10, -10, 150],
  ['ignores the bounce at the end', 44, -10, 1220, 44],
])('the header %s', (_, height, delta, y, expected) => {
  expect(heightAfterScroll(height, delta, at(y), { min: 44, mid: 108, max: 200 })).toBe(expected);
});

type Props = Partial<TabberProps<string, { id: string }>>;

const tabber = (props: Props) => (
  <Tabber
    tabs={[
      { id: 'list', text: 'List', listView: true, threshold: { bottom: 100 } },
      { id: 'page', text: 'Page' },
    ]}
    data={[[{ id: 'Ann' }, { id: 'Bob' }]]}
    renderSectionItem={(id, _, item) => <Text>{item?.id ?? `The ${id}`}</Text>}
    renderFooter={(index) => <Text>{`Footer ${index}`}</Text>}
    {...props}
  />
);

function show(props: Props) {
  const { store } = startClient({ withWorkflows: false });
  return render(tabber(props), { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
}

const shown = () => screen.getAllByText(/Ann|The page|Footer/).map(({ children }) => children[0]);

function emitScroll(name: string, y: number) {
  let list = screen.getByText('Ann');
  while (list.parent && list.type !== 'RCTScrollView') list = list.parent;
  return fireEvent(list, name, { nativeEvent: { ...at(y), velocity: { x: 0, y: 0 } } });
}

test('a slow short drag in a list is completed until the header has collapsed, and no further', async () => {
  const scrollToOffset = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation();
  async function drag(from: number, to: number) {
    await emitScroll('scrollBeginDrag', from);
    await emitScroll('scroll', to);
    await emitScroll('scrollEndDrag', to);
  }
  await show({});
  await emitScroll('scroll', 300);
  await drag(300, 320);
  await drag(320, 364);
  expect(scrollToOffset.mock.calls).toEqual([[{ offset: 364 }]]);

  // A press on an iPhone's status bar scrolls to the top without a drag.
  await emitScroll('momentumScrollEnd', 364);
  await emitScroll('scroll', 0);
  await emitScroll('scrollToTop', 0);
  await drag(0, 20);
  expect(scrollToOffset).toHaveBeenLastCalledWith({ offset: 64 });
  scrollToOffset.mockRestore();
});

test('a section reports when its end is near', async () => {
  const onScrolledToBottom = jest.fn();
  await show({ onScrolledToBottom });
  await emitScroll('scroll', 1099);
  await emitScroll('scroll', 1100);
  expect(onScrolledToBottom.mock.calls).toEqual([['list']]);
});

test.each([
  [false, 'The page', 'Footer 1'],
  [true, 'Ann', 'Footer 0'],
])('a press changes the tab unless that is disabled (%s)', async (disabled, content, footer) => {
  await show({ disabled });
  await userEvent.press(screen.getByRole('tab', { name: 'Page' }));
  expect(shown()).toEqual([content, footer]);
});
