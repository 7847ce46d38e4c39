import { connect } from 'react-redux';
import { actions } from '../../actions/actions';
import { Body } from '../../design/Body';
import { AbstractScene } from '../../design/base/AbstractScene';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import type { SceneProps } from '../../model/navigation/params';
import { texts } from '../../texts/texts';
import { Page } from './Page';
import { ForgottenPassword } from './views/ForgottenPassword';

type Props = SceneProps<'PasswordReset'> & {
  requestPasswordReset: typeof actions.api.account.requestPasswordReset;
};

/** Sends instructions to members who have forgotten their password. */
class PasswordResetScene extends AbstractScene<Props> {
  static componentName = 'PasswordReset';

  private send = (data: { email: string }) => this.props.requestPasswordReset({ data, forceReload: true });

  override render() {
    return (
      <Page testID={this.testID()}>
        <Title darkGrey>{texts.title.forgottenYourPassword}</Title>
        <Spacer vertical={Size.Padding.Small}>
          <Body darkGrey>{texts.text.forgottenPasswordText}</Body>
        </Spacer>
        <ForgottenPassword onSubmitPress={this.send} />
      </Page>
    );
  }
}

export const PasswordReset = connect(null, {
  requestPasswordReset: actions.api.account.requestPasswordReset,
})(PasswordResetScene);
