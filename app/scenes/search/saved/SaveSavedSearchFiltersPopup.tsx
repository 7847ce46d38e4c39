import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { AppConfig } from '../../../config/AppConfig';
import { Font, Palette, Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { texts } from '../../../texts/texts';
import { VARIANTS } from '../../../widgets/ConfirmationPopup';
import { KeyboardSpacer } from '../../../widgets/KeyboardSpacer';
import { Popup } from '../../../widgets/Popup';

type Props = {
  visible: boolean;
  onCancel: () => void;
  onConfirmation: (name: string) => void;
  testID?: string;
};

const { title, message, placeholder, button } = texts.popup.saveSavedSearchFilters;
const { Grey, White } = Palette.Utility;

/** Asks for the name of a search. If the member cancels, the typed name is still there the next time. */
export function SaveSavedSearchFiltersPopup({ visible, onCancel, onConfirmation, testID }: Props) {
  const [name, setName] = useState('');

  return (
    <Popup
      description={message}
      leftButtonProps={VARIANTS.darkPrimary.left}
      onLeftPress={onCancel}
      onRightPress={() => onConfirmation(name)}
      renderAfter={() => <KeyboardSpacer />}
      rightButtonProps={{ ...VARIANTS.darkPrimary.right, disabled: !name }}
      rightButtonText={button}
      testID={testID}
      title={title}
      visible={visible}
    >
      <TextInput
        selectTextOnFocus
        aria-label={placeholder}
        autoCorrect={false}
        onChangeText={setName}
        placeholder={placeholder}
        placeholderTextColor={Grey.color(700)}
        spellCheck={false}
        style={styles.input}
        underlineColorAndroid={uiConstants.TRANSPARENT}
        value={name}
      />
    </Popup>
  );
}

const styles = StyleSheet.create({
  input: {
    height: Size.ButtonHeight.Small,
    marginTop: Size.Padding.Base,
    marginBottom: Size.Padding.Base + 5,
    paddingHorizontal: Size.Padding[2.5],
    paddingTop: AppConfig.isAndroid ? 3 : 7,
    paddingBottom: AppConfig.isAndroid ? 0 : 7,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Grey.color(),
    backgroundColor: White.color(),
    color: Grey.color(900),
    fontSize: Font.Body.size(300),
    ...Font.GetPlatformFontFamilyAndWeight(),
  },
});
