import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker';
import { Platform } from 'react-native';
import type { ImagePicker, ImagePickerOptions, PickerResult } from './types';

/** On Android, photos other than PNGs were converted to JPEG, but have the name of the original, such as "photo.heic". */
const correctExtension = (name: string) =>
  Platform.OS === 'android' ? name.replace(/\.(?!jpe?g$|png$)\w+$/i, '.jpeg') : name;

async function pick(
  source: 'launchImageLibraryAsync' | 'launchCameraAsync',
  { quality }: ImagePickerOptions,
): Promise<PickerResult> {
  try {
    if (source === 'launchCameraAsync') {
      const { granted } = await requestCameraPermissionsAsync();
      if (!granted) return { errorCode: 'permission', errorMessage: 'The camera may not be used' };
    }
    const launch = source === 'launchCameraAsync' ? launchCameraAsync : launchImageLibraryAsync;
    const result = await launch({
      mediaTypes: ['images'],
      quality,
      // Otherwise an iPhone returns the HEIC original, and ignores `quality`.
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
    });
    if (result.canceled) return {};
    if (Platform.OS === 'android') {
      const { stripExif } = await import('./stripExif');
      // If the picker can't tell a file's type, it returns the original instead of a copy, and the original must not be
      // changed.
      for (const { uri, type } of result.assets) if (type === 'image') await stripExif(uri);
    }
    return {
      assets: result.assets.map(({ uri, fileName, fileSize, width, height }) => ({
        uri,
        fileName: fileName ? correctExtension(fileName) : undefined,
        fileSize,
        width,
        height,
      })),
    };
  } catch (error) {
    const { code = 'others', message = String(error) } = error as { code?: string; message?: string };
    return { errorCode: code, errorMessage: message };
  }
}

/**
 * For phones and browsers. In a browser it opens the file dialog. Safari allows that only during a user gesture, so the
 * library is imported above instead of being loaded at the press.
 */
export const imagePicker: ImagePicker = {
  openLibrary: (options) => pick('launchImageLibraryAsync', options),
  openCamera: (options) => pick('launchCameraAsync', options),
};
