import { actions } from '../../../actions/actions';
import { emailValidatorHelper } from '../../../design/form/validators';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useForm } from '../../../hooks/useForm';
import { useProgress } from '../../../hooks/useProgress';
import { texts } from '../../../texts/texts';
import { type Field, FormFields } from '../../../widgets/FormFields';
import { SubmitButton } from '../../../widgets/SubmitButton';

type Address = { email: string };

const FIELDS: readonly Field<Address>[] = [
  {
    id: 'email',
    'aria-label': texts.scene.signUp.signIn.labels.email,
    keyboardType: 'email-address',
    autoComplete: 'username',
    validator: emailValidatorHelper,
  },
];

/** Where to send the instructions. */
export function ForgottenPassword({ onSubmitPress }: { onSubmitPress: (address: Address) => void }) {
  const form = useForm<Address>();
  const { isRunning } = useProgress(actions.api.account.requestPasswordReset());
  return (
    <>
      <FormFields form={form} fields={FIELDS} />
      <Spacer top={Size.Padding.Small} />
      <SubmitButton
        darkPrimaryColor
        form={form}
        isLoading={isRunning}
        text={texts.button.submit}
        onSubmit={onSubmitPress}
      />
    </>
  );
}
