/*
 * Builds the rooms, garden and balcony of a home as strings of SVG. `room` picks a wall and a
 * fabric colour, puts them in a `Decor` with the place and the random source, and passes it to the
 * function that `rooms` holds for the kind. These functions join shapes with `+`, and as SVG
 * paints in document order, a later term covers an earlier one. Random values are drawn as the
 * terms are evaluated, so moving a term that draws changes what later ones get, not just what
 * covers what.
 */
import type { Random } from '../random';
import { hang, stand } from './figure';
import { distance, groundOf, type Place } from './homes';
import { wallOf } from './houses';
import { palette } from './palette';
import { bush, cloud, fence, flowers, hill, sky, sun, tree } from './scenery';
import { WATER } from './settings';
import { at, disc, line, oval, rect, repeat, shape } from './svg';

const WOOD = '#A5705A';
const PALE_WOOD = '#C98F74';
const WHITE = palette.white;
const GLOW = '#FFE08A';

const walls = ['#FBEBD0', '#E4F4EF', '#EFE6FA', '#FBE4EE', '#E3F1FA'];
const fabrics = [palette.magenta, palette.purple, palette.teal, palette.blue];

/** The features of one room. */
interface Decor {
  wall: string;
  /**
   * Picked by `room` from `shared`, not from `random`. Rooms of one home match only if `shared`
   * gives the same pick each time, so the caller has to pass it in the same state for each of
   * them.
   */
  color: string;
  place: Place;
  random: Random;
}

/**
 * The skirting is painted last and spans y 278 to 288, which hides the seam where both kinds of
 * floor begin at 286. `floor` is finished markup, so it must cover the wall below that line by
 * itself.
 */
const shell = (wall: string, floor: string) =>
  rect(-900, -900, 2400, 2200, wall) + floor + rect(-900, 278, 2400, 10, WHITE);

/**
 * The joints lie 22, 28 and 36 units apart, wider towards the viewer, which gives the flat floor
 * some depth.
 */
const boards =
  rect(-900, 286, 2400, 1200, '#E2B48E') +
  [300, 322, 350, 386].map((y) => line(`M-900 ${y}H1500`, '#C98F68', 2, 0.4)).join('');

/**
 * Tiles are 60 wide and drawn every 120, and odd rows start 60 further right, which makes a
 * checkerboard. The eight rows of 30 reach from 286 to 526; below that only the plain base colour
 * goes on.
 */
const tiles = (color: string) =>
  rect(-900, 286, 2400, 1200, '#FFFBF2') +
  repeat(0, 8, 1, (row) =>
    repeat(-300 + (row % 2) * 60, 900, 120, (x) => rect(x, 286 + row * 30, 60, 30, color, 0, 0.16)),
  );

const rug = (color: string) => oval(300, 354, 250, 34, WHITE, 0.55) + oval(300, 354, 214, 26, color, 0.22);

/** The room's window, with a view of the home's surroundings. */
function view(x: number, y: number, width: number, height: number, { place, random }: Decor) {
  const { mood, kind } = place;
  // The landscape has its own coordinates, in which 330 units fill the height of the window. It is
  // painted from far to near: sky, sun, the distance, then the ridge that hides the foot of the
  // distance.
  const landscape =
    sky(mood.sky, 300) +
    sun(250, 70, 24, mood.light) +
    distance(place, random) +
    hill(296, 8, groundOf(place)[1], random) +
    (kind === 'countryside' ? tree(90, 310, 150, random) : '');
  // The frame is a larger white rectangle under the pane, and the bar in the middle goes on last.
  // A window 116 high shrinks the landscape by 116 / 330, which `at` rounds to 0.35, so the sun at
  // 250 lands 87.5 to the right of the window's edge. The clip path cuts off the wide overhang of
  // the landscape. Its id is fixed, like that of the gradient in `sky`, so a picture can hold only
  // one view.
  return (
    rect(x - 9, y - 9, width + 18, height + 18, WHITE, 7) +
    `<clipPath id="view">${rect(x, y, width, height, WHITE, 3)}</clipPath>` +
    `<g clip-path="url(#view)">${at(x, y, landscape, { scale: height / 330 })}</g>` +
    rect(x + width / 2 - 3, y, 6, height, WHITE)
  );
}

/**
 * One outline serves for both sides: the right curtain is mirrored, so its 42 units run back
 * towards the window. The cloth starts at the rod, 16 above the window, and is 150 long, so it
 * ends 134 below the window's top edge whatever the height of the window.
 */
