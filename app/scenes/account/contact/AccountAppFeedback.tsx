/*
 * Shows two paragraphs and, in a second block, three contact buttons. The page only names the
 * channels; `ContactButton` decides what a press opens and what is tracked.
 */
import { Body } from '../../../design/Body';
import { useScene } from '../../../hooks/useScene';
import { texts } from '../../../texts/texts';
import { Block } from '../Block';
import { Page } from '../Page';
import { ContactButton } from './ContactButton';

/** Lets a member give feedback about the app by e-mail or phone, or visit the help centre. */
export function AccountAppFeedback() {
  // `testID` is a function. Without an argument it gives the page's ID, with one the ID for a
  // single button.
  const testID = useScene('AccountAppFeedback');
  return (
    <Page testID={testID()}>
      <Block title={texts.title.appFeedbackTitle}>
        <Body darkGrey>{texts.text.appFeedbackBodyParagraph1}</Body>
        <Body darkGrey>{texts.text.appFeedbackBodyParagraph2}</Body>
      </Block>
      <Block>
        <ContactButton testID={testID('EmailSupport')} channel="feedbackMail" />
        <ContactButton testID={testID('ContactSupport')} channel="supportLine" />
        <ContactButton testID={testID('VisitHelpCenter')} channel="helpCenter" />
      </Block>
    </Page>
  );
}
