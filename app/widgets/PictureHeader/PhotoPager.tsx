import { type ImageSourcePropType, Pressable, StyleSheet } from 'react-native';
import type { TestID } from '../../design/base/useTestID';
import { uiConstants } from '../../design/uiConstants';
import { useGuardedPress } from '../../hooks/useGuardedPress';
import { LinearGradient } from '../../platform/linearGradient';
import { texts } from '../../texts/texts';
import { Carousel } from '../Carousel';
import type { PictureSource } from '../FastImage/FastImage';
import { HeaderPhoto } from './ParallaxHeaderImage';

type Props = {
  photos: readonly PictureSource[];
  imageWidth: number;
  imageHeight: number;
  placeholder: ImageSourcePropType;
  onPress?: (index: number) => void;
  testID?: TestID;
};

const SHADE = ['#000000', '#00000080', '#00000000', '#00000000'] as const;

/**
 * Photos to swipe through. If a press opens them, they are darker at the top, because such pages have more white buttons
 * over the photos.
 */
export function PhotoPager({ photos, onPress, testID, ...photoProps }: Props) {
  const press = useGuardedPress(onPress);
  return (
    <Carousel
      data={photos}
      label={texts.label.photos}
      pageWidth={photoProps.imageWidth}
      windowSize={3}
      renderItem={({ item, index }) =>
        onPress ? (
          <Pressable
            aria-label={texts.format(texts.label.photoOf, index + 1, photos.length)}
            onPress={() => press(index)}
            role="button"
            testID={testID?.(`gallery-item-${index}`, 'TouchableWithoutFeedback')}
          >
            <HeaderPhoto {...photoProps} photo={item} />
            <LinearGradient colors={SHADE} style={styles.shade} />
          </Pressable>
        ) : (
          <HeaderPhoto {...photoProps} photo={item} />
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  shade: { ...StyleSheet.absoluteFill, opacity: uiConstants.OPACITY_BIGGEST },
});
