import { mixed, palette } from './palette';
import { disc, line, rect, shape } from './svg';

/** All clothes fit shoulders that are 300 wide, and a neck that ends 92 above the origin. */

export const cloths = {
  teal: palette.teal,
  pine: '#2B7F74',
  purple: palette.purple,
  magenta: '#B8266F',
  pink: '#E08BB4',
  blue: '#3A67AE',
  azure: '#6C9FD6',
  mustard: '#E3A721',
  rust: '#CC6B43',
  cream: '#F4E6CC',
  ink: '#454259',
} as const;

export type Cloth = keyof typeof cloths;

interface Dye {
  main: string;
  dark: string;
  light: string;
}

const SHOULDERS = 'M-146 900V-6C-146 -58 -104 -80 -52 -92H52C104 -80 146 -58 146 -6V900Z';

/** The side away from the light. */
const shade = shape('M62 -90C108 -78 146 -58 146 -6V900H104V-10Q100 -60 62 -90Z', palette.ink, 0.1);

const arms = (dark: string) => line('M-104 60V0Q-104 -10 -100 -18M104 60V0Q104 -10 100 -18', dark, 4, 0.55);

const plain = ({ main, dark }: Dye, neck = '') => shape(SHOULDERS, main) + neck + shade + arms(dark);

const neckline = (skinShade: string) => shape('M-44 -94Q0 -40 44 -94Z', skinShade);

const buttons = (color: string) => [-14, 14, 42].map((y) => disc(0, y, 4, color)).join('');

export const garments = {
  tee: (dye, skin) => plain(dye, neckline(skin) + line('M-47 -92Q0 -34 47 -92', dye.dark, 7)),
  blouse: (dye, skin) =>
    plain(
      dye,
      neckline(skin) +
        shape(
          'M0 -58C-22 -54 -46 -72 -50 -95L-72 -88C-74 -50 -34 -26 0 -42C34 -26 74 -50 72 -88L50 -95C46 -72 22 -54 0 -58Z',
          dye.light,
        ),
    ) + buttons(dye.light),
  shirt: (dye, skin) =>
    plain(dye, shape('M-42 -94L0 -46L42 -94Z', skin) + line('M0 -44V60', dye.dark, 3, 0.6)) +
    shape('M-42 -98L0 -46L-30 -14L-66 -84ZM42 -98L0 -46L30 -14L66 -84Z', dye.light) +
    buttons(dye.light),
  jumper: (dye) =>
    plain(dye, '') +
    rect(-48, -114, 96, 36, dye.light, 16) +
    line('M-28 -106V-88M-10 -106V-86M10 -106V-86M28 -106V-88', dye.dark, 3.5, 0.4),
  stripes: (dye, skin) =>
    shape(SHOULDERS, '#FBF6EC') +
    `<clipPath id="shoulders"><path d="${SHOULDERS}"/></clipPath><g clip-path="url(#shoulders)">${[-54, -24, 6, 36, 66].map((y) => rect(-150, y, 300, 12, dye.main)).join('')}</g>` +
    neckline(skin) +
    line('M-47 -92Q0 -34 47 -92', dye.main, 7) +
    shade +
    arms(dye.dark),
  dungarees: (dye, skin) =>
    plain({ ...dye, main: '#FBF6EC' }, neckline(skin) + line('M-47 -92Q0 -34 47 -92', '#E5DCCB', 6)) +
    shape('M-66 -88L-44 -93L-32 -16H32L44 -93L66 -88L58 0V900H-58V0Z', dye.main) +
    rect(-22, 6, 44, 60, dye.dark, 6, 0.35) +
    disc(-44, -8, 6, palette.yellow) +
    disc(44, -8, 6, palette.yellow),
  blazer: (dye, skin) =>
    plain(dye, shape('M-48 -94L0 40L48 -94Z', '#FFF9EE') + shape('M-36 -95Q0 -56 36 -95Z', skin)) +
    shape('M-46 -97L0 44L-34 8L-44 -22H-66L-74 -86ZM46 -97L0 44L34 8L44 -22H66L74 -86Z', dye.dark),
  cardigan: (dye, skin) =>
    plain(dye, shape('M-52 -93L0 26L52 -93Z', '#FFF3DC') + shape('M-40 -95Q0 -48 40 -95Z', skin)) +
    line('M-52 -92L0 26V60M52 -92L0 26', dye.light, 9) +
    [40].map((y) => disc(0, y, 5, dye.dark)).join(''),
  hoodie: (dye, skin) =>
    plain(dye, neckline(skin)) +
    shape(
      'M-50 -98C-86 -92 -92 -60 -62 -44Q-30 -26 0 -34Q30 -26 62 -44C92 -60 86 -92 50 -98Q30 -50 0 -50T-50 -98Z',
      dye.light,
    ) +
    line('M-18 -36V6M18 -36V0', '#FFFFFF', 5),
  scarf: (dye) =>
    plain({ ...dye, main: palette.ink, dark: '#1D1B30' }, '') +
    shape('M18 -74L62 -66L54 50H8Z', dye.dark) +
    rect(-66, -116, 132, 52, dye.main, 25) +
    line('M-44 -92Q0 -78 44 -92', dye.dark, 4, 0.6) +
    line('M14 28H56M12 40H55', dye.light, 4),
} satisfies Record<string, (dye: Dye, skinShade: string) => string>;

export type Garment = keyof typeof garments;

export const dress = (garment: Garment, cloth: Cloth, skinShade: string) => {
  const main = cloths[cloth];
  return garments[garment](
    { main, dark: mixed(main, palette.ink, 0.22), light: mixed(main, '#FFFFFF', 0.34) },
    skinShade,
  );
};
