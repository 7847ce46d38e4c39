/*
 * Defines the special places a home can have, as a table of drawings keyed by kind. An entry fills
 * in only the hooks of `Setting` that it changes, so a reader of the table must expect each of
 * them to be absent. Hooks are functions called with a mood or a random source and return SVG,
 * while `pool` is finished markup and `isByWater` and `ground` are plain data. The helpers above
 * the table draw water, boats, paving and plants shared by several entries. Within a hook the
 * order of the terms is the order of painting, from back to front.
 */
import type { Random } from '../random';
import { stand } from './figure';
import { palette } from './palette';
import { bush, flowers, hill, type Mood, mountains, pine, sea, tree } from './scenery';
import { at, disc, line, oval, rect, repeat, shape } from './svg';

/** A special place of a home, such as a canal, if its title names one. */
export interface Setting {
  /** Replaces the usual landscape behind the home. */
  behind?: (mood: Mood, random: Random) => string;
  /** Replaces the usual plants beside the home. */
  garden?: (random: Random) => string;
  /** Whether the view from a balcony shows water. */
  isByWater?: boolean;
  /** The drawing of a pool, which replaces the table in the garden. */
  pool?: string;
  /** Colours of the ground, from the back to the front. */
  ground?: readonly [far: string, near: string, front: string];
  /** Drawn between the house and the pets in front of it. */
  before?: (mood: Mood, random: Random) => string;
}

/**
 * Exported because the balcony paints its water in the same colour.
 */
export const WATER = '#6ACFE0';
const DEEP = '#3FA3C4';

/**
 * A ripple is shifted by up to 40 and is up to 34 long, together the stride of 74, so neighbours
 * on one line can touch but not run over each other. `top` and `bottom` must lie within water the
 * caller has already painted. Each ripple takes three draws, for shift, height and length.
 */
const ripples = (top: number, bottom: number, random: Random, from = -300, to = 900) =>
  repeat(from, to, 74, (x) =>
    line(
      `M${x + random.between(0, 40)} ${random.between(top, bottom)}h${random.between(14, 34)}`,
      '#FFFFFF',
      2.6,
      0.55,
    ),
  );

const rowingBoat = (x: number, y: number, color: string) =>
  at(
    x,
    y,
    shape('M-34 -10H34Q28 8 16 9H-18Q-30 6 -34 -10Z', color) +
      shape('M-34 -10H34L33 -5H-33Z', '#FFFFFF') +
      line('M-12 -14L14 3', '#A5705A', 3),
  );

/**
 * `size` is a scale, not a height: the boat is 64 units from masthead to keel, so 0.62 makes it
 * about 40 high.
 */
const sail = (x: number, y: number, size: number, color: string = palette.yellow) =>
  at(
    x,
    y,
    line('M0 0V-54', '#A5705A', 3) +
      shape('M4 -52L34 -8H4Z', color) +
      shape('M-4 -44L-26 -8H-4Z', '#FFFFFF') +
      shape('M-32 -4H36L26 10H-22Z', palette.magenta),
    { scale: size },
  );

/**
 * The paving starts one unit above the kerb's lower edge, so no gap shows between them. The joints
 * lean to the left and end at y 470 for any `top`, so a lower kerb gives steeper lines of less
 * depth.
 */
const pavement = (top: number) =>
  rect(-900, top, 2400, 9, '#F4EFE6') +
  rect(-900, top + 8, 2400, 1200, '#CFC7D6') +
  repeat(-300, 900, 58, (x) => line(`M${x} ${top + 10}L${x - 26} 470`, '#FFFFFF', 2, 0.35));

/** The lower edge of a scene is a quay. */
const quay = (random: Random) =>
  pavement(364) +
  repeat(40, 600, 260, (x) =>
    at(
      x + random.between(-10, 10),
      366,
      rect(-5, -13, 10, 15, palette.tealDeep, 3) + rect(-8, -15, 16, 5, palette.tealDeep, 2),
    ),
  );

/**
 * The water reaches down to 370, past the quay's edge at 364, so a quay painted afterwards leaves
 * no gap. The darker band along the top sets the water off from the bank.
 */
const canalWater = (random: Random) =>
  rect(-900, 330, 2400, 40, WATER) +
  rect(-900, 330, 2400, 7, palette.tealDeep, 0, 0.2) +
  ripples(344, 358, random);

