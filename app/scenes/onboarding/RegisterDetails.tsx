import { connect } from 'react-redux';
import { actions } from '../../actions/actions';
import { AbstractScene } from '../../design/base/AbstractScene';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import type { MembershipType } from '../../model/enums';
import type { SceneRoute } from '../../model/navigation/navigationState';
import { Page } from './Page';
import { registrationTitles } from './registrationTitles';
import { RegisterView as RegisterForm } from './views/Register';

type Props = {
  navigation: { state: SceneRoute & { params: { membershipType: MembershipType } } };
  createAccount: typeof actions.app.createAccount;
};

/** A new member registers with an e-mail address and a password. */
class RegisterDetailsScene extends AbstractScene<Props> {
  static componentName = 'RegisterDetails';

  private register = (registration: object) => {
    const { membershipType } = this.props.navigation.state.params;
    this.props.createAccount({ data: { ...registration, membershipType }, forceReload: true });
  };

  override render() {
    const { navigation } = this.props;
    return (
      <Page navigation={navigation} testID={this.testID()}>
        <Title darkGrey>{registrationTitles[navigation.state.params.membershipType]}</Title>
        <Spacer top={Size.Padding.Big} />
        <RegisterForm onRegisterPress={this.register} />
      </Page>
    );
  }
}

export const RegisterDetails = connect(null, { createAccount: actions.app.createAccount })(
  RegisterDetailsScene,
);
