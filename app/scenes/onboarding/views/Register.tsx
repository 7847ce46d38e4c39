import { connect } from 'react-redux';
import { actionsSettings } from '../../../actions/actions';
import {
  emailValidatorHelper,
  minimumCharactersLongValidatorHelper,
  passwordValidatorHelper,
} from '../../../design/form/validators';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { texts } from '../../../texts/texts';
import { type Field, FormView } from './FormView';
import { PrivacyCheckbox } from './PrivacyCheckbox';

type Registration = { policyAgreement: true; name?: string; email?: string; password?: string };

type Props = {
  /** The linked account tells who the new member is. */
  isAccountLinked?: boolean;
  onRegisterPress: (registration: Registration) => void;
  createAccountStatus: boolean;
};

const { labels, errorLabels } = texts.scene.signUp.register;

const FIELDS: readonly Field[] = [
  {
    id: 'name',
    label: labels.name,
    errorLabel: errorLabels.name,
    autoComplete: 'given-name',
    validator: (name) => minimumCharactersLongValidatorHelper(name, 1),
  },
  {
    id: 'email',
    label: labels.email,
    errorLabel: errorLabels.email,
    keyboardType: 'email-address',
    autoComplete: 'email',
    validator: emailValidatorHelper,
  },
  {
    id: 'password',
    label: labels.password,
    errorLabel: errorLabels.password,
    secureTextEntry: true,
    autoComplete: 'new-password',
    validator: passwordValidatorHelper,
  },
];

/** What a new account needs. */
class Register extends FormView<Registration, Props> {
  static componentName = 'Register';

  private register = () => this.submit(this.props.onRegisterPress);

  override render() {
    const { isAccountLinked, createAccountStatus } = this.props;
    return (
      <>
        {!isAccountLinked && this.renderFields(FIELDS)}
        <PrivacyCheckbox form={this.form} onStateChange={this.onStateChange} />
        <Spacer top={Size.Padding.Base} />
        {this.renderButton({
          accentColor: true,
          isLoading: createAccountStatus,
          text: texts.button.letsGo,
          onPress: this.register,
        })}
      </>
    );
  }
}

const mapStateToProps = (state: RootState) =>
  selectors.app.actionsRunningStatus(state, { createAccountStatus: [actionsSettings.app.createAccount] });

export const RegisterView = connect(mapStateToProps)(Register);
