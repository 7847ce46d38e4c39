/*
 * Draws houses as strings of SVG shapes. Each kind has a function that builds its house around x
 * 0, with the ground or the water near y 0, so that heights are negative. house looks this
 * function up, gives it a coat and a random generator, and places the result. Windows, flower
 * boxes and doors are shared pieces, painted after the walls they belong to because later shapes
 * cover earlier ones. Coats are compared by identity, which lets a row of houses tell a named
 * paint from an ordinary coat.
 */
import type { Random } from '../random';
import { mixed, palette } from './palette';
import { at, disc, line, oval, rect, repeat, shape } from './svg';

export type Coat = { wall: string; roof: string; door: string; trim: string };

/**
 * isPainted looks for these very objects, so pass them on as they are: a copy would count as a
 * named paint.
 */
export const coats: readonly Coat[] = [
  { wall: '#FFF3D6', roof: '#AD005D', door: '#00857D', trim: '#FFFFFF' },
  { wall: '#FFFFFF', roof: '#25549C', door: '#AD005D', trim: '#DAEEE9' },
  { wall: '#F9DCEB', roof: '#74438F', door: '#006263', trim: '#FFFFFF' },
  { wall: '#DDF3EE', roof: '#006263', door: '#E0A100', trim: '#FFFFFF' },
  { wall: '#FFE5A8', roof: '#8C3A6B', door: '#25549C', trim: '#FFFFFF' },
  { wall: '#E4DAF5', roof: '#3A6BB8', door: '#AD005D', trim: '#FFFFFF' },
];

const GLASS = '#9BE3F2';
const GLOW = '#FFE08A';

/**
 * (x, y) is the upper left corner of the glass, and the frame adds 3 on each side. A pane of 30 by
 * 32 therefore takes up 36 by 38 of the wall.
 */
function pane(x: number, y: number, width: number, height: number, trim: string, glass = GLASS) {
  // The bars come last, because they have to cross the reflection as well as the glass.
  return (
    rect(x - 3, y - 3, width + 6, height + 6, trim, 3) +
    rect(x, y, width, height, glass, 1.5) +
    shape(`M${x} ${y + height}L${x + width * 0.7} ${y}H${x}Z`, '#FFFFFF', 0.35) +
    rect(x + width / 2 - 1.25, y, 2.5, height, trim) +
    rect(x, y + height / 2 - 1.25, width, 2.5, trim)
  );
}

const flowerBox = (x: number, y: number, width: number) => {
  let blooms = '';
  // Blooms stand 7 apart, from 4 on: a box of 38 gets five, at 4, 11, 18, 25 and 32. The odd step
  // makes the two greens alternate, and every third flower is yellow, here the one at 18.
  for (let i = 4; i < width; i += 7) {
    blooms +=
      disc(x + i, y - 2, 4, i % 2 ? '#2DA88F' : '#56C6A8') +
      disc(x + i, y - 5, 2.6, i % 3 ? '#E05A9B' : '#FFC000');
  }
  return blooms + rect(x, y, width, 7, '#9A6149', 2);
};

/**
 * The height is only the straight part, and the arch adds half the width: a door of 28 by 42 is 56
 * high, or 60 with its frame. The arch of the frame has the same centre and a radius larger by 4,
 * which keeps the frame equally wide all around. The door stands on y 0, so callers move it when
 * it has to be higher.
 */
const doorway = (x: number, width: number, height: number, coat: Coat) =>
  shape(
    `M${x - 4} 0v${-height}a${width / 2 + 4} ${width / 2 + 4} 0 0 1 ${width + 8} 0v${height}z`,
    coat.trim,
  ) +
  shape(`M${x} 0v${-height}a${width / 2} ${width / 2} 0 0 1 ${width} 0v${height}z`, coat.door) +
  disc(x + width / 2, -height - 1, width * 0.2, GLOW) +
  disc(x + width - 6, -height * 0.45, 2.2, palette.yellow) +
  rect(x - 8, -4, width + 16, 5, '#C9C6D2', 2);

const shadow = (width: number) => oval(0, 0, width, 9, palette.tealDeep, 0.18);

/**
 * The chimney goes before the wall and the roof, which hide its foot.
 */
