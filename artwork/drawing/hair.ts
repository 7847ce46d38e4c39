/*
 * Draws hair, hats and scarves as strings of SVG shapes, in the square of 32 that also holds the
 * face. One hair colour and one cloth colour become a set of tones, and the chosen hairdo turns
 * these into a layer behind the head and a layer before it. SVG paints in the order of the string,
 * so later shapes cover earlier ones. Nothing here is random or remembered: the same tones give
 * the same drawing. Some hair leaves the square, such as long hair that falls to y 38.
 */
import { mixed, palette } from './palette';
import { at, disc, line, oval, rect, shape } from './svg';

/** Hair is drawn around the heads of `heads.ts`, in their square of 32; the light comes from the left. */

export const hairColors = {
  black: '#2C262B',
  dark: '#4A3330',
  brown: '#744B38',
  chestnut: '#98573A',
  auburn: '#B0492F',
  ginger: '#DC7A35',
  honey: '#D4A04F',
  blonde: '#EFCB78',
  grey: '#9A98A4',
  silver: '#CDCBD6',
  white: '#F3F0F6',
} as const;

export type HairColor = keyof typeof hairColors;

interface Tones {
  main: string;
  /** The colour of the hair behind the head. */
  dark: string;
  light: string;
  /** The colour of hats, scarves and ribbons. */
  cloth: string;
}

export interface Hairdo {
  /**
   * Left out when nothing shows behind the head; headParts then uses an empty string.
   */
  behind?: string;
  before: string;
  /**
   * When true, headParts paints the ear colour of the face as none, so that no ears stick out
   * through the hair.
   */
  hidesEars?: boolean;
}

/**
 * Only the hair colour is darkened and lightened. The cloth passes through unchanged, and hats mix
 * their own shades from it.
 */
export const tonesOf = (color: string, cloth: string): Tones => ({
  cloth,
  main: color,
  dark: mixed(color, '#2E1F33', 0.24),
  light: mixed(color, '#FFFFFF', 0.26),
});

/**
 * The second copy is mirrored and moved by 32, so that x becomes 32 - x: an edge at 2.6 appears
 * again at 29.4. Halves that meet on top reach a little past the middle, to 16.2 for example,
 * because edges at exactly 16 could leave a thin seam.
 */
const both = (half: string) => half + at(32, 0, half, { flip: true });

/**
 * Lies on the upper left, where the light comes from. Add it outside of both(), or it would shine
 * on the right as well.
 */
const shine = (light: string) => line('M8.6 9.4Q10.6 6.2 14 5.3', light, 1.1, 0.75);

/** Round locks, from left to right. */
const locks = (places: readonly (readonly [x: number, y: number, radius: number])[], color: string) =>
  places.map(([x, y, radius]) => disc(x, y, radius, color)).join('');

/** Combed back: it follows the head. */
const combed = ({ main, light }: Tones) =>
  shape(
    'M6.1 17.2C5 8.6 8.6 3.3 16 3.3S27 8.6 25.9 17.2C25.5 13.6 24 11 21.4 9.8Q16 8 10.6 9.8C8 11 6.5 13.6 6.1 17.2Z',
    main,
  ) + shine(light);

/** Parted on the side, and swept across the forehead. */
const swept = ({ main, light }: Tones) =>
  shape(
    'M5.8 18C4.8 8.4 8.8 2.9 16.4 2.9C23.8 2.9 27.4 8.6 26.2 18C25.6 14.4 23.8 12.3 20.6 11.8C16.4 11.2 13 9.8 11.2 7.6C10.9 11.4 7 12.6 5.8 18Z',
    main,
  ) + line('M13.8 5.6Q17.4 4.4 20.6 6', light, 1.1, 0.75);

/** Short at the sides, where the ears are free. */
const short = (main: string, top: string) =>
  shape(
    'M5.7 16.6L5.2 11.4Q5 7.8 8 6.4H24Q27 7.8 26.8 11.4L26.3 16.6Q25.2 16.8 25 15.6L24.3 11.6Q16 8.8 7.7 11.6L7 15.6Q6.8 16.8 5.7 16.6Z',
    main,
  ) + shape(top, main);

/**
 * The satisfies check keeps the exact keys, which HairStyle is made of. A plain Record annotation
 * would widen them to string.
 */
