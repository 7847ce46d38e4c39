import { Platform } from 'react-native';
import sharp, { type Sharp } from 'sharp';
import { imagePicker } from '.';

/** The photo that the picker has written. The mocked file system reads and changes it. */
let mockPhoto: Buffer;
let mockName: string;
/** Makes `readBytes` and `writeBytes` asynchronous, as they are from Expo SDK 58 on. */
const mockDelay = () => new Promise(setImmediate);
jest.mock('expo-image-picker', () => ({
  UIImagePickerPreferredAssetRepresentationMode: {},
  requestCameraPermissionsAsync: async () => ({ granted: true }),
  launchCameraAsync: async () => ({
    assets: [{ uri: 'file:///cache/photo.jpeg', type: 'image', fileName: mockName }],
  }),
}));
jest.mock('expo-file-system', () => ({
  File: class {
    open = () => ({
      offset: 0,
      async readBytes(length: number) {
        await mockDelay();
        this.offset += length;
        return mockPhoto.subarray(this.offset - length, this.offset);
      },
      async writeBytes(bytes: Uint8Array) {
        await mockDelay();
        mockPhoto.set(bytes, this.offset);
      },
      close: () => undefined,
    });
  },
}));

afterEach(() => jest.restoreAllMocks());

const exif = { IFD0: { Model: 'Pixel' }, IFD3: { GPSLatitude: '51/1 30/1 0/1', GPSLatitudeRef: 'N' } };
const picture = sharp({ create: { width: 60, height: 40, channels: 3, background: 'teal' } });
const take = async (photo: Sharp) => {
  mockPhoto = await photo.toBuffer();
  const taken = Buffer.from(mockPhoto);
  expect((await imagePicker.openCamera({ quality: 0.3 })).assets).toHaveLength(1);
  return taken;
};

test('on Android, a photo loses its metadata with the location, and looks the same', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const taken = await take(picture.clone().withIccProfile('srgb').withExif(exif).withXmp('<place/>').jpeg());
  expect(await sharp(taken).metadata()).toMatchObject({ exif: expect.anything(), xmp: expect.anything() });
  expect(await sharp(mockPhoto).metadata()).toMatchObject({ icc: expect.anything(), width: 60 });
  expect(await sharp(mockPhoto).metadata()).not.toHaveProperty('exif');
  expect(mockPhoto.includes('place')).toBe(false);
  expect(await sharp(mockPhoto).raw().toBuffer()).toEqual(await sharp(taken).raw().toBuffer());

  expect(await take(picture.clone().png())).toEqual(mockPhoto);
});

test.each([
  ['android', 'Cat 10.15.heic', 'Cat 10.15.jpeg'],
  ['android', 'cat.png', 'cat.png'],
  ['android', 'cat', 'cat'],
  ['ios', 'cat.gif', 'cat.gif'],
] as const)('on %s, the photo %s is named %s', async (system, original, fileName) => {
  jest.replaceProperty(Platform, 'OS', system);
  mockPhoto = await picture.clone().png().toBuffer();
  mockName = original;
  expect((await imagePicker.openCamera({ quality: 0.3 })).assets?.[0].fileName).toBe(fileName);
});

test('on an iPhone, a photo keeps its metadata: it holds the orientation, but no location', async () => {
  expect(await take(picture.clone().withExif(exif).jpeg())).toEqual(mockPhoto);
});
