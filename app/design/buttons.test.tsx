import { fireEvent, render, screen, userEvent, within } from '@testing-library/react-native';
import { Platform, StyleSheet } from 'react-native';
import { ActionListItem } from './ActionListItem';
import { Button } from './Button';
import { Palette } from './tokens';

const { Accent, Primary, Utility } = Palette;
const button = () => screen.getByRole('button');
const styleOfButton = () => StyleSheet.flatten(button().props.style);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('presses within half a second count once, unless the button was updated between them', async () => {
  const onPress = jest.fn();
  const { rerender } = await render(<Button text="Save" onPress={onPress} />);
  await fireEvent.press(button());
  jest.advanceTimersByTime(300);
  await fireEvent.press(button());
  expect(onPress.mock.calls).toEqual([[]]);
  await rerender(<Button text="Saved" onPress={onPress} />);
  await fireEvent.press(button());
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('a loading or disabled button ignores presses, and remains the same element for screen readers', async () => {
  const onPress = jest.fn();
  const { rerender } = await render(<Button text="Save" onPress={onPress} />);
  const found = button();
  for (const disabled of [false, true]) {
    await rerender(<Button text="Save" isLoading disabled={disabled} onPress={onPress} />);
    await userEvent.press(button());
    expect(button()).toBeBusy();
    expect(button()).toBeEnabled();
  }
  await rerender(<Button text="Save" disabled testID="save" onPress={onPress} />);
  await userEvent.press(button());
  expect(button()).toBeDisabled();
  expect(button().props.testID).toBe('save');
  expect(onPress).not.toHaveBeenCalled();
  expect(button()).toBe(found);
});

test('on Android a loading button says "busy" in addition to its text', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const { rerender } = await render(<Button text="Save" isLoading onPress={jest.fn()} />);
  // `aria-busy` would make Android say "busy" instead of the text.
  expect(button()).not.toBeBusy();
  expect(within(button()).getByLabelText('busy')).toBeTruthy();
  await rerender(<Button text="Save" aria-label="Save, May" isLoading onPress={jest.fn()} />);
  expect(button()).toBeBusy();
  expect(within(button()).queryByLabelText('busy')).toBeNull();
  jest.restoreAllMocks();
});

test('flags set the size, the growth and the colours of a button', async () => {
  const { rerender } = await render(<Button text="Save" small big primaryColor onPress={jest.fn()} />);
  expect(styleOfButton()).toMatchObject({
    height: 56,
    maxHeight: 56,
    flex: 1,
    backgroundColor: Primary.color(),
  });
  await rerender(<Button text="Save" secondary opacityStyle accentColor width={120} onPress={jest.fn()} />);
  expect(styleOfButton()).toMatchObject({
    width: 120,
    borderColor: Accent.color(),
    backgroundColor: Utility.White.color(),
  });
  const label = () => StyleSheet.flatten(screen.getByText('Save').props.style);
  expect(label().color).toBe(Accent.color());
  await rerender(
    <Button text="Save" color="red" greyText buttonTextStyle={{ color: 'blue' }} onPress={jest.fn()} />,
  );
  expect(label().color).toBe(Utility.Grey.color());
});

test('a pressable row reports its id, also when it looks disabled', async () => {
  const onPress = jest.fn();
  await render(<ActionListItem id="terms" label="Terms" disabled testID="terms" onPress={onPress} />);
  await fireEvent.press(screen.getByTestId('terms:button.select:touchable-opacity.button-press-area'));
  await fireEvent.press(button());
  expect(onPress.mock.calls).toEqual([['terms']]);
});
