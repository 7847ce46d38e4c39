/*
 * Shows an explanation, a filled button and a small note below it. No number is passed from here,
 * because `ContactButton` reads the regional numbers from the store and dials the one for the
 * `vetLine` channel.
 */
import { Body } from '../../../design/Body';
import { useScene } from '../../../hooks/useScene';
import { texts } from '../../../texts/texts';
import { Block } from '../Block';
import { Page } from '../Page';
import { ContactButton } from './ContactButton';

/** The vets' advice line of the member's region. */
export function AccountVetLine() {
  const testID = useScene('AccountVetLine');
  return (
    <Page testID={testID()}>
      <Block title={texts.title.vetAdviceLineAccess}>
        <Body grey>{texts.text.vetAdviceLineText}</Body>
      </Block>
      <Block>
        <ContactButton isFilled channel="vetLine" />
        <Body grey small>
          {texts.text.vetAdviceLineTextMeta}
        </Body>
      </Block>
    </Page>
  );
}
