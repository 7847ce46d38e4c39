import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Palette } from '../design/tokens';
import { Popup } from './Popup';

const { Accent, Primary, Utility } = Palette;
const press = (caption: string) => fireEvent.press(screen.getByText(caption));
const backButton = () => fireEvent(screen.getByTestId('question'), 'requestClose');

test('the buttons and the back button are reported, and only the parent hides the dialog', async () => {
  const [onLeftPress, onRightPress] = [jest.fn(), jest.fn()];
  const popup = { title: 'Archive?', testID: 'question', onLeftPress, onRightPress };
  const { rerender } = await render(<Popup {...popup} />);
  expect(screen.queryByText('Archive?')).toBeNull();
  await rerender(<Popup {...popup} visible />);
  await press('Cancel');
  await press('OK');
  expect([onLeftPress.mock.calls, onRightPress.mock.calls]).toEqual([[[]], [[]]]);
  expect(screen.getByText('Archive?')).toBeOnTheScreen();
  await rerender(<Popup {...popup} visible hideLeftButton />);
  expect(screen.queryByText('Cancel')).toBeNull();
  await backButton();
  expect(onLeftPress).toHaveBeenCalledTimes(2);
  await rerender(<Popup {...popup} />);
  expect(screen.queryByText('Archive?')).toBeNull();
});

test('while a popup is loading its buttons have no effect, but its close icon does', async () => {
  const [onRightPress, onClosePress] = [jest.fn(), jest.fn()];
  await render(<Popup visible isLoading showCloseButton {...{ onRightPress, onClosePress }} />);
  await press('OK');
  await fireEvent.press(screen.getByLabelText('close'));
  expect(onRightPress).not.toHaveBeenCalled();
  expect(onClosePress).toHaveBeenCalledTimes(1);
});

test('colours given by the caller replace the default grey', async () => {
  await render(
    <Popup
      visible
      leftButtonProps={{ darkPrimaryColor: true, darkPrimaryTextColor: true }}
      rightButtonProps={{ accentColor: true, secondary: false }}
    />,
  );
  const [left, right] = screen.getAllByRole('button').map(({ props }) => StyleSheet.flatten(props.style));
  const captionColor = (caption: string) => StyleSheet.flatten(screen.getByText(caption).props.style).color;
  expect([left.borderColor, captionColor('Cancel')]).toEqual([Primary.color(), Primary.color(700)]);
  expect([right.backgroundColor, captionColor('OK')]).toEqual([Accent.color(), Utility.White.color()]);
});
