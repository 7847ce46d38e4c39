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
import { at, line, oval, type Random, rect, shape } from './svg';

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
export function home(kind: SurroundingsKind, random: Random, residents = '') {
  const place: Surroundings = surroundings[kind];
  const mood = moods[random.pick(place.moods)];
  const sandy = kind === 'beach';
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
    house(random.pick(place.houses), 300, 324, random, { scale: 1.08 }) +
    hill(362, 5, sandy ? '#EACB85' : mood.ground, random) +
    (sandy ? '' : flowers(-300, 368, 1200, 26, 34, random)) +
    residents
  );
}

const walls = ['#FBEBD0', '#E4F4EF', '#EFE6FA', '#FBE4EE', '#E3F1FA'];
const cushions = [palette.magenta, palette.purple, palette.teal, palette.blue];

const sofa = (color: string) =>
  rect(-118, -96, 236, 70, color, 22) +
  rect(-118, -96, 236, 70, '#000000', 22, 0.08) +
  rect(-104, -62, 104, 40, color, 10) +
  rect(0, -62, 104, 40, color, 10) +
  rect(-138, -72, 34, 62, color, 14) +
  rect(104, -72, 34, 62, color, 14) +
  rect(-122, -30, 244, 22, color, 8) +
  rect(-118, -10, 9, 12, '#8A5A4A', 3) +
  rect(109, -10, 9, 12, '#8A5A4A', 3) +
  at(-66, -62, rect(-20, -20, 40, 36, palette.yellow, 8), { turn: -10 }) +
  at(70, -62, rect(-20, -20, 40, 36, '#FFFFFF', 8), { turn: 12 });

const bed = (color: string) =>
  rect(-150, -118, 22, 120, '#A5705A', 8) +
  rect(-132, -50, 270, 40, '#C98F74', 8) +
  rect(-132, -74, 268, 36, '#FFFFFF', 12) +
  rect(-122, -96, 74, 30, '#FFFFFF', 13) +
  rect(-122, -96, 74, 30, palette.lilac, 13, 0.5) +
  rect(-40, -80, 178, 50, color, 12) +
  rect(-40, -80, 30, 50, '#FFFFFF', 8, 0.35) +
  rect(122, -12, 10, 14, '#A5705A', 3);

const kitchen = (color: string) => {
  let doors = '';
  for (let x = -150; x < 150; x += 75) {
    doors += rect(x + 4, -78, 67, 72, '#FFFFFF', 5, 0.22) + rect(x + 30, -70, 16, 4, '#FFFFFF', 2);
  }
  return (
    rect(-150, -86, 300, 86, color, 6) +
    doors +
    rect(-158, -98, 316, 14, '#FFF8E2', 5) +
    stand('potted-plant', -110, -97, 54) +
    stand('teapot', 96, -97, 50) +
    stand('red-apple', 40, -97, 28) +
    stand('pear', 20, -97, 28)
  );
};

/** A room of the house: wall, window with a view, a piece of furniture, and a rug for the pets. */
export function room(random: Random, residents = '') {
  const wall = random.pick(walls);
  const color = random.pick(cushions);
  const mood = moods[random.pick(['day', 'morning', 'evening'] as const)];
  const furniture = random.pick([sofa, bed, kitchen])(color);
  const art = random.pick(['sunflower', 'tulip', 'sailboat', 'mount-fuji', 'hibiscus']);
  return (
    rect(-900, -900, 2400, 2200, wall) +
    rect(-900, 286, 2400, 1200, '#E2B48E') +
    [300, 322, 350, 386].map((y) => line(`M-900 ${y}H1500`, '#C98F68', 2, 0.4)).join('') +
    rect(-900, 278, 2400, 10, '#FFFFFF') +
    rect(58, 56, 152, 136, '#FFFFFF', 8) +
    `<clipPath id="view"><rect x="68" y="66" width="132" height="116" rx="3"/></clipPath><g clip-path="url(#view)">${
      sky(mood.sky, 200) +
      hill(140, 10, mood.hills[1], random) +
      hill(162, 6, mood.hills[2], random) +
      tree(98, 170, 62, random)
    }</g>` +
    rect(131, 66, 6, 116, '#FFFFFF') +
    line('M44 50H224', '#A5705A', 6) +
    shape('M50 50H92Q88 130 56 196H46Z', color, 0.55) +
    shape('M218 50H176Q180 130 212 196H222Z', color, 0.55) +
    rect(396, 64, 92, 84, '#A5705A', 4) +
    rect(403, 71, 78, 70, '#FFFFFF', 2) +
    stand(art, 442, 136, 56) +
    oval(300, 352, 250, 34, '#FFFFFF', 0.55) +
    oval(300, 352, 214, 26, color, 0.22) +
    stand('potted-plant', 536, 304, 110) +
    at(320, 300, furniture, { scale: 1.12 }) +
    residents
  );
}
