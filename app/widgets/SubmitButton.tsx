import { Button, type ButtonProps } from '../design/Button';
import type { TestIDProps } from '../design/base/Component';
import { disabledStyles } from '../design/disabledStyles';
import type { FormState } from '../hooks/useForm';

type SubmitButtonProps<Values> = Omit<ButtonProps, 'onPress'> &
  TestIDProps & {
    form: FormState<Values>;
    onSubmit: (values: Values) => void;
    /** Whether the form is being sent; from `useProgress`. */
    isLoading: boolean;
  };

/** Submits a form. It is disabled until all fields are valid, and while the form is being sent. */
export function SubmitButton<Values>({
  form: { values },
  onSubmit,
  disabled,
  ...props
}: SubmitButtonProps<Values>) {
  return (
    <Button
      disabled={disabled || !values || props.isLoading}
      disabledStyle={disabledStyles.faint}
      onPress={() => values && onSubmit(values)}
      {...props}
    />
  );
}
