import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, StatusBar, StyleSheet, Text } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { scrolledTo, scroller } from '../../testing/headerContract';
import { InStore } from '../../testing/InStore';
import { loadStates } from '../../testing/loadStates';
import { ListingLabels, listingHeader, ParallaxHeaderImage, PictureHeaderView, pictureHeaderSizes } from '.';
import type { PictureHeaderProps } from './PictureHeaderView';

const photos = [{ publicId: 'a' }, { publicId: 'b' }];
const page = (props: Partial<PictureHeaderProps>) => (
  <InStore openedBy="fadeSlide">
    <PictureHeaderView photos={photos} sizes={listingHeader} {...props}>
      <Text>content</Text>
    </PictureHeaderView>
  </InStore>
);

test('the height of a picture is rounded down to whole points', () => {
  const width = jest.replaceProperty(AppConfig, 'window', { ...AppConfig.window, width: 412 });
  expect(pictureHeaderSizes(3, 2, 24)).toMatchObject({ IMAGE_HEIGHT: 274, HEADER_MAX_SIZE: 298 });
  width.restore();
});

test('the status bar is light only while a picture is under it, and is set once for each change', async () => {
  const renderSpy = jest.spyOn(StatusBar.prototype, 'render');
  const styles = () => renderSpy.mock.contexts.map((bar) => (bar as StatusBar).props.barStyle);
  const { rerender } = await render(page({ loadState: loadStates.loading }));
  expect(styles()).toEqual(['dark-content']);
  await rerender(page({}));
  const switchOffset = listingHeader.HEADER_HEIGHT_DIFF - 30;
  for (const [offset, style, renderCount] of [
    [switchOffset - 1, 'light-content', 2],
    [switchOffset, 'dark-content', 3],
    [switchOffset + 200, 'dark-content', 3],
    [switchOffset - 1, 'light-content', 4],
  ] as const) {
    await fireEvent.scroll(scroller(), scrolledTo(offset));
    expect(styles()).toEqual(Array(renderCount).fill(style));
  }
});

test('the colour of a right icon isn’t a style of its button, because a press would move it to the native driver', async () => {
  await render(page({ rightIcons: [{ name: 'share' }] }));
  expect(StyleSheet.flatten(screen.getByLabelText('share').props.style)).not.toHaveProperty('color');
});

test('only a new home has the label "NEW"', async () => {
  const { rerender } = await render(<ListingLabels publishedDate={new Date().toISOString()} />);
  expect(screen.getByText('NEW')).toBeOnTheScreen();
  await rerender(<ListingLabels publishedDate="2020-01-31T12:00:00Z" />);
  expect(screen.queryByText('NEW')).toBeNull();
});

test('a photo that is pressed twice opens once', async () => {
  const onPhotoPress = jest.fn();
  await render(page({ onPhotoPress }));
  await fireEvent.press(screen.getByRole('button', { name: 'Photo 2 of 2' }));
  await fireEvent.press(screen.getByRole('button', { name: 'Photo 2 of 2' }));
  expect(onPhotoPress.mock.calls).toEqual([[1]]);
});

test.each([
  [-40, 1, 0, 0],
  [100, 0.5, -100, 50],
  [900, 0, -200, 100],
])(
  'at the offset %d the frame has the opacity %d and has moved by %d, its photo by %d',
  async (y, ...expected) => {
    const scrollY = new Animated.Value(0);
    const sizes = { headerMaxSize: 250, headerMinSize: 50, imageWidth: 375, imageHeight: 250 };
    await render(<ParallaxHeaderImage {...sizes} pager={<Text>photo</Text>} scrollY={scrollY} />);
    await act(() => scrollY.setValue(y));
    const inner = screen.getByText('photo').parent;
    const [frame, photo] = [inner?.parent, inner].map((box) => StyleSheet.flatten(box?.props.style));
    expect([frame.opacity, frame.transform[0].translateY + 0, photo.transform[0].translateY]).toEqual(
      expected,
    );
  },
);
