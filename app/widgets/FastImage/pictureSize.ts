import { Image, type ImageSourcePropType } from 'react-native';

type Size = { width: number; height: number };

/** The natural size of a picture packaged with the app. In a browser the imported picture is an object with that size. */
export const packagedPictureSize = (picture: ImageSourcePropType): Size =>
  Image.resolveAssetSource ? Image.resolveAssetSource(picture) : (picture as Size);

/** Loads the natural size of the picture at a URL. */
export function queryPictureSize(
  address: string,
  onSize: (width: number, height: number) => void,
  onFailure = () => {},
) {
  Image.getSize(address, onSize, onFailure);
}
