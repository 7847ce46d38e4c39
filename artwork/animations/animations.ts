/*
 * Builds looping pictures, each as a document for a vector-animation player, out of layers that
 * pair a drawing with its motions. Helpers for a jump, breathing or confetti return layers for a
 * place and often a start frame, and a scene joins them into one list, in which later layers cover
 * earlier ones. Moving drawings are usually made around their own point (0, 0), because a layer
 * turns and scales around it. A motion must end within the loop and, unless its layer is invisible
 * at both ends, on the value it began with, or the picture would jump at the seam.
 */
import { hang, stand } from '../drawing/figure';
import { fur } from '../drawing/fur';
import { coats, houses } from '../drawing/houses';
import { palette } from '../drawing/palette';
import { pad } from '../drawing/paw';
import { at, disc, line, oval, rect, shape } from '../drawing/svg';
import { randomFrom } from '../random';
import { animation, type Layer, type Motion, over, type Pair, type Value } from './timeline';

/**
 * Every animation is a loop. Its first frame is a complete picture, because it may show for a second before the animation
 * starts, and because an animation that plays only once stops on it.
 */

const toes = [
  { x: -76, y: -10, rx: 20, ry: 29, turn: -22 },
  { x: -32, y: -60, rx: 23, ry: 34, turn: -8 },
  { x: 32, y: -60, rx: 23, ry: 34, turn: 8 },
  { x: 76, y: -10, rx: 20, ry: 29, turn: 22 },
];

/** Two paws that knead in turn, as a cat does on the blanket that it likes best. */
function kneadingPaws(color: string) {
  const [width, height, frames] = [400, 300, 42];
  const half = frames / 2;
  const paws = [-1, 1].flatMap((side): Layer[] => {
    // The left paw is down at the start, the right one half a loop later.
    function press(down: number, up: number): Motion<number>;
    function press(down: Pair, up: Pair): Motion<Pair>;
    function press(down: Value, up: Value): Motion<Value> {
      // Each paw ends on the pose it began with, which closes the loop: `press(172, 126)` gives
      // the left paw 172, 126, 172 at frames 0, 21 and 42, and the right paw 126, 172, 126.
      return side < 0
        ? over([0, down], [half, up], [frames, down])
        : over([0, up], [half, down], [frames, up]);
    }
    const x = width / 2 + side * 82;
    const tilt = side * 7;
    const scale = 0.66;
    // Y grows downwards, so the raised paw has the smaller number.
    const up = 126;
    const down = 172;
    // The shadow stays where the paw lands and only shrinks and pales while the paw is up.
    const shadow: Layer = {
      art: oval(0, 0, 62, 9, color),
      at: [x, 244],
      size: press([100, 100], [62, 70]),
      opacity: press(22, 9),
    };
    // The replacement shifts the pad so that its own point (100, 102) lies on the layer's (0, 0),
    // and the paw turns and squashes around that point. It looks for the exact text `translate(0
    // 0)`, so it depends on how `at` writes a transform; with another spelling the shift would
    // silently be lost.
    const sole: Layer = {
      art: at(0, 0, shape(pad, color), { scale }).replace(
        'translate(0 0)',
        `translate(${-100 * scale} ${-102 * scale})`,
      ),
      at: press([x, down + 8], [x, up]),
      turn: press(0, tilt),
      size: press([112, 88], [96, 104]),
    };
    const beans = toes.map((toe): Layer => {
      const spread = 1.16;
      // A toe's offset from the paw, pushed outwards by 1.16 under pressure and drawn in to 0.97
      // in the air. For the right paw, the toe at (32, -60) is pressed down at x 282 + 32 * 0.66 *
      // 1.16 = 306.5 and y 178 - 60 * 0.66 * 1.16 = 132.1.
      const place = (apart: number, y: number) =>
        [x + toe.x * scale * apart, y + toe.y * scale * apart] as const;
      // Toes are layers of their own, so each turns around its own middle. The raised angle
      // includes `tilt` to keep the toes in line with the sole.
      return {
        art: oval(0, 0, toe.rx * scale, toe.ry * scale, color),
        at: press(place(spread, down + 6), place(0.97, up)),
        turn: press(toe.turn * 1.7, toe.turn * 0.8 + tilt),
        size: press([108, 94], [96, 102]),
      };
    });
    return [shadow, sole, ...beans];
  });
  return animation(width, height, frames, paws);
}