function cottage(coat: Coat) {
  return (
    shadow(112) +
    rect(34, -160, 18, 46, '#C9897A', 2) +
    rect(31, -164, 24, 7, '#A96A5D', 2) +
    shape('M-78 0V-88L0 -150L78 -88V0Z', coat.wall) +
    shape('M0 -150L78 -88V0H0Z', palette.ink, 0.05) +
    line('M-92 -82L0 -154L92 -82', coat.roof, 16) +
    disc(0, -108, 13, coat.trim) +
    disc(0, -108, 9.5, GLOW) +
    pane(-62, -70, 30, 32, coat.trim) +
    flowerBox(-66, -34, 38) +
    pane(32, -70, 30, 32, coat.trim) +
    flowerBox(28, -34, 38) +
    doorway(-14, 28, 42, coat)
  );
}

/**
 * The small gable is painted over the main roof, and its lit window over both. The other windows
 * mirror each other: the one from -92 to -66 matches the one from 66 to 92.
 */
function farmhouse(coat: Coat) {
  return (
    shadow(138) +
    rect(-84, -138, 16, 36, '#C9897A', 2) +
    rect(-108, -84, 216, 84, coat.wall, 2) +
    shape('M-122 -80L-96 -128H96L122 -80Z', coat.roof) +
    shape('M-96 -128H96L100 -120H-100Z', '#FFFFFF', 0.16) +
    shape('M-30 -84V-112L0 -138L30 -112V-84Z', coat.wall) +
    line('M-38 -106L0 -139L38 -106', coat.roof, 10) +
    pane(-10, -108, 20, 20, coat.trim, GLOW) +
    pane(-92, -62, 26, 30, coat.trim) +
    pane(-54, -62, 22, 30, coat.trim) +
    pane(32, -62, 22, 30, coat.trim) +
    pane(66, -62, 26, 30, coat.trim) +
    flowerBox(-96, -28, 34) +
    flowerBox(62, -28, 34) +
    doorway(-14, 28, 38, coat)
  );
}

function cabin(coat: Coat) {
  let planks = '';
  for (let y = -14; y > -150; y -= 16) {
    // The planks narrow with the slope: half is about 84 at y -14 and about 14 at y -142, the last
    // of the nine.
    const half = 92 * (1 + y / 168);
    planks += line(`M${-half} ${y}H${half}`, '#7A4B3A', 2, 0.35);
  }
  // The wall has a fixed colour, which is repeated in walls below, so change both together. The
  // wall colour of the coat has no effect here.
  return (
    shadow(116) +
    shape('M-96 0L0 -166L96 0Z', '#B77C5C') +
    planks +
    line('M-104 0L0 -176L104 0', coat.roof, 15) +
    shape('M-30 -70L0 -122L30 -70Z', coat.trim) +
    shape('M-23 -74L0 -113L23 -74Z', GLOW) +
    pane(-56, -48, 24, 26, coat.trim) +
    pane(32, -48, 24, 26, coat.trim) +
    doorway(-14, 28, 38, coat)
  );
}

function villa(coat: Coat) {
  return (
    shadow(130) +
    rect(-104, -88, 208, 88, '#FFFFFF', 4) +
    rect(-30, -142, 116, 58, '#FFFFFF', 4) +
    rect(-38, -148, 132, 10, coat.roof, 4) +
    rect(-112, -94, 78, 10, coat.roof, 4) +
    rect(4, -88, 100, 88, palette.ink, 4, 0.04) +
    pane(-12, -124, 32, 30, coat.trim) +
    pane(38, -124, 32, 30, coat.trim) +
    rect(-90, -66, 44, 40, coat.trim, 3) +
    rect(-87, -63, 38, 34, GLASS, 2) +
    shape('M-87 -29L-60 -63H-87Z', '#FFFFFF', 0.35) +
    pane(42, -66, 42, 36, coat.trim) +
    flowerBox(38, -26, 50) +
    line('M-104 -92V-112M-86 -92V-112M-68 -92V-112M-50 -92V-112M-108 -112H-38', palette.greyLight, 4) +
    doorway(-18, 30, 42, coat)
  );
}

const isPainted = (coat: Coat) => !coats.includes(coat);

