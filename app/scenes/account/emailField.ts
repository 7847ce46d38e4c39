import { emailValidatorHelper } from '../../design/form/validators';
import { texts } from '../../texts/texts';
import type { Field } from '../../widgets/FormFields';

export type EmailValues = { email: string };

const { label, error } = texts.scene.account.form;

/** Meant for somebody else's address. Autofill is off, because the phone would fill in the member's own. */
export const EMAIL_FIELD: Field<EmailValues> = {
  id: 'email',
  label: label.email,
  errorLabel: error.email,
  keyboardType: 'email-address',
  autoComplete: 'off',
  validator: emailValidatorHelper,
};
