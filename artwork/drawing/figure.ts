import { icons } from '@iconify-json/fluent-emoji-flat';
import { mixed, recoloured } from './palette';
import { at } from './svg';

const BOX = 32;
/** Most drawings leave a free edge of two units around them. */
const EDGE = 2;

/** Parts to leave out, by colour, because they make no sense in a larger picture, such as a lead that nobody holds. */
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

const brightness = (color: string) =>
  [1, 3, 5].reduce(
    (sum, at, index) => sum + Number.parseInt(color.slice(at, at + 2), 16) * [0.3, 0.59, 0.11][index],
    0,
  ) / 255;

/** Replacement colours that show a figure only in tones between two colours. */
export function inTones(name: string, dark: string, light: string): Record<string, string> {
  const colors = icons.icons[name].body.match(/#[\da-f]{6}\b/g) ?? [];
  return Object.fromEntries(colors.map((color) => [color, mixed(dark, light, brightness(color) ** 2.6)]));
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
