import { StyleSheet, View } from 'react-native';
import { Title } from '../../../design/Title';
import { Palette, Size } from '../../../design/tokens';
import { AvatarPhoto } from '../../../widgets/AvatarPhoto';
import type { PictureSource } from '../../../widgets/FastImage/FastImage';

/** The distance from one avatar to the next. */
const SPACING = Size.Avatar.Small / 2;

type AvatarPhotoStackProps = {
  /** `null` shows an empty circle. */
  media: readonly (PictureSource | null)[];
  showPlus?: boolean;
};

/** A row of avatars, each of which covers half of the one before. */
export function AvatarPhotoStack({ media, showPlus }: AvatarPhotoStackProps) {
  return (
    <View aria-hidden style={styles.row}>
      {media.map((photo, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may stand twice
        <View key={place} style={[styles.place, { left: place * SPACING }]}>
          {photo ? <AvatarPhoto small border photo={photo} /> : <View style={styles.empty} />}
        </View>
      ))}
      {showPlus && (
        <Title grey style={{ marginLeft: (media.length + 1) * SPACING + Size.Padding.Tiny }}>
          +
        </Title>
      )}
    </View>
  );
}

const { Grey, White } = Palette.Utility;

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', height: Size.Avatar.Small },
  place: { position: 'absolute' },
  empty: {
    width: Size.Avatar.Small,
    height: Size.Avatar.Small,
    borderRadius: Size.Avatar.Small / 2,
    borderWidth: 2,
    borderColor: White.color(),
    backgroundColor: Grey.color(200),
  },
});
