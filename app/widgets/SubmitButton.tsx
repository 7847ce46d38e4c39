import { Button, type ButtonProps } from '../design/Button';
import type { TestIDProps } from '../design/base/Component';
import { disabledStyles } from '../design/disabledStyles';
import type { FormState } from '../hooks/useForm';

type SubmitButtonProps<Values> = Omit<ButtonProps, 'onPress'> &
  TestIDProps & {
    form: FormState<Values>;
    onSubmit: (values: Values) => void;
    /** Whether what it sent is still under way, from `useProgress`. */
    isLoading: boolean;
  };

/** Sends a form: pale until all is filled in well, and while the answer is awaited. */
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
