/*
 * Offers the ways to create an account for the membership type chosen before. The type takes two
 * routes: as options for the provider buttons, or as a param of RegisterDetails for e-mail. A
 * member who already has an account can switch to SignIn instead.
 */
import { actions } from '../../actions/actions';
import { Link } from '../../design/Link';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useRoute } from '../../hooks/useRoute';
import { useScene } from '../../hooks/useScene';
import { OPTIMIZELY_FEATURE_NAMES } from '../../model/featureFlags';
import type { SceneProps } from '../../model/navigation/params';
import { texts } from '../../texts/texts';
import { type Method, MethodButtons } from './MethodButtons';
import { Page } from './Page';
import { registrationTitles } from './registrationTitles';

const { navigate, modalReset } = actions.app.navigation;
const { button } = texts;
const { APP_GOOGLE_SIGN_UP, APP_FACEBOOK_SIGN_UP } = OPTIMIZELY_FEATURE_NAMES;

/**
 * The e-mail entry has no action, because its press goes to onEmailPress and opens another page.
 * The other entries name the action that creates the account. Google and Facebook carry a feature
 * flag, Apple and e-mail don't.
 */
const METHODS: readonly Method[] = [
  {
    by: 'google',
    text: button.signUpWithGoogle,
    action: 'createAccountWithGoogle',
    flag: APP_GOOGLE_SIGN_UP,
  },
  { by: 'email', text: button.signUpWithEmail },
  {
    by: 'facebook',
    text: button.signUpWithFacebook,
    action: 'createAccountWithFacebook',
    flag: APP_FACEBOOK_SIGN_UP,
  },
  {
    by: 'apple',
    text: button.signUpWithApple,
    action: 'createAccountWithApple',
    style: { marginBottom: Size.Padding.Tiny },
  },
];

/** A new member chooses how to register. */
export function RegisterMethods({ params }: SceneProps<'RegisterMethods'>) {
  const { membershipType, callerScene } = params;
  const testID = useScene('RegisterMethods');
  const dispatch = useAppDispatch();
  const { key } = useRoute();

  // No account is created yet. RegisterDetails needs the membership type to pick its title and to
  // complete the request.
  const registerByEmail = () => dispatch(navigate({ scene: 'RegisterDetails', params: { membershipType } }));
  // The caller's key takes precedence. If Register opened this page with the key "a", the reset
  // gets "a"; without a callerScene it gets the key of this page.
  const signIn = () => dispatch(modalReset({ scene: 'SignIn', key: callerScene ?? key }));

  return (
    <Page onScreenCentre testID={testID()}>
      <Title darkGrey>{registrationTitles[membershipType]}</Title>
      <Spacer top={Size.Padding.Big} />
      <MethodButtons methods={METHODS} options={{ membershipType }} onEmailPress={registerByEmail} />
      <Spacer top={Size.Padding.Base} />
      <Link center underline darkPrimaryColor onPress={signIn}>
        {button.haveAnAccountLoginIn}
      </Link>
    </Page>
  );
}
