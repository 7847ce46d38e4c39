import { actions } from '../../actions/actions';
import { Body } from '../../design/Body';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useScene } from '../../hooks/useScene';
import { texts } from '../../texts/texts';
import { ForgottenPassword } from './forms/ForgottenPassword';
import { Page } from './Page';

/** Sends instructions to members who have forgotten their password. */
export function PasswordReset() {
  const testID = useScene('PasswordReset');
  const dispatch = useAppDispatch();

  const send = (data: { email: string }) =>
    dispatch(actions.api.account.requestPasswordReset({ data, forceReload: true }));

  return (
    <Page testID={testID()}>
      <Title darkGrey>{texts.title.forgottenYourPassword}</Title>
      <Spacer vertical={Size.Padding.Small}>
        <Body darkGrey>{texts.text.forgottenPasswordText}</Body>
      </Spacer>
      <ForgottenPassword onSubmitPress={send} />
    </Page>
  );
}
