/**
 * The segments of a JPEG begin with `MARKER_PREFIX` and a byte for their type. Those of the type `EXIF_SEGMENT` hold
 * metadata, such as where and when the photo was taken.
 */
const MARKER_PREFIX = 0xff;
const EXIF_SEGMENT = 0xe1;
const IMAGE_DATA = 0xda;

/**
 * Overwrites the metadata of a JPEG with zeros. On Android, the picked copy still says where the photo was taken, which
 * would reveal an owner's address. The copy is already upright, so the orientation in the metadata isn't needed.
 */
export async function stripExif(address: string) {
  const { File } = await import('expo-file-system');
  const photo = new File(address).open();
  try {
    for (let start = 2; ; ) {
      photo.offset = start;
      const [first, marker, high, low] = await photo.readBytes(4);
      if (first !== MARKER_PREFIX || marker === IMAGE_DATA) return;
      const length = high * 256 + low;
      if (marker === EXIF_SEGMENT) await photo.writeBytes(new Uint8Array(length - 2));
      start += 2 + length;
    }
  } finally {
    photo.close();
  }
}
