import type { PhotoKind } from '../../artwork/photos';

const KINDS: readonly PhotoKind[] = [
  'person',
  'room',
  'countryside',
  'city',
  'beach',
  'mountain',
  'dog',
  'cat',
  'reptile',
  'horse',
  'fish',
  'bird',
  'poultry',
  'farm animal',
  'small pet',
];

interface Picture {
  kind: PhotoKind;
  seed: string;
  width: number;
  height: number;
}

/** The public id of a drawn photo says what is on it: "media/cat/2041-1.jpg", "media/room/7-2000x1000.jpg". */
export const publicIdOf = (kind: PhotoKind, seed: string, ending = '.jpg'): string =>
  `media/${kind.replace(' ', '-')}/${seed}${ending}`;

export const pictureOf = (publicId: string): Picture | undefined => {
  const [, folder = '', seed = '', width, height] =
    /^media\/([a-z-]+)\/([\w-]+?)(?:-([1-9]\d{1,3})x([1-9]\d{1,3}))?\.\w+$/.exec(publicId) ?? [];
  const kind = KINDS.find((known) => known.replace(' ', '-') === folder);
  if (!kind) return undefined;
  const [usualWidth, usualHeight] = kind === 'person' ? [800, 800] : [1200, 800];
  return { kind, seed, width: Number(width ?? usualWidth), height: Number(height ?? usualHeight) };
};
