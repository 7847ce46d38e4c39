/*
 * Collects an e-mail address and a password and hands them to the page for signing in. There are
 * two ways to submit, the keyboard and the button, and both end in the same callback. The progress
 * of the authentication is read from the store, and it holds back either way while a request is
 * running.
 */
import { actionsSettings } from '../../../actions/actions';
import { showPopup } from '../../../actions/everyday';
import { emailValidatorHelper, passwordValidatorHelper } from '../../../design/form/validators';
import { Link } from '../../../design/Link';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useForm } from '../../../hooks/useForm';
import { useProgress } from '../../../hooks/useProgress';
import type { Credentials } from '../../../model/registrationMethods';
import { texts } from '../../../texts/texts';
import { type Field, FormFields } from '../../../widgets/FormFields';
import { SubmitButton } from '../../../widgets/SubmitButton';

type SignInFormProps = {
  /**
   * Receives the values under the ids of the fields below. The page sends them on unchanged.
   */
  onSignInPress: (credentials: Credentials['email']) => void;
  onPasswordResetPress: () => void;
};

const { labels } = texts.scene.signUp.signIn;
const { loginError } = texts.popup;

/**
 * The address is delivered as username, not as email, because that is its key in the credentials.
 * The autoComplete hints let a password manager fill in both fields together.
 */
const FIELDS: readonly Field<Credentials['email']>[] = [
  {
    id: 'username',
    label: labels.email,
    keyboardType: 'email-address',
    autoComplete: 'username',
    validator: emailValidatorHelper,
  },
  {
    id: 'password',
    label: labels.password,
    secureTextEntry: true,
    autoComplete: 'current-password',
    validator: passwordValidatorHelper,
  },
];

/** The form for a member's e-mail address and password. */
export function SignInForm({ onSignInPress, onPasswordResetPress }: SignInFormProps) {
  const dispatch = useAppDispatch();
  const form = useForm<Credentials['email']>();
  const { isRunning } = useProgress(actionsSettings.app.authenticate);

  // The submit key of the keyboard doesn't go through the button, so this function has to make the
  // checks itself.
  function onSubmitKey() {
    // Without this, pressing the key again during a request would call the sign-in handler a
    // second time.
    if (isRunning) return;
    // Without values there is nothing to send, so the member gets a general message in a popup
    // instead of a request that must fail.
    if (form.values) onSignInPress(form.values);
    else dispatch(showPopup({ title: loginError.title, message: loginError.messageGeneric }));
  }

  return (
    <>
      <FormFields form={form} fields={FIELDS} onSubmit={onSubmitKey} />
      <Link right darkGrey onPress={onPasswordResetPress}>
        {texts.button.forgotPassword}
      </Link>
      <Spacer top={Size.Padding.Small} />
      <SubmitButton
        darkPrimaryColor
        form={form}
        isLoading={isRunning}
        text={texts.button.login}
        onSubmit={onSignInPress}
      />
    </>
  );
}
