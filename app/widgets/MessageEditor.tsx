import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { showToast } from '../actions/everyday';
import { useTestID } from '../design/base/useTestID';
import { withoutDictationMark } from '../design/base/withoutDictationMark';
import { Screen } from '../design/Screen';
import { Size } from '../design/tokens';
import { useAppDispatch } from '../hooks/useAppDispatch';
import { useSendAfterBlur } from '../hooks/useSendAfterBlur';
import { type StoredDraft, useStoredDraft } from '../hooks/useStoredDraft';
import { texts } from '../texts/texts';
import { KeyboardSpacer } from './KeyboardSpacer';
import { MessageField } from './MessageField';
import { NavigationHeaderView, TEXT_BUTTON } from './NavigationHeader';

export type MessageEditorProps = {
  /** Where the text is stored until it has been sent. It survives a restart of the app. */
  draft: StoredDraft;
  /** The text to start with if no draft is stored. */
  initialMessage?: string | null;
  placeholder?: string;
  /** The caption of the header's button. */
  buttonText: string;
  /** Receives the text as typed, spaces included, but without the mark that an iPhone's dictation leaves. */
  onSubmit: (message: string) => void;
  /** Without it, an empty text isn't submitted, and a toast says so. */
  mayBeEmpty?: boolean;
  /** Disables the button only; the text stays editable. */
  disabled?: boolean;
  /** The text is being sent. The field is read-only then, because text typed now would be lost with the page. */
  isLoading?: boolean;
  hideBorder?: boolean;
  /**
   * Rendered between the header and the field. `clear` empties the field but not the stored draft, so pressing it by
   * mistake loses nothing.
   */
  renderToolbar?: (clear: () => void) => ReactNode;
  testID?: string;
};

/**
 * A page for writing a message: a header with one button, and a field that reaches down to the keyboard. The text is
 * state of this component, so typing doesn't re-render the scene.
 * `<MessageEditor draft={draft} buttonText={texts.button.send} onSubmit={sending.ask} />`
 */
export function MessageEditor(props: MessageEditorProps) {
  const { disabled, isLoading } = props;
  const dispatch = useAppDispatch();
  const testID = useTestID('MessageEditor', props.testID);
  const [message, setMessage, showMessage] = useStoredDraft(props.draft, props.initialMessage ?? '');

  function submit() {
    const text = withoutDictationMark(message);
    if (text || props.mayBeEmpty) props.onSubmit(text);
    else dispatch(showToast(texts.toast.messageCanNotBeEmpty));
  }
  const { press, field } = useSendAfterBlur(submit);

  return (
    <Screen testID={testID()}>
      <NavigationHeaderView
        grey
        borderOpacity={props.hideBorder ? 0 : 1}
        rightText={props.buttonText}
        rightButtonProps={{ ...TEXT_BUTTON, disabled, isLoading }}
        // An empty text is handled at once, and the keyboard stays open.
        rightAction={message ? press : submit}
        testID={testID()}
      />
      {props.renderToolbar?.(() => showMessage(''))}
      <MessageField
        {...field}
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
