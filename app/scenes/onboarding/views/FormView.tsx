import type { TextInput } from 'react-native';
import { Button, type ButtonProps } from '../../../design/Button';
import { ViewComponent } from '../../../design/base/ViewComponent';
import { Form } from '../../../design/form/Form';
import { InputText, type InputTextProps } from '../../../design/InputText';
import { uiConstants } from '../../../design/uiConstants';

/** Password managers fill in, and keep, what `autoComplete` names. */
export type Field = Omit<InputTextProps, 'form'> & Required<Pick<InputTextProps, 'autoComplete'>>;

/** Base of the forms: leads the keyboard from field to field, and offers the button once all is filled in well. */
export abstract class FormView<Values, Props = object> extends ViewComponent<Props, { formValid: boolean }> {
  override state = { formValid: false };

  protected readonly form = new Form<Values>();

  protected onStateChange = () => {
    const { valid } = this.form.validate();
    if (valid !== this.state.formValid) {
      this.setState({ formValid: valid });
    }
  };

  /** Hands the values on if all are valid, and tells whether they were. */
  protected submit(take: (values: Values) => void): boolean {
    const { valid, data } = this.form.validate();
    if (valid) {
      take(data);
    }
    return valid;
  }

  /** With `onSubmit` the last field's submit key does what the button does. */
  protected renderFields(fields: readonly Field[], onSubmit?: () => void) {
    return fields.map((field, index) => {
      const next = fields[index + 1];
      return (
        <InputText
          key={field.id}
          autoCorrect={false}
          flex={false}
          form={this.form}
          validateOnChange
          onStateChange={this.onStateChange}
          {...(next
            ? { enterKeyHint: 'next', submitBehavior: 'submit', onSubmitEditing: () => this.focus(next.id) }
            : { enterKeyHint: onSubmit ? 'go' : 'done', onSubmitEditing: onSubmit })}
          {...field}
        />
      );
    });
  }

  private focus(id: string) {
    (this.form.elements[id].element as TextInput | null)?.focus();
  }

  protected renderButton({ isLoading, ...props }: ButtonProps) {
    return (
      <Button
        disabled={!this.state.formValid || isLoading}
        disabledStyle={{ opacity: uiConstants.OPACITY_BIG }}
        isLoading={isLoading}
        {...props}
      />
    );
  }
}