const curtains = (x: number, y: number, width: number, color: string) =>
  line(`M${x - 24} ${y - 16}H${x + width + 24}`, WOOD, 6) +
  [false, true]
    .map((flip) =>
      at(flip ? x + width + 18 : x - 18, y - 16, shape('M0 0H42Q38 80 6 150H-4Z', color, 0.6), { flip }),
    )
    .join('');

/**
 * `x` and `y` are the centre, unlike in `rect`, so the corners are found by subtracting half the
 * size. The motif takes one draw from `random`.
 */
const painting = (x: number, y: number, size: number, random: Random) =>
  rect(x - size / 2, y - size / 2, size, size, WOOD, 4) +
  rect(x - size / 2 + 6, y - size / 2 + 6, size - 12, size - 12, WHITE, 2) +
  hang(random.pick(['sunflower', 'tulip', 'sailboat', 'lemon', 'hibiscus', 'butterfly']), x, y, size * 0.64);

/**
 * The shade reaches from `y` - 28 to `y` + 2. Callers put `y` a little below the top of the lamp's
 * stem, so that the shade covers its end: a stem up to 206 gets a shade at 208.
 */
const lampshade = (x: number, y: number, color: string) =>
  disc(x, y - 6, 42, GLOW, 0.25) + shape(`M${x - 13} ${y - 28}h26l11 30h-48z`, color);

/**
 * Drawn around the middle of its base, to be placed with `at`. Back, seats and arms share one
 * colour, so a faint black layer darkens the back before the seats go on; without it they would
 * run together.
 */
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
  at(70, -62, rect(-20, -20, 40, 36, WHITE, 8), { turn: 12 });

/**
 * The origin is the middle of the hearth. The brick joints run across the full width and the
 * opening is painted over them. The mantelpiece has its top edge at -122, which is where the three
 * ornaments stand; move them together.
 */
const fireplace = () =>
  rect(-66, -112, 132, 112, '#D9A08C', 3) +
  repeat(-96, 0, 16, (y) => line(`M-66 ${y}H66`, WHITE, 1.5, 0.35)) +
  shape('M-40 0V-52A40 34 0 0 1 40 -52V0Z', '#4A3340') +
  stand('fire', 0, -8, 58) +
  line('M-26 -6H26', '#8A5A4A', 10) +
  rect(-78, -122, 156, 12, WHITE, 4) +
  stand('mantelpiece-clock', 0, -122, 40) +
  stand('candle', -52, -122, 34) +
  stand('tulip', 52, -122, 34);

function livingRoom(decor: Decor) {
  const { wall, color, random } = decor;
  // Decided before the return, so its draws come ahead of those for the landscape in the window.
  // The two variants take a different number of draws, one painting or two, which also changes
  // that landscape.
  const corner = random.chance(0.5)
    ? painting(480, 76, 64, random) + at(480, 292, fireplace())
    : painting(400, 96, 72, random) +
      painting(470, 132, 48, random) +
      line('M430 300V196M414 300H446', WOOD, 5) +
      lampshade(430, 200, palette.yellow) +
      stand('potted-plant', 526, 306, 130);
  return (
    shell(wall, boards) +
    view(124, 60, 160, 116, decor) +
    curtains(124, 60, 160, color) +
    rug(color) +
    corner +
    at(204, 304, sofa(color), { scale: 1.08 })
  );
}

