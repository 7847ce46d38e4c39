import { fireEvent, render, screen } from '@testing-library/react-native';
import { Form } from '../../design/form/Form';
import { CheckboxGroup } from './CheckboxGroup';

const items = ['all', 'a', 'b', 'c'].map((id) => ({ id, text: id }));

test.each<[ids: string, checked: string[], pressed: string, result: string[]]>([
  ['a press that checks the last other item also checks "all"', ['a', 'c'], 'b', ['a', 'c', 'b', 'all']],
  ['a press that unchecks an item also unchecks "all"', ['all', 'a', 'b', 'c'], 'a', ['b', 'c']],
  ['a press on "all" checks everything', ['a'], 'all', ['all', 'a', 'b', 'c']],
  ['a press on a checked "all" unchecks everything', ['all', 'a', 'b', 'c'], 'all', []],
])('%s', async (_, checked, pressed, result) => {
  const onStateChange = jest.fn();
  await render(
    <CheckboxGroup items={items} checked={checked} toggleAllItemIndex={0} onStateChange={onStateChange} />,
  );
  await fireEvent.press(screen.getByLabelText(pressed));
  expect(onStateChange.mock.calls).toEqual([[result]]);
});

test('a disabled item has no box, and keeps "all" unchecked', async () => {
  const onStateChange = jest.fn();
  await render(
    <CheckboxGroup
      items={items}
      checked={['a']}
      disabledItemsIds={['c']}
      toggleAllItemIndex={0}
      onStateChange={onStateChange}
    />,
  );
  expect(screen.getAllByRole('checkbox')).toHaveLength(3);
  await fireEvent.press(screen.getByText('c'));
  await fireEvent.press(screen.getByLabelText('b'));
  expect(onStateChange.mock.calls).toEqual([[['a', 'b']]]);
});

test('with a form, a press sets the value of the item there and doesn’t call `onStateChange`', async () => {
  const [form, onStateChange] = [new Form(), jest.fn()];
  await render(<CheckboxGroup items={items} checked={['b']} form={form} onStateChange={onStateChange} />);
  await fireEvent.press(screen.getByLabelText('a'));
  await fireEvent.press(screen.getByLabelText('b'));
  expect(['a', 'b', 'c'].map((id) => form.getElementValue(id))).toEqual([true, false, '']);
  expect(onStateChange).not.toHaveBeenCalled();
});
