import { useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { Border } from '../../../../design/Border';
import { Button } from '../../../../design/Button';
import { Filler } from '../../../../design/Filler';
import { IconButton } from '../../../../design/IconButton';
import { Row } from '../../../../design/Row';
import { Size } from '../../../../design/tokens';
import { uiConstants } from '../../../../design/uiConstants';
import type { Conversation } from '../../../../model/conversations';
import { dismissKeyboard } from '../../../../platform/keyboard';
import { texts } from '../../../../texts/texts';
import { MessageField } from '../../../../widgets/MessageField';
import { DEFAULT_LINE_HEIGHT, MAX_NUM_OF_LINES } from '../constants';
import { useDraft } from './useDraft';
import { useSendPhoto } from './useSendPhoto';

const PHOTO_BUTTON = { square: true, secondary: true, noBorder: true, grey: true };

/** The field and the buttons with which the member sends texts and photos. A key press re-renders only this component. */
export function MessageBox({ conversation, onSent }: { conversation: Conversation; onSent: () => void }) {
  const draft = useDraft(conversation);
  const sendPhoto = useSendPhoto(conversation, onSent);
  const field = useRef<TextInput>(null);
  // A keyboard that is being dismissed still applies its pending autocorrection, which would put the sent text back into
  // the field. Changes are ignored until the field loses the focus.
  const isKeyboardClosing = useRef(false);
  const acceptInputAgain = () => {
    isKeyboardClosing.current = false;
  };

  function send() {
    if (!draft.send()) return;
    // On iOS, setting the value to '' would leave the field as high as the sent text until the next key press.
    field.current?.clear();
    isKeyboardClosing.current = Boolean(field.current?.isFocused());
    dismissKeyboard();
    onSent();
  }

  return (
    <View>
      <Border lightGrey />
      <MessageField
        ref={field}
        value={draft.text}
        placeholder={texts.placeholder.writeAMessage}
        style={styles.field}
        onChangeText={(text) => isKeyboardClosing.current || draft.write(text)}
        onFocus={acceptInputAgain}
        onBlur={acceptInputAgain}
      />
      <Border lightGrey />
      <Row middle style={styles.buttons}>
        <IconButton
          {...PHOTO_BUTTON}
          icon="photo-library"
          testLabel={texts.label.photoLibrary}
          onPress={() => sendPhoto('openLibrary')}
        />
        <IconButton
          {...PHOTO_BUTTON}
          icon="camera"
          testLabel={texts.label.camera}
          onPress={() => sendPhoto('openCamera')}
        />
        <Filler />
        <Button
          big
          square
          secondary
          noBorder
          darkPrimaryTextColor
          width={Size.ButtonWidth.Smallest}
          text={texts.button.send}
          onPress={send}
        />
      </Row>
    </View>
  );
}

const ROOM = Size.Padding[1.5];

const styles = StyleSheet.create({
  field: {
    paddingHorizontal: Size.Padding.Base,
    // A transparent border enlarges the touch area. With padding instead, scrolled text would show in it.
    borderTopWidth: ROOM,
    borderBottomWidth: ROOM,
    borderColor: uiConstants.TRANSPARENT,
    maxHeight: DEFAULT_LINE_HEIGHT + (MAX_NUM_OF_LINES - 1) * 21 + Size.Padding.Base + 2 * ROOM,
  },
  buttons: { height: Size.ButtonHeight.Big, paddingLeft: Size.Padding[1.5] },
});
