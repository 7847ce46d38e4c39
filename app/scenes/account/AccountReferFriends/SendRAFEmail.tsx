import { Body } from '../../../design/Body';
import { useViewTestID } from '../../../design/base/useTestID';
import { useForm } from '../../../hooks/useForm';
import { texts } from '../../../texts/texts';
import { type Address, EMAIL_FIELD } from '../emailField';
import { FormBlock } from '../FormBlock';

type Props = { isLoading: boolean; onSendButtonPressed: (address: Address) => void };

/** Asks for a friend's address. */
export function SendRAFEmail({ isLoading, onSendButtonPressed }: Props) {
  const testID = useViewTestID('SendRAFEMail');
  const form = useForm<Address>();
  return (
    <FormBlock
      buttonText={texts.button.sendRafEmail}
      fields={[EMAIL_FIELD]}
      form={form}
      isLoading={isLoading}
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