const STAGE = { width: 300, height: 360 };
/**
 * The loop lasts 3.2 seconds at 30 frames per second. Helpers such as `waiting` and `floating`
 * hold 48 and 96 as plain numbers, so a new length means changing them too.
 */
const FRAMES = 96;

const stage = (layers: readonly Layer[]) => animation(STAGE.width, STAGE.height, FRAMES, layers);

/**
 * The hill's lower edge is an arc with the radii of the oval, 146 and 176, so it ends flush with
 * the oval. A change to one needs the same change in the other.
 */
const ground = (color: string, hill: string): Layer => ({
  art:
    oval(150, 180, 146, 176, color) +
    shape('M15.3 248Q86 222 150 240T284.7 248A146 176 0 0 1 15.3 248Z', hill),
});

type Pet = {
  name: string;
  x: number;
  y?: number;
  size: number;
  flip?: boolean;
  colors?: Record<string, string>;
};

/**
 * The shadow does not follow a jump: it stays on the ground line, and only `growth` changes it.
 */
const shadowOf = ({ x, y = 300, size }: Pet, growth: Motion<Pair> = [100, 100]): Layer => ({
  art: oval(0, 0, size * 0.33, size * 0.045, palette.tealDeep, 0.16),
  at: [x, y - 1],
  size: growth,
});

/**
 * Leaves out x and y: the pet is drawn at (0, 0) and its layer places it, so that squashing and
 * tilting work around the point it stands on.
 */
const drawn = ({ name, size, flip, colors }: Pet) => stand(name, 0, 0, size, { flip, colors });

/** Two happy jumps, then a rest. */
function jumping(pet: Pet, start = 6): Layer[] {
  const { x, y = 300, size } = pet;
  const high = y - size * 0.24;
  // A hop lasts 18 frames. The second begins where the first lands, so `slice(1)` cuts off its
  // first moment; otherwise frame start + 18 would appear twice. A start of 6 gives the moments 6,
  // 15, 24, 33 and 42.
  const hop = (from: number) =>
    [
      [from, [x, y]],
      [from + 9, [x, high]],
      [from + 18, [x, y]],
    ] as const;
  // Wide and low on the ground, narrow and tall on the way up. It lasts two frames longer than a
  // hop, so the pet still gives way just after landing. The size is back at 100 percent at start +
  // 50, so on a stage of 96 frames a jump can start at 46 at the latest, and it must start after
  // frame 0, where the size has its first moment.
  const squash = (from: number) =>
    [
      [from, [106, 92]],
      [from + 5, [95, 106]],
      [from + 14, [97, 104]],
      [from + 20, [107, 92]],
    ] as const;
  return [
    shadowOf(
      pet,
      over(
        [start, [100, 100]],
        [start + 9, [70, 70]],
        [start + 18, [100, 100]],
        [start + 27, [70, 70]],
        [start + 36, [100, 100]],
      ),
    ),
    {
      art: drawn(pet),
      at: over(...hop(start), ...hop(start + 18).slice(1)),
      size: over([0, [100, 100]], ...squash(start), ...squash(start + 20).slice(1), [start + 50, [100, 100]]),
    },
  ];
}

/** Breathing, and now and then a tilt of the whole body. */
function waiting(pet: Pet, tilt = -4): Layer[] {
  // Two breaths fill the loop and the tilt falls between frames 20 and 70, so both are at rest at
  // the seam. The sign of `tilt` picks the side, which lets two pets in a scene lean in opposite
  // directions.
  const { x, y = 300 } = pet;
  return [
    shadowOf(pet),
    {
      art: drawn(pet),
      at: [x, y],
      size: over([0, [100, 100]], [24, [102, 97]], [48, [100, 100]], [72, [102, 97]], [96, [100, 100]]),
      turn: over([20, 0], [32, tilt], [58, tilt], [70, 0]),
    },
  ];
}

const heartPath = 'M0 9C-4 5 -11 1 -11 -5A6 6 0 0 1 0 -8A6 6 0 0 1 11 -5C11 1 4 5 0 9Z';

