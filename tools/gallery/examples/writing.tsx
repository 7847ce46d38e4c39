import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { actions } from '../../../app/actions/actions';
import { Body } from '../../../app/design/Body';
import { Button } from '../../../app/design/Button';
import { Spacer } from '../../../app/design/Spacer';
import { Palette } from '../../../app/design/tokens';
import { useConfirmation } from '../../../app/hooks/useConfirmation';
import { InStore } from '../../../app/testing/InStore';
import { texts } from '../../../app/texts/texts';
import { KeyboardSpacer } from '../../../app/widgets/KeyboardSpacer';
import { MessageEditor, type MessageEditorProps } from '../../../app/widgets/MessageEditor';
import { MessageField } from '../../../app/widgets/MessageField';
import {
  PINNED_FOOTER_HEIGHT,
  PinnedFooter,
  type PinnedFooterProps,
} from '../../../app/widgets/PinnedFooter';
import { UnconfirmApplicationPopup } from '../../../app/widgets/UnconfirmApplicationPopup';
import { long } from './texts';
import type { Examples } from './types';

const draft = {
  read: () => undefined,
  save: (message: string) => actions.app.owner.updateReviewMessage({ data: { assignmentId: 0, message } }),
};

function Editor({ height, ...props }: Partial<MessageEditorProps> & { height: number }) {
  const [sent, setSent] = useState<string>();
  const sending = useConfirmation((message: string) => setSent(`Sent: ${message}`));
  return (
    <InStore openedBy="fadeSlide">
      <View style={{ height }}>
        <MessageEditor draft={draft} buttonText={texts.button.send} onSubmit={sending.ask} {...props} />
      </View>
      <UnconfirmApplicationPopup {...sending.popup} />
      <Body xSmall grey center lines={1}>
        {sent}
      </Body>
    </InStore>
  );
}

const footed = (props: PinnedFooterProps) => (
  <View style={{ height: 220, overflow: 'hidden' }}>
    <ScrollView contentContainerStyle={{ paddingBottom: PINNED_FOOTER_HEIGHT }}>
      <Body darkGrey>{`${long}. `.repeat(3)}</Body>
    </ScrollView>
    <PinnedFooter {...props} />
  </View>
);

const press = () => console.log('pressed');

export const writing: Examples = {
  MessageEditor: <Editor height={480} placeholder={texts.placeholder.writeYourMessage} />,
  'MessageEditor with a toolbar, sending': (
    <Editor
      isLoading
      height={320}
      initialMessage={`${long}. `.repeat(2)}
      renderToolbar={(clear) => (
        <Spacer horizontal={24} top={8}>
          <Button secondary darkGrey text={texts.button.clearAll} onPress={clear} />
        </Spacer>
      )}
    />
  ),
  'MessageField that grows to four lines, over a KeyboardSpacer': (
    <View style={{ backgroundColor: Palette.Utility.Grey.color(100) }}>
      <MessageField placeholder={texts.placeholder.writeAMessage} style={{ maxHeight: 4 * 26 }} />
      <KeyboardSpacer safeArea />
    </View>
  ),
  PinnedFooter: footed({
    children: <Button primaryColor text={texts.button.applyFilters} onPress={press} />,
  }),
  'PinnedFooter with a line and two buttons': footed({
    edge: 'line',
    children: (
      <>
        <Button accentColor text={texts.button.addPrivate} onPress={press} />
        <Button primaryColor text={texts.button.continue} onPress={press} />
      </>
    ),
  }),
};
