/*
 * Sends one invitation by e-mail and reports success to the parent, which then replaces the form.
 * The submitted values are kept beside the live form, so that the reply can be matched with what
 * the field holds by then.
 */
import { useState } from 'react';
import { actions } from '../../../actions/actions';
import { trackTap } from '../../../actions/everyday';
import { Body } from '../../../design/Body';
import { useViewTestID } from '../../../design/base/useTestID';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useForm } from '../../../hooks/useForm';
import { useSend } from '../../../hooks/useSend';
import { texts } from '../../../texts/texts';
import { EMAIL_FIELD, type EmailValues } from '../emailField';
import { FormBlock } from '../FormBlock';

/** Invites a friend by e-mail. `onSent` isn't called if the member has typed another address before the reply. */
export function SendRAFEmail({ onSent }: { onSent: () => void }) {
  const testID = useViewTestID('SendRAFEMail');
  const dispatch = useAppDispatch();
  const form = useForm<EmailValues>();
  // Undefined until the first press. `form.values` goes on changing while the request runs, but
  // this keeps what was submitted.
  const [sent, setSent] = useState<EmailValues>();
  const { onPress: send, isLoading } = useSend(
    ({ email }: EmailValues) => actions.api.account.sendReferralEmail({ data: { emailAddresses: [email] } }),
    { onSuccess: () => form.values?.email === sent?.email && onSent() },
  );

  function invite(values: EmailValues) {
    // Tracked before the request starts, so attempts that fail are counted too.
    dispatch(trackTap('Share RAF With Email'));
    setSent(values);
    send(values);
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
