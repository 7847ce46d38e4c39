/*
 * Checks that an ordinary render leaves a pressed switch on, that a new `resetCount` or
 * `defaultValue` sets it again, and that `onPress` hears of the press alone, not of the two
 * resets.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ToggleSwitch } from './ToggleSwitch';

test('a switch keeps its own state until `resetCount` or `defaultValue` changes', async () => {
  const onPress = jest.fn();
  const shown = { name: 'wifi', onPress };
  const { rerender } = await render(<ToggleSwitch {...shown} resetCount={0} />);
  const control = () => screen.getByRole('switch');
  await fireEvent.press(control());
  await rerender(<ToggleSwitch {...shown} resetCount={0} />);
  expect(control()).toBeChecked();
  await rerender(<ToggleSwitch {...shown} resetCount={1} />);
  expect(control()).not.toBeChecked();
  await rerender(<ToggleSwitch {...shown} resetCount={1} defaultValue />);
  expect(control()).toBeChecked();
  expect(onPress.mock.calls).toEqual([[true, 'wifi']]);
});
