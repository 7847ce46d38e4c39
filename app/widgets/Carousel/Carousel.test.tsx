import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Animated, Platform, Text } from 'react-native';
import { Carousel, type CarouselHandle } from '.';

const END = 500;
const at = (x: number, more?: object) => ({
  nativeEvent: {
    contentOffset: { x, y: 0 },
    layoutMeasurement: { width: 300, height: 100 },
    contentSize: { width: 300 + END, height: 100 },
    ...more,
  },
});

async function show(data = ['a', 'b', 'c', 'd']) {
  const props = {
    onSwipeEnd: jest.fn(),
    animatedPage: new Animated.Value(0),
    ref: createRef<CarouselHandle>(),
  };
  await render(
    <Carousel
      {...props}
      data={data}
      pageWidth={200}
      renderItem={({ item }) => <Text>{item}</Text>}
      testID="row"
    />,
  );
  return { ...props, row: screen.getByTestId('row') };
}

test.each([
  [280, 1, false],
  [300, 2, false],
  [-120, 0, false],
  [END - 1, 2, false],
  [END, 3, true],
])('a swipe that comes to rest at %d reports page %d', async (x, page, isAtEnd) => {
  const { row, onSwipeEnd, animatedPage } = await show();
  await fireEvent.scroll(row, at(x));
  expect(JSON.stringify(animatedPage)).toBe(String(x / 200));
  await fireEvent(row, 'momentumScrollEnd', at(x));
  expect(onSwipeEnd.mock.calls).toEqual([[page, isAtEnd]]);
});

test('a swipe also ends when the finger lifts without a fling, but `scrollToPage` doesn’t count as a swipe', async () => {
  const { row, onSwipeEnd, ref } = await show();
  await fireEvent(row, 'scrollEndDrag', at(150, { targetContentOffset: { x: 200 } }));
  await act(() => ref.current?.scrollToPage(3));
  await fireEvent(row, 'momentumScrollEnd', at(END));
  expect(onSwipeEnd).not.toHaveBeenCalled();
  await fireEvent(row, 'scrollEndDrag', at(200, { targetContentOffset: { x: 200 } }));
  expect(onSwipeEnd.mock.calls).toEqual([[1, false]]);
});

test('a single page does not scroll', async () => {
  expect((await show(['a'])).row).toHaveProp('scrollEnabled', false);
});

test('on Android, a page to which TalkBack scrolls is reported, although there is neither a drag nor a fling', async () => {
  const phone = jest.replaceProperty(Platform, 'OS', 'android');
  const { row, onSwipeEnd, ref } = await show();
  for (const x of [70, 199.5, 200]) await fireEvent.scroll(row, at(x));
  expect(onSwipeEnd.mock.calls).toEqual([[1, false]]);

  await fireEvent(row, 'scrollBeginDrag', at(200));
  await fireEvent.scroll(row, at(400));
  await fireEvent(row, 'momentumScrollEnd', at(200));
  expect(onSwipeEnd).toHaveBeenCalledTimes(2);

  await act(() => ref.current?.scrollToPage(0));
  await fireEvent(row, 'momentumScrollBegin', at(400));
  for (const x of [200, 0]) await fireEvent.scroll(row, at(x));
  await fireEvent(row, 'momentumScrollEnd', at(0));
  await act(() => ref.current?.scrollToPage(1, false));
  await fireEvent.scroll(row, at(200));
  expect(onSwipeEnd).toHaveBeenCalledTimes(2);

  await fireEvent.scroll(row, at(END));
  expect(onSwipeEnd).toHaveBeenLastCalledWith(3, true);
  phone.restore();
});
