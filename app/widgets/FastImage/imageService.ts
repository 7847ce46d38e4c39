import { AppConfig } from '../../config/AppConfig';

/** A named transformation of the image service, and the size of its result in pixels. */
export type ImageTransformation = { name: string; width?: number; height?: number };

const GOLDEN_RATIO = 1.618;
const golden = (name: string, width: number) => ({ name, width, height: Math.floor(width / GOLDEN_RATIO) });
const square = (name: string, size: number) => ({ name, width: size, height: size });

export const imageTransformations = {
  /** The picture as it is stored. */
  ORIGINAL: { name: '' },
  GOLDEN_BIG: golden('t_golden_ratio_big', 750),
  GOLDEN: golden('t_golden_ratio', 448),
  GOLDEN_SMALL: golden('t_golden_ratio_small', 220),
  FILM_BIG: { name: 't_film_ratio_big', width: 600, height: 400 },
  SQUARE_BIGGER: square('t_square_bigger', 512),
  SQUARE_BIG: square('t_square_big', 256),
  SQUARE: square('t_square', 192),
  SQUARE_SMALL: square('t_square_small', 96),
  GALLERY: { name: 't_gallery' },
} satisfies Record<string, ImageTransformation>;

/** The URL of a stored picture. `f_auto` lets the service choose the best format for the client. */
export function getCloudinaryUrl(id: string, transformation?: string): string {
  const { useCloudinary, cloudinaryUrl, siteUrl } = AppConfig.environment;
  if (!useCloudinary) {
    return `${siteUrl}/static/upload/${id}`;
  }
  const variant = transformation ? `${transformation},f_auto/` : '';
  const folder = id.includes('remote_media') ? '' : 'remote_media/';
  return `${cloudinaryUrl}${variant}${folder}${id}`;
}

/** PNG and HEIC pictures are requested as JPEG, which every phone can show. */
const asJpeg = (id: string) => id.replace(/\.(png|heic|heif)$/, '.jpg');

/**
 * The URL for the `publicId` of a media record, which may itself be a full URL. `http:` becomes `https:`, because phones block
 * `http:` in release builds. With a sandbox it stays, because that has no `https:`.
 */
export function pictureAddress(publicId: string, transformation?: string): string {
  if (!publicId.startsWith('http')) return getCloudinaryUrl(asJpeg(publicId), transformation);
  return AppConfig.environment.siteUrl.startsWith('https:') ? publicId.replace(/^http:/, 'https:') : publicId;
}
