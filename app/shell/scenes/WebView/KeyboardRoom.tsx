import { View } from 'react-native';
import { AppConfig } from '../../../config/AppConfig';
import { Size } from '../../../design/tokens';
import { useKeyboardHeight } from '../../../hooks/useKeyboardHeight';

/** Comes in one step: a web view brings the field that has the focus into view only once, when its height first changes. */
function Room() {
  return <View style={{ height: Math.max(0, useKeyboardHeight() - Size.SafeArea.Bottom) }} />;
}

/** Android 10. From there on web views make room by themselves, and with both a field may lose its focus. */
const FIRST_RESIZING_API_LEVEL = 29;

/** Lifts a page above the keyboard on phones whose web view doesn't. */
export const KeyboardRoom = () =>
  AppConfig.isAndroid && Number(AppConfig.platformVersion) < FIRST_RESIZING_API_LEVEL ? <Room /> : null;
