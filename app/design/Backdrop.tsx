import { Pressable } from 'react-native';
import { ignoreSecondTap } from './secondTap';
import { transparentize } from './theme/colors';
import { Palette } from './tokens';
import { uiConstants } from './uiConstants';

type Props = {
  /** What a press does, for screen readers. */
  label: string;
  onPress: () => void;
  /** How dark it is. */
  opacity?: number;
};

/** The dark beside whatever lies over a page. A press on it closes that, and its second tap doesn't reach the page. */
export function Backdrop({ label, onPress, opacity = uiConstants.OPACITY_MORE }: Props) {
  const press = () => {
    ignoreSecondTap();
    onPress();
  };
  const backgroundColor = transparentize(Palette.Utility.Black.color(), opacity);
  return <Pressable role="button" aria-label={label} onPress={press} style={{ flex: 1, backgroundColor }} />;
}
