import { Image, type ImageSourcePropType } from 'react-native';

type OnSize = (width: number, height: number) => void;

/** The natural size of a picture packaged with the app. In a browser such a picture is its own record. */
export function packagedPictureSize(picture: ImageSourcePropType): { width: number; height: number } {
  return Image.resolveAssetSource ? Image.resolveAssetSource(picture) : (picture as never);
}

/** Tells the natural size of the picture at an address; nothing when it can't be loaded. */
export function queryPictureSize(address: string, onSize: OnSize) {
  Image.getSize(address, onSize, () => {});
}
