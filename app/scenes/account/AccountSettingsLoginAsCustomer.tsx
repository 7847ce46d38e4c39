import { actions } from '../../actions/actions';
import { KeyboardScreen } from '../../design/KeyboardScreen';
import { useForm } from '../../hooks/useForm';
import { useScene } from '../../hooks/useScene';
import { useSend } from '../../hooks/useSend';
import { texts } from '../../texts/texts';
import { EMAIL_FIELD, type EmailValues } from './emailField';
import { FormBlock } from './FormBlock';
import { Page } from './Page';

const { label, error } = texts.scene.account.customer.form;

const FIELDS = [{ ...EMAIL_FIELD, label: label.email, errorLabel: error.email }];

/** Lets a member of staff sign in as another member. The server decides who may do so. */
export function AccountSettingsLoginAsCustomer() {
  const testID = useScene('AccountSettingsLoginAsCustomer');
  const form = useForm<EmailValues>();
  const { onPress: signIn, isLoading } = useSend((data: EmailValues) =>
    actions.app.loginAsCustomer({ data }),
  );
  return (
    <KeyboardScreen>
      <Page>
        <FormBlock
          buttonText={texts.button.loginAsCustomer}
          fields={FIELDS}
          form={form}
          isLoading={isLoading}
          onSubmit={signIn}
          testID={testID}
          title={texts.title.loginAsCustomer}
        />
      </Page>
    </KeyboardScreen>
  );
}
