/** The colours of the design tokens, and the few tints between them that a landscape needs. */
export const palette = {
  teal: '#00A69B',
  tealDark: '#006263',
  tealDeep: '#003F49',
  tealSoft: '#DAEEE9',
  mint: '#E7FFF4',
  turquoise: '#29D3C5',
  purple: '#74438F',
  lilac: '#DCC8FF',
  blue: '#25549C',
  sky: '#78E7FF',
  yellow: '#FFC000',
  cream: '#FFF8E2',
  magenta: '#AD005D',
  blush: '#FFDAFF',
  ink: '#2E2C42',
  inkSoft: '#585668',
  grey: '#82808E',
  greyLight: '#D5D5D9',
  greyPale: '#F5F5F6',
  white: '#FFFFFF',
};

/** The bright colours of the ready-made drawings, brought into the palette. Fur, feathers and skin keep theirs. */
export const recoloured: Record<string, string> = {
  '#00d26a': '#2FC0A0',
  '#00f397': '#6FD8BE',
  '#44911b': '#1B8F80',
  '#86d72f': '#5CC7A4',
  '#c3ef3c': '#A8E3B8',
  '#008463': '#00756F',
  '#f8312f': '#D8327C',
  '#ca0b4a': '#AD005D',
  '#f92f60': '#C91F6E',
  '#f70a8d': '#D8327C',
  '#00a6ed': '#2CB0DC',
  '#0074ba': '#25549C',
  '#3f5fff': '#3A6BB8',
  '#1345b7': '#25549C',
  '#5092ff': '#5E8FD0',
  '#26eafc': '#78E7FF',
  '#ff822d': '#F39A4A',
};

/** A colour on the way from one to another. */
export const mixed = (from: string, to: string, share: number) =>
  `#${[1, 3, 5]
    .map((at) => [from, to].map((color) => Number.parseInt(color.slice(at, at + 2), 16)))
    .map(([start, end]) =>
      Math.round(start + (end - start) * share)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