/** A lake between its mountains and the house. */
const lakeBehind = (color: string, height: number) => (mood: Mood, random: Random) =>
  mountains(244, height, mood.hills[0], random) +
  hill(238, 6, mood.hills[1], random, 150) +
  rect(-900, 244, 2400, 1200, color) +
  ripples(254, 292, random) +
  sail(96, 280, 0.62) +
  sail(534, 270, 0.42, '#FFFFFF');

/**
 * `reach` is half the width. With 150, the white rim is 150 by 21.4 and the water 138 by 16.7,
 * each measured from the centre. The water is moved up by one, which makes the front of the rim
 * look thicker.
 */
const pool = (x: number, y: number, reach: number) =>
  oval(x, y, reach, reach / 7, '#FFFFFF') + oval(x, y - 1, reach * 0.92, reach / 9, WATER);

/**
 * Built once when the module loads, since it has no random parts. The posts are painted first, so
 * that the deck covers their tops.
 */
const jetty = at(
  500,
  316,
  line('M-40 0V16M0 0V16M40 0V16', '#8A5A4A', 5) + rect(-60, -5, 170, 8, '#C98F74', 2),
);

/**
 * Four trees stand in two pairs that leave the middle free for the house. As `crown` is given,
 * `tree` draws nothing from `random`, and the grove looks the same each time. Fruit is placed in
 * the tree's own 120 units and scaled with it: on a tree of 104, the fruit at -16, -62 moves to
 * about -13.9, -53.7, but its radius stays 4.2. Without `fruit` the trees are bare of it. The
 * spread turns the readonly pair into a plain array.
 */
const grove = (random: Random, crown: readonly [string, string], fruit?: string) =>
  [
    [40, 316, 104],
    [112, 328, 120],
    [488, 328, 120],
    [566, 316, 104],
  ]
    .map(
      ([x, y, size]) =>
        tree(x, y, size, random, [...crown]) +
        (fruit
          ? [
              [-16, -62],
              [4, -76],
              [16, -58],
              [-6, -48],
              [-20, -84],
              [12, -92],
            ]
              .map(([fx, fy]) => disc(x + (fx * size) / 120, y + (fy * size) / 120, 4.2, fruit))
              .join('')
          : ''),
    )
    .join('');

/**
 * Rows come nearer one by one: each lies 17 lower, starts 9 further right and has bushes larger by
 * 1.5. The last row is therefore at y 296 with a radius of 11, and it is painted over the ones
 * behind it.
 */
const vineRows = (random: Random) =>
  [0, 1, 2]
    .map((row) =>
      repeat(
        -320,
        920,
        30,
        (x) =>
          disc(x + row * 9, 262 + row * 17, 8 + row * 1.5, random.chance(0.5) ? '#4FB08D' : '#2F9A7C') +
          disc(x + 4 + row * 9, 266 + row * 17, 3, palette.purple),
      ),
    )
    .join('');

const grass = (random: Random) =>
  repeat(-300, 900, 34, (x) => {
    // Drawn before the check below, so a tuft that is left out still uses up one value.
    const y = random.between(322, 364);
    // Keeps the strip between 170 and 430 free, where the house stands in the middle of the frame.
    return Math.abs(x - 300) < 130
      ? ''
      : line(
          `M${x} ${y}q-3 -16 -10 -24M${x} ${y}q0 -18 1 -30M${x} ${y}q4 -16 12 -22`,
          random.chance(0.5) ? '#8DB872' : '#6FA86B',
          3.4,
        );
  });

/**
 * One closed outline across the full width, with a flat foot at y 262 that needs ground painted
 * over it.
 */
const mesa = (color: string) =>
  shape(
    'M-900 262V214H-520L-500 168H-330L-310 214H-60L-36 150H110L132 214H430L452 180H600L624 214H1500V262Z',
    color,
  );

/** Red towers and walls above the trees. */
const fortress = (x: number, y: number) =>
  at(
    x,
    y,
    [
      [-78, 26, 34],
      [-36, 44, 62],
      [26, 30, 44],
      [66, 22, 32],
    ]
      .map(
        ([left, wide, tall]) =>
          rect(left, -tall, wide, tall, '#D98F70') +
          repeat(left, left + wide - 3, 8, (tooth) => rect(tooth, -tall - 5, 5, 6, '#D98F70')) +
          rect(left + wide / 2 - 3, -tall + 12, 6, 11, '#8A5A4A', 3),
      )
      .join('') + rect(-90, -22, 190, 24, '#E5A585'),
  );

/**
 * `y` is the foot and `size` the full height. The lighter oval is narrower and set slightly to the
 * left, so that a dark edge remains, wider on the right.
 */
