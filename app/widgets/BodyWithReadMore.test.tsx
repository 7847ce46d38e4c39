import { fireEvent, render, screen } from '@testing-library/react-native';
import { BodyWithReadMore } from './BodyWithReadMore';

test.each([
  ['one two three', 'one two ...', 'show less'],
  ['one two th', 'one two th', null],
  ['unforgettable', '...', 'show less'],
])('"%s" is cut at a word to "%s"', async (text, shown, link) => {
  await render(<BodyWithReadMore maxLength={10}>{text}</BodyWithReadMore>);
  expect(screen.getByText(shown)).toBeOnTheScreen();
  expect(Boolean(screen.queryByText('read more'))).toBe(Boolean(link));
  if (link) {
    await fireEvent.press(screen.getByText(shown));
    expect(screen.getByText(text)).toBeOnTheScreen();
    await fireEvent.press(screen.getByText(link));
    expect(screen.getByText(shown)).toBeOnTheScreen();
  }
});
