import type { TextInput } from 'react-native';
import type { TestIDProps } from '../design/base/Component';
import { InputText, type InputTextProps } from '../design/InputText';
import type { FormState } from '../hooks/useForm';

/** Password managers fill in, and keep, what `autoComplete` names. */
export type Field<Values> = Omit<InputTextProps, 'form'> &
  Required<Pick<InputTextProps, 'autoComplete'>> &
  TestIDProps & { id: keyof Values };

type FormFieldsProps<Values> = {
  form: FormState<Values>;
  fields: readonly Field<Values>[];
  /** With it the last field's submit key does what the form's button does, whatever that shows. */
  onSubmit?: () => void;
};

/** The text fields of a form; the keyboard leads from each to the next. */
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
