/*
 * Draws a home in its landscape, from the back to the front. placeOf first fixes the features that
 * all pictures of one home must share, with random choices where nothing is known. home and
 * distance then turn this place into SVG, and a setting can replace single parts of the usual
 * surroundings. The random choices come from the generator that is passed in, so adding or moving
 * a call can change what is drawn after it.
 */
import type { Random } from '../random';
import { stand } from './figure';
import { type Coat, coats, type HouseKind, house, type Paint, paints } from './houses';
import { mixed, palette } from './palette';
import {
  bush,
  fence,
  flowers,
  hill,
  type Mood,
  moods,
  mountains,
  pine,
  sea,
  sky,
  skyline,
  tree,
  weather,
} from './scenery';
import { type Setting, type SettingKind, settings, WATER } from './settings';
import { at, disc, isIn, line, oval, rect, shape } from './svg';

export const FRAME = { width: 600, height: 400 };

type Surroundings = {
  houses: readonly HouseKind[];
  /**
   * A mood can be listed twice to make it likelier: day has two of the five entries in the
   * countryside.
   */
  moods: readonly (keyof typeof moods)[];
  behind: (mood: Mood, random: Random) => string;
  garden: (random: Random) => string;
};

/**
 * (x, y) is the foot of the pole, and the rest rises from there with negative y.
 */
const parasol = (x: number, y: number) =>
  at(
    x,
    y,
    oval(0, 0, 40, 6, palette.tealDeep, 0.14) +
      line('M0 0L-10 -92', '#FFFFFF', 5) +
      shape('M-66 -70A60 60 0 0 1 46 -92Z', palette.magenta) +
      shape('M-42 -79A60 60 0 0 1 -12 -126A60 60 0 0 1 12 -86Z', '#FFFFFF'),
  );

const lamp = (x: number, y: number) =>
  at(
    x,
    y,
    line('M0 0V-92', palette.tealDeep, 5) +
      shape('M-11 -116H11L8 -92H-8Z', '#FFE08A') +
      line('M-13 -118H13', palette.tealDeep, 5),
  );

const lighthouse = (x: number, y: number) =>
  at(
    x,
    y,
    oval(0, 0, 40, 6, palette.tealDeep, 0.14) +
      shape('M-26 0L-16 -132H16L26 0Z', '#FFFFFF') +
      shape('M-24 -26L-22 -53H22L24 -26ZM-20 -79L-18 -106H18L20 -79Z', palette.magenta) +
      shape('M-12 -132V-156H12V-132Z', '#FFE08A') +
      line('M-21 -132H21', palette.tealDeep, 5) +
      shape('M-18 -155L0 -172L18 -155Z', palette.magenta),
  );

/** Landmarks of large cities, behind the roofs. */
const landmarks = {
  // Each landmark stands on (132, 268), to the left of the house at x 300.
  paris: (color) =>
    at(
      132,
      268,
      shape('M-46 0Q-14 -60 -6 -150H6Q14 -60 46 0H24Q14 -26 0 -26T-24 0Z', color) +
        rect(-24, -62, 48, 7, color) +
        rect(-13, -108, 26, 6, color) +
        rect(-2, -164, 4, 18, color),
    ),
  london: (color) =>
    at(
      132,
      268,
      rect(-15, -124, 30, 124, color) +
        shape('M-19 -124H19L0 -164Z', color) +
        disc(0, -106, 10, '#FFFFFF', 0.75) +
        line('M0 -106V-112M0 -106H4', color, 2),
    ),
  'new-york': (color) =>
    at(
      132,
      268,
      rect(-30, -92, 60, 92, color) +
        rect(-21, -122, 42, 40, color) +
        rect(-12, -140, 24, 24, color) +
        shape('M-5 -138L0 -176L5 -138Z', color),
    ),
} satisfies Record<string, (color: string) => string>;

export type Landmark = keyof typeof landmarks;

export const isLandmark = isIn(landmarks);