/** Rises and fades out. It is invisible in the first frame. */
const rising = (art: string, x: number, y: number, start: number, height = 70, length = 44): Layer => ({
  art,
  at: over([start, [x, y]], [start + length, [x + (start % 2 ? 14 : -14), y - height]]),
  size: over([start, [20, 20]], [start + 12, [110, 110]], [start + 18, [100, 100]]),
  opacity: over([start, 0], [start + 7, 100], [start + length - 16, 100], [start + length, 0]),
});

const heart = (scale: number, color = palette.magenta) => at(0, 0, shape(heartPath, color), { scale });

/**
 * The starts also choose the drift: `rising` sends an odd start 14 units to the right and an even
 * one to the left. The last heart is gone at 38 + 44 = 82, within the 96 frames.
 */
const hearts = (x: number, y: number): Layer[] => [
  rising(heart(1.7), x, y, 10),
  rising(heart(1.1, '#E05A9B'), x + 22, y + 8, 23),
  rising(heart(1.4, palette.purple), x - 16, y + 4, 38),
];

const paper = [palette.magenta, palette.yellow, palette.turquoise, palette.purple, palette.blue, '#E05A9B'];

/** Thrown up from one point, then falling over the whole picture. */
function confetti(x: number, y: number, count: number, width = STAGE.width, bottom = 310): Layer[] {
  // The seed is the place alone, so the same call scatters its pieces in the same way on each run.
  // Each piece draws its numbers in a fixed order, and one more draw in between would change the
  // pieces after it.
  const random = randomFrom(`confetti ${x} ${y}`);
  return Array.from({ length: count }, (_, index) => {
    // A piece lives for 66 frames, so the latest start, 16, ends at 82.
    const start = random.between(4, 16);
    const top = random.between(24, 110);
    const to = random.between(16, width - 16);
    const color = paper[index % paper.length];
    // The peak lies at 80 percent of the way across: from x 150 to 250 it is 200 + 30 = 230. The
    // piece ends in another place and at another angle than it began, which stays unseen because
    // its opacity is 0 at both ends.
    return {
      art: index % 3 ? rect(-4, -7, 8, 14, color, 2) : disc(0, 0, 5, color),
      at: over(
        [start, [x, y]],
        [start + 18, [(x + to) / 2 + (to - x) * 0.3, top]],
        [start + 66, [to, bottom]],
      ),
      turn: over([start, 0], [start + 66, random.between(-540, 540)]),
      opacity: over([start, 0], [start + 3, 100], [start + 52, 100], [start + 66, 0]),
    };
  });
}

/** Swells for a moment and settles again. */
const popping = (art: string, x: number, y: number, start: number, most = 128): Layer => ({
  art,
  at: [x, y],
  size: over(
    [start, [100, 100]],
    [start + 7, [most, most]],
    [start + 14, [94, 94]],
    [start + 20, [100, 100]],
  ),
});

/**
 * Up by `lift` for half the loop and back in the other half. A negative `drift` moves it to the
 * left.
 */
const floating = (art: string, x: number, y: number, lift: number, drift = 0): Layer => ({
  art,
  at: over([0, [x, y]], [48, [x + drift, y - lift]], [96, [x, y]]),
});

const cloudArt = (scale: number, color = '#FFFFFF') =>
  at(0, 0, shape('M-52 16a16 16 0 0 1 2-32 26 26 0 0 1 48-11 20 20 0 0 1 34 11 17 17 0 0 1 12 32z', color), {
    scale,
  });

/**
 * `coat` is an index into `coats`. The random source is seeded with the kind, so a cottage starts
 * from the same random numbers in each scene, whatever its coat.
 */
const home = (kind: keyof typeof houses, coat: number, x: number, y: number, scale: number) =>
  at(x, y, houses[kind](coats[coat], randomFrom(kind)), { scale });

const tickArt = (color = palette.teal) => disc(0, 0, 15, color) + line('M-7 0L-2 6L8 -5', '#FFFFFF', 4);

const calendar = (inner: string) =>
  rect(-74, -70, 148, 140, '#FFFFFF', 14) +
  shape('M-74 -34V-56A14 14 0 0 1 -60 -70H60A14 14 0 0 1 74 -56V-34Z', palette.magenta) +
  rect(-44, -82, 9, 24, palette.ink, 4.5) +
  rect(35, -82, 9, 24, palette.ink, 4.5) +
  inner;