const cypress = (x: number, y: number, size: number) =>
  oval(x, y - size / 2, size / 9, size / 2, '#0F7E78') +
  oval(x - size / 40, y - size / 2, size / 20, size / 2.5, '#1F9C8E');

/**
 * `satisfies` gives the hooks their parameter types from `Setting`, yet keeps the exact keys for
 * `SettingKind`. Hooks that ignore the mood still have to name it, because `random` comes second.
 */
export const settings = {
  street: {
    // The road ends at 364 and the pavement begins at 360, so the kerb covers its lower edge. The
    // bicycle comes last, in front of both.
    before: (_mood, random) =>
      rect(-900, 334, 2400, 30, '#AAA4B6') +
      repeat(-290, 900, 46, (x) => rect(x, 347, 24, 4, '#FFFFFF', 2, 0.8)) +
      pavement(360) +
      stand('bicycle', random.pick([70, 292]), 388, 92),
  },
  canal: {
    isByWater: true,
    garden: (random) =>
      tree(64, 330, 130, random) +
      tree(536, 330, 136, random) +
      at(128, 330, line('M0 0V-84', palette.tealDeep, 5) + shape('M-10 -106H10L7 -84H-7Z', '#FFE08A')),
    // Water, boat, quay: the boat has to lie on the water, and the quay has to cover the lower
    // edge of the water.
    before: (_mood, random) =>
      canalWater(random) +
      rowingBoat(random.pick([108, 486]), 356, random.pick([palette.magenta, palette.blue])) +
      quay(random),
  },
  /** The house lies in the water itself. */
  afloat: {
    isByWater: true,
    // The size is drawn before the leaves, since the default colours are picked only once `tree`
    // is called.
    garden: (random) =>
      [14, 88, 512, 586].map((x) => tree(x, 308, random.between(110, 140), random)).join(''),
    before: (_mood, random) => quay(random),
  },
  river: {
    isByWater: true,
    // The ground ridge, with its top between 371 and 377, covers the lower bank. The reeds come
    // after it and start at 378, so they seem to grow out of it.
    before: (mood, random) =>
      shape('M-900 338Q-100 326 150 338T600 334T1500 338V378Q900 366 560 374T40 370T-900 378Z', WATER) +
      ripples(346, 362, random) +
      rowingBoat(random.pick([92, 500]), 356, palette.magenta) +
      hill(374, 3, mood.ground, random) +
      [24, 44, 556, 580]
        .map(
          (x) => line(`M${x} 378V336M${x + 7} 378V346`, '#2DA88F', 3) + rect(x - 3, 326, 6, 16, '#A5705A', 3),
        )
        .join(''),
  },
  lake: {
    behind: lakeBehind(WATER, 118),
    // Goes with the lake behind the house, where water covers the mountains below y 244 and the
    // two sails differ in size to suggest distance.
    garden: (random) => pine(66, 330, 122, random) + pine(28, 322, 150, random) + jetty,
  },
  fjord: {
    // The snow starts at the summits, 640, 82 and -130, 92, which are also points in the two
    // outlines before it; move them together. The water begins at 246 and hides the feet of the
    // mountains at 262.
    behind: (mood, random) =>
      shape('M-900 262V110L-320 150L-130 92L60 170L190 262Z', mood.hills[0]) +
      shape('M1500 262V96L840 150L640 82L470 180L380 262Z', mood.hills[1]) +
      shape(
        'M640 82L604 116L628 112L650 124L672 108L690 98ZM-130 92L-160 108L-134 116L-112 108L-84 111Z',
        '#FFFFFF',
        0.9,
      ) +
      rect(-900, 246, 2400, 1200, DEEP) +
      ripples(256, 292, random) +
      sail(120, 284, 0.6),
    garden: (random) =>
      pine(42, 330, 140, random) + pine(548, 328, 160, random) + pine(506, 334, 110, random),
  },
  harbour: {
    // The rows mix numbers and text, so TypeScript sees each element as either; `Number` and
    // `String` settle the type and leave the values as they are.
    behind: (_mood, random) =>
      sea(226, WATER, random) +
      [
        [42, 0.9, palette.yellow],
        [112, 0.68, '#FFFFFF'],
        [486, 0.72, '#FFFFFF'],
        [556, 0.94, '#F2A7D0'],
      ]
        .map(([x, size, color]) => sail(Number(x), 292, Number(size), String(color)))
        .join(''),
    // The posts start 10 above the edge of the quay and end on it. Nothing here is random.
    garden: () =>
      rect(-900, 302, 2400, 12, '#CFC7D6') +
      repeat(-280, 900, 70, (x) => rect(x, 292, 9, 14, palette.tealDeep, 3)),
  },
  ferry: {
    // The sea runs down far below the frame, and the sand, painted last, covers it from about 300.
    behind: (_mood, random) =>
      sea(226, WATER, random) + stand('ferry', 96, 292, 118) + hill(300, 3, '#F6E2AE', random),
    garden: (random) =>
      pine(542, 328, 136, random) +
      bush(490, 330, 46) +
      at(132, 318, line('M-70 0V14M-30 0V14M10 0V14', '#8A5A4A', 5) + rect(-240, -5, 262, 8, '#C98F74', 2)),
  },
  pool: {
    pool: pool(300, 338, 150),
    // A second, smaller pool beside the house; the one in `pool` is for the picture of the garden.
    // The range from 430 to 560 yields two ripples, which end at 578 at the latest, inside the
    // water's edge at about 598.
    garden: (random) =>
      stand('palm-tree', 84, 326, 170) +
      stand('palm-tree', 132, 336, 120, { flip: true }) +
      bush(560, 322, 44) +
      pool(502, 341, 104) +
      ripples(336, 344, random, 430, 560),
  },
  vines: {
    behind: (mood, random) => hill(222, 26, mood.hills[0], random),
    garden: (random) => vineRows(random) + tree(540, 326, 118, random),
  },
  fortress: {
    // The hill follows the fortress and hides its foot, and the row of round treetops then covers
    // the line where they meet.
    behind: (mood, random) =>
      mountains(262, 126, mood.hills[0], random) +
      fortress(112, 226) +
      shape('M-900 400V256Q-200 214 60 220T330 256H1500V400Z', mood.hills[1]) +
      repeat(-60, 230, 21, (x) => disc(x, 226 + random.between(-2, 8), 12, '#2DA88F')),
    garden: (random) =>
      cypress(36, 322, 104) + cypress(66, 328, 78) + cypress(560, 324, 150) + tree(508, 328, 112, random),
  },
  olives: { garden: (random) => grove(random, ['#7FA68A', '#A9C4A0'], '#5B5A7A') },
  lemons: { garden: (random) => grove(random, ['#1F9C7E', '#45B893'], palette.yellow) },
  orchard: { garden: (random) => grove(random, ['#3A9F7C', '#68BE92'], '#D8405F') },
  forest: {
    // Each pine takes two draws, for its shift and its size, but none for its colours, which are
    // fixed so that the wood looks paler than the pines in front.
    behind: (mood, random) =>
      hill(210, 18, mood.hills[0], random) +
      repeat(-320, 940, 46, (x) =>
        pine(x + random.between(-8, 8), 286, random.between(120, 164), random, ['#3E9C8C', '#5DB6A1']),
      ),
    garden: (random) =>
      pine(46, 326, 190, random) +
      pine(112, 332, 140, random) +
      pine(500, 330, 150, random) +
      pine(560, 324, 196, random),
  },
  jungle: {
    behind: (mood, random) =>
      hill(206, 24, mood.hills[1], random) +
      repeat(-320, 940, 64, (x) =>
        stand('palm-tree', x + random.between(-10, 10), 292, random.between(120, 170)),
      ),
    garden: (random) =>
      stand('palm-tree', 62, 330, 196) +
      stand('palm-tree', 536, 330, 206, { flip: true }) +
      bush(126, 332, 62, '#1B9484') +
      bush(470, 332, 58, '#2DA88F') +
      flowers(40, 326, 500, 8, 10, random),
  },
  dunes: {
    // Two dunes leave the middle open from 210 to 390, and the grass keeps clear of a slightly
    // wider strip. It follows the sand, or it would be buried.
    garden: (random) =>
      shape('M-900 330V292Q-60 240 60 286T210 330ZM390 330Q470 262 560 282T1500 296V330Z', '#EFD596') +
      grass(random),
  },
  desert: {
    ground: ['#F0C79C', '#EAB98B', '#DDA674'],
    // The sand starts at 240 and covers the foot of the mesa. Its colour equals the far one in
    // `ground`, so the two merge without a line.
    behind: (_mood) => mesa('#E8AE92') + rect(-900, 240, 2400, 1000, '#F0C79C'),
    garden: () =>
      stand('cactus', 72, 328, 118) + stand('cactus', 530, 332, 92) + stand('cactus', 128, 334, 52),
  },
} satisfies Record<string, Setting>;

export type SettingKind = keyof typeof settings;