/** A row of three narrow houses, as in an old town. */
function terrace(coat: Coat, random: Random) {
  // A painted coat colours the whole row. Any other coat goes to the middle house, and the
  // neighbours get random ones, the left one first.
  const row = isPainted(coat) ? [coat, coat, coat] : [random.pick(coats), coat, random.pick(coats)];
  return (
    shadow(136) +
    row
      .map((one, index) => {
        const middle = index === 1;
        const tall = middle ? 150 : 126;
        // Houses of 80 stand 82 apart, which leaves a narrow gap. The upper windows are placed
        // from the eaves, so they start at -134 in the middle house and at -110 in the others.
        // Only the middle one has room for the extra row at -98.
        return at(
          (index - 1) * 82,
          0,
          rect(-40, -tall, 80, tall, one.wall, 2) +
            shape(`M-44 ${-tall + 2}L0 ${-tall - 42}L44 ${-tall + 2}Z`, one.roof) +
            disc(0, -tall - 12, 8, GLOW) +
            pane(-28, -tall + 16, 20, 28, one.trim) +
            pane(8, -tall + 16, 20, 28, one.trim) +
            pane(8, -56, 20, 30, one.trim) +
            flowerBox(4, -22, 28) +
            (middle ? pane(-28, -98, 20, 28, one.trim) + pane(8, -98, 20, 28, one.trim) : '') +
            at(-18, 0, doorway(-11, 22, 38, one)),
        );
      })
      .join('')
  );
}

function apartments(coat: Coat, random: Random) {
  let flats = '';
  for (let floor = 0; floor < 4; floor++) {
    // The floors start at -186, -150, -114 and -78, which leaves the space below for the door.
    const y = -186 + floor * 36;
    for (const x of [-66, -20, 26]) {
      // Each flat draws twice from random, first for the light and then for the flowers, so a
      // change here shifts the later flats.
      flats += pane(x, y, 38, 22, coat.trim, random.chance(0.3) ? GLOW : GLASS);
      flats += random.chance(0.5) ? flowerBox(x, y + 24, 38) : '';
    }
  }
  return (
    shadow(112) +
    rect(-84, -200, 168, 200, coat.wall, 4) +
    rect(0, -200, 84, 200, palette.ink, 4, 0.05) +
    rect(-92, -208, 184, 14, coat.roof, 5) +
    rect(24, -228, 34, 22, coat.roof, 3) +
    flats +
    pane(-66, -38, 34, 26, coat.trim) +
    pane(32, -38, 34, 26, coat.trim) +
    doorway(-14, 28, 24, coat)
  );
}

/**
 * The roof is painted between the wall and the windows, so callers can also pass stones or planks
 * in it that must not cover the windows. The shadow, the chimney and the flower boxes are left to
 * the callers.
 */
const gable = (coat: Coat, roof: string) =>
  shape('M-78 0V-88L0 -150L78 -88V0Z', coat.wall) +
  shape('M0 -150L78 -88V0H0Z', palette.ink, 0.05) +
  roof +
  pane(-62, -70, 30, 32, coat.trim) +
  pane(32, -70, 30, 32, coat.trim) +
  doorway(-14, 28, 42, coat);

function thatched(coat: Coat) {
  return (
    shadow(118) +
    rect(30, -176, 20, 46, '#C9897A', 2) +
    gable(
      { ...coat, wall: '#FFF8EA' },
      shape(
        'M0 -172C-22 -172 -34 -150 -104 -84Q-112 -72 -96 -66Q-84 -62 -76 -74L0 -136L76 -74Q84 -62 96 -66Q112 -72 104 -84C34 -150 22 -172 0 -172Z',
        '#D9A95C',
      ) + line('M-86 -84L-6 -156M86 -84L6 -156M-60 -94L-4 -142M60 -94L4 -142', '#B98842', 3, 0.6),
    ) +
    flowerBox(-66, -34, 38) +
    flowerBox(28, -34, 38)
  );
}

function stone(coat: Coat) {
  // In each pair, x is near the middle of a stone and y is its upper edge.
  const stones = [
    [-66, -14],
    [-40, -24],
    [-58, -82],
    [-20, -92],
    [12, -104],
    [44, -84],
    [62, -20],
    [36, -14],
    [-22, -62],
    [20, -76],
  ]
    .map(([x, y]) => rect(x - 8, y, 17, 9, '#AFAABB', 4, 0.6))
    .join('');
  return (
    shadow(112) +
    rect(34, -160, 18, 46, '#9D98AB', 2) +
    gable(
      { ...coat, wall: '#D8D4DD', trim: '#FFFFFF' },
      stones + line('M-92 -82L0 -154L92 -82', '#5C6B85', 16) + disc(0, -112, 9.5, GLOW),
    ) +
    flowerBox(-66, -34, 38) +
    flowerBox(28, -34, 38)
  );
}