function kitchen(decor: Decor) {
  const { wall, color } = decor;
  // A cupboard takes 80 units, of which the door fills 72. The calls below use 40, 120, 200 and
  // 360; the slot at 280 is left free for the oven.
  const cupboard = (x: number) =>
    rect(x + 4, 218, 72, 74, WHITE, 5, 0.22) + rect(x + 31, 227, 18, 4, WHITE, 2);
  // The joints in the tiles use 441 as their end because `repeat` leaves the end out: with 440 the
  // last line, at x 440, would be missing. The worktop is painted after the cupboards and covers
  // their upper edge. Its top is at 198, the height at which bread and fruit stand, as the things
  // on the shelf stand at 101.
  return (
    shell(wall, tiles(color)) +
    rect(40, 150, 400, 56, WHITE, 0, 0.7) +
    repeat(40, 441, 25, (x) => line(`M${x} 150V206`, color, 1, 0.15)) +
    view(60, 62, 130, 100, decor) +
    line('M250 104H430', WOOD, 7) +
    ['honey-pot', 'jar', 'potted-plant', 'teapot']
      .map((thing, index) => stand(thing, 272 + index * 45, 101, 42))
      .join('') +
    rect(40, 208, 400, 92, color, 6) +
    [40, 120, 200, 360].map(cupboard).join('') +
    rect(282, 210, 76, 90, '#F5F5F6', 4) +
    rect(292, 240, 56, 44, palette.inkSoft, 6) +
    rect(298, 246, 44, 32, GLOW, 4, 0.8) +
    repeat(299, 345, 14, (x) => disc(x, 224, 4, palette.grey)) +
    rect(32, 198, 416, 13, palette.cream, 5) +
    line('M134 197V176a10 10 0 0 0 -20 0v4', palette.grey, 5) +
    rect(298, 174, 44, 24, palette.yellow, 6) +
    line('M294 174H346M316 168H324', '#E0A100', 5) +
    stand('bread', 396, 198, 38) +
    stand('red-apple', 222, 198, 26) +
    stand('pear', 244, 198, 28) +
    rect(466, 104, 96, 196, WHITE, 14) +
    line('M466 172H562', palette.greyLight, 3) +
    line('M480 136V158M480 186V222', palette.greyLight, 5) +
    hang('paw-prints', 526, 212, 30) +
    disc(532, 136, 7, color)
  );
}

function bedroom(decor: Decor) {
  const { wall, color, random } = decor;
  // `x` is the middle of the table and its top is at 244, where the lamp's stem and the books
  // begin.
  const bedside = (x: number) =>
    rect(x - 28, 244, 56, 52, PALE_WOOD, 5) +
    rect(x - 22, 251, 44, 18, WHITE, 3, 0.3) +
    disc(x, 260, 3, WHITE);
  // The stripes are 22 wide with gaps of 22 and stop at 278, where the skirting starts. The bed is
  // built from back to front: headboard, pillows, cushion, feet, then the blanket, which hides the
  // lower part of the pillows, and the turned-down sheet over its upper edge.
  return (
    shell(wall, boards) +
    repeat(-300, 900, 44, (x) => rect(x, -900, 22, 1178, WHITE, 0, 0.3)) +
    view(452, 62, 104, 120, decor) +
    curtains(452, 62, 104, color) +
    painting(206, 92, 60, random) +
    painting(284, 92, 60, random) +
    rug(color) +
    bedside(84) +
    line('M84 244V206', WOOD, 5) +
    lampshade(84, 208, palette.yellow) +
    bedside(406) +
    stand('books', 406, 244, 38) +
    rect(130, 152, 230, 130, WOOD, 26) +
    rect(150, 186, 88, 44, WHITE, 16) +
    rect(252, 186, 88, 44, WHITE, 16) +
    at(245, 214, rect(-20, -17, 40, 34, palette.yellow, 9), { turn: 8 }) +
    rect(128, 308, 12, 16, WOOD, 3) +
    rect(350, 308, 12, 16, WOOD, 3) +
    shape('M136 226H354L372 270V302Q372 312 362 312H128Q118 312 118 302V270Z', color) +
    shape('M136 224H354L362 244H128Z', WHITE) +
    rect(118, 280, 254, 12, WHITE, 0, 0.25) +
    stand('potted-plant', 530, 306, 96)
  );
}

function study(decor: Decor) {
  const { wall, color, random } = decor;
  const spines = [...fabrics, palette.yellow, WHITE, '#D5639B'];
  // `y` is the upper edge of a board, on which the books stand. Boards are 53 apart and 7 thick,
  // which leaves 46 units of space for books of at most 40. `repeat` passes an index too, which is
  // ignored here.
  const shelf = (y: number) =>
    repeat(58, 196, 14, (x) => {
      // The height is drawn before the decision to leave a gap, so a gap uses up this draw as
      // well.
      const tall = random.between(26, 40);
      return random.chance(0.88) ? rect(x, y - tall, 12, tall, random.pick(spines), 2) : '';
    }) + rect(50, y, 156, 7, WOOD);
  // The shelves are at 126, 179, 232 and 285. The chair follows the desk because it stands in
  // front of it.
  return (
    shell(wall, boards) +
    rug(color) +
    rect(44, 70, 168, 226, WOOD, 6) +
    rect(53, 79, 150, 208, '#7A4B3A') +
    repeat(126, 290, 53, shelf) +
    stand('potted-plant', 84, 70, 52) +
    view(290, 56, 190, 112, decor) +
    line('M274 224V300M496 224V300', WOOD, 9) +
    rect(256, 212, 258, 13, PALE_WOOD, 5) +
    stand('laptop', 350, 212, 66) +
    stand('books', 288, 212, 36) +
    line('M478 212V180', WOOD, 5) +
    lampshade(478, 182, palette.yellow) +
    line('M392 272L386 316M436 272L442 316', '#8A5A4A', 6) +
    rect(382, 206, 64, 62, color, 16) +
    rect(376, 260, 76, 15, color, 7) +
    stand('guitar', 560, 300, 96, { turn: -28 })
  );
}