export const hairdos = {
  // Even a bare head needs an empty before, because headParts adds it to the drawing without a
  // check.
  bald: () => ({ before: '' }),
  // The lower edge of the fringe is a curve between two ends at y 12.4 with a control point at 14,
  // so it hangs to 13.2 in the middle: half of the control point and a quarter of each end.
  bob: ({ main, dark, light }) => ({
    hidesEars: true,
    behind: shape(
      'M16 1.8C8 1.8 3.6 6.6 3.3 14L2.6 23.6Q2.5 26.8 5.8 26.8H26.2Q29.5 26.8 29.4 23.6L28.7 14C28.4 6.6 24 1.8 16 1.8Z',
      dark,
    ),
    before:
      shape(
        'M4.6 22.6C3.4 9.4 7 2.4 16 2.4S28.6 9.4 27.4 22.6Q25.6 19.6 25.5 12.4Q16 14 6.5 12.4Q6.4 19.6 4.6 22.6Z',
        main,
      ) + shine(light),
  }),
  long: ({ main, dark, light }) => ({
    hidesEars: true,
    behind: shape(
      'M16 2C7.6 2 3.8 7.4 3.8 15L2.4 33Q2.4 38 8 38H24Q29.6 38 29.6 33L28.2 15C28.2 7.4 24.4 2 16 2Z',
      dark,
    ),
    before:
      both(
        shape(
          'M16.2 2.5C7.4 2 3.6 8.8 4.2 19L3 31Q5.6 30.4 6.4 25C6 18 7.6 14.2 10 11.4C12.4 9 15.4 7.6 16.2 2.5Z',
          main,
        ),
      ) + shine(light),
  }),
  // The locks behind come in pairs whose x values add up to 32, such as 6.6 and 25.4, so change
  // both of a pair. The swept front has a side parting and is therefore not mirrored, unlike the
  // strands beside the face.
  waves: (tones) => ({
    hidesEars: true,
    behind: locks(
      [
        [10, 7.5, 6],
        [16, 6.4, 5.6],
        [22, 7.5, 6],
        [6.6, 12, 4.4],
        [25.4, 12, 4.4],
        [5, 18, 4],
        [27, 18, 4],
        [5.6, 24.4, 4.6],
        [26.4, 24.4, 4.6],
        [8, 29, 4.4],
        [24, 29, 4.4],
      ],
      tones.dark,
    ),
    before:
      swept(tones) +
      both(
        shape(
          'M6.2 13C2.8 15.4 2.4 18.2 4 20.6C1.4 23 1.6 26.4 4.4 28.6C7.2 27.6 7.8 24.6 6.6 21.8C7.4 18.8 7.2 15.8 6.2 13Z',
          tones.main,
        ),
      ),
  }),
  curls: ({ main, dark, light }) => ({
    hidesEars: true,
    behind: locks(
      [
        [5.4, 12.4, 4],
        [4, 17.6, 4],
        [4.4, 23, 4],
        [7.6, 27, 3.6],
        [26.6, 12.4, 4],
        [28, 17.6, 4],
        [27.6, 23, 4],
        [24.4, 27, 3.6],
        [16, 9, 10.6],
      ],
      dark,
    ),
    before:
      locks(
        [
          [6, 13, 3.3],
          [7.6, 8.8, 3.6],
          [11.4, 5.6, 3.7],
          [16, 4.4, 3.8],
          [20.6, 5.6, 3.7],
          [24.4, 8.8, 3.6],
          [26, 13, 3.3],
          [11.6, 9, 2.9],
          [16, 8.4, 3],
          [20.4, 9, 2.9],
          [4.6, 17.4, 2.7],
          [27.4, 17.4, 2.7],
          [4.4, 21.6, 2.5],
          [27.6, 21.6, 2.5],
        ],
        main,
      ) + line('M6.4 8.4Q7 6.8 8.6 6.4M10.4 4.8Q11.4 3.4 13 3.7M14.8 3Q16.4 1.9 18 2.9', light, 0.9, 0.7),
  }),
  // The mass behind has the main colour, not the dark one, so that it runs into the front without
  // an edge. The dark tone only draws a faint hairline.
  afro: ({ main, dark, light }) => ({
    hidesEars: true,
    behind: disc(16, 12, 14.4, main) + disc(5, 17, 4.6, main) + disc(27, 17, 4.6, main),
    before:
      shape('M5.9 17C4.6 9 9 4.4 16 4.4S27.4 9 26.1 17C25.2 12.6 21.6 10 16 10S6.8 12.6 5.9 17Z', main) +
      line('M5.6 6.8Q9.4 1.4 15.4 0.7', light, 1.2, 0.6) +
      line('M7.4 13.2Q10.4 9.2 16 9.2T24.6 13.2', dark, 0.7, 0.5),
  }),
  // The tail hangs behind on the right, but its cloth band belongs to the front, where the head
  // and the combed hair cannot cover it.
  ponytail: (tones) => ({
    behind:
      shape(
        'M23 5C29.6 3.4 33 9 31 15.4C29.8 19.6 31 22.4 32.6 24.6C28.6 26.4 25.6 22.4 25.6 17.6Z',
        tones.dark,
      ) + line('M29 8.6Q30.4 13 28.8 17.4', tones.main, 1.1),
    before: combed(tones) + disc(25.2, 6.4, 1.7, tones.cloth),
  }),
  // The lighter disc sits to the upper left of the dark one, which leaves a shadow of 2.2 on the
  // right and only 0.6 on the left.
  bun: (tones) => ({
    behind: disc(16, 1.9, 4.7, tones.dark) + disc(15.2, 1.3, 3.3, tones.main),
    before: combed(tones) + line('M12.4 8.7Q13 5.6 15 3.9M19.6 8.7Q19 5.6 17 3.9', tones.dark, 0.6, 0.6),
  }),
  pixie: ({ main, light }) => ({
    before:
      shape(
        'M5.7 18.4C3.6 8.6 8.4 2.2 16.6 2.4C24.6 2.6 28.4 9 26.3 18.4C25.4 17.2 25.1 14.6 24.4 12.6L21.6 10.8L20.6 13.2L17.2 10.4L14.6 13.6L12.2 10.8L9.4 13.8L8.6 12.6C7.4 14.2 6.9 16.8 5.7 18.4Z',
        main,
      ) + shine(light),
  }),
  // Five ovals, 3.5 apart and 4.6 high, overlap to form each plait. They shrink and move outwards:
  // the first is at x 5 with a radius of 2.5, the last at x 4 with 2.02. The second and fourth are
  // dark, and the ribbon is painted over the end.
  plaits: ({ main, dark, light }) => ({
    before:
      both(
        shape('M16.2 2.9C8 2.4 4.6 8.6 5.6 18.6C7 14.6 9.4 11.4 12 9.8C14 8.6 15.8 7 16.2 2.9Z', main) +
          [20.5, 24, 27.5, 31, 34.5]
            .map((y, nth) => oval(5 - nth * 0.25, y, 2.5 - nth * 0.12, 2.3, nth % 2 ? dark : main))
            .join('') +
          rect(2.4, 36, 3.4, 1.5, '#E0A100', 0.6),
      ) + shine(light),
  }),
  lob: (tones) => ({
    hidesEars: true,
    behind: shape(
      'M16 2C8 2 3.8 7 3.6 14.4Q2.8 22 3.2 28Q3.6 31.4 7.4 31H24.6Q28.4 31.4 28.8 28Q29.2 22 28.4 14.4C28.2 7 24 2 16 2Z',
      tones.dark,
    ),
    before:
      swept(tones) +
      shape(
        'M6.4 13.4C5.4 18 7 23.4 5.8 30.9Q3.2 30.4 3 27Q2.6 19.6 4.6 14ZM25.6 13.4C26.6 18 25 23.4 26.2 30.9Q28.8 30.4 29 27Q29.4 19.6 27.4 14Z',
        tones.main,
      ),
  }),
  crop: ({ main, light }) => ({
    before:
      short(main, 'M5.6 11.4C5.4 5.6 9.4 2.6 16 2.6S26.6 5.6 26.4 11.4L24.6 11.8Q21 9.4 16 9.4T7.4 11.8Z') +
      shine(light),
  }),
  quiff: ({ main, light }) => ({
    before:
      short(
        main,
        'M6 11.6C5 8 6.4 5 9 4.4C10 1.4 15 -0.4 20 1C25 2 27.4 6 26 11.6C24 9 20.8 9.8 17 9.6C13 9.4 9.4 8.8 6 11.6Z',
      ) + line('M10.6 5.4Q13.4 2.6 18 3', light, 1.1, 0.75),
  }),
  parted: ({ main, light }) => ({
    before:
      short(
        main,
        'M5.8 12C5 6 9 2.6 15 2.6C23 2 27.4 6 26.2 12C24.4 10.6 22.6 9.8 20 9.6C15.6 9.4 12.6 8.6 10.8 6.6C10.4 9.2 7.6 9.6 5.8 12Z',
      ) + line('M13.4 5.2Q17 3.8 20.4 5', light, 1.1, 0.75),
  }),
  ringlets: ({ main, light }) => ({
    before:
      short(main, 'M7 11V7H25V11Q16 7 7 11Z') +
      locks(
        [
          [7.6, 7.8, 3],
          [10.6, 5, 3.2],
          [14.4, 3.7, 3.3],
          [18.4, 3.8, 3.3],
          [22, 5.2, 3.2],
          [24.6, 8, 2.9],
          [10.8, 8.6, 2.5],
          [14.6, 8.2, 2.5],
          [18.6, 8.3, 2.5],
          [22, 9, 2.2],
        ],
        main,
      ) +
      line('M6.8 6.6Q7.6 5.4 8.8 5.5M9.8 3.8Q10.8 2.6 12.2 3M13.6 2.2Q15 1.4 16.4 2.4', light, 0.9, 0.7),
  }),
  // The outline behind steps up to y 16 between x 9 and 23, which keeps the neck free between two
  // pointed ends.
  shaggy: ({ main, dark, light }) => ({
    hidesEars: true,
    behind: shape(
      'M16 2C7.4 2 4 7.6 4.2 15Q3 20.6 4.4 24.4Q9 22 9 16H23Q23 22 27.6 24.4Q29 20.6 27.8 15C28 7.6 24.6 2 16 2Z',
      dark,
    ),
    before:
      both(
        shape(
          'M16.6 3C8 1.6 4 7.4 4.8 14.6Q3.6 18.6 4.6 22.4Q6.8 20 6.6 16.4C8.2 14 9 12 11.8 10.8C14.6 9.6 16.2 7.4 16.6 3Z',
          main,
        ),
      ) + shine(light),
  }),
  // Slightly transparent, so the scalp shines through. It has to stay a single shape, since
  // overlapping ones would show darker patches.
  buzz: ({ main }) => ({
    before: shape(
      'M6.2 14.6C5.8 8 9.6 4.2 16 4.2S26.2 8 25.8 14.6C25.4 11.6 24.2 9.9 22.6 9.2Q16 7.4 9.4 9.2C7.8 9.9 6.6 11.6 6.2 14.6Z',
      main,
      0.82,
    ),
  }),
  thinning: ({ main }) => ({
    before: both(
      shape(
        'M8.2 8.2C4.6 7.6 3.4 10.6 4.4 13.6L5.2 18.4Q6.9 18.6 7 16.4L7.3 13.6C9.4 12.8 10.2 9.4 8.2 8.2Z',
        main,
      ),
    ),
  }),
  knot: (tones) => ({
    behind: disc(16, 2.6, 3.4, tones.dark) + disc(15.4, 2.2, 2.3, tones.main),
    before: combed(tones),
  }),
  // A corner radius of half the width rounds the ends. Behind, the locs are 3.6 wide and mostly 4
  // apart, which leaves gaps of 0.4. In front, the outer one ends at y 30 and the inner one at 26.
  locs: ({ main, dark, light }) => ({
    hidesEars: true,
    behind:
      shape('M16 1.6C8 1.6 3.4 6.4 2.6 13V20H29.4V13C28.6 6.4 24 1.6 16 1.6Z', dark) +
      [4.4, 8, 12, 16, 20, 24, 27.6].map((x) => rect(x - 1.8, 14, 3.6, 15, dark, 1.8)).join(''),
    before:
      both(
        [2.6, 5].map((x, nth) => rect(x, 10, 2.2, 20 - nth * 4, main, 1.1)).join('') +
          shape('M16.2 2.2C8 2 3 7 2.8 14.4L6.8 13.6C8 11 12 10 16.2 9.6Z', main),
      ) +
      line(
        'M4.8 12.6Q6.6 6.6 12 2.9M9.6 10.8Q11.6 6.4 14.6 2.6M27.2 12.6Q25.4 6.6 20 2.9M22.4 10.8Q20.4 6.4 17.4 2.6M16 2.4V9.4',
        dark,
        0.6,
        0.9,
      ) +
      line('M7.4 8.4Q10 4.6 14 3.4', light, 0.9, 0.6),
  }),
  /** A knitted hat; a little hair looks out. */
  beanie: ({ main, cloth }) => ({
    behind: shape('M5 12Q3.4 20 5 24.6H10V12ZM27 12Q28.6 20 27 24.6H22V12Z', main),
    before:
      shape('M5.6 10C5 3.4 9.6 0.6 16 0.6S27 3.4 26.4 10Z', mixed(cloth, palette.ink, 0.12)) +
      disc(16, 0.4, 2.3, '#FFF3D6') +
      rect(4.6, 8.2, 22.8, 4.4, mixed(cloth, '#FFFFFF', 0.14), 2.1) +
      line(
        'M8 9.2V11.6M11.2 9.2V11.6M14.4 9.2V11.6M17.6 9.2V11.6M20.8 9.2V11.6M24 9.2V11.6',
        mixed(cloth, palette.ink, 0.12),
        0.7,
      ),
  }),
  // Has its own greys and ignores the cloth colour. The translucent shape darkens the right side,
  // away from the light, and the brim covers the lower edge.
  cap: ({ main }) => ({
    before:
      both(shape('M6 10L5.4 15.6Q6.6 17.4 7 15.4L7.8 11Z', main)) +
      shape('M5.2 10.6C4 4.8 9 1.6 16.6 1.8C24.4 2 27.8 5.6 26.8 10.6Z', '#6E7F93') +
      shape('M16.6 1.8C24.4 2 27.8 5.6 26.8 10.6H20Q21.6 5 16.6 1.8Z', '#2E2C42', 0.12) +
      shape('M4.4 12.2Q4 9.4 7.4 9.2H24.6Q28 9.4 27.6 12.2Q16 8.6 4.4 12.2Z', '#56657A'),
  }),
  /** Cloth wound around the head and knotted. */
  wrap: ({ cloth }) => ({
    behind: oval(12.6, 1.6, 4.4, 3.4, mixed(cloth, palette.ink, 0.16)) + oval(19.4, 1.6, 4.4, 3.4, cloth),
    before:
      shape('M5.7 14.6C4.2 6 9 2 16 2S27.8 6 26.3 14.6C24 11.4 20.4 10.2 16 10.2S8 11.4 5.7 14.6Z', cloth) +
      line('M7 11.4Q14 8.6 18.4 2.6M25 11.4Q18 8.6 13.6 2.6', mixed(cloth, '#FFFFFF', 0.5), 1.1) +
      disc(16, 4, 2, mixed(cloth, palette.ink, 0.16)),
  }),
  // The opening for the face runs in the opposite direction to the outline, and so the fill leaves
  // it empty; reversing one of them could cover the face. The hair colour shows only in the faint
  // light folds.
  headscarf: ({ cloth, light }) => ({
    hidesEars: true,
    behind: shape(
      'M16 1.4C7.4 1.4 3.4 7.6 3.6 15.6C3.8 23 4.4 29 3 35H29C27.6 29 28.2 23 28.4 15.6C28.6 7.6 24.6 1.4 16 1.4Z',
      mixed(cloth, palette.ink, 0.24),
    ),
    before:
      shape(
        'M16 1.8C7.8 1.8 3.8 8 4 16C4.2 24 7 33.4 16 35.4C25 33.4 27.8 24 28 16C28.2 8 24.2 1.8 16 1.8ZM16 8.2C21.6 8.2 25 12 25 17.4C25 23.6 21.4 28 16 28S7 23.6 7 17.4C7 12 10.4 8.2 16 8.2Z',
        cloth,
      ) + line('M8 31Q16 34.6 25 27.4M7.4 7.6Q10.4 4 15 3.6', light, 0.8, 0.35),
  }),
} satisfies Record<string, (tones: Tones) => Hairdo>;

export type HairStyle = keyof typeof hairdos;
