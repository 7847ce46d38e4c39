import { fireEvent, render, screen } from '@testing-library/react-native';
import { PhotoMosaicRow } from './PhotoMosaicRow';
import { photoSizes } from './photoSizes';

jest.useFakeTimers();

test.each([
  [360, { small: [96, 64], medium: [156, 144], big: [216, 144], full: [328, 218] }],
  [375, { small: [101, 67], medium: [163.5, 150], big: [226, 150], full: [343, 228] }],
])('the sizes in a window of %d points', (windowWidth, expected) => {
  const sizes = Object.entries(photoSizes(windowWidth)).map(([name, { width, height }]) => [
    name,
    [width, height],
  ]);
  expect(Object.fromEntries(sizes)).toEqual(expected);
});

const photos = [0, 1, 2, 3, 4, 5].map((index) => ({ publicId: `${index}.jpg` }));

test.each([
  ['full', [2]],
  ['pair', [2, 3]],
  ['bigLeft', [2, 3, 4]],
  ['bigRight', [2, 3, 4]],
] as const)('a press on a photo of a %s row reports its index in the gallery', async (layout, indexes) => {
  const onItemPress = jest.fn();
  await render(<PhotoMosaicRow layout={layout} photos={photos} start={2} onItemPress={onItemPress} />);
  for (const photo of screen.getAllByRole('button')) await fireEvent.press(photo);
  expect(onItemPress.mock.calls.flat()).toEqual(indexes);
  expect(screen.getAllByRole('button')[0]).toHaveAccessibleName('Photo 3 of 6');
});
