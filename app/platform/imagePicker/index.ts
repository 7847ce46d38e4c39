import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker';
import { Platform } from 'react-native';
import type { ImagePicker, ImagePickerOptions, PickerResult } from './types';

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
      // Otherwise an iPhone hands over its HEIC original, whatever the quality.
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
    });
    if (result.canceled) return {};
    if (Platform.OS === 'android') {
      const { stripExif } = await import('./stripExif');
      // Only what it names an image is a copy of its own.
      for (const { uri, type } of result.assets) if (type === 'image') await stripExif(uri);
    }
    return {
      assets: result.assets.map(({ uri, fileName, fileSize, width, height }) => ({
        uri,
        fileName: fileName ?? undefined,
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
 * Serves phones and browsers alike: there a file is chosen. Safari asks for one only while it hears the press, so the library is
 * not loaded then.
 */
export const imagePicker: ImagePicker = {
  openLibrary: (options) => pick('launchImageLibraryAsync', options),
  openCamera: (options) => pick('launchCameraAsync', options),
};
