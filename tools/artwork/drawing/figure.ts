import { icons } from '@iconify-json/fluent-emoji-flat';
import { recoloured } from './palette';
import { at } from './svg';

const BOX = 32;
/** Most drawings leave a free edge of two units around them. */
const EDGE = 2;

/** Parts that make no sense outside their own little picture, by colour: a lead that nobody holds, a moon by day. */
const leftOut: Record<string, string> = { 'service-dog': '#00a6ed', tent: '#ffb02e' };

type Look = { flip?: boolean; turn?: number; colors?: Record<string, string> };

/** The shapes of one ready-made drawing, in a square of 32. */
export function figureShapes(name: string, colors: Record<string, string> = {}): string {
  const icon = icons.icons[name] ?? icons.icons[icons.aliases?.[name]?.parent ?? ''];
  if (!icon) {
    throw new Error(`No drawing is called "${name}".`);
  }
  return icon.body
    .replace(/#[\da-f]{6}\b/g, (color) =>
      color === leftOut[name] ? 'none' : (colors[color] ?? recoloured[color] ?? color),
    )
    .replace(/(id="|url\(#|href="#)/g, `$1${name}-`);
}

/** A figure that stands with its feet on (x, y). */
export function stand(name: string, x: number, y: number, size: number, { flip, turn, colors }: Look = {}) {
  const scale = size / BOX;
  const shapes = `<g transform="translate(${-BOX / 2} ${EDGE - BOX})">${figureShapes(name, colors)}</g>`;
  return at(x, y, shapes, { scale, flip, turn });
}

/** A figure around the middle (x, y). */
export function hang(name: string, x: number, y: number, size: number, { flip, turn, colors }: Look = {}) {
  const scale = size / BOX;
  const shapes = `<g transform="translate(${-BOX / 2} ${-BOX / 2})">${figureShapes(name, colors)}</g>`;
  return at(x, y, shapes, { scale, flip, turn });
}
