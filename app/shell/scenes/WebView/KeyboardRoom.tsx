import { View } from 'react-native';
import { AppConfig } from '../../../config/AppConfig';
import { Size } from '../../../design/tokens';
import { useKeyboardHeight } from '../../../hooks/useKeyboardHeight';

/** Not animated, because a web view scrolls its focused field into view only when its height first changes. */
function Room() {
  return <View style={{ height: Math.max(0, useKeyboardHeight() - Size.SafeArea.Bottom) }} />;
}

/** Android 10. From this version on web views resize themselves. Resizing them twice could take the focus from a field. */
const FIRST_RESIZING_API_LEVEL = 29;

/** Makes room for the keyboard on phones whose web views don't resize themselves. */
export const KeyboardRoom = () =>
  AppConfig.isAndroid && Number(AppConfig.platformVersion) < FIRST_RESIZING_API_LEVEL ? <Room /> : null;