/**
 * Twelve day middles, row by row, relative to the middle of the calendar: index 5 is the second
 * row and second column, (-16, 14).
 */
const days = [-15, 14, 43].flatMap((y) => [-48, -16, 16, 48].map((x) => ({ x, y })));
const emptyDays = days.map(({ x, y }) => rect(x - 11, y - 10, 22, 20, palette.tealSoft, 5)).join('');

/**
 * The tail starts 2 units inside the box, so no gap shows between them.
 */
const bubble = (width: number, height: number) =>
  rect(-width / 2, -height / 2, width, height, '#FFFFFF', 20) +
  shape(`M-18 ${height / 2 - 2}L-4 ${height / 2 + 20}L12 ${height / 2 - 2}Z`, '#FFFFFF');

/**
 * Starting points for the scenes, which spread them and override place, size or fur.
 */
const ginger: Pet = { name: 'dog', x: 150, size: 130, colors: fur.ginger };
const silverCat: Pet = { name: 'cat', x: 90, size: 92, flip: true, colors: fur.silver };

/**
 * The keys become the file names of the documents. They are plain strings to the compiler, so a
 * misspelt one only shows up when it is looked up. The values are functions, so nothing is drawn
 * until a scene is asked for.
 */
export const animations: Record<string, () => object> = {
  loaderPawPink: () => kneadingPaws(palette.magenta),
  loaderPawGrey: () => kneadingPaws(palette.grey),

  complicationSitter: () =>
    stage([
      ground('#DDE6F2', '#B9CBE3'),
      ...[0, 1, 2, 3, 4, 5, 6].map((n): Layer => {
        const x = 84 + n * 22;
        // Steps of 13 within 40 scatter the drops: they start at 0, 13, 26, 39, 12, 25 and 38. The
        // latest ends at 39 + 46 = 85.
        const start = (n * 13) % 40;
        // Each drop falls twice. It travels back to the top between start + 22 and start + 24,
        // while its opacity is 0.
        const fall = (from: number) => [[from, [x, 116]] as const, [from + 22, [x - 8, 190]] as const];
        return {
          art: line('M1 -6L-1 6', '#5E8FD0', 5),
          at: over(...fall(start), [start + 24, [x, 116]], [start + 46, [x - 8, 190]]),
          opacity: over(
            [start, 0],
            [start + 4, 100],
            [start + 19, 100],
            [start + 22, 0],
            [start + 25, 0],
            [start + 29, 100],
            [start + 43, 100],
            [start + 46, 0],
          ),
        };
      }),
      floating(cloudArt(1.35, '#FFFFFF'), 166, 88, 5, 6),
      floating(cloudArt(1, '#A9B8D2'), 112, 102, -4, -5),
      { art: stand('luggage', 226, 300, 84) },
      ...waiting({ ...ginger, x: 136, colors: fur.chestnut }, 5),
    ]),

  // The ticks are layers over the calendar, so they add its position (158, 132) to that of the
  // day: day 5 is ticked at (142, 146).
  datesOwner: () =>
    stage([
      ground('#DAEEE9', '#A9DCCF'),
      { art: calendar(emptyDays), at: [158, 132] },
      ...[5, 6, 7, 9].map((day, index) =>
        popping(tickArt(), 158 + days[day].x, 132 + days[day].y, 10 + index * 12, 140),
      ),
      ...waiting({ ...ginger, x: 206, size: 118 }),
      ...waiting({ ...silverCat, x: 86 }, 4),
    ]),

  noDatesOwner: () =>
    stage([
      ground('#EADFFA', '#CDB9EC'),
      { art: calendar(emptyDays), at: [150, 132] },
      {
        art: hang('magnifying-glass-tilted-left', 12, 12, 84),
        at: over([0, [196, 164]], [30, [120, 136]], [62, [164, 112]], [96, [196, 164]]),
      },
      ...waiting({ ...ginger, x: 204, size: 118, colors: fur.sand }),
      ...waiting({ ...silverCat, x: 80, colors: fur.ginger }, 5),
    ]),

  // The hourglass turns over, rests for 20 frames and turns over again. It ends at 360 degrees,
  // which looks the same as 0.
  ownerUnApprovedListing: () =>
    stage([
      ground('#FFEFC2', '#F3D98E'),
      { art: home('cottage', 0, 138, 272, 1.08) },
      {
        art: hang('hourglass-not-done', 0, 0, 84),
        at: [232, 128],
        turn: over([16, 0], [40, 180], [60, 180], [84, 360]),
      },
      ...waiting({ ...silverCat, x: 76 }, 5),
      ...waiting({ ...ginger, x: 212, size: 104 }),
    ]),

  // The thumb is a layer of its own so that it can wave, and repeats the bubble's rise of 5 units
  // to stay on it. Change both together.
  feedback: () =>
    stage([
      ground('#D6F2FA', '#A3DCEB'),
      floating(
        bubble(196, 108) +
          rect(-12, -26, 82, 11, palette.tealSoft, 5) +
          rect(-12, -5, 60, 11, palette.tealSoft, 5) +
          rect(-12, 16, 72, 11, palette.tealSoft, 5),
        150,
        98,
        5,
      ),
      {
        art: hang('thumbs-up-medium-light', 0, -14, 66),
        at: over([0, [92, 112]], [48, [92, 107]], [96, [92, 112]]),
        turn: over([10, 0], [18, -16], [28, 8], [38, -12], [50, 0]),
      },
      ...jumping({ ...ginger, x: 142, size: 132 }, 20),
      ...hearts(222, 216),
    ]),

  // Five stars, 39 units apart, are centred on the bubble at x 150 and pop one after another. The
  // dog jumps as the last ones pop, and its start of 40 ends at 90.
  review: () =>
    stage([
      ground('#FFEFC2', '#F3D98E'),
      { art: bubble(218, 72), at: [150, 98] },
      ...[0, 1, 2, 3, 4].map((n) => popping(hang('star', 0, 0, 39), 72 + n * 39, 98, 8 + n * 9, 142)),
      ...jumping({ ...ginger, x: 178, size: 130, colors: fur.chestnut }, 40),
      ...waiting({ ...silverCat, x: 82 }, 4),
    ]),

  successOwner: () =>
    stage([
      ground('#DAEEE9', '#8FD5C3'),
      { art: home('cottage', 2, 150, 262, 1.12) },
      ...jumping({ ...ginger, x: 204, size: 120 }),
      ...jumping({ ...silverCat, x: 94 }, 14),
      ...hearts(150, 130),
      ...confetti(150, 190, 20),
    ]),

  successSitterSecured: () =>
    stage([
      ground('#C9EEF8', '#8FD5C3'),
      floating(cloudArt(0.75), 96, 118, 4, 10),
      floating(cloudArt(0.55), 176, 52, 3, -9),
      {
        art: hang('airplane', 0, 0, 84),
        at: over([0, [168, 116]], [40, [196, 92]], [96, [168, 116]]),
        turn: over([0, 0], [30, -7], [66, 5], [96, 0]),
      },
      {
        art: stand('luggage', 0, 0, 92),
        at: [222, 300],
        turn: over([8, 0], [16, -9], [24, 8], [32, -6], [40, 0]),
      },
      ...jumping({ ...ginger, x: 124, size: 138, flip: true }),
      ...confetti(150, 210, 22),
    ]),

  successSitterFinished: () =>
    stage([
      ground('#EADFFA', '#CDB9EC'),
      { art: stand('trophy', 0, 0, 156), at: [150, 232], turn: over([6, 0], [16, -6], [30, 6], [44, 0]) },
      popping(hang('star', 0, 0, 46), 66, 112, 14, 140),
      popping(hang('star', 0, 0, 46), 234, 112, 24, 140),
      ...jumping({ ...ginger, x: 204, size: 118, colors: fur.sand }),
      ...jumping({ ...silverCat, x: 92, colors: fur.ginger }, 14),
      ...confetti(150, 150, 22),
    ]),

  // The leaves set off 16 frames apart, and the last is gone at 32 + 60 = 92. They fade out before
  // the loop takes them back to the top.
  unsuccessfulOwner: () =>
    stage([
      ground('#F3E3EE', '#DDBFD3'),
      { art: home('farmhouse', 5, 150, 256, 0.84) },
      floating(cloudArt(0.8), 104, 96, 4, 16),
      floating(cloudArt(0.6), 198, 66, 3, -12),
      ...[0, 1, 2].map(
        (n): Layer => ({
          art: hang('fallen-leaf', 0, 0, 30),
          at: over(
            [n * 16, [212 - n * 34, 96]],
            [n * 16 + 20, [232 - n * 40, 160]],
            [n * 16 + 40, [196 - n * 30, 220]],
            [n * 16 + 60, [214 - n * 36, 286]],
          ),
          turn: over([n * 16, -30], [n * 16 + 20, 40], [n * 16 + 40, -30], [n * 16 + 60, 30]),
          opacity: over([n * 16, 0], [n * 16 + 6, 100], [n * 16 + 50, 100], [n * 16 + 60, 0]),
        }),
      ),
      ...waiting({ ...ginger, x: 196, size: 122, colors: fur.chestnut }, 5),
      ...waiting({ ...silverCat, x: 88 }, -5),
    ]),

  unsuccessfulSitter: () =>
    stage([
      ground('#DDE9F5', '#B4CFE4'),
      { art: disc(0, 0, 46, '#FFFFFF', 0.4) + disc(0, 0, 32, palette.yellow), at: [168, 98] },
      { art: cloudArt(1.1), at: over([0, [140, 126]], [48, [104, 134]], [96, [140, 126]]) },
      { art: stand('luggage', 226, 300, 88) },
      ...waiting({ ...ginger, x: 128, size: 138, flip: true, colors: fur.sand }, 6),
    ]),

  // The three things above the book share one path, but `index` shifts their middle moments, so
  // they do not bob in step. The rows mix text and numbers, hence `String` and `Number`.
  welcomeGuide: () =>
    stage([
      ground('#DAEEE9', '#A9DCCF'),
      { art: hang('open-book', 0, 0, 196), at: [150, 240] },
      {
        art: home('cottage', 0, 0, 0, 0.62),
        at: [150, 214],
        size: over([8, [100, 100]], [16, [108, 88]], [26, [94, 112]], [36, [103, 97]], [44, [100, 100]]),
      },
      ...[
        ['key', 62, 112],
        ['cat-face', 238, 116],
        ['red-heart', 150, 70],
      ].map(
        ([name, x, y], index): Layer => ({
          art: hang(String(name), 0, 0, index === 2 ? 44 : 56),
          at: over(
            [0, [Number(x), Number(y)]],
            [24 + index * 8, [Number(x), Number(y) - 14]],
            [64 + index * 6, [Number(x), Number(y) + 4]],
            [96, [Number(x), Number(y)]],
          ),
          turn: over([0, 0], [30, index % 2 ? 9 : -9], [66, index % 2 ? -6 : 6], [96, 0]),
        }),
      ),
    ]),

  surprise: () => {
    // The cat ducks before it leaps out. The lid below uses the same frames, 6, 16, 26, 62 and 80,
    // so that it is out of the way when the cat comes up; move them together.
    const lift = over(
      [6, [150, 186]],
      [16, [150, 196]],
      [26, [150, 118]],
      [62, [150, 124]],
      [80, [150, 186]],
    );
    // A square picture, so `confetti` gets its own width and floor. The box comes after the cat in
    // the list and hides it while it is down.
    return animation(300, 300, FRAMES, [
      { art: disc(150, 152, 140, '#FBE0EE') },
      ...confetti(150, 170, 26, 300, 282),
      { art: hang('cat-face', 0, 0, 108), at: lift, turn: over([26, 0], [36, -9], [48, 9], [60, 0]) },
      {
        art:
          rect(-64, -78, 128, 82, palette.purple, 10) +
          rect(-13, -78, 26, 82, palette.yellow) +
          oval(0, 8, 74, 7, palette.tealDeep, 0.16),
        at: [150, 254],
      },
      {
        art:
          rect(-74, -30, 148, 32, '#8B5AA6', 8) +
          rect(-13, -30, 26, 32, palette.yellow) +
          shape(
            'M0 -30C-10 -58 -48 -62 -46 -42C-45 -30 -16 -30 0 -30ZM0 -30C10 -58 48 -62 46 -42C45 -30 16 -30 0 -30Z',
            palette.yellow,
          ),
        at: over([6, [150, 182]], [16, [150, 190]], [26, [206, 92]], [62, [208, 98]], [80, [150, 182]]),
        turn: over([16, 0], [26, 34], [62, 30], [80, 0]),
      },
    ]);
  },
};