function wooden(coat: Coat) {
  const planks = [-12, -24, -36, -48, -60, -72, -84]
    .map((y) => line(`M-76 ${y}H76`, palette.ink, 1.5, 0.14))
    .join('');
  // The grey line is narrower than the white one and lies a little above it, so a white edge
  // remains below the roof.
  return (
    shadow(112) +
    rect(-52, -160, 16, 46, '#C9897A', 2) +
    gable(
      { ...coat, trim: '#FFFFFF' },
      planks +
        line('M-92 -82L0 -154L92 -82', '#FFFFFF', 17) +
        line('M-94 -86L0 -160L94 -86', '#56657A', 9) +
        rect(-12, -120, 24, 24, '#FFFFFF', 3) +
        rect(-8, -116, 16, 16, GLOW, 1),
    ) +
    line('M-78 -88V0M78 -88V0', '#FFFFFF', 5)
  );
}

/** An old factory of brick with high windows. */
function mill(coat: Coat) {
  // The radii of 13 and 10 share one centre, at x + 11, and make a frame that is 3 wide. The arch
  // rises above the given y, to y - 5.
  const arch = (x: number, y: number) =>
    shape(`M${x - 2} ${y + 32}V${y + 8}a13 13 0 0 1 26 0V${y + 32}Z`, '#FFF3DC') +
    shape(`M${x + 1} ${y + 29}V${y + 8}a10 10 0 0 1 20 0V${y + 29}Z`, GLASS) +
    line(`M${x + 11} ${y}V${y + 29}M${x + 1} ${y + 14}H${x + 21}`, '#FFF3DC', 2);
  // Windows are 44 apart, in rows that are 54 apart. The one at (-12, -56), in the middle of the
  // lowest row, is left out for the door.
  return (
    shadow(136) +
    shape('M66 -176L70 -250H88L92 -176Z', '#B8705C') +
    rect(66, -256, 26, 8, '#9A594A', 2) +
    rect(-112, -176, 224, 176, '#C9816A', 2) +
    rect(0, -176, 112, 176, palette.ink, 2, 0.06) +
    repeat(0, 10, 1, (nth) => line(`M-112 ${-14 - nth * 17}H112`, '#FFFFFF', 1, 0.18)) +
    rect(-118, -184, 236, 12, '#9A594A', 3) +
    repeat(0, 3, 1, (floor) =>
      repeat(0, 5, 1, (nth) => (floor === 2 && nth === 2 ? '' : arch(-100 + nth * 44, -164 + floor * 54))),
    ) +
    doorway(-15, 30, 34, coat)
  );
}

const BROWNSTONES = ['#B07A63', '#C08E74', '#9C6553', '#B5685A', '#A8927F'];

/** Steps lead up to the door, and a heavy cornice ends the front. */
function brownstone(coat: Coat, random: Random) {
  const first = Math.floor(random.between(0, BROWNSTONES.length));
  return (
    shadow(136) +
    [0, 1, 2]
      .map((index) => {
        // Steps of 2 through a list of five give three different walls: a start of 3 leads to 3, 0
        // and 2.
        const wall = BROWNSTONES[(first + index * 2) % BROWNSTONES.length];
        // The top is negative, so -top is the height. The windows stay where they are and only the
        // wall above them grows; a top much closer to zero would bring the cornice down onto them.
        const top = random.pick([-168, -176, -190]);
        return at(
          (index - 1) * 82,
          0,
          rect(-41, top, 82, -top, wall) +
            rect(-45, top - 8, 90, 14, mixed(wall, palette.ink, 0.3), 3) +
            repeat(0, 6, 1, (nth) => rect(-36 + nth * 13, top + 6, 6, 6, mixed(wall, palette.ink, 0.3), 1)) +
            [-144, -98].map((y) => pane(-27, y, 20, 30, '#F0DCC9') + pane(8, y, 20, 30, '#F0DCC9')).join('') +
            pane(8, -52, 20, 30, '#F0DCC9') +
            at(
              -17,
              -14,
              doorway(-11, 22, 28, {
                ...coat,
                trim: '#F0DCC9',
                door: ['#25549C', '#006263', '#8C3A6B'][index],
              }),
            ) +
            [0, 1, 2]
              .map((step) =>
                rect(
                  -32 - step * 3,
                  -14 + step * 5,
                  30 + step * 6,
                  6,
                  mixed(wall, '#FFFFFF', 0.3 - step * 0.08),
                  1,
                ),
              )
              .join(''),
        );
      })
      .join('')
  );
}

