import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, StyleSheet } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { InStore } from '../../testing/InStore';
import { images } from '../../texts/assets';
import { FastImage, isSamePicture } from './FastImage';
import { type ImageTransformation, imageTransformations } from './imageService';

const { environment } = AppConfig;
Object.assign(environment, { cloudinaryUrl: 'https://img/', siteUrl: 'https://site', useCloudinary: true });
afterEach(() => {
  environment.useCloudinary = true;
});

const PHOTO = 'fast-image:animated-image.image';
const photo = () => screen.queryByTestId(PHOTO);

const { SQUARE_SMALL, GOLDEN_BIG, ORIGINAL } = imageTransformations;

test.each<[publicId: string, ImageTransformation, address: string]>([
  ['media/1.jpg', SQUARE_SMALL, 'https://img/t_square_small,f_auto/remote_media/media/1.jpg'],
  ['media/1.png', GOLDEN_BIG, 'https://img/t_golden_ratio_big,f_auto/remote_media/media/1.jpg'],
  ['media/1.PNG', ORIGINAL, 'https://img/remote_media/media/1.PNG'],
  ['remote_media/1.heic', ORIGINAL, 'https://img/remote_media/1.jpg'],
  ['https://elsewhere/1.png', GOLDEN_BIG, 'https://elsewhere/1.png'],
  ['http://elsewhere/1.png', GOLDEN_BIG, 'https://elsewhere/1.png'],
])('the photo %s with the transformation %j is loaded from %s', async (publicId, transformation, uri) => {
  await render(<FastImage source={{ publicId }} transformation={transformation} testID="%s" />);
  expect(photo()?.props.source).toEqual({ uri });
});

test('without the image service photos come from the site', async () => {
  environment.useCloudinary = false;
  await render(<FastImage source={{ publicId: 'media/1.png' }} testID="%s" />);
  expect(photo()?.props.source).toEqual({ uri: 'https://site/static/upload/media/1.jpg' });
});

test('a photo that is being sent is dimmed and has its measured size, and is then replaced by the stored one', async () => {
  const sent = { publicId: 'file-1', uploading: true };
  const { rerender } = await render(<FastImage source={sent} testID="%s" />);
  expect(photo()).toBeNull();
  await rerender(<FastImage source={{ ...sent, source: 'abc' }} testID="%s" />);
  await fireEvent(screen.getByTestId('fast-image'), 'layout', {
    nativeEvent: { layout: { width: 200, height: 100 } },
  });
  expect(photo()?.props.source).toEqual({ uri: 'data:image/jpeg;base64,abc' });
  expect(StyleSheet.flatten(photo()?.props.style)).toMatchObject({ opacity: 0.2, width: 200, height: 100 });
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();

  await rerender(<FastImage source={{ publicId: 'media/1.jpg', uploading: false }} testID="%s" />);
  expect(photo()?.props.source.uri).toMatch(/media\/1\.jpg$/);
  expect(screen.queryByRole('progressbar')).toBeNull();

  const showsCopy = () => JSON.stringify(screen.toJSON()).includes('base64,abc');
  expect(showsCopy()).toBe(true);
  await fireEvent(photo() as never, 'load');
  expect(showsCopy()).toBe(false);
});

test('a new record with the same content doesn’t re-render the picture', async () => {
  const { rerender } = await render(<FastImage source={{ publicId: 'a' }} testID="%s" />);
  const renderedSource = photo()?.props.source;
  await rerender(
    <FastImage source={{ publicId: 'a' }} transformation={imageTransformations.GOLDEN} testID="%s" />,
  );
  expect(photo()?.props.source).toEqual(renderedSource);
  await rerender(<FastImage source={images.placeholderCat} testID="%s" />);
  expect(photo()?.props.source).toBe(images.placeholderCat);
});

test('records with different keys are different pictures', () => {
  expect(isSamePicture({ uri: undefined }, { publicId: 'cat.jpg' })).toBe(false);
  expect(isSamePicture({ publicId: 'cat.jpg' }, { publicId: 'cat.jpg' })).toBe(true);
});

test('another photo, as in a recycled row, stays hidden until it has loaded', async () => {
  const hidden = jest.spyOn(Animated.Value.prototype, 'setValue');
  const { rerender } = await render(<FastImage source={{ publicId: 'file', uploading: true }} />);
  await rerender(<FastImage source={{ publicId: 'a' }} />);
  await rerender(<FastImage source={{ publicId: 'a', description: 'The garden' }} />);
  expect(hidden).not.toHaveBeenCalled();
  await rerender(<FastImage source={{ publicId: 'b' }} />);
  await rerender(<FastImage source={null} />);
  expect(hidden.mock.calls).toEqual([[0], [0]]);
});

describe('a photo that could not be loaded', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  const inScene = (publicId: string, isCovered = false) => (
    <InStore openedBy="fade" isCovered={isCovered}>
      <FastImage source={{ publicId }} testID="%s" />
    </InStore>
  );
  /** Whether the photo is requested again after this time, and not before. */
  async function isRetriedAfter(seconds: number) {
    const failed = photo();
    await fireEvent(failed as never, 'error');
    await act(() => jest.advanceTimersByTime(seconds * 1000 - 1));
    expect(photo()).toBe(failed);
    await act(() => jest.advanceTimersByTime(1));
    return photo() !== failed;
  }

  test('is requested again after growing pauses, which start anew for another photo', async () => {
    const { rerender } = await render(inScene('a'));
    for (const pause of [2.5, 5, 10, 20, 40, 60]) expect(await isRetriedAfter(pause)).toBe(true);
    expect(await isRetriedAfter(1000)).toBe(false);
    await rerender(inScene('b'));
    expect(await isRetriedAfter(2.5)).toBe(true);
  });

  test('isn’t requested again if it has loaded by itself', async () => {
    await render(inScene('a'));
    const image = photo();
    await fireEvent(image as never, 'error');
    await fireEvent(image as never, 'load');
    await act(() => jest.advanceTimersByTime(3000));
    expect(photo() === image).toBe(true);
  });

  test('isn’t requested again while another scene covers it', async () => {
    await render(inScene('a', true));
    expect(await isRetriedAfter(1000)).toBe(false);
  });
});