function bathroom(decor: Decor) {
  const { wall, color, random } = decor;
  // Foam and duck come before the tub, whose body and rim then hide their lower parts. Bubbles are
  // centred between 208 and 218, at or above the rim's top edge at 218, so at least their upper
  // halves stay visible. Painted after the tub, they would seem to hang in front of it.
  return (
    shell(wall, tiles(color)) +
    rect(-900, 168, 2400, 110, color, 0, 0.2) +
    repeat(-300, 900, 36, (x) => line(`M${x} 168V278`, WHITE, 2, 0.6)) +
    repeat(168, 278, 36, (y) => line(`M-900 ${y}H1500`, WHITE, 2, 0.6)) +
    view(150, 48, 130, 92, decor) +
    line('M92 226V150a20 20 0 0 1 40 0', '#E0A100', 6) +
    repeat(130, 320, 22, (x) => disc(x, random.between(208, 218), random.between(14, 21), '#F2FBFF')) +
    stand('duck', 250, 204, 38) +
    line('M122 292L114 310M308 292L316 310', '#E0A100', 9) +
    shape('M78 226H352V238Q352 298 296 298H134Q78 298 78 238Z', color) +
    rect(68, 218, 294, 14, WHITE, 7) +
    disc(462, 104, 46, '#E0A100') +
    disc(462, 104, 40, '#DDF1FA') +
    line('M442 112L470 82M456 122L478 98', WHITE, 5, 0.8) +
    rect(414, 216, 96, 82, PALE_WOOD, 5) +
    line('M462 224V290', WOOD, 2) +
    shape('M424 196H500Q498 216 478 216H446Q426 216 424 196Z', WHITE) +
    line('M462 194V180h10', '#E0A100', 5) +
    stand('potted-plant', 560, 306, 96) +
    oval(230, 350, 130, 20, palette.yellow, 0.45)
  );
}

function garden({ place, color, random }: Decor) {
  const { mood, house, coat, setting } = place;
  const [, lawn, front] = groundOf(place);
  // Flowers grow only if the front strip has the mood's own ground colour; with another colour
  // from `groundOf`, it stays bare.
  const isGreen = front === mood.ground;
  // Nine pennants follow the sagging string, which is a separate curve in the picture below, so a
  // change to one needs a change to the other. The first hangs from about y 155, the fifth, near
  // the lowest point, from 184 and the last from 162. The colours repeat every three.
  const bunting = repeat(0, 9, 1, (nth) => {
    const [x, y] = [92 + nth * 42, 150 + 34 * Math.sin((Math.PI * (nth + 0.5)) / 9.6)];
    return shape(`M${x - 11} ${y}h22l-11 22z`, [color, palette.yellow, WHITE][nth % 3]);
  });
  // Both chairs face the table: the right one is the same drawing, mirrored.
  const chair = (x: number, flip: boolean) =>
    at(x, 322, line('M-16 0V-66M-16 -30H14V0', WHITE, 6) + rect(-14, -39, 30, 8, color, 4), { flip });
  const table =
    oval(300, 324, 104, 11, palette.tealDeep, 0.12) +
    chair(232, false) +
    chair(368, true) +
    line('M300 274V322M284 322H316M258 272H342', WHITE, 7) +
    stand('teapot', 286, 269, 32) +
    stand('shortcake', 320, 269, 24);
  // The wall of the house covers the left part of the landscape and of the fence, so it has to
  // follow them. `setting.pool` takes the place of the table, as both are centred on x 300. The
  // front ridge comes near the end, to lie before everything that stands on the lawn.
  return (
    sky(mood.sky, 300) +
    sun(334, 122, 24, mood.light) +
    cloud(random.between(150, 210), 126, 0.7, 0.95) +
    distance(place, random) +
    hill(272, 5, lawn, random) +
    fence(-320, 284, 56) +
    rect(-900, -900, 970, 1206, wallOf(house, coat)) +
    rect(62, -900, 10, 1206, palette.ink, 0, 0.06) +
    rect(-30, 140, 76, 166, WHITE, 5) +
    rect(-22, 148, 60, 158, coat.door, 3) +
    rect(-12, 160, 40, 62, GLOW, 3) +
    rect(-900, 304, 1130, 12, '#E2B48E', 4) +
    line('M70 144Q270 226 476 154', WHITE, 2) +
    bunting +
    (place.kind === 'beach' ? stand('palm-tree', 510, 312, 250) : tree(510, 312, 260, random)) +
    bush(430, 304, 56) +
    stand('sunflower', 104, 304, 76) +
    stand('sunflower', 140, 304, 58) +
    (setting.pool ?? table) +
    hill(366, 5, front, random) +
    (isGreen ? flowers(-300, 340, 1200, 56, 60, random) : '')
  );
}

