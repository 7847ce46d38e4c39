import { actions } from '../../actions/actions';
import { KeyboardScreen } from '../../design/KeyboardScreen';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useForm } from '../../hooks/useForm';
import { useProgress } from '../../hooks/useProgress';
import { useScene } from '../../hooks/useScene';
import { texts } from '../../texts/texts';
import { type Address, EMAIL_FIELD } from './emailField';
import { FormBlock } from './FormBlock';
import { Page } from './Page';

const { label, error } = texts.scene.account.customer.form;

const FIELDS = [{ ...EMAIL_FIELD, label: label.email, errorLabel: error.email }];

/** A member of staff goes on as another member. Who may do so is the server's decision. */
export function AccountSettingsLoginAsCustomer() {
  const testID = useScene('AccountSettingsLoginAsCustomer');
  const dispatch = useAppDispatch();
  const form = useForm<Address>();
  const { isRunning } = useProgress(actions.api.session.createCustomer());
  return (
    <KeyboardScreen>
      <Page>
        <FormBlock
          buttonText={texts.button.loginAsCustomer}
          fields={FIELDS}
          form={form}
          isLoading={isRunning}
          onSubmit={(data) => dispatch(actions.app.loginAsCustomer({ data, forceReload: true }))}
          testID={testID}
          title={texts.title.loginAsCustomer}
        />
      </Page>
    </KeyboardScreen>
  );
}
