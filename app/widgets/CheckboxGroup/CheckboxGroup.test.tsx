import { fireEvent, render, screen } from '@testing-library/react-native';
import { Form } from '../../design/form/Form';
import { CheckboxGroup } from './CheckboxGroup';

const items = ['all', 'a', 'b', 'c'].map((id) => ({ id, text: id }));

test.each<[ids: string, checked: string[], pressed: string, result: string[]]>([
  ['the last of the others checks the one for all', ['a', 'c'], 'b', ['a', 'c', 'b', 'all']],
  ['one of the others unchecks it', ['all', 'a', 'b', 'c'], 'a', ['b', 'c']],
  ['it checks everything', ['a'], 'all', ['all', 'a', 'b', 'c']],
  ['it unchecks everything', ['all', 'a', 'b', 'c'], 'all', []],
])('%s', async (_, checked, pressed, result) => {
  const onStateChange = jest.fn();
  await render(
    <CheckboxGroup items={items} checked={checked} toggleAllItemIndex={0} onStateChange={onStateChange} />,
  );
  await fireEvent.press(screen.getByLabelText(pressed));
  expect(onStateChange.mock.calls).toEqual([[result]]);
});

test('a disabled item has no box, and keeps the one for all unchecked', async () => {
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

test('a form takes the pressed item in place of the owner', async () => {
  const [form, onStateChange] = [new Form(), jest.fn()];
  await render(<CheckboxGroup items={items} checked={['b']} form={form} onStateChange={onStateChange} />);
  await fireEvent.press(screen.getByLabelText('a'));
  await fireEvent.press(screen.getByLabelText('b'));
  expect(['a', 'b', 'c'].map((id) => form.getElementValue(id))).toEqual([true, false, '']);
  expect(onStateChange).not.toHaveBeenCalled();
});
