/*
 * Offers the ways to sign in to an existing account. A provider is used straight from its button,
 * while e-mail leads on to SignInDetails. Someone without an account can switch to Register, and
 * this page's key goes along on both of those routes.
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
import { texts } from '../../texts/texts';
import { type Method, MethodButtons } from './MethodButtons';
import { Page } from './Page';

const { button, title } = texts;
const { APP_GOOGLE_SIGN_IN, APP_FACEBOOK_SIGN_IN } = OPTIMIZELY_FEATURE_NAMES;

/**
 * The provider entries use the authenticate actions where RegisterMethods uses createAccount, and
 * no options are passed because there is no membership type to send. E-mail again has no action of
 * its own.
 */
const METHODS: readonly Method[] = [
  {
    by: 'google',
    text: button.signInWithGoogle,
    action: 'authenticateWithGoogle',
    flag: APP_GOOGLE_SIGN_IN,
    style: { marginTop: Size.Padding.Tiny },
  },
  {
    by: 'facebook',
    text: button.signInWithFacebook,
    action: 'authenticateWithFacebook',
    flag: APP_FACEBOOK_SIGN_IN,
  },
  { by: 'apple', text: button.signInWithApple, action: 'authenticateWithApple', bold: false },
  { by: 'email', text: button.signInWithEmail },
];

const { navigate, modalReset } = actions.app.navigation;

/** A returning member chooses how to sign in. */
export function SignIn() {
  const testID = useScene('SignIn');
  const dispatch = useAppDispatch();
  const { key } = useRoute();

  // SignInDetails gets this key so that its own link to Register can reset with the key of this
  // page rather than of the page on top of it.
  const onEmailPress = () => dispatch(navigate({ scene: 'SignInDetails', params: { callerScene: key } }));
  // Here the page's own key is right, since SignIn is itself the page that is being exchanged.
  const onRegisterPress = () => dispatch(modalReset({ scene: 'Register', key }));

  return (
    <Page onScreenCentre testID={testID()}>
      <Title darkGrey>{title.unlockANewWorldOfPossibilities}</Title>
      <Spacer top={Size.Padding.Base} />
      <MethodButtons methods={METHODS} onEmailPress={onEmailPress} />
      <Spacer top={Size.Padding.Big} />
      <Link center underline darkPrimaryColor onPress={onRegisterPress}>
        {button.notAMemberYet}
      </Link>
    </Page>
  );
}