/** For flats and boats, which have no garden. */
function balcony({ place, color, random }: Decor) {
  const { mood, house, coat } = place;
  // Everything in a pot stands at y 330, just below the upper edge of the balcony's floor at 328.
  const pot = (x: number, plant: string, size: number) => stand(plant, x, 330, size);
  // The water starts at 296 and hides the feet of the trees at 306, which puts them on the far
  // bank. The floor follows the wall and the railing because it covers their lower ends. Each of
  // the three flower boxes holds seven plants, 13 apart, of which the first, fourth and seventh
  // bloom yellow. In that inner callback `at` is the x of a plant and hides the imported function.
  return (
    sky(mood.sky, 300) +
    sun(330, 122, 24, mood.light) +
    cloud(random.between(150, 220), 134, 0.75, 0.95) +
    distance(place, random) +
    hill(268, 6, groundOf(place)[1], random) +
    repeat(-320, 920, 66, (x) => tree(x, 306, random.between(54, 76), random)) +
    (place.setting.isByWater ? rect(-900, 296, 2400, 60, WATER) : '') +
    rect(-900, -900, 1010, 1250, wallOf(house, coat)) +
    rect(102, -900, 10, 1250, palette.ink, 0, 0.06) +
    rect(-20, 120, 100, 210, WHITE, 5) +
    rect(-10, 130, 80, 194, '#BFE9F4', 3) +
    shape('M-10 130H34Q30 230 6 324H-10Z', color, 0.7) +
    repeat(122, 1300, 20, (x) => line(`M${x} 252V330`, palette.tealDeep, 3.4)) +
    rect(112, 244, 1400, 9, palette.tealDeep, 4) +
    repeat(
      150,
      600,
      150,
      (x) =>
        rect(x, 250, 92, 20, '#9A6149', 4) +
        repeat(
          x + 8,
          x + 90,
          13,
          (at, nth) =>
            disc(at, 246, 8, nth % 2 ? '#2DA88F' : '#56C6A8') +
            disc(at, 240, 4.6, nth % 3 ? '#E05A9B' : palette.yellow),
        ),
    ) +
    rect(-900, 328, 2400, 1200, '#D9B48F') +
    [346, 370, 396].map((y) => line(`M-900 ${y}H1500`, '#B98F68', 2, 0.5)).join('') +
    pot(524, 'potted-plant', 120) +
    pot(572, 'herb', 70) +
    at(236, 344, line('M-16 0V-66M-16 -30H14V0', WHITE, 6) + rect(-14, -39, 30, 8, color, 4)) +
    line('M300 296V344M284 344H316M264 294H336', WHITE, 7) +
    stand('teapot', 288, 291, 30) +
    stand('croissant', 318, 291, 22)
  );
}

/** In the order of a home's photos. */
export const rooms = { 'living-room': livingRoom, garden, balcony, kitchen, bedroom, study, bathroom };

/**
 * Follows the keys of `rooms`, so a function added there becomes a valid kind without a change
 * here.
 */
export type RoomKind = keyof typeof rooms;

/** `shared` gives all rooms of a home the same fabric. */
export const room = (kind: RoomKind, place: Place, shared: Random, random: Random) =>
  rooms[kind]({ wall: random.pick(walls), color: shared.pick(fabrics), place, random });
