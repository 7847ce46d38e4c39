import { connect } from 'react-redux';
import { actions } from '../../actions/actions';
import { AbstractScene } from '../../design/base/AbstractScene';
import { Link } from '../../design/Link';
import { Spacer } from '../../design/Spacer';
import { Size } from '../../design/tokens';
import { texts } from '../../texts/texts';
import type { SceneProps } from '../lazyScene';
import { Page } from './Page';
import { SignInView as SignInForm } from './views/SignIn';

type Props = SceneProps & {
  authenticate: typeof actions.app.authenticate;
  modalNavigate: typeof actions.app.navigation.modalNavigate;
  modalReset: typeof actions.app.navigation.modalReset;
};

/** A member signs in with an e-mail address and a password. */
class SignInDetailsScene extends AbstractScene<Props> {
  static componentName = 'SignInDetails';

  private signIn = (credentials: object) => this.props.authenticate({ data: credentials, forceReload: true });

  private resetPassword = () => this.props.modalNavigate({ scene: 'PasswordReset' });

  private register = () => {
    const { key, params } = this.props.navigation.state;
    this.props.modalReset({ scene: 'Register', key: params.callerScene ?? key });
  };

  override render() {
    return (
      <Page navigation={this.props.navigation} testID={this.testID()}>
        <SignInForm onSignInPress={this.signIn} onPasswordResetPress={this.resetPassword} />
        <Spacer top={Size.Padding.Big} />
        <Link center underline darkPrimaryColor onPress={this.register}>
          {texts.button.notAMemberYet}
        </Link>
      </Page>
    );
  }
}

const { modalNavigate, modalReset } = actions.app.navigation;
export const SignInDetails = connect(null, {
  authenticate: actions.app.authenticate,
  modalNavigate,
  modalReset,
})(SignInDetailsScene);
