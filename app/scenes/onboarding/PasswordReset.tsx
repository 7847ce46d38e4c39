/*
 * Puts a title, an explanation and the form for the e-mail address into the common page frame. The
 * form hands its data to `send`, and `isLoading` goes back to the form while the request runs.
 */
import { actions } from '../../actions/actions';
import { Body } from '../../design/Body';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import { useScene } from '../../hooks/useScene';
import { useSend } from '../../hooks/useSend';
import { texts } from '../../texts/texts';
import { ForgottenPassword } from './forms/ForgottenPassword';
import { Page } from './Page';

/** Sends instructions to members who have forgotten their password. */
export function PasswordReset() {
  const testID = useScene('PasswordReset');
  // The function turns the form's data into the action, so `send` can be given to the form as it
  // is.
  const { onPress: send, isLoading } = useSend((data: { email: string }) =>
    actions.api.account.requestPasswordReset({ data }),
  );

  return (
    <Page testID={testID()}>
      <Title darkGrey>{texts.title.forgottenYourPassword}</Title>
      <Spacer vertical={Size.Padding.Small}>
        <Body darkGrey>{texts.text.forgottenPasswordText}</Body>
      </Spacer>
      <ForgottenPassword isLoading={isLoading} onSubmitPress={send} />
    </Page>
  );
}
