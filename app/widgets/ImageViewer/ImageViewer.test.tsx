import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image, StyleSheet } from 'react-native';
import { ImageViewer, type ImageViewerProps } from './ImageViewer';

const [WIDTH, HEIGHT] = [400, 700];
const sizes: Record<string, [number, number]> = { wide: [2000, 1000], high: [300, 1400], small: [200, 100] };
const getSize = jest.spyOn(Image, 'getSize').mockImplementation(((url: string, onSize, onFailure) => {
  const size = sizes[url];
  if (size) onSize(...size);
  else onFailure?.(new Error(url));
}) as typeof Image.getSize);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pictures = (...urls: string[]) => urls.map((url) => ({ url, description: url }));

async function open(props: ImageViewerProps) {
  getSize.mockClear();
  await render(
    <ImageViewer imageUrls={pictures('wide', 'high', 'small', 'wide', 'wide', 'wide')} {...props} />,
  );
  const { root } = screen;
  if (root) await fireEvent(root, 'layout', { nativeEvent: { layout: { width: WIDTH, height: HEIGHT } } });
}

const page = (number: number) =>
  screen.getByRole('adjustable', { value: { text: new RegExp(`^${number}/`) } });
const shown = () => screen.getByText(/^\d+\/\d+$/).children[0];

type Movement = { x?: number; y?: number /** In ms. */; time?: number };

/** Drags a finger over a page. The finger rests before it lifts, unless the drag takes less than 100 ms. */
async function touch(number: number, { x = 0, y = 0, time = 1000 }: Movement) {
  const at = (share: number, timestamp = share * time) => {
    const finger = { pageX: 200 + x * share, pageY: 300 + y * share };
    return { nativeEvent: { ...finger, touches: [finger], timestamp: Date.now() + timestamp } };
  };
  await fireEvent(page(number), 'responderGrant', at(0));
  for (const share of [0.5, 1]) {
    await fireEvent(page(number), 'responderMove', at(share));
  }
  await fireEvent(page(number), 'responderRelease', at(1, time < 100 ? time : time + 200));
}

const settle = () => act(() => jest.advanceTimersByTime(400));

async function drag(number: number, movement: Movement) {
  await touch(number, movement);
  await settle();
}

async function tapTwice(number: number) {
  await touch(number, {});
  await drag(number, {});
}

test.each([
  ['a drag of exactly the threshold springs back', { x: -80 }, '2/6'],
  ['a longer drag turns the page', { x: -81 }, '3/6'],
  ['a drag to the right turns back', { x: 81 }, '1/6'],
  ['a quick flick turns the page however short it is', { x: -40, time: 50 }, '3/6'],
  ['a flick at exactly the speed limit springs back', { x: -35, time: 50 }, '2/6'],
  ['a swipe down turns no page', { x: -20, y: 200, time: 50 }, '2/6'],
])('%s', async (_, movement, position) => {
  await open({ index: 1 });
  await drag(2, movement);
  expect(shown()).toBe(position);
});

test.each([
  [9, '6/6'],
  [-1, '1/6'],
])('with the index %p it shows the nearest existing picture', async (index, position) => {
  await open({ index });
  expect(shown()).toBe(position);
});

test('turning the page twice in one update moves on by two pages, and the row of pages scrolls as far', async () => {
  await open({});
  const { onAccessibilityAction } = page(1).props;
  const turn = () => onAccessibilityAction({ nativeEvent: { actionName: 'increment' } });
  await act(() => {
    turn();
    turn();
  });
  await settle();
  const strip = StyleSheet.flatten(page(3).parent?.props.style);
  expect([shown(), strip.transform]).toEqual(['3/6', [{ translateX: -2 * WIDTH }]]);
});

test('a swipe beyond the first or last picture turns no page', async () => {
  await open({ imageUrls: pictures('wide') });
  await drag(1, { x: 200 });
  await drag(1, { x: -200, time: 50 });
  expect(shown()).toBe('1/1');
});

test('a picture fits the viewer, is never enlarged, and is loaded once, when it is shown or dragged into view', async () => {
  const onChange = jest.fn();
  await open({ onChange, imageUrls: pictures('wide', 'high', 'small') });
  const getPictureSize = () => {
    const [picture] = page(Number(String(shown())[0])).queryAll(({ type }) => type === 'Image');
    const { width, height } = StyleSheet.flatten(picture.props.style);
    return [width, height];
  };
  expect(getPictureSize()).toEqual([400, 200]);
  expect(getSize).toHaveBeenCalledTimes(1);
  await drag(1, { x: -40 });
  expect(getSize).toHaveBeenCalledTimes(2);
  await drag(1, { x: -200 });
  expect(getPictureSize()).toEqual([150, 700]);
  await drag(2, { x: -200 });
  expect(getPictureSize()).toEqual([200, 100]);
  await drag(3, { x: 200 });
  expect(getSize).toHaveBeenCalledTimes(3);
  expect(onChange.mock.calls).toEqual([[1], [2], [1]]);
});

test('a zoomed picture pans up to its edge, and only a drag beyond that turns the page', async () => {
  await open({});
  await tapTwice(1);
  await drag(1, { x: -60, time: 50 });
  expect(shown()).toBe('1/6');
  await drag(1, { x: -2000 });
  expect(shown()).toBe('2/6');
});

test('a swipe down and taps are reported, but not a short swipe', async () => {
  const onSwipeDown = jest.fn();
  const onClick = jest.fn();
  const onDoubleClick = jest.fn();
  await open({ onSwipeDown, onClick, onDoubleClick, index: 1 });
  await drag(2, { y: 60 });
  expect(onSwipeDown).not.toHaveBeenCalled();
  await drag(2, { y: 120 });
  expect(onSwipeDown).toHaveBeenCalledTimes(1);
  await drag(2, {});
  expect(onClick).toHaveBeenCalledWith(expect.any(Function), 1);
  await tapTwice(2);
  expect(onDoubleClick).toHaveBeenCalledTimes(1);
  expect(onClick).toHaveBeenCalledTimes(1);
});

test('a picture that can’t be loaded leaves an empty page', async () => {
  await open({ imageUrls: pictures('missing') });
  expect(page(1).queryAll(({ type }) => type === 'Image')).toHaveLength(0);
  expect(shown()).toBe('1/1');
});
