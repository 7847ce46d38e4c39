/*
 * Sends the credentials from SignInForm to the server and offers two ways out: resetting the
 * password or registering instead. The form checks the input and shows the progress, so this page
 * only supplies the handlers.
 */
import { actions } from '../../actions/actions';
import { Link } from '../../design/Link';
import { Spacer } from '../../design/Spacer';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useRoute } from '../../hooks/useRoute';
import { useScene } from '../../hooks/useScene';
import { useSend } from '../../hooks/useSend';
import type { SceneProps } from '../../model/navigation/params';
import type { Credentials } from '../../model/registrationMethods';
import { texts } from '../../texts/texts';
import { SignInForm } from './forms/SignInForm';
import { Page } from './Page';

const { modalNavigate, modalReset } = actions.app.navigation;

/** A member signs in with an e-mail address and a password. */
export function SignInDetails({ params }: SceneProps<'SignInDetails'>) {
  const testID = useScene('SignInDetails');
  const dispatch = useAppDispatch();
  const { key } = useRoute();

  // The credentials are passed on as the form delivers them, with nothing added.
  const { onPress: signIn } = useSend((data: Credentials['email']) => actions.app.authenticate({ data }));
  // This navigates without a reset, unlike the switch to Register below.
  const resetPassword = () => dispatch(modalNavigate({ scene: 'PasswordReset' }));
  // The key of the page that opened this one is preferred. The page's own key serves only when
  // callerScene is null or undefined.
  const register = () => dispatch(modalReset({ scene: 'Register', key: params.callerScene ?? key }));

  return (
    <Page testID={testID()}>
      <SignInForm onSignInPress={signIn} onPasswordResetPress={resetPassword} />
      <Spacer top={Size.Padding.Big} />
      <Link center underline darkPrimaryColor onPress={register}>
        {texts.button.notAMemberYet}
      </Link>
    </Page>
  );
}
