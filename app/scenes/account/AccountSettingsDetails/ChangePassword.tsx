import { actions } from '../../../actions/actions';
import { showToast } from '../../../actions/everyday';
import { useViewTestID } from '../../../design/base/useTestID';
import { passwordValidatorHelper } from '../../../design/form/validators';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useForm } from '../../../hooks/useForm';
import { useSend } from '../../../hooks/useSend';
import { texts } from '../../../texts/texts';
import type { Field } from '../../../widgets/FormFields';
import { FormBlock } from '../FormBlock';

type Passwords = { password: string; passwordConfirmation: string };

const { label, error } = texts.scene.account.form;

const secret = {
  errorLabel: error.password,
  secureTextEntry: true,
  autoComplete: 'new-password',
  validator: passwordValidatorHelper,
} as const;

const FIELDS: readonly Field<Passwords>[] = [
  { id: 'password', label: label.yourPassword, ...secret },
  { id: 'passwordConfirmation', label: label.confirmYourPassword, ...secret },
];

/** A new password, typed twice. */
export function ChangePassword() {
  const testID = useViewTestID('ChangePassword');
  const dispatch = useAppDispatch();
  const form = useForm<Passwords>();
  const { onPress: send, isLoading } = useSend(actions.app.account.changePassword);

  function change({ password, passwordConfirmation }: Passwords) {
    if (password === passwordConfirmation) send({ data: { password } });
    else dispatch(showToast(texts.toast.passwordsDontMatch));
  }

  return (
    <FormBlock
      buttonText={texts.button.changePassword}
      fields={FIELDS}
      form={form}
      isLoading={isLoading}
      onSubmit={change}
      testID={testID}
      title={texts.title.passwordChange}
    />
  );
}
