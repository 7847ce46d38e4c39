import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { AccessibilityInfo } from 'react-native';
import { Checkbox } from '../Checkbox';
import { InputText } from '../InputText';
import { Form } from './Form';
import {
  alphanumericEightToTwentyValidatorHelper,
  emailValidatorHelper,
  passwordValidatorHelper,
  toBeTruthyValidatorHelper,
} from './validators';

test.each([
  [emailValidatorHelper, ['a@b.c', 'first.last+cats@mail.example.org'], ['', 'a@b', 'a@b@c.d', '@b.c']],
  [passwordValidatorHelper, ['1234567'], ['', '123456']],
  [alphanumericEightToTwentyValidatorHelper, ['abcd1234'], ['abcd123', 'abcd_1234', 'a'.repeat(21)]],
])('%p accepts valid values and rejects invalid ones', (validator, good, bad) => {
  expect(good.filter(validator)).toEqual(good);
  expect(bad.filter(validator)).toEqual([]);
});

test('a form is valid once every required field has a valid value', async () => {
  const form = new Form();
  const onStateChange = jest.fn();
  const shared = { form, validateOnChange: true, onStateChange };
  await render(
    <>
      <InputText
        {...shared}
        id="email"
        label="Email"
        errorLabel="Not an address"
        validator={emailValidatorHelper}
      />
      <InputText form={form} id="note" label="Note" />
      <Checkbox {...shared} id="agreed" text="I agree" validator={toBeTruthyValidatorHelper} />
    </>,
  );
  expect(form.validate()).toMatchObject({ valid: false, data: { note: '' }, errors: { email: undefined } });

  await fireEvent.changeText(screen.getByLabelText('Email'), 'a@b');
  expect(screen.getByText('Not an address')).toBeTruthy();
  expect(AccessibilityInfo.announceForAccessibilityWithOptions).toHaveBeenCalledWith(
    'Email, Not an address',
    { queue: true },
  );
  await fireEvent.changeText(screen.getByLabelText('Email, Not an address'), 'a@b.c');
  expect(screen.getByText('Email')).toBeTruthy();
  await fireEvent.press(screen.getByRole('checkbox'));
  expect(screen.getByRole('checkbox')).toBeChecked();
  expect(form.validate()).toEqual({
    valid: true,
    data: { email: 'a@b.c', note: '', agreed: true },
    errors: {},
  });
  expect(onStateChange).toHaveBeenCalledTimes(3);

  await fireEvent.press(screen.getByRole('checkbox'));
  expect(form.validate().valid).toBe(false);
});

test('an invalid initial value shows an error only once the field has lost the focus', async () => {
  const form = new Form();
  const field = { id: 'email', value: 'a@b', label: 'Email', errorLabel: 'Not an address', form };
  await render(<InputText {...field} validator={emailValidatorHelper} validateOnChange />);
  expect(form.validate().valid).toBe(false);
  await fireEvent(screen.getByLabelText('Email'), 'blur');
  expect(screen.getByText('Not an address')).toBeTruthy();
});

test('the form gets a text as typed, and a reset restores the initial value', async () => {
  const form = new Form();
  const field = createRef<InputText>();
  await render(
    <InputText
      ref={field}
      form={form}
      id="email"
      value="a@b.c"
      label="Email"
      errorLabel="Not an address"
      formatter={(text) => text.toUpperCase()}
      validator={emailValidatorHelper}
      validateOnChange
    />,
  );
  expect(form.validate()).toMatchObject({ valid: true, data: { email: 'a@b.c' } });
  await fireEvent.changeText(screen.getByLabelText('Email'), 'wrong');
  expect(screen.getByDisplayValue('WRONG')).toBeTruthy();
  expect(form.getElementValue('email')).toBe('wrong');
  expect(screen.getByText('Not an address')).toBeTruthy();

  await act(() => field.current?.reset());
  expect(screen.getByLabelText('Email').props.value).toBe('a@b.c');
  expect(form.validate().valid).toBe(true);
});
