import type { TextInput } from 'react-native';
import type { TestIDProps } from '../design/base/Component';
import { InputText, type InputTextProps } from '../design/InputText';
import type { FormState } from '../hooks/useForm';

/**
 * `autoComplete` is required, because password managers need it to fill in and save a field. On a page with a new password, the
 * member's e-mail address must be the "username". Otherwise an iPhone may save the password without it, or keep the old one.
 */
export type Field<Values> = Omit<InputTextProps, 'form'> &
  Required<Pick<InputTextProps, 'autoComplete'>> &
  TestIDProps & { id: keyof Values };

type FormFieldsProps<Values> = {
  form: FormState<Values>;
  fields: readonly Field<Values>[];
  /** Called by the submit key on the last field's keyboard, even while the form's button is disabled. */
  onSubmit?: () => void;
};

/** The text fields of a form. The submit key of the keyboard moves the focus to the next field. */
export function FormFields<Values>({ form: { binding }, fields, onSubmit }: FormFieldsProps<Values>) {
  const focus = (id: string) => (binding.form.elements[id].element as TextInput | null)?.focus();
  return fields.map((field, index) => {
    const next = fields[index + 1];
    return (
      <InputText
        key={field.id}
        autoCorrect={false}
        flex={false}
        validateOnChange
        {...binding}
        {...(next
          ? { enterKeyHint: 'next', submitBehavior: 'submit', onSubmitEditing: () => focus(next.id) }
          : { enterKeyHint: onSubmit ? 'go' : 'done', onSubmitEditing: onSubmit })}
        {...field}
      />
    );
  });
}
