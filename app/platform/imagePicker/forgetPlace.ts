/** What a JPEG's parts begin with. Those of `NOTES` tell where and when it was taken, the last one is the picture. */
const PART = 0xff;
const NOTES = 0xe1;
const PICTURE = 0xda;

/**
 * Android's camera notes where a photo was taken, and the picker copies that into the one that it hands over: an owner's
 * would tell everybody the way to their home. The picture is upright by then, so that nothing is lost with the rest.
 */
export async function forgetPlace(address: string) {
  const { File } = await import('expo-file-system');
  const photo = new File(address).open();
  try {
    for (let start = 2; ; ) {
      photo.offset = start;
      const [first, kind, high, low] = await photo.readBytes(4);
      if (first !== PART || kind === PICTURE) return;
      const length = high * 256 + low;
      if (kind === NOTES) await photo.writeBytes(new Uint8Array(length - 2));
      start += 2 + length;
    }
  } finally {
    photo.close();
  }
}
