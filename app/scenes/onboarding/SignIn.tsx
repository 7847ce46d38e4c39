import { connect } from 'react-redux';
import { actions } from '../../actions/actions';
import { AbstractScene } from '../../design/base/AbstractScene';
import { Link } from '../../design/Link';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import { OPTIMIZELY_FEATURE_NAMES } from '../../model/featureFlags';
import { texts } from '../../texts/texts';
import type { SceneProps } from '../lazyScene';
import { type Method, MethodButtons } from './MethodButtons';
import { Page } from './Page';

const { button, title } = texts;
const { APP_GOOGLE_SIGN_IN, APP_FACEBOOK_SIGN_IN } = OPTIMIZELY_FEATURE_NAMES;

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
const dispatching = { navigate, modalReset };

/** A returning member chooses how to sign in. */
class SignInScene extends AbstractScene<SceneProps & typeof dispatching> {
  static componentName = 'SignIn';

  private readonly key = this.props.navigation.state.key;

  private onEmailPress = () =>
    this.props.navigate({ scene: 'SignInDetails', params: { callerScene: this.key } });

  private onRegisterPress = () => this.props.modalReset({ scene: 'Register', key: this.key });

  override render() {
    return (
      <Page onScreenCentre navigation={this.props.navigation} testID={this.testID()}>
        <Title darkGrey>{title.unlockANewWorldOfPossibilities}</Title>
        <Spacer top={Size.Padding.Base} />
        <MethodButtons methods={METHODS} onEmailPress={this.onEmailPress} />
        <Spacer top={Size.Padding.Big} />
        <Link center underline darkPrimaryColor onPress={this.onRegisterPress}>
          {button.notAMemberYet}
        </Link>
      </Page>
    );
  }
}

export const SignIn = connect(null, dispatching)(SignInScene);
