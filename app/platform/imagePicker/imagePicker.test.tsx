import { Platform } from 'react-native';
import sharp, { type Sharp } from 'sharp';
import { imagePicker } from '.';

/** What the picker has written, as the file system reads and changes it. */
let mockPhoto: Buffer;
/** From Expo SDK 58 on, reading and writing take their time. */
const mockLater = () => new Promise(setImmediate);
jest.mock('expo-image-picker', () => ({
  UIImagePickerPreferredAssetRepresentationMode: {},
  requestCameraPermissionsAsync: async () => ({ granted: true }),
  launchCameraAsync: async () => ({ assets: [{ uri: 'file:///cache/photo.jpeg', type: 'image' }] }),
}));
jest.mock('expo-file-system', () => ({
  File: class {
    open = () => ({
      offset: 0,
      async readBytes(length: number) {
        await mockLater();
        this.offset += length;
        return mockPhoto.subarray(this.offset - length, this.offset);
      },
      async writeBytes(bytes: Uint8Array) {
        await mockLater();
        mockPhoto.set(bytes, this.offset);
      },
      close: () => undefined,
    });
  },
}));

afterEach(() => jest.restoreAllMocks());

const notes = { IFD0: { Model: 'Pixel' }, IFD3: { GPSLatitude: '51/1 30/1 0/1', GPSLatitudeRef: 'N' } };
const picture = sharp({ create: { width: 60, height: 40, channels: 3, background: 'teal' } });
const take = async (photo: Sharp) => {
  mockPhoto = await photo.toBuffer();
  const taken = Buffer.from(mockPhoto);
  expect((await imagePicker.openCamera({ quality: 0.3 })).assets).toHaveLength(1);
  return taken;
};

test('a photo that Android’s camera has taken no longer tells where, and looks the same', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const taken = await take(picture.clone().withIccProfile('srgb').withExif(notes).withXmp('<place/>').jpeg());
  expect(await sharp(taken).metadata()).toMatchObject({ exif: expect.anything(), xmp: expect.anything() });
  expect(await sharp(mockPhoto).metadata()).toMatchObject({ icc: expect.anything(), width: 60 });
  expect(await sharp(mockPhoto).metadata()).not.toHaveProperty('exif');
  expect(mockPhoto.includes('place')).toBe(false);
  expect(await sharp(mockPhoto).raw().toBuffer()).toEqual(await sharp(taken).raw().toBuffer());

  expect(await take(picture.clone().png())).toEqual(mockPhoto);
});

test('an iPhone’s stays as it is: it has forgotten the place, and says in the same part which side is up', async () => {
  expect(await take(picture.clone().withExif(notes).jpeg())).toEqual(mockPhoto);
});
