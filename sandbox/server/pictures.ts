import type { FastifyInstance } from 'fastify';
import { photo } from '../../artwork/photos';
import { entry } from '../marketplace/entry';
import type { Marketplace } from '../marketplace/marketplace';
import { pictureOf } from '../marketplace/photos';
import { notFound } from './errorReply';

type Size = readonly [width: number, height: number];

/** The width and height of each named transformation of the image service. */
const TRANSFORMATIONS: Record<string, Size> = {
  t_golden_ratio_big: [750, 463],
  t_golden_ratio: [448, 276],
  t_golden_ratio_small: [220, 135],
  t_film_ratio_big: [600, 400],
  t_square_bigger: [512, 512],
  t_square_big: [256, 256],
  t_square: [192, 192],
  t_square_small: [96, 96],
};

const sizeIn = (transformations: string): Size | undefined =>
  transformations
    .split(',')
    .map((name) => entry(TRANSFORMATIONS, name))
    .find(Boolean);

/** Loaded only with the first photo that needs it, because most tests don't. */
const loadSharp = async () => (await import('sharp')).default;

const uploadedPhoto = async (content: Buffer, size: Size | undefined): Promise<Buffer> => {
  const sharp = await loadSharp();
  try {
    const picture = sharp(content).rotate();
    if (size) picture.resize(size[0], size[1], { fit: 'cover' });
    return await picture.jpeg().toBuffer();
  } catch {
    // The upload of a member may not be an image.
    throw notFound();
  }
};

/** Serves images at `/image/upload/[<transformation>,f_auto/]remote_media/<public id>`. */
export const servePictures = (server: FastifyInstance, state: { marketplace: Marketplace }) => {
  server.get('/image/upload/*', async (request, reply) => {
    const path = decodeURIComponent(request.url.slice('/image/upload/'.length).split('?')[0] ?? '');
    const [, transformations = '', publicId = ''] = /^(?:([^/]+)\/)?remote_media\/(.+)$/.exec(path) ?? [];
    const size = sizeIn(transformations);

    const upload = state.marketplace.uploads.all().find((sent) => sent.publicId === publicId);
    if (upload) return reply.type('image/jpeg').send(await uploadedPhoto(upload.content, size));

    const picture = pictureOf(publicId);
    if (!picture) throw notFound();
    reply.headers({ 'cache-control': 'public, max-age=3600', vary: 'accept' });
    const [width, height] = size ?? [picture.width, picture.height];
    const drawing = photo(picture, width, height);
    // Browsers can render SVG. Phones need a bitmap.
    if (request.headers.accept?.includes('image/svg+xml')) return reply.type('image/svg+xml').send(drawing);
    const sharp = await loadSharp();
    return reply.type('image/jpeg').send(await sharp(Buffer.from(drawing)).jpeg().toBuffer());
  });
};
