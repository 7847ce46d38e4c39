/*
 * Draws a picture inside a round or square box and, unless noTouch is set, wraps it in a press
 * area. The box's look comes from a list of styles in which later entries win, so the order of
 * that list decides what happens when several size or shape props are given. The picture's height
 * is derived from its natural proportions, and a change of key can mount it anew after loading.
 */
import { useState } from 'react';
import {
  Image,
  type ImageProps,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { transitioning } from '../../../design/base/transitioning';
import { useTestID } from '../../../design/base/useTestID';
import { Touchable } from '../../../design/Touchable';
import {
  type BackgroundColorProps,
  type BorderColorProps,
  backgroundStyleProps,
  borderStyleProps,
} from '../../../design/theme/colorProps';
import { Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { packagedPictureSize } from '../../../widgets/FastImage/pictureSize';

type Props = BackgroundColorProps &
  BorderColorProps & {
    image?: ImageSourcePropType;
    /** Shown instead of `image`. */
    imageUri?: string;
    /** The picture's width. */
    imageSize?: number;
    /**
     * Spread last onto the image, so a source, style or onLoadEnd given here replaces the computed
     * one. An onLoadEnd of its own therefore switches off forceRerenderOnLoad.
     */
    imageProps?: ImageProps;
    /**
     * Replaces the image element once it has loaded. A native map takes a snapshot of each marker, and updates it only
     * when one of its elements is replaced.
     */
    forceRerenderOnLoad?: boolean;
    /** Without a press area of its own, for use inside another pressable element. */
    noTouch?: boolean;
    /** Only the function of the first render is used. */
    onPress?: () => void;
    /**
     * If several sizes are set, bigger wins over big, and big over small.
     */
    small?: boolean;
    big?: boolean;
    bigger?: boolean;
    square?: boolean;
    center?: boolean;
    /**
     * The diameter of the box. It comes after the named sizes and square, so it overrides their
     * width and height and makes the box round again.
     */
    buttonSize?: number;
    style?: StyleProp<ViewStyle>;
    testID?: string;
  };

/** A round picture that can be pressed. */
export function ImageButton(props: Props) {
  const { image, imageUri, imageSize, buttonSize } = props;
  const testID = useTestID('ImageButton', props.testID);
  const [press] = useState(() => transitioning(props.onPress));
  // The change from false to true alters the image's key, so React mounts a new image. When that
  // one loads, the state is already true and nothing more happens.
  const [isLoaded, setIsLoaded] = useState(false);
  const natural = image ? packagedPictureSize(image) : undefined;
  // A packaged picture of 40 by 60 gives 1.5, so an imageSize of 20 makes it 30 high. Without a
  // packaged image, or with a natural width of 0, the picture is drawn square.
  const aspectRatio = natural?.width ? natural.height / natural.width : 1;
  const border = borderStyleProps(props);

  const button = (
    <View
      style={[
        styles.button,
        backgroundStyleProps(props),
        border && [border, styles.outlined],
        props.small && styles.small,
        props.big && styles.big,
        props.bigger && styles.bigger,
        props.square && styles.square,
        props.center && styles.center,
        buttonSize ? circle(buttonSize) : null,
        props.style,
      ]}
    >
      <Image
        key={isLoaded ? 'loaded' : 'unloaded'}
        onLoadEnd={props.forceRerenderOnLoad ? () => setIsLoaded(true) : undefined}
        source={imageUri ? { uri: imageUri } : image}
        style={imageSize ? { width: imageSize, height: imageSize * aspectRatio } : null}
        {...props.imageProps}
      />
    </View>
  );
  return props.noTouch ? (
    button
  ) : (
    <Touchable
      activeOpacity={uiConstants.OPACITY}
      onPress={() => press()}
      accessibilityRole="button"
      testID={testID('ButtonPressArea', 'TouchableOpacity')}
    >
      {button}
    </Touchable>
  );
}

const circle = (size: number): ViewStyle => ({ width: size, height: size, borderRadius: size / 2 });
/**
 * The padding lies inside the fixed width, so the picture has the diameter less twice the padding.
 */
const padded = (size: number): ViewStyle => ({ ...circle(size), paddingHorizontal: Size.Padding.Small });

const styles = StyleSheet.create({
  button: { ...circle(Size.ButtonHeight.Base), alignItems: 'center', justifyContent: 'center' },
  outlined: { borderWidth: 1 },
  small: padded(Size.ButtonHeight.Small),
  big: padded(Size.ButtonHeight.Big),
  bigger: padded(Size.ButtonHeight.Bigger),
  square: { borderRadius: 0 },
  center: { alignSelf: 'center' },
});
