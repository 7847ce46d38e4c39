/*
 * Composes a head from a recoloured ready-made face, a hairdo, and an optional beard and glasses.
 * The skin and hair colours are mixed into shades for the details of the face, and the hairdo
 * decides whether the ears show. The result has two layers, so that a body can be drawn between
 * them. Both are moved together, so that the middle of the face becomes the origin.
 */
import { hang } from './figure';
import { type HairColor, type Hairdo, type HairStyle, hairColors, hairdos, tonesOf } from './hair';
import { mixed } from './palette';
import { at, disc, line, rect, shape } from './svg';

export const skins = {
  pale: '#FFE0D0',
  fair: '#FBCFB4',
  olive: '#E9B994',
  tan: '#D29C78',
  brown: '#AE7657',
  deep: '#85543F',
  ebony: '#5D3D34',
} as const;

export type Skin = keyof typeof skins;

/**
 * The last part of the path is an opening for the mouth. It runs against the direction of the
 * outline, which is what keeps it unfilled.
 */
const beardShape =
  'M6.3 17.6L7 24.6C7.3 28.2 9.6 30.4 13 30.4H19C22.4 30.4 24.7 28.2 25 24.6L25.7 17.6L23.4 21.4C22.6 22.5 21.8 22.3 20.8 22.2H11.2C10.2 22.3 9.4 22.5 8.6 21.4ZM12.8 23Q16 24.4 19.2 23Q18.8 25.9 16 25.9T12.8 23Z';

/** Drawn over the chin in the colour of the hair. */
export const beards = {
  stubble: (color: string) => shape(beardShape, color, 0.26),
  beard: (color: string) => shape(beardShape, color),
  'long-beard': (color: string) =>
    shape(beardShape, color) + shape('M7 24C7 31 10.6 36.4 16 36.4S25 31 25 24L19.4 27.2H12.6Z', color),
  moustache: (color: string) =>
    shape(
      'M16 21.9C13.6 21.3 11.2 22.2 10.3 24.6C12.4 24.9 14.6 24.4 16 23.3C17.4 24.4 19.6 24.9 21.7 24.6C20.8 22.2 18.4 21.3 16 21.9Z',
      color,
    ),
  goatee: (color: string) =>
    shape(
      'M12.2 22.3H19.8Q21.4 26 19 29.4Q16 31 13 29.4Q10.6 26 12.2 22.3ZM12.8 23Q13.2 25.9 16 25.9T19.2 23Q16 24.4 12.8 23Z',
      color,
    ),
} as const;

/**
 * Both side arms and the bridge, shared by the two pairs, whose lenses lie around x 11.5 and 20.5.
 */
const temples = (color: string) =>
  line('M7.9 16.8L5.6 16.2M24.1 16.8L26.4 16.2M14.9 17Q16 16.2 17.1 17', color, 0.75);

export const glasses = {
  glasses: () =>
    disc(11.5, 17.5, 3.5, '#FFFFFF', 0.22) +
    disc(20.5, 17.5, 3.5, '#FFFFFF', 0.22) +
    line(
      'M8 17.5a3.5 3.5 0 1 1 7 0a3.5 3.5 0 1 1-7 0M17 17.5a3.5 3.5 0 1 1 7 0a3.5 3.5 0 1 1-7 0',
      '#3B3540',
      0.75,
    ) +
    temples('#3B3540'),
  'red-glasses': () =>
    rect(7.9, 14.7, 7.1, 5.6, '#FFFFFF', 2, 0.22) +
    rect(17, 14.7, 7.1, 5.6, '#FFFFFF', 2, 0.22) +
    line(
      'M9.6 14.6H13.4Q15 14.6 15 16.4Q15 20.3 11.5 20.3T7.9 16.4Q7.9 14.6 9.6 14.6ZM18.6 14.6H22.4Q24.1 14.6 24.1 16.4Q24.1 20.3 20.5 20.3T17 16.4Q17 14.6 18.6 14.6Z',
      '#AD005D',
      0.9,
    ) +
    temples('#AD005D'),
} as const;

export interface Head {
  /** The rounder of the two faces, with lashes. */
  isSoft: boolean;
  isOld: boolean;
  skin: Skin;
  hair: HairStyle;
  hairColor: HairColor;
  /** The colour of a hat, scarf or ribbon. */
  hat: string;
  beard?: keyof typeof beards;
  glasses?: keyof typeof glasses;
}

export const shadeOf = (skin: Skin) => mixed(skins[skin], '#7A2E2E', 0.14);

const wrinkles = (color: string) => line('M9.6 20.9Q11.6 21 13 19.9M22.4 20.9Q20.4 21 19 19.9', color, 0.7);

/** The parts behind the neck and those in front of it, relative to the middle of the face. */
export function headParts({ isSoft, isOld, skin, hair, hairColor, hat, beard, glasses: worn }: Head) {
  const color = hairColors[hairColor];
  // The annotation gives all hairdos one type, since some of them have no behind or hidesEars.
  const { behind = '', before, hidesEars }: Hairdo = hairdos[hair](tonesOf(color, hat));
  const nose = mixed(skins[skin], '#7A2E2E', 0.26);
  // The keys are colours inside the drawing and must be spelled as they are there, because
  // figureShapes looks them up unchanged. Size 32 around (16, 16) fits the face to the square of
  // the hair.
  const face = hang(isSoft ? 'woman-bald-light' : 'man-bald-light', 16, 16, 32, {
    colors: {
      '#ffd7c2': skins[skin],
      '#f4c6ad': hidesEars ? 'none' : shadeOf(skin),
      '#e5af93': nose,
      '#990838': mixed('#B3264F', '#5A1030', ['deep', 'ebony'].includes(skin) ? 0.5 : 0.1),
      '#212121': mixed(color, '#2E1F33', isOld ? 0.1 : 0.35),
    },
  });
  const cheeks = isSoft ? disc(9.6, 21.6, 1.7, '#E0506E', 0.16) + disc(22.4, 21.6, 1.7, '#E0506E', 0.16) : '';
  const onSquare = (content: string) => at(-16, -16, content);
  // The order matters: hair covers the upper ends of a beard, and glasses lie on top of the hair.
  return {
    behind: onSquare(behind),
    before: onSquare(
      face +
        cheeks +
        (isOld ? wrinkles(nose) : '') +
        (beard ? beards[beard](mixed(color, '#2E1F33', 0.12)) : '') +
        before +
        (worn ? glasses[worn]() : ''),
    ),
  };
}
