import type { FastifyInstance } from 'fastify';
import { notFound } from './refusal';

/** Width and height that each named transformation of the image service gives. */
const TRANSFORMATIONS: Record<string, readonly [number, number]> = {
  t_golden_ratio_big: [750, 463],
  t_golden_ratio: [448, 276],
  t_golden_ratio_small: [220, 135],
  t_film_ratio_big: [600, 400],
  t_square_bigger: [512, 512],
  t_square_big: [256, 256],
  t_square: [192, 192],
  t_square_small: [96, 96],
};
const ORIGINAL = [1200, 800] as const;

const hash = (text: string) => [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) >>> 0, 7);

const drawing = (id: string, [width, height]: readonly [number, number]) => {
  const hue = hash(id) % 360;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 100 60" preserveAspectRatio="xMidYMid slice"><rect width="100" height="60" fill="hsl(${hue} 60% 82%)"/><circle cx="${20 + (hue % 60)}" cy="16" r="7" fill="hsl(${(hue + 40) % 360} 90% 92%)"/><path d="M0 45Q30 25 55 42T100 36V60H0Z" fill="hsl(${(hue + 120) % 360} 35% 55%)"/></svg>`;
};

/** The image service: `/image/upload/[<transformation>,f_auto/]remote_media/<id>`. */
export const servePictures = (server: FastifyInstance) => {
  server.get('/image/upload/*', (request, reply) => {
    const path = decodeURIComponent(request.url.slice('/image/upload/'.length).split('?')[0] ?? '');
    const [, names = '', id = ''] = /^(?:([^/]+)\/)?remote_media\/(.+)$/.exec(path) ?? [];
    if (!id || id.includes('missing')) throw notFound();
    const size = names.split(',').map((name) => TRANSFORMATIONS[name]);
    return reply
      .header('cache-control', 'public, max-age=3600')
      .type('image/svg+xml')
      .send(drawing(id, size.find(Boolean) ?? ORIGINAL));
  });
};
