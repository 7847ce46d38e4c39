/**
 * Small helpers that the drawings are built from: typed access to the keys of a table, repetition,
 * and functions that turn numbers and colours into SVG elements. Each element is a plain string,
 * so drawings are put together by joining, nested with `at` and finally wrapped by `picture`.
 */
export const keysOf = <Table extends object>(table: Table) => Object.keys(table) as (keyof Table & string)[];

/**
 * `Object.hasOwn` keeps inherited names such as `toString` from counting as keys.
 */
export const isIn =
  <Table extends object>(table: Table) =>
  (word: string): word is keyof Table & string =>
    Object.hasOwn(table, word);

/**
 * `to` is left out: 299 to 345 in steps of 14 gives 299, 313, 327 and 341. An end at or before the
 * start gives an empty string. `step` must not be zero.
 */
export const repeat = (
  from: number,
  to: number,
  step: number,
  draw: (value: number, nth: number) => string,
) => Array.from({ length: Math.ceil((to - from) / step) }, (_, nth) => draw(from + nth * step, nth)).join('');

const round = (value: number) => Math.round(value * 100) / 100;

/**
 * SVG applies the list from right to left: content is scaled or mirrored around its own origin,
 * then turned, then moved. It should therefore be drawn around 0, 0.
 */
export function at(x: number, y: number, content: string, { scale = 1, flip = false, turn = 0 } = {}) {
  const turned = turn ? ` rotate(${round(turn)})` : '';
  const scaled = scale !== 1 || flip ? ` scale(${round(flip ? -scale : scale)} ${round(scale)})` : '';
  return `<g transform="translate(${round(x)} ${round(y)})${turned}${scaled}">${content}</g>`;
}

export const rect = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  radius = 0,
  opacity = 1,
) =>
  `<rect x="${round(x)}" y="${round(y)}" width="${round(width)}" height="${round(height)}" rx="${radius}" fill="${fill}" opacity="${opacity}"/>`;

export const disc = (x: number, y: number, radius: number, fill: string, opacity = 1) =>
  `<circle cx="${round(x)}" cy="${round(y)}" r="${round(radius)}" fill="${fill}" opacity="${opacity}"/>`;

export const oval = (x: number, y: number, rx: number, ry: number, fill: string, opacity = 1) =>
  `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(rx)}" ry="${round(ry)}" fill="${fill}" opacity="${opacity}"/>`;

/**
 * Unlike the numbers given to `rect` or `disc`, those inside a path are not rounded.
 */
export const shape = (path: string, fill: string, opacity = 1) =>
  `<path d="${path}" fill="${fill}" opacity="${opacity}"/>`;

export const line = (path: string, stroke: string, width: number, opacity = 1, dashes = 'none') =>
  `<path d="${path}" fill="none" stroke-dasharray="${dashes}" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" opacity="${opacity}"/>`;

/** An SVG image of any size. The whole frame is always visible, and the drawing beyond it fills the rest. */
export const picture = (
  frame: { width: number; height: number },
  width: number,
  height: number,
  content: string,
) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${frame.width} ${frame.height}" preserveAspectRatio="xMidYMid meet">${content}</svg>`;
