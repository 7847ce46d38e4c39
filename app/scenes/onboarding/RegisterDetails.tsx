/*
 * Joins the membership type from the route params with what the member enters in RegisterForm, and
 * sends both as one request for a new account. The form does the validation and shows the
 * progress.
 */
import { actions } from '../../actions/actions';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import { useScene } from '../../hooks/useScene';
import { useSend } from '../../hooks/useSend';
import type { SceneProps } from '../../model/navigation/params';
import type { RegistrationForm } from '../../model/registrationMethods';
import { RegisterForm } from './forms/RegisterForm';
import { Page } from './Page';
import { registrationTitles } from './registrationTitles';

/** A new member registers with an e-mail address and a password. */
export function RegisterDetails({ params: { membershipType } }: SceneProps<'RegisterDetails'>) {
  const testID = useScene('RegisterDetails');
  // The membership type is spread in last, so it wins over a form value of the same name. Only the
  // press handler is taken from useSend, because RegisterForm follows the progress itself.
  const { onPress: register } = useSend((form: RegistrationForm) =>
    actions.app.createAccount({ data: { ...form, membershipType } }),
  );

  return (
    <Page testID={testID()}>
      <Title darkGrey>{registrationTitles[membershipType]}</Title>
      <Spacer top={Size.Padding.Big} />
      <RegisterForm onRegisterPress={register} />
    </Page>
  );
}
