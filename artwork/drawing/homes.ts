import { stand } from './figure';
import { type HouseKind, house } from './houses';
import { palette } from './palette';
import {
  bush,
  cloud,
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
  sun,
  tree,
} from './scenery';
import { at, line, oval, type Random, shape } from './svg';

export const FRAME = { width: 600, height: 400 };

type Surroundings = {
  houses: readonly HouseKind[];
  moods: readonly (keyof typeof moods)[];
  behind: (mood: Mood, random: Random) => string;
  garden: (random: Random) => string;
};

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

export const surroundings = {
  countryside: {
    houses: ['cottage', 'farmhouse'],
    moods: ['day', 'morning', 'autumn', 'evening'],
    behind: (mood, random) => hill(225, 34, mood.hills[0], random),
    garden: (random) => tree(92, 322, 160, random) + tree(508, 326, 140, random) + fence(428, 346, 7),
  },
  city: {
    houses: ['terrace', 'apartments'],
    moods: ['day', 'morning', 'evening'],
    behind: (mood, random) => skyline(262, 170, mood.hills[0], random),
    garden: (random) => tree(80, 324, 130, random) + tree(522, 324, 136, random) + lamp(142, 340),
  },
  beach: {
    houses: ['villa', 'cottage'],
    moods: ['day', 'morning', 'evening'],
    behind: (_mood, random) => sea(232, '#6ACFE0', random),
    garden: (random) =>
      stand('palm-tree', 84, 326, 170) +
      stand('palm-tree', 132, 336, 120, { flip: true }) +
      parasol(500, 346) +
      bush(440, 328, 40, random.pick(['#2DA88F', '#56C6A8'])),
  },
  /** The sea where no palms grow. */
  coast: {
    houses: ['cottage', 'farmhouse'],
    moods: ['day', 'morning', 'evening'],
    behind: (_mood, random) => sea(232, '#6ACFE0', random) + stand('sailboat', 130, 250, 44),
    garden: (random) => lighthouse(520, 318) + pine(62, 326, 130, random) + bush(112, 330, 50),
  },
  mountain: {
    houses: ['cabin', 'cabin', 'farmhouse'],
    moods: ['day', 'evening', 'autumn'],
    behind: (mood, random) => mountains(262, 190, mood.hills[0], random),
    garden: (random) =>
      pine(70, 318, 170, random) +
      pine(116, 330, 130, random) +
      pine(520, 326, 180, random) +
      pine(476, 318, 110, random),
  },
} satisfies Record<string, Surroundings>;

export type SurroundingsKind = keyof typeof surroundings;

/** A house in its landscape, with room for whoever lives there in front of it. */
export function home(kind: SurroundingsKind, random: Random, residents = '', built?: HouseKind) {
  const place: Surroundings = surroundings[kind];
  const mood = moods[random.pick(place.moods)];
  const sandy = kind === 'beach' || kind === 'coast';
  const ground = sandy ? '#F3DDA4' : mood.hills[2];
  return (
    sky(mood.sky, 300) +
    sun(random.between(420, 520), random.between(60, 100), 28, mood.light) +
    cloud(random.between(70, 200), random.between(50, 100), random.between(0.7, 1)) +
    cloud(random.between(250, 360), random.between(30, 70), random.between(0.5, 0.7)) +
    place.behind(mood, random) +
    hill(272, 12, sandy ? '#F6E2AE' : mood.hills[1], random) +
    hill(302, 8, ground, random) +
    place.garden(random) +
    house(built ?? random.pick(place.houses), 300, 324, random, { scale: 1.08 }) +
    hill(362, 5, sandy ? '#EACB85' : mood.ground, random) +
    (sandy ? '' : flowers(-300, 368, 1200, 26, 34, random)) +
    residents
  );
}
