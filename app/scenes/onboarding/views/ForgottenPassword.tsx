import { emailValidatorHelper } from '../../../design/form/validators';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { texts } from '../../../texts/texts';
import { type Field, FormView } from './FormView';

type Address = { email: string };

const FIELDS: readonly Field[] = [
  {
    id: 'email',
    'aria-label': texts.scene.signUp.signIn.labels.email,
    keyboardType: 'email-address',
    autoComplete: 'username',
    validator: emailValidatorHelper,
  },
];

/** Where to send the instructions. */
export class ForgottenPassword extends FormView<Address, { onSubmitPress: (data: Address) => void }> {
  static componentName = 'ForgottenPassword';

  private send = () => this.submit(this.props.onSubmitPress);

  override render() {
    return (
      <>
        {this.renderFields(FIELDS)}
        <Spacer top={Size.Padding.Small} />
        {this.renderButton({ darkPrimaryColor: true, text: texts.button.submit, onPress: this.send })}
      </>
    );
  }
}
