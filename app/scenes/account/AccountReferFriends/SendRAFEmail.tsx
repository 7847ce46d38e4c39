import { useState } from 'react';
import { actions } from '../../../actions/actions';
import { trackTap } from '../../../actions/everyday';
import { Body } from '../../../design/Body';
import { useViewTestID } from '../../../design/base/useTestID';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useForm } from '../../../hooks/useForm';
import { useSend } from '../../../hooks/useSend';
import { texts } from '../../../texts/texts';
import { type Address, EMAIL_FIELD } from '../emailField';
import { FormBlock } from '../FormBlock';

/** Invites a friend by e-mail. `onSent` comes unless another address has been begun meanwhile. */
export function SendRAFEmail({ onSent }: { onSent: () => void }) {
  const testID = useViewTestID('SendRAFEMail');
  const dispatch = useAppDispatch();
  const form = useForm<Address>();
  const [sent, setSent] = useState<Address>();
  const { onPress: send, isLoading } = useSend(
    ({ email }: Address) => actions.api.account.sendReferralEmail({ data: { emailAddresses: [email] } }),
    { onSuccess: () => form.values?.email === sent?.email && onSent() },
  );

  function invite(address: Address) {
    dispatch(trackTap('Share RAF With Email'));
    setSent(address);
    send(address);
  }

  return (
    <FormBlock
      buttonText={texts.button.sendRafEmail}
      fields={[EMAIL_FIELD]}
      form={form}
      isLoading={isLoading}
      onSubmit={invite}
      testID={testID}
      title={texts.title.accountReferFriendsReferralMethods}
    >
      <Body bold darkGrey>
        {texts.text.emailReferInputText}
      </Body>
    </FormBlock>
  );
}
