/*
 * Collects what a new account needs and hands it to the page, which adds its own data and sends
 * the request. The fields, the checkbox and the submit button all work on one form object.
 * RegisterDetails shows the whole form, RegisterThirdParty only the checkbox and the button.
 */
import { actionsSettings } from '../../../actions/actions';
import {
  emailValidatorHelper,
  minimumCharactersLongValidatorHelper,
  passwordValidatorHelper,
} from '../../../design/form/validators';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useForm } from '../../../hooks/useForm';
import { useProgress } from '../../../hooks/useProgress';
import type { RegistrationForm } from '../../../model/registrationMethods';
import { texts } from '../../../texts/texts';
import { type Field, FormFields } from '../../../widgets/FormFields';
import { SubmitButton } from '../../../widgets/SubmitButton';
import { PrivacyCheckbox } from './PrivacyCheckbox';

type RegisterFormProps = {
  /** The linked account provides the name and the e-mail address, so only the privacy policy is left to accept. */
  isAccountLinked?: boolean;
  /**
   * With a linked account the member enters no name, e-mail address or password here, so the
   * receiver has to supply what the provider knows.
   */
  onRegisterPress: (form: RegistrationForm) => void;
};

const { labels, errorLabels } = texts.scene.signUp.register;

/**
 * The ids are the keys of the submitted values. The e-mail address is marked as the username, so
 * that a password manager can store it together with the new password.
 */
const FIELDS: readonly Field<RegistrationForm>[] = [
  {
    id: 'name',
    label: labels.name,
    errorLabel: errorLabels.name,
    autoComplete: 'given-name',
    // The wrapper supplies the minimum of 1, because a field's validator is given just the value
    // here.
    validator: (name) => minimumCharactersLongValidatorHelper(name, 1),
  },
  {
    id: 'email',
    label: labels.email,
    errorLabel: errorLabels.email,
    keyboardType: 'email-address',
    autoComplete: 'username',
    validator: emailValidatorHelper,
  },
  {
    id: 'password',
    label: labels.password,
    errorLabel: errorLabels.password,
    secureTextEntry: true,
    autoComplete: 'new-password',
    validator: passwordValidatorHelper,
  },
];

/** The form for a new account. */
export function RegisterForm({ isAccountLinked, onRegisterPress }: RegisterFormProps) {
  const form = useForm<RegistrationForm>();
  // The progress belongs to the action and not to this form, so the button is busy while an
  // account is being created, whichever page sent the request.
  const { isRunning } = useProgress(actionsSettings.app.createAccount);
  return (
    <>
      {!isAccountLinked && <FormFields form={form} fields={FIELDS} />}
      <PrivacyCheckbox {...form.binding} />
      <Spacer top={Size.Padding.Base} />
      <SubmitButton
        accentColor
        form={form}
        isLoading={isRunning}
        text={texts.button.letsGo}
        onSubmit={onRegisterPress}
      />
    </>
  );
}
