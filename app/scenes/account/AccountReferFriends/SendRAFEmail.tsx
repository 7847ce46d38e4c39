import { Body } from '../../../design/Body';
import { useForm } from '../../../hooks/useForm';
import { useViewTestID } from '../../../hooks/useTestID';
import { texts } from '../../../texts/texts';
import { type Address, EMAIL_FIELD } from '../emailField';
import { FormBlock } from '../FormBlock';

/** Asks for a friend's address. */
export function SendRAFEmail({ onSendButtonPressed }: { onSendButtonPressed: (address: Address) => void }) {
  const testID = useViewTestID('SendRAFEMail');
  const form = useForm<Address>();
  return (
    <FormBlock
      buttonText={texts.button.sendRafEmail}
      fields={[EMAIL_FIELD]}
      form={form}
      onSubmit={onSendButtonPressed}
      testID={testID}
      title={texts.title.accountReferFriendsReferralMethods}
    >
      <Body bold darkGrey>
        {texts.text.emailReferInputText}
      </Body>
    </FormBlock>
  );
}