/** Narrow houses with the high gables of a Dutch canal. */
function gabled(coat: Coat, random: Random) {
  const tops = [
    'M-36 -138V-152H-26V-166H-15V-180H15V-166H26V-152H36V-138Z',
    'M-36 -150Q-34 -170 -18 -174Q-16 -196 0 -196T18 -174Q34 -170 36 -150Z',
    'M-36 -134L-22 -160Q-18 -178 0 -178T22 -160L36 -134Z',
  ];
  const walls = ['#A65B4F', '#3F5D73', '#C9816A', '#7B4B63', '#D9A95C'];
  const first = Math.floor(random.between(0, walls.length));
  return (
    shadow(128) +
    tops
      .map((top, index) => {
        // Has to match the y at which the gable with this index starts, such as -138 for the
        // first, or wall and gable would not meet.
        const tall = [138, 150, 134][index];
        const wall = walls[(first + index) % walls.length];
        // The wall reaches 1 above its height to hide the seam below the gable. Without its Z, the
        // white outline stays open at the bottom.
        return at(
          (index - 1) * 73,
          0,
          rect(-36, -tall - 1, 72, tall + 1, wall) +
            shape(top, wall) +
            line(top.replace('Z', ''), '#FFFFFF', 4.5) +
            rect(-9, -tall - 18, 18, 20, '#FFFFFF', 2) +
            rect(-6, -tall - 15, 12, 14, GLOW, 1) +
            [-tall + 14, -tall + 54]
              .map((y) => [-28, -9, 10].map((x) => pane(x, y, 17, 27, '#FFFFFF')).join(''))
              .join('') +
            pane(4, -40, 23, 26, '#FFFFFF') +
            at(-15, 0, doorway(-10, 20, 30, { ...coat, trim: '#FFFFFF' })),
        );
      })
      .join('')
  );
}

/** Cream stone, long balconies and a roof of zinc, with a shop below. */
function parisian(coat: Coat, random: Random) {
  const stoneWall = random.pick(['#FBEBD0', '#F4E1D2', '#FFF6E6', '#E9E0EC']);
  const zinc = random.pick(['#6F86A3', '#7C7F9C', '#5E8791']);
  // The wall covers the feet of the dormers. The railings are painted after the windows in order
  // to cross them: for windows at -164 they go from -134 to -122. The coat colours only the
  // awnings and the doorway.
  return (
    shadow(128) +
    shape('M-104 -174L-92 -214H92L104 -174Z', zinc) +
    rect(-98, -220, 196, 8, '#56657A', 3) +
    rect(-70, -240, 20, 24, '#C9897A', 2) +
    rect(52, -240, 20, 24, '#C9897A', 2) +
    [-70, -24, 22, 68]
      .map((x) => rect(x - 13, -206, 24, 32, stoneWall, 4) + rect(x - 8, -200, 14, 26, GLOW, 2))
      .join('') +
    rect(-104, -176, 208, 176, stoneWall) +
    rect(0, -176, 104, 176, palette.ink, 0, 0.05) +
    rect(-110, -180, 220, 8, '#FFFFFF', 3) +
    [-164, -110]
      .map(
        (y) =>
          [-82, -36, 10, 56].map((x) => pane(x, y, 25, 36, '#FFFFFF')).join('') +
          line(`M-104 ${y + 30}H104`, palette.tealDeep, 3) +
          repeat(0, 26, 1, (nth) => line(`M${-101 + nth * 8} ${y + 30}V${y + 42}`, palette.tealDeep, 1.4)) +
          line(`M-104 ${y + 42}H104`, palette.tealDeep, 3),
      )
      .join('') +
    rect(-94, -44, 76, 38, '#FFFFFF', 3) +
    rect(-90, -40, 68, 34, GLOW, 2) +
    rect(30, -44, 64, 38, '#FFFFFF', 3) +
    rect(34, -40, 56, 34, GLASS, 2) +
    repeat(0, 8, 1, (nth) =>
      shape(`M${-98 + nth * 10.5} -58h10.5v16q-5 7 -10.5 0z`, nth % 2 ? '#FFFFFF' : coat.roof),
    ) +
    repeat(0, 7, 1, (nth) =>
      shape(`M${26 + nth * 10.5} -58h10.5v16q-5 7 -10.5 0z`, nth % 2 ? '#FFFFFF' : coat.roof),
    ) +
    at(5, 0, doorway(-12, 24, 36, coat))
  );
}

