import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { actions } from '../../../actions/actions';
import { AppConfig } from '../../../config/AppConfig';
import { Body } from '../../../design/Body';
import { Icon } from '../../../design/Icon';
import { hitSlopFor, Touchable } from '../../../design/Touchable';
import { Palette, Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import type { SceneParams } from '../../../model/navigation/params';
import { shortPlace } from '../../../model/places';
import { texts } from '../../../texts/texts';

type Props = {
  text: string;
  textColor?: string;
  icon: 'search' | 'chevronLeft';
  iconSize?: number;
  iconColor?: string;
  /** Makes the icon a button of its own. */
  onIconPress?: () => void;
  iconLabel?: string;
  /** The params with which the place search opens. */
  opens: SceneParams['SearchPlace'] & { callerScene?: string };
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

const GREY = Palette.Utility.Grey.color();

/** Looks like a text field, but opens the place search. */
export function SearchBox(props: Props) {
  const {
    text,
    textColor = GREY,
    iconSize = Size.Icon.Smaller,
    iconColor = GREY,
    onIconPress,
    opens,
  } = props;
  const dispatch = useAppDispatch();
  const icon = <Icon color={iconColor} name={props.icon} size={iconSize} />;
  return (
    <View style={[styles.box, props.style]}>
      <Touchable
        accessibilityRole="button"
        activeOpacity={uiConstants.OPACITY}
        onPress={() =>
          dispatch(actions.app.navigation.modalFadeNoNav({ scene: 'SearchPlace', params: opens }))
        }
        style={styles.field}
        testID={props.testID}
      >
        <Body color={textColor} ellipsize="tail" lines={1}>
          {shortPlace(text)}
        </Body>
      </Touchable>
      <View style={styles.iconPlace}>
        {onIconPress ? (
          <Touchable
            accessibilityRole="button"
            aria-label={props.iconLabel ?? texts.button.back}
            hitSlop={hitSlopFor(ICON)}
            onPress={() => onIconPress()}
            style={styles.icon}
          >
            {icon}
          </Touchable>
        ) : (
          <View style={[styles.icon, styles.untouched]}>{icon}</View>
        )}
      </View>
    </View>
  );
}

/** The room on either side of the icon. It is smaller on the narrowest phones, so that the placeholder fits. */
const GAP = AppConfig.isNarrow ? Size.Padding.Tiny : Size.Padding.Small;
const ICON = { width: Size.Icon.Base, height: Size.Icon.Base };

const styles = StyleSheet.create({
  box: {
    height: Size.TopNavigation.Height,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Palette.Utility.Grey.color(900),
    backgroundColor: Palette.Utility.White.color(),
  },
  field: {
    flex: 1,
    justifyContent: 'center',
    paddingLeft: GAP + ICON.width + GAP,
    paddingRight: Size.Padding.Tiny,
  },
  iconPlace: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    paddingHorizontal: GAP,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  icon: { ...ICON, alignItems: 'center', justifyContent: 'center' },
  untouched: { pointerEvents: 'none' },
});
