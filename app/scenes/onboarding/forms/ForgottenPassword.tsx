/*
 * Asks for an e-mail address and hands it to the parent once it is submitted. The fields and the
 * submit button share one form object, through which the button gets at the values. Sending the
 * request is left to the parent.
 */
import { emailValidatorHelper } from '../../../design/form/validators';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useForm } from '../../../hooks/useForm';
import { texts } from '../../../texts/texts';
import { type Field, FormFields } from '../../../widgets/FormFields';
import { SubmitButton } from '../../../widgets/SubmitButton';

type EmailValues = { email: string };

/**
 * The id is the key under which the value is delivered, so it must match EmailValues.
 */
const FIELDS: readonly Field<EmailValues>[] = [
  {
    id: 'email',
    'aria-label': texts.scene.signUp.signIn.labels.email,
    keyboardType: 'email-address',
    autoComplete: 'username',
    validator: emailValidatorHelper,
  },
];

/**
 * The parent reports the progress here, whereas RegisterForm and SignInForm look it up themselves.
 */
type Props = { isLoading: boolean; onSubmitPress: (values: EmailValues) => void };

/** The form for the e-mail address to which the instructions are sent. */
export function ForgottenPassword({ isLoading, onSubmitPress }: Props) {
  const form = useForm<EmailValues>();
  return (
    <>
      <FormFields form={form} fields={FIELDS} />
      <Spacer top={Size.Padding.Small} />
      <SubmitButton
        darkPrimaryColor
        form={form}
        isLoading={isLoading}
        text={texts.button.submit}
        onSubmit={onSubmitPress}
      />
    </>
  );
}