function adobe(coat: Coat) {
  const clay = '#DDA276';
  const beams = (x: number, y: number, count: number) =>
    repeat(0, count, 1, (nth) => disc(x + nth * 18, y, 3.6, '#8A5A4A'));
  return (
    shadow(132) +
    shape('M-34 -80V-128Q-34 -140 -22 -140H76Q88 -140 88 -128V-80Z', mixed(clay, '#FFFFFF', 0.14)) +
    shape('M-112 0V-78Q-112 -92 -98 -92H98Q112 -92 112 -78V0Z', clay) +
    shape('M20 -92H98Q112 -92 112 -78V0H20Z', palette.ink, 0.05) +
    beams(-92, -76, 11) +
    beams(-16, -124, 6) +
    pane(-12, -114, 24, 20, '#3AA5A0', GLOW) +
    pane(42, -114, 24, 20, '#3AA5A0') +
    pane(-88, -56, 32, 28, '#3AA5A0') +
    pane(48, -56, 32, 28, '#3AA5A0') +
    line('M-30 0V-140', '#8A5A4A', 4) +
    line('M-42 0V-140', '#8A5A4A', 4) +
    repeat(0, 9, 1, (nth) => line(`M-42 ${-12 - nth * 14}H-30`, '#8A5A4A', 3)) +
    at(8, 0, doorway(-14, 28, 40, { ...coat, trim: '#C98C60', door: '#25798C' }))
  );
}

/** A wooden town house with lattices and two low roofs. */
function machiya() {
  // This house has no use for a coat. house passes one all the same, and JavaScript ignores extra
  // arguments, so a paint changes nothing here.
  const wood = '#7A5040';
  // The eaves are at y and reach half to each side; the ridge is 28 higher and 26 shorter on each
  // side. The lines count from nth - 6, which puts the seventh in the middle.
  const roof = (y: number, half: number) =>
    shape(`M${-half} ${y}Q0 ${y - 12} ${half} ${y}L${half - 26} ${y - 28}H${26 - half}Z`, '#4B5568') +
    repeat(0, 13, 1, (nth) =>
      line(
        `M${(nth - 6) * (half / 7)} ${y - 5}L${(nth - 6) * ((half - 26) / 7)} ${y - 26}`,
        '#FFFFFF',
        1.4,
        0.25,
      ),
    );
  // One bar for each full 7 of the width: 48 gives six bars and 52 gives seven.
  const lattice = (x: number, y: number, wide: number, tall: number) =>
    rect(x, y, wide, tall, GLOW, 1) +
    repeat(0, Math.floor(wide / 7), 1, (nth) => line(`M${x + 4 + nth * 7} ${y}V${y + tall}`, wood, 2.6)) +
    line(`M${x} ${y + tall / 2}H${x + wide}`, wood, 2.4);
  return (
    shadow(130) +
    rect(-84, -146, 168, 68, '#F4E6CC') +
    line('M-84 -138V-78M84 -138V-78M0 -138V-78M-84 -108H84', wood, 5) +
    lattice(-66, -124, 48, 32) +
    lattice(18, -124, 48, 32) +
    roof(-136, 112) +
    rect(-104, -76, 208, 76, '#E9D3B0') +
    line('M-104 -66V0M104 -66V0M-34 -66V0M34 -66V0', wood, 6) +
    lattice(-94, -54, 52, 44) +
    lattice(42, -54, 52, 44) +
    rect(-28, -56, 56, 56, wood) +
    repeat(0, 4, 1, (nth) => rect(-27 + nth * 14, -56, 12, 28, ['#25549C', '#3A67AE'][nth % 2], 1)) +
    roof(-64, 128) +
    disc(-50, -50, 8, '#D8327C') +
    disc(50, -50, 8, '#D8327C')
  );
}

