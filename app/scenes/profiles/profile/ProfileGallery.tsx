/*
 * Shows a sitter's pictures as a small mosaic with a button below it. Avatar and photos are joined
 * into one list, and the mosaic rows, the button's count and the viewer all use positions in that
 * list.
 */
import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { Button } from '../../../design/Button';
import { Row } from '../../../design/Row';
import { Palette, Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import type { Profile } from '../../../model/records/profiles';
import { images } from '../../../texts/assets';
import { texts } from '../../../texts/texts';
import { PhotoMosaicRow } from '../../../widgets/PhotoMosaic';

type Props = Pick<Profile, 'sitterAvatarPhoto' | 'photos'>;

/** The avatar and the first three photos as a mosaic. The image viewer that they open has all photos. */
export function ProfileGallery({ sitterAvatarPhoto: avatar, ...profile }: Props) {
  const dispatch = useAppDispatch();
  const photos = profile.photos ?? [];
  // The avatar comes first and shifts the photos by one: `photos[0]` is item 1 with an avatar and
  // item 0 without.
  const media = avatar ? [avatar, ...photos] : photos;
  if (media.length === 0) return null;

  function open(index: number) {
    const params = { index, media, placeholderImage: images.placeholderProfile };
    dispatch(actions.app.navigation.modal({ scene: 'ImageGallery', params }));
  }

  const row = { photos: media, onItemPress: open };
  // One photo beside the avatar makes a pair, two or more a row of items 0 to 2. A third photo
  // adds the wide row, which starts at 3 after an avatar and at 2 otherwise, the same photo in
  // both cases.
  return (
    <View style={styles.mosaic}>
      {avatar && photos.length > 0 && (
        <PhotoMosaicRow {...row} layout={photos.length === 1 ? 'pair' : 'bigRight'} start={0} />
      )}
      {photos.length > 2 && <PhotoMosaicRow {...row} layout="full" start={avatar ? 3 : 2} />}
      <Row style={styles.viewAll}>
        <Button
          bigger
          square
          whiteOff
          greyText
          text={texts.format(texts.button.viewAllImages, media.length)}
          onPress={() => open(0)}
        />
      </Row>
    </View>
  );
}

const GAP = Size.Padding.Small;

const styles = StyleSheet.create({
  mosaic: {
    paddingTop: GAP,
    paddingHorizontal: GAP,
    gap: GAP,
    backgroundColor: Palette.Utility.Grey.color(100),
  },
  /** The button is high enough to need no gap above it. */
  viewAll: { marginTop: -GAP },
});
