/*
 * Shows a short text and two contact buttons, with the help centre before the phone. The labels,
 * the web address and the number come from `ContactButton`, which looks them up by channel, so
 * this page handles no contact data.
 */
import { Body } from '../../../design/Body';
import { useScene } from '../../../hooks/useScene';
import { texts } from '../../../texts/texts';
import { Block } from '../Block';
import { Page } from '../Page';
import { ContactButton } from './ContactButton';

/** The help centre and the support line. */
export function AccountSupport() {
  const testID = useScene('AccountSupport');
  return (
    <Page testID={testID()}>
      <Block title={texts.title.haveQuestions}>
        <Body grey>{texts.text.helpAndSupportText}</Body>
      </Block>
      <Block>
        <ContactButton testID={testID('VisitHelpCenter')} channel="helpCenter" />
        <ContactButton testID={testID('ContactSupport')} channel="supportLine" />
      </Block>
    </Page>
  );
}