/** A houseboat. It is drawn at the same position as other houses. */
function houseboat(coat: Coat) {
  // There is no shadow, since the boat lies in water. The hull goes down to y 14 and covers the
  // lower edge of the cabin.
  return (
    rect(-86, -74, 176, 52, coat.wall, 5) +
    rect(6, -74, 84, 52, palette.ink, 5, 0.05) +
    rect(-96, -84, 196, 12, coat.roof, 5) +
    rect(-36, -112, 62, 30, coat.wall, 4) +
    rect(-44, -120, 78, 10, coat.roof, 4) +
    pane(-24, -106, 16, 16, coat.trim, GLOW) +
    pane(0, -106, 16, 16, coat.trim) +
    line('M62 -84V-116', '#56657A', 7) +
    disc(62, -118, 6, '#56657A') +
    flowerBox(-86, -92, 40) +
    [-72, -32, 42].map((x) => pane(x, -62, 26, 26, coat.trim)).join('') +
    rect(6, -64, 24, 42, coat.door, 3) +
    disc(18, -52, 5, GLOW) +
    line('M-132 -22V-44H-92M96 -44H128V-22M-112 -22V-44M112 -22V-44', '#FFFFFF', 3.5) +
    shape('M-146 -26H142Q140 8 112 14H-112Q-142 8 -146 -26Z', '#2B4A6B') +
    shape('M-146 -26H142L141 -16H-145Z', '#FFFFFF') +
    [-92, -52, -12, 28, 68].map((x) => disc(x, -4, 5, GLOW)).join('') +
    disc(-118, -6, 9, '#D8327C') +
    disc(-118, -6, 4, '#2B4A6B')
  );
}

/**
 * A function added here becomes a new HouseKind. If it does not use the wall colour of the coat,
 * it needs an entry in walls too.
 */
export const houses = {
  cottage,
  farmhouse,
  cabin,
  villa,
  terrace,
  apartments,
  thatched,
  stone,
  wooden,
  mill,
  brownstone,
  gabled,
  parisian,
  adobe,
  machiya,
  houseboat,
};

export type HouseKind = keyof typeof houses;

/** Kinds of houses whose walls always have the same colour. */
const walls: Partial<Record<HouseKind, string>> = {
  thatched: '#FFF8EA',
  stone: '#D8D4DD',
  cabin: '#B77C5C',
  villa: '#FFFFFF',
  mill: '#C9816A',
  brownstone: '#B07A63',
  gabled: '#C9816A',
  parisian: '#FBEBD0',
  adobe: '#DDA276',
  machiya: '#E9D3B0',
};

/**
 * For kinds that draw a random wall, such as the brownstone, this gives one fixed colour out of
 * their list.
 */
export const wallOf = (kind: HouseKind, coat: Coat) => walls[kind] ?? coat.wall;

/** Colours that a home's title can name. */
export const paints = {
  'painted-red': { wall: '#C2504F', roof: '#56657A', door: '#FFF3D6', trim: '#FFFFFF' },
  'painted-white': { wall: '#FFFFFF', roof: '#3A6BB8', door: '#25549C', trim: '#CFE4F2' },
  'painted-yellow': { wall: '#FFD778', roof: '#AD005D', door: '#00857D', trim: '#FFFFFF' },
  'painted-blue': { wall: '#8FBBE3', roof: '#CC6B43', door: '#E0A100', trim: '#FFFFFF' },
  'painted-teak': { wall: '#C08A5E', roof: '#5B6B7F', door: '#FFE08A', trim: '#F6E3C8' },
  'painted-honey': { wall: '#F2D59B', roof: '#6F86A3', door: '#006263', trim: '#FFFFFF' },
} satisfies Record<string, Coat>;

export type Paint = keyof typeof paints;

/** A house on the ground at (x, y); at scale 1 it is about 200 wide. */
export function house(
  kind: HouseKind,
  x: number,
  y: number,
  random: Random,
  { scale = 1, coat = random.pick(coats) } = {},
) {
  // A coat is drawn from random only when the caller gives none, and that happens before the house
  // makes its own draws.
  return at(x, y, houses[kind](coat, random), { scale });
}
