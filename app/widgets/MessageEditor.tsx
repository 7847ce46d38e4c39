import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { showToast } from '../actions/everyday';
import { useTestID } from '../design/base/useTestID';
import { Screen } from '../design/Screen';
import { Size } from '../design/tokens';
import { useAppDispatch } from '../hooks/useAppDispatch';
import { type StoredDraft, useStoredDraft } from '../hooks/useStoredDraft';
import { texts } from '../texts/texts';
import { KeyboardSpacer } from './KeyboardSpacer';
import { MessageField } from './MessageField';
import { NavigationHeaderView, TEXT_BUTTON } from './NavigationHeader';

export type MessageEditorProps = {
  /** What is typed is kept there until it has been sent, also over the end of the app. */
  draft: StoredDraft;
  /** Stands there while nothing is kept. */
  initialMessage?: string | null;
  placeholder?: string;
  /** The caption of the header's button. */
  buttonText: string;
  /** Gets the text as it was typed. */
  onSubmit: (message: string) => void;
  /** Otherwise a toast refuses an empty text. */
  mayBeEmpty?: boolean;
  /** This is the button's; the text can still be changed. */
  disabled?: boolean;
  /** The text is on its way: what was written now would go with the page. */
  isLoading?: boolean;
  hideBorder?: boolean;
  /** Drawn between the header and the field. `clear` empties that alone: pressed by mistake, it loses nothing kept. */
  renderToolbar?: (clear: () => void) => ReactNode;
  testID?: string;
};

/**
 * A whole page to write on: a header with one button, and a field down to the keyboard. It holds the text, so typing
 * doesn't draw the scene again. `<MessageEditor draft={draft} buttonText={texts.button.send} onSubmit={sending.ask} />`
 */
export function MessageEditor(props: MessageEditorProps) {
  const { disabled, isLoading } = props;
  const dispatch = useAppDispatch();
  const testID = useTestID('MessageEditor', props.testID);
  const [message, setMessage, showMessage] = useStoredDraft(props.draft, props.initialMessage ?? '');

  function submit() {
    if (message || props.mayBeEmpty) props.onSubmit(message);
    else dispatch(showToast(texts.toast.messageCanNotBeEmpty));
  }

  return (
    <Screen testID={testID()}>
      <NavigationHeaderView
        grey
        borderOpacity={props.hideBorder ? 0 : 1}
        rightText={props.buttonText}
        rightButtonProps={{ ...TEXT_BUTTON, disabled, isLoading }}
        rightAction={submit}
        testID={testID()}
      />
      {props.renderToolbar?.(() => showMessage(''))}
      <MessageField
        autoFocus
        editable={!isLoading}
        value={message}
        onChangeText={setMessage}
        placeholder={props.placeholder}
        style={styles.field}
        testID={testID('Message', 'TextInput')}
      />
      <KeyboardSpacer safeArea />
    </Screen>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, marginTop: Size.Padding.Base },
});
