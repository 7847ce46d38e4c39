import { StyleSheet, View } from 'react-native';
import { Border } from '../../../../design/Border';
import { Button } from '../../../../design/Button';
import { Filler } from '../../../../design/Filler';
import { IconButton } from '../../../../design/IconButton';
import { Row } from '../../../../design/Row';
import { Size } from '../../../../design/tokens';
import { uiConstants } from '../../../../design/uiConstants';
import { useSendAfterBlur } from '../../../../hooks/useSendAfterBlur';
import type { Conversation } from '../../../../model/conversations';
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
  const { press, field } = useSendAfterBlur(() => {
    if (!draft.send()) return;
    // On iOS, setting the value to '' would leave the field as high as the sent text until the next key press.
    field.ref.current?.clear();
    onSent();
  });

  return (
    <View>
      <Border lightGrey />
      <MessageField
        {...field}
        value={draft.text}
        placeholder={texts.placeholder.writeAMessage}
        style={styles.field}
        onChangeText={draft.write}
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
          onPress={() => draft.text && press()}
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
