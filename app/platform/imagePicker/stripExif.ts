/** What a JPEG's parts begin with. Those of `NOTES` tell where and when it was taken, the last one is the picture. */
const MARKER_PREFIX = 0xff;
const EXIF_SEGMENT = 0xe1;
const IMAGE_DATA = 0xda;

/**
 * Android's camera notes where a photo was taken, and the picker copies that into the one that it hands over: an owner's
 * would tell everybody the way to their home. The picture is upright by then, so that nothing is lost with the rest.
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
