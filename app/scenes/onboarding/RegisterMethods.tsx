import { connect } from 'react-redux';
import { actions } from '../../actions/actions';
import { AbstractScene } from '../../design/base/AbstractScene';
import { Link } from '../../design/Link';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import type { MembershipType } from '../../model/enums';
import { OPTIMIZELY_FEATURE_NAMES } from '../../model/featureFlags';
import type { SceneRoute } from '../../model/navigation/navigationState';
import { texts } from '../../texts/texts';
import { type Method, MethodButtons } from './MethodButtons';
import { Page } from './Page';
import { registrationTitles } from './registrationTitles';

type Props = {
  navigation: { state: SceneRoute & { params: { membershipType: MembershipType } } };
  navigate: typeof actions.app.navigation.navigate;
  modalReset: typeof actions.app.navigation.modalReset;
};

const { button } = texts;
const { APP_GOOGLE_SIGN_UP, APP_FACEBOOK_SIGN_UP } = OPTIMIZELY_FEATURE_NAMES;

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
class RegisterMethodsScene extends AbstractScene<Props> {
  static componentName = 'RegisterMethods';

  private registerByEmail = () => {
    const { membershipType } = this.props.navigation.state.params;
    this.props.navigate({ scene: 'RegisterDetails', params: { membershipType } });
  };

  private signIn = () => {
    const { key, params } = this.props.navigation.state;
    this.props.modalReset({ scene: 'SignIn', key: params.callerScene ?? key });
  };

  override render() {
    const { navigation } = this.props;
    const { membershipType } = navigation.state.params;
    return (
      <Page onScreenCentre navigation={navigation} testID={this.testID()}>
        <Title darkGrey>{registrationTitles[membershipType]}</Title>
        <Spacer top={Size.Padding.Big} />
        <MethodButtons methods={METHODS} options={{ membershipType }} onEmailPress={this.registerByEmail} />
        <Spacer top={Size.Padding.Base} />
        <Link center underline darkPrimaryColor onPress={this.signIn}>
          {button.haveAnAccountLoginIn}
        </Link>
      </Page>
    );
  }
}

const { navigate, modalReset } = actions.app.navigation;
export const RegisterMethods = connect(null, { navigate, modalReset })(RegisterMethodsScene);
