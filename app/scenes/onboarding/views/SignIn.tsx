import { connect } from 'react-redux';
import { actions, actionsSettings } from '../../../actions/actions';
import { emailValidatorHelper, passwordValidatorHelper } from '../../../design/form/validators';
import { Link } from '../../../design/Link';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { texts } from '../../../texts/texts';
import { type Field, FormView } from './FormView';

type Credentials = { username: string; password: string };

type Props = {
  onSignInPress: (credentials: Credentials) => void;
  onPasswordResetPress: () => void;
  authenticateStatus: boolean;
  showAcknowledgeMessage: typeof actions.app.showAcknowledgeMessage;
};

const { labels } = texts.scene.signUp.signIn;

const FIELDS: readonly Field[] = [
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

/** E-mail address and password of a member. */
class SignIn extends FormView<Credentials, Props> {
  static componentName = 'SignIn';

  /** The keyboard's submit key comes here as well, whatever the button shows. */
  private signIn = () => {
    const { authenticateStatus, onSignInPress, showAcknowledgeMessage } = this.props;
    if (!authenticateStatus && !this.submit(onSignInPress)) {
      const { title, messageGeneric } = texts.popup.loginError;
      showAcknowledgeMessage({ data: { title, message: messageGeneric } });
    }
  };

  override render() {
    return (
      <>
        {this.renderFields(FIELDS, this.signIn)}
        <Link right darkGrey onPress={this.props.onPasswordResetPress}>
          {texts.button.forgotPassword}
        </Link>
        <Spacer top={Size.Padding.Small} />
        {this.renderButton({
          darkPrimaryColor: true,
          isLoading: this.props.authenticateStatus,
          text: texts.button.login,
          onPress: this.signIn,
        })}
      </>
    );
  }
}

const mapStateToProps = (state: RootState) =>
  selectors.app.actionsRunningStatus(state, { authenticateStatus: [actionsSettings.app.authenticate] });

export const SignInView = connect(mapStateToProps, {
  showAcknowledgeMessage: actions.app.showAcknowledgeMessage,
})(SignIn);
