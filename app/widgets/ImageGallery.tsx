import { StatusBar, StyleSheet, View } from 'react-native';
import { actions } from '../actions/actions';
import { AppConfig } from '../config/AppConfig';
import { Palette } from '../design/tokens';
import { uiConstants } from '../design/uiConstants';
import { useAppDispatch } from '../hooks/useAppDispatch';
import { useIsFocused } from '../hooks/useIsFocused';
import { useScene } from '../hooks/useScene';
import type { SceneProps } from '../model/navigation/params';
import type { Media } from '../model/records/common';
import { imageTransformations, pictureAddress } from './FastImage/imageService';
import { ImageViewer } from './ImageViewer';
import type { ViewerImage } from './ImageViewer/ImageViewer';
import { NavigationHeaderView } from './NavigationHeader';

/** A photo that is still being sent is shown from its local data. */
const toViewerImage = ({ publicId = '', description, uploading, source }: Media): ViewerImage => ({
  url:
    uploading && source
      ? `data:image/jpeg;base64,${source}`
      : pictureAddress(publicId, imageTransformations.GALLERY.name),
  description,
});

/** Photos on the full screen. */
export function ImageGallery({ params }: SceneProps<'ImageGallery'>) {
  const testID = useScene('ImageGallery');
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { media, index, placeholderImage } = params;
  return (
    <View style={styles.container} testID={testID()}>
      {isFocused && (
        <StatusBar animated barStyle="light-content" hidden={false} translucent={AppConfig.isAndroid} />
      )}
      <NavigationHeaderView white borderOpacity={0} style={styles.header} />
      <View style={styles.viewer}>
        <ImageViewer
          imageUrls={media.map(toViewerImage)}
          index={index}
          onSwipeDown={() => dispatch(actions.app.navigation.back())}
          placeholderImage={placeholderImage}
        />
      </View>
    </View>
  );
}

export const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: Palette.Utility.Black.color() },
  header: { backgroundColor: uiConstants.TRANSPARENT },
  viewer: { position: 'absolute', ...AppConfig.window },
});
