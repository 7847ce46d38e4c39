import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Form } from '../../design/form/Form';
import { InStore } from '../../testing/InStore';
import { InputSelect } from './InputSelect';

const options = [{ label: 'Any' }, { value: '18', label: 'Eighteen' }, { value: '30', label: 'Thirty' }];

const turnedTo = (newIndex: number) => ({ nativeEvent: { newIndex } });

/** Opens the wheel, turns it to an option, and confirms or cancels. */
async function choose(position: number, answer: 'Done' | 'Cancel') {
  await fireEvent.press(screen.getByTestId('select_input.minimumAge'));
  const wheel = screen.getByTestId('select_input.minimumAge.wheel');
  await fireEvent(wheel, 'change', turnedTo(position));
  await fireEvent.press(screen.getByText(answer));
  return wheel;
}

test('a confirmed choice is set in the form and validated before `onStateChange` is called', async () => {
  const form = new Form();
  const onStateChange = jest.fn(() => form.getElementValue('minimumAge'));
  const field = {
    id: 'minimumAge',
    label: 'From',
    errorLabel: 'Please choose',
    options,
    form,
    validator: Boolean,
    validateOnChange: true,
    onStateChange,
  };
  const { rerender } = await render(<InputSelect {...field} value="18" />);
  expect(form.getElementValue('minimumAge')).toBe('18');
  await choose(2, 'Cancel');
  expect(onStateChange).not.toHaveBeenCalled();
  await choose(2, 'Done');
  expect(onStateChange).toHaveLastReturnedWith('30');
  expect(screen.getByText('Thirty')).toBeOnTheScreen();
  await choose(0, 'Done');
  expect(screen.getByText('Please choose')).toBeOnTheScreen();
  expect(screen.queryByText('From')).toBeNull();
  await rerender(<InputSelect {...field} value="30" />);
  expect(screen.getByText('Thirty')).toBeOnTheScreen();
  await rerender(<InputSelect {...field} value="" />);
  expect(screen.getByText('Any')).toBeOnTheScreen();
});

test('an open wheel gets no new position, because that would reload it while it turns', async () => {
  await render(<InputSelect id="minimumAge" options={options} value="18" />);
  await fireEvent.press(screen.getByTestId('select_input.minimumAge'));
  const wheel = screen.getByTestId('select_input.minimumAge.wheel');
  await fireEvent(wheel, 'change', turnedTo(2));
  expect(wheel).toHaveProp('selectedIndex', 1);
});

test.each([
  ['Done', 'Thirty'],
  ['Cancel', 'Any'],
] as const)('if the wheel comes to rest after "%s", "%s" is chosen', async (answer, chosen) => {
  await render(<InputSelect id="minimumAge" options={options} />);
  const wheel = await choose(1, answer);
  await act(() => wheel.props.onChange(turnedTo(2)));
  expect(screen.getByText(chosen)).toBeOnTheScreen();
  expect(screen.queryByText(answer)).toBeNull();
});

test('a wheel that another scene has covered is still at its last position', async () => {
  const field = <InputSelect id="minimumAge" options={options} />;
  const inScene = (isCovered: boolean) => (
    <InStore openedBy="fade" isCovered={isCovered}>
      {field}
    </InStore>
  );
  const { rerender } = await render(inScene(false));
  await fireEvent.press(screen.getByTestId('select_input.minimumAge'));
  await fireEvent(screen.getByTestId('select_input.minimumAge.wheel'), 'change', turnedTo(2));
  await rerender(inScene(true));
  expect(screen.queryByText('Done')).toBeNull();
  await rerender(inScene(false));
  expect(screen.getByTestId('select_input.minimumAge.wheel')).toHaveProp('selectedIndex', 2);
});
