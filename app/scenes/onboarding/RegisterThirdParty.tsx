/*
 * Completes a registration that began with an external provider. The route params hold what is
 * known so far, and the form adds the consent to the privacy policy. Both are merged into a single
 * request for a new account.
 */
import { actions } from '../../actions/actions';
import { Body } from '../../design/Body';
import { Icon } from '../../design/Icon';
import { Row } from '../../design/Row';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Palette, Size } from '../../design/tokens';
import { useSend } from '../../hooks/useSend';
import type { SceneProps } from '../../model/navigation/params';
import type { RegistrationForm } from '../../model/registrationMethods';
import { texts } from '../../texts/texts';
import { RegisterForm } from './forms/RegisterForm';
import { Page } from './Page';

const { facebookAccountLinked, appleAccountLinked, googleAccountLinked } = texts.title;
/**
 * Keyed by the provider's name as it arrives in registrationMethod, so the keys must match those
 * names exactly.
 */
const titles = { facebook: facebookAccountLinked, apple: appleAccountLinked, google: googleAccountLinked };

/**
 * A new member registers with an account of Google, Facebook or Apple, from which their name and address are already
 * known.
 */
export function RegisterThirdParty({ params }: SceneProps<'RegisterThirdParty'>) {
  const { registrationMethod: method } = params;
  // The order of the spreads matters. The params come after the form, so what is known from the
  // provider replaces a form value of the same name, and method is set last. The request carries
  // the provider under method as well as under registrationMethod, which comes along with the
  // params.
  const { onPress: register } = useSend((form: RegistrationForm) =>
    actions.app.createAccount({ data: { ...form, ...params, method } }),
  );
  return (
    <Page testID="scene.login">
      <Row space middle>
        <Title darkGrey>{titles[method]}</Title>
        <Icon name="check" size={Size.Icon.Small} color={Palette.Utility.Grey.color(900)} />
      </Row>
      <Spacer vertical={Size.Padding.Big}>
        <Body darkGrey>{texts.text.externalAccountLinked}</Body>
      </Spacer>
      <RegisterForm isAccountLinked onRegisterPress={register} />
    </Page>
  );
}
