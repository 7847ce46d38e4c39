import { Image, type ImageSourcePropType } from 'react-native';

type Size = { width: number; height: number };

/** The natural size of a picture packaged with the app. In a browser the picture is itself a record of it. */
export const packagedPictureSize = (picture: ImageSourcePropType): Size =>
  Image.resolveAssetSource ? Image.resolveAssetSource(picture) : (picture as Size);

/** Tells the natural size of the picture at an address, or that it can't be loaded. */
export function queryPictureSize(
  address: string,
  onSize: (width: number, height: number) => void,
  onFailure = () => {},
) {
  Image.getSize(address, onSize, onFailure);
}
