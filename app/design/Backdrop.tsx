import { Pressable } from 'react-native';
import { ignoreSecondTap } from './secondTap';
import { transparentize } from './theme/colors';
import { Palette } from './tokens';
import { uiConstants } from './uiConstants';

type Props = {
  /** Says what a press does, for screen readers. */
  label: string;
  onPress: () => void;
  opacity?: number;
};

/** The dark area behind a dialog or menu. The second tap of a double tap on it doesn't reach the page below. */
export function Backdrop({ label, onPress, opacity = uiConstants.OPACITY_MORE }: Props) {
  const press = () => {
    ignoreSecondTap();
    onPress();
  };
  const backgroundColor = transparentize(Palette.Utility.Black.color(), opacity);
  return <Pressable role="button" aria-label={label} onPress={press} style={{ flex: 1, backgroundColor }} />;
}
