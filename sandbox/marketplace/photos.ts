import { photoKinds, type Subject } from '../../artwork/photos';

const folderOf = (kind: string) => kind.replace(' ', '-');

/**
 * The public id of a drawn photo describes its content, as in "media/cat/7.jpg" or "media/kitchen/7_beach_grey-cat.jpg". It
 * can include a size: "media/room/7-2000x1000.jpg".
 */
export const publicIdOf = ({ kind, seed, details = [] }: Subject, ending = '.jpg'): string =>
  `media/${folderOf(kind)}/${[seed, ...details].join('_')}${ending}`;

export const pictureOf = (
  publicId: string,
): (Required<Subject> & { width: number; height: number }) | undefined => {
  const [, folder = '', name = '', width, height] =
    /^media\/([a-z-]+)\/([\w-]+?)(?:-([1-9]\d{1,3})x([1-9]\d{1,3}))?\.\w+$/.exec(publicId) ?? [];
  const kind = photoKinds.find((known) => folderOf(known) === folder);
  if (!kind) return undefined;
  const [seed, ...details] = name.split('_');
  const [usualWidth, usualHeight] = ['person', 'woman', 'man', 'couple'].includes(kind)
    ? [800, 800]
    : [1200, 800];
  return { kind, seed, details, width: Number(width ?? usualWidth), height: Number(height ?? usualHeight) };
};
