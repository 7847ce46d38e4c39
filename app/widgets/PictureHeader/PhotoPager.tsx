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

/** Photos that open when pressed are shaded a little more, since more buttons stand over them. */
export function PhotoPager({ photos, onPress, testID, ...look }: Props) {
  const press = useGuardedPress(onPress);
  return (
    <Carousel
      data={photos}
      label={texts.label.photos}
      pageWidth={look.imageWidth}
      windowSize={3}
      renderItem={({ item, index }) =>
        onPress ? (
          <Pressable
            aria-label={texts.format(texts.label.photoOf, index + 1, photos.length)}
            onPress={() => press(index)}
            role="button"
            testID={testID?.(`gallery-item-${index}`, 'TouchableWithoutFeedback')}
          >
            <HeaderPhoto {...look} photo={item} />
            <LinearGradient colors={SHADE} style={styles.shade} />
          </Pressable>
        ) : (
          <HeaderPhoto {...look} photo={item} />
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  shade: { ...StyleSheet.absoluteFill, opacity: uiConstants.OPACITY_BIGGEST },
});
