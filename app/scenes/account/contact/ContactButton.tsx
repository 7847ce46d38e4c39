/*
 * One button serves four ways of contact. The `channel` prop picks an entry of a table that holds
 * the label, the name to track and the function to run. A press hands the regional numbers from
 * the store to that function, then dispatches the tracking action. A new channel needs only a new
 * entry, because the prop's type is taken from the table's keys.
 */
import { trackTap } from '../../../actions/everyday';
import { AppConfig } from '../../../config/AppConfig';
import { Button } from '../../../design/Button';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { webPages } from '../../../model/webPages';
import { buildSetting } from '../../../platform/buildSettings';
import { openLink, phoneCall } from '../../../platform/links/open';
import { sendEmail } from '../../../platform/mail';
import { selectors } from '../../../selectors/selectors';
import type { RegionalContact } from '../../../texts/regionalContacts';
import { texts } from '../../../texts/texts';

/**
 * With `||` an empty setting also falls back to the default mailbox, which is built from the
 * platform's name. With `??` it would be used as the recipient.
 */
const FEEDBACK_MAILBOX =
  buildSetting(AppConfig.isIOS ? 'IOS_FEEDBACK_MAILBOX' : 'ANDROID_FEEDBACK_MAILBOX') ||
  `${AppConfig.platformOS}-feedback@kindlewick.example`;

const { button } = texts;

/**
 * `text` is shown and `tap` is tracked, and the two may differ: the test finds the support line
 * under "Talk to us" and expects "Call Support" to be tracked.
 */
const CHANNELS = {
  helpCenter: {
    text: button.visitHelpCenter,
    tap: 'Visit The Help Center',
    start: () => openLink(webPages.HELP_AND_SUPPORT.uri),
  },
  supportLine: {
    text: button.callSupport,
    tap: 'Call Support',
    start: ({ phoneShort }) => phoneCall(phoneShort),
  },
  feedbackMail: {
    text: button.sendEmail,
    tap: 'Email Support',
    start: () => sendEmail({ recipient: FEEDBACK_MAILBOX }),
  },
  vetLine: {
    text: button.callTheVet,
    tap: 'Call The Vet',
    start: ({ phoneVetShort }) => phoneCall(phoneVetShort),
  },
} satisfies Record<string, { text: string; tap: string; start: (numbers: RegionalContact) => unknown }>;

type Props = { channel: keyof typeof CHANNELS; isFilled?: boolean; testID?: string };

/** Opens the phone's browser, dialler or mail program, and tracks the press. */
export function ContactButton({ channel, isFilled = false, testID }: Props) {
  const dispatch = useAppDispatch();
  const numbers = useAppSelector(selectors.app.getRegionalPhoneNumbers);
  const { text, tap, start } = CHANNELS[channel];

  function press() {
    // The result isn't awaited, so tracking doesn't depend on how long the other program takes to
    // open.
    start(numbers);
    dispatch(trackTap(tap));
  }

  return (
    <Button
      {...(isFilled ? { primaryColor: true } : { secondary: true, darkGrey: true })}
      icon="chevron-right"
      onPress={press}
      testID={testID}
      text={text}
      width={Size.ButtonWidth.Wide}
    />
  );
}
