/*
 * Checks how a rating is rounded and how a touch becomes a rating, with layout and touch events
 * made by hand because nothing is really laid out in a test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StarRating } from './StarRating';

const expectRating = (now: number) => expect(screen.getByTestId('stars')).toHaveAccessibilityValue({ now });

test('a rating is rounded and follows its prop', async () => {
  const { rerender } = await render(<StarRating rating={3.5} />);
  expect(screen.getByLabelText('Rating, 4 / 5')).toBeOnTheScreen();
  await rerender(<StarRating rating={3.4} />);
  expect(screen.getByLabelText('Rating, 3 / 5')).toBeOnTheScreen();
  await rerender(<StarRating />);
  expect(screen.getByLabelText('Rating, 0 / 5')).toBeOnTheScreen();
});

test('a touch is measured from the first icon, wherever the row is', async () => {
  const valueChanged = jest.fn();
  await render(
    <StarRating interactive starSize={20} interItemSpacing={5} testID="stars" {...{ valueChanged }} />,
  );
  const [first] = screen.getByTestId('stars').children;
  // The row starts at 141 - 101 = 40 and the first icon at 140 on the screen, with steps of 20 + 5
  // = 25.
  await fireEvent(first as never, 'layout', { nativeEvent: { layout: { x: 100, width: 20 } } });
  const touch = (event: string, nativeEvent: { pageX?: number; locationX: number }) =>
    fireEvent(screen.getByTestId('stars'), event, { nativeEvent });
  await touch('responderGrant', { pageX: 141, locationX: 101 });
  // The finger has left the row. `locationX` is now measured from another element.
  for (const pageX of [191, 440, 130, undefined]) {
    await touch('responderMove', { pageX, locationX: 3 });
  }
  // 141 gives 1 / 25, rounded up to 1; 191 gives 51 / 25, so 3; 440 gives 12, limited to 5; 130 is
  // left of the icon, so 0; a missing `pageX` also ends as 0.
  expect(valueChanged.mock.calls.flat()).toEqual([1, 3, 5, 0, 0]);
  expectRating(0);
});