export const surroundings = {
  countryside: {
    houses: ['cottage', 'farmhouse'],
    moods: ['day', 'autumn', 'morning', 'day', 'evening'],
    behind: (mood, random) => hill(225, 34, mood.hills[0], random),
    // The trees stand at x 92 and 508, on both sides of the house at 300, which is painted after
    // them.
    garden: (random) => tree(92, 322, 160, random) + tree(508, 326, 140, random) + fence(428, 346, 7),
  },
  city: {
    houses: ['terrace', 'apartments'],
    moods: ['day', 'morning', 'day', 'evening', 'morning'],
    behind: (mood, random) => skyline(262, 122, mood.hills[0], random),
    garden: (random) => tree(80, 324, 130, random) + tree(522, 324, 136, random) + lamp(142, 340),
  },
  beach: {
    houses: ['villa', 'cottage'],
    moods: ['day', 'morning', 'day', 'evening', 'morning'],
    // The water keeps one colour, whatever the mood.
    behind: (_mood, random) => sea(232, WATER, random),
    garden: (random) =>
      stand('palm-tree', 84, 326, 170) +
      stand('palm-tree', 132, 336, 120, { flip: true }) +
      parasol(500, 346) +
      bush(440, 328, 40, random.pick(['#2DA88F', '#56C6A8'])),
  },
  /** The sea in colder countries, without palms. */
  coast: {
    houses: ['cottage', 'farmhouse'],
    moods: ['day', 'morning', 'day', 'evening', 'morning'],
    behind: (_mood, random) => sea(232, WATER, random) + stand('sailboat', 130, 250, 44),
    garden: (random) => lighthouse(520, 318) + pine(62, 326, 130, random) + bush(112, 330, 50),
  },
  mountain: {
    houses: ['cabin', 'cabin', 'farmhouse'],
    moods: ['day', 'autumn', 'day', 'evening'],
    behind: (mood, random) => mountains(262, 126, mood.hills[0], random),
    garden: (random) =>
      pine(70, 318, 170, random) +
      pine(116, 330, 130, random) +
      pine(520, 326, 180, random) +
      pine(476, 318, 110, random),
  },
} satisfies Record<string, Surroundings>;

export type SurroundingsKind = keyof typeof surroundings;

/** Known features of a home. All others are random. */
interface Known {
  house?: HouseKind;
  paint?: Paint;
  setting?: SettingKind;
  landmark?: Landmark;
}

/** The features that all photos of a home share, inside and outside. */
export interface Place {
  kind: SurroundingsKind;
  mood: Mood;
  house: HouseKind;
  /**
   * One of the paints or of the coats. The terrace in houses.ts tells them apart by identity, so
   * pass the object on without copying it.
   */
  coat: Coat;
  /**
   * Empty when no setting is known; a part that it lacks falls back to the surroundings.
   */
  setting: Setting;
  landmark?: Landmark;
}

/**
 * Known features win, and a random value is drawn only for a missing house or coat. A known
 * feature therefore takes fewer values from the generator and shifts the later ones. The mood is
 * always drawn, and it comes first.
 */
export function placeOf(kind: SurroundingsKind, random: Random, known: Known = {}): Place {
  const { houses, moods: times }: Surroundings = surroundings[kind];
  return {
    kind,
    mood: moods[random.pick(times)],
    house: known.house ?? random.pick(houses),
    coat: known.paint ? paints[known.paint] : random.pick(coats),
    setting: known.setting ? settings[known.setting] : {},
    landmark: known.landmark,
  };
}

/** The distant landscape, as seen from the garden and the windows. */
export const distance = ({ kind, mood, setting, landmark }: Place, random: Random) =>
  (setting.behind ?? surroundings[kind].behind)(mood, random) +
  (landmark ? landmarks[landmark](mixed(mood.hills[0], palette.purple, 0.22)) : '');

const SAND = ['#F6E2AE', '#F3DDA4', '#EACB85'] as const;

/** The colours of the ground, from the back to the front. */
export const groundOf = ({ kind, mood, setting }: Place) =>
  setting.ground ??
  (kind === 'beach' || kind === 'coast' ? SAND : ([mood.hills[1], mood.hills[2], mood.ground] as const));

/** A house in its landscape, with space for its pets in front. */
export function home(place: Place, random: Random, residents = '') {
  const { kind, mood, house: built, coat, setting } = place;
  const [far, near, front] = groundOf(place);
  // Flowers grow only where the front has the ground colour of the mood, so sand stays bare.
  const isGreen = front === mood.ground;
  // A houseboat is placed lower, at y 346 instead of 324, and drawn larger, on a band of water
  // from y 310 to 380.
  const isAfloat = built === 'houseboat';
  // Later parts cover earlier ones, so this goes from the sky to the residents. A background of
  // the setting's own removes the far hill, and a foreground of its own replaces the front hill
  // and the flowers together.
  return (
    sky(mood.sky, 300) +
    weather(random.between(452, 476), mood.light, random) +
    distance(place, random) +
    (setting.behind ? '' : hill(272, 12, far, random)) +
    hill(302, setting.behind ? 4 : 8, near, random) +
    (setting.garden ?? surroundings[kind].garden)(random) +
    (isAfloat ? rect(-900, 310, 2400, 70, WATER) : '') +
    house(built, 300, isAfloat ? 346 : 324, random, { scale: isAfloat ? 1.2 : 1.08, coat }) +
    (setting.before?.(mood, random) ??
      hill(362, 5, front, random) + (isGreen ? flowers(-300, 368, 1200, 26, 34, random) : '')) +
    residents
  );
}
