/*
 * Composes five tall pictures as strings of SVG and lists them by file name. Each function joins
 * its shapes from back to front, since what comes later in the string is painted over what came
 * before: sky, land, houses, then animals and hearts. A picture starts one random from a fixed
 * word and hands it to its hills, trees and flowers, so keep the word and the order of these calls
 * if it is to look the same. The three intro pictures are lifted as a whole, the two for e-mails
 * are not.
 */
import { hang, stand } from '../drawing/figure';
import { fur } from '../drawing/fur';
import { house, houses } from '../drawing/houses';
import { palette } from '../drawing/palette';
import { bush, cloud, fence, flowers, hill, mountains, pine, sea, sky, sun, tree } from '../drawing/scenery';
import { at, disc, line, oval, type Random, randomFrom, rect, shape } from '../drawing/svg';
import type { Drawing } from './drawing';

/**
 * These lie behind a whole screen. A title and its text stand on the upper third, buttons on the lower quarter:
 * both stay calm and light. Narrow and short phones cut the edges off, so the story is told in the middle.
 */
const SCREEN = { width: 400, height: 880 };
const PIXELS = 1080;

/**
 * Keeps the function and doesn't call it, so a picture is drawn when somebody asks for it and not
 * on import.
 */
const fullScreen = (draw: () => string): Drawing => ({ frame: SCREEN, pixels: PIXELS, draw });

/** Lifted, so that also on the smallest phone the pager's dots and the buttons stand clear of everybody's feet. */
const slide = (draw: () => string) => fullScreen(() => at(0, -84, draw()));

/**
 * The outline is 22 units wide and has its tip at 9 below the middle. Size is divided by 20, so a
 * heart of 22 is scaled by 1.1 and comes out about 24 wide.
 */
const heart = (x: number, y: number, size: number, color: string, opacity = 1) =>
  at(x, y, shape('M0 9C-4 5 -11 1 -11 -5A6 6 0 0 1 0 -8A6 6 0 0 1 11 -5C11 1 4 5 0 9Z', color, opacity), {
    scale: size / 20,
  });

/** Nothing grows where the pager's dots may lie. */
const meadow = (random: Random) =>
  flowers(130, 672, 270, 120, 18, random) + flowers(0, 800, 400, 140, 22, random);

/**
 * Begins 18 units wide at the cottage's feet, from x 196 to 214, and widens to 290 at the bottom,
 * which makes it come towards the viewer.
 */
const path =
  'M196 520C200 560 150 590 120 640C80 700 60 780 40 900H330C300 800 300 700 270 640C250 600 216 560 214 520Z';

/**
 * Each animal's shadow is an oval painted just before it and two units higher than its feet, so
 * move the two together. With the lift of 84, the dog's feet at 624 end up at 540, well above the
 * lower quarter that begins at 660. The path is painted before the hill at 640, and the meadow
 * before the animals, who stand in front of the flowers.
 */
function friendsAtHome() {
  const random = randomFrom('friends');
  return (
    sky(['#D9F5F1', '#FFF6DF'], 560) +
    sun(322, 352, 30, '#FFD45C') +
    cloud(70, 380, 0.8, 0.95) +
    cloud(250, 330, 0.5, 0.8) +
    hill(440, 16, '#CDEBDD', random) +
    hill(478, 12, '#A5DCC8', random) +
    tree(52, 524, 150, random, ['#2DA88F', '#56C6A8']) +
    tree(352, 520, 130, random, ['#1B9484', '#2FB49F']) +
    hill(512, 6, '#86D2BB', random) +
    house('cottage', 200, 524, random, {
      scale: 1.02,
      coat: { wall: '#FFF3D6', roof: palette.magenta, door: '#00857D', trim: '#FFFFFF' },
    }) +
    shape(path, '#F7E7BF', 0.75) +
    bush(92, 540, 54) +
    bush(318, 538, 50, '#56C6A8') +
    fence(8, 562, 4) +
    fence(330, 562, 4) +
    hill(640, 6, '#9BDCC6', random) +
    meadow(random) +
    oval(274, 622, 66, 9, palette.tealDeep, 0.14) +
    stand('dog', 272, 624, 186) +
    oval(112, 628, 50, 8, palette.tealDeep, 0.14) +
    stand('cat', 112, 630, 140, { flip: true, colors: fur.silver }) +
    heart(182, 520, 22, palette.magenta) +
    heart(164, 496, 13, '#E05A9B') +
    hang('butterfly', 60, 470, 30, { turn: -14 })
  );
}

/**
 * line has no option for dashes, so replace puts the attribute in front of the closing "/>". It
 * changes the first match, which is enough as long as line returns a single element. "2 11" gives
 * the dots behind the airplane, "16 16" the marks on the road. The dots end at (292, 450), just
 * short of the airplane around (322, 426). The road is painted before the travellers, who stand on
 * it.
 */
function offOnAJourney() {
  const random = randomFrom('journey');
  return (
    sky(['#C9EEF8', '#F4FFFB'], 560) +
    sun(214, 448, 26, '#FFD45C') +
    cloud(356, 462, 0.6, 0.95) +
    cloud(70, 424, 0.7, 0.95) +
    line('M120 486C180 482 250 474 292 450', '#FFFFFF', 4, 0.95).replace('/>', ' stroke-dasharray="2 11"/>') +
    hang('airplane', 322, 426, 72, { turn: 8 }) +
    mountains(520, 110, '#BFE3E6', random) +
    hill(500, 10, '#B4E2D4', random) +
    hill(524, 8, '#8FD5BF', random) +
    at(
      86,
      548,
      houses.farmhouse({ wall: '#FFFFFF', roof: palette.blue, door: palette.magenta, trim: '#DAEEE9' }),
      {
        scale: 0.8,
      },
    ) +
    tree(188, 540, 110, random, ['#1B9484', '#2FB49F']) +
    pine(372, 540, 120, random, ['#2DA88F', '#56C6A8']) +
    hill(560, 5, '#7CCDB5', random) +
    shape('M-40 600C90 560 220 600 440 574V640C260 650 120 620 -40 660Z', '#F7E7BF', 0.9) +
    line('M-20 630C120 590 230 626 420 606', '#FFFFFF', 4).replace('/>', ' stroke-dasharray="16 16"/>') +
    hill(650, 6, '#9BDCC6', random) +
    meadow(random) +
    oval(314, 620, 34, 6, palette.tealDeep, 0.16) +
    stand('woman-walking-facing-right-medium', 314, 622, 172) +
    stand('luggage', 250, 624, 70) +
    stand('man-raising-hand-medium-light', 76, 618, 122) +
    bush(32, 634, 84, '#2DA88F') +
    bush(104, 634, 60, '#56C6A8') +
    oval(176, 632, 38, 6, palette.tealDeep, 0.16) +
    stand('dog', 176, 634, 92, { flip: true, colors: fur.chestnut }) +
    heart(222, 544, 18, palette.magenta) +
    heart(238, 526, 11, '#E05A9B')
  );
}

/**
 * The sand reaches down to 1000 because the lift takes 84 away: its edge lands at 916, still below
 * the frame's 880, where a shape that ended at 880 would leave a bare strip. It also runs from -40
 * to 440, past both sides. The two yellow ovals are the sun's reflection, so they come after the
 * sea and before the sand. The parasol is drawn around its own foot at (0, 0) and placed as one
 * piece.
 */
function amazingNewPlaces() {
  const random = randomFrom('places');
  return (
    sky(['#E3D6F8', '#FFE9E4'], 540) +
    sun(196, 420, 40, '#FFB85C') +
    cloud(64, 396, 0.7, 0.85) +
    cloud(338, 372, 0.55, 0.8) +
    mountains(504, 84, '#CDB9E8', random) +
    sea(500, '#9AD4E6', random) +
    oval(200, 508, 60, 5, '#FFE08A', 0.8) +
    oval(200, 522, 42, 4, '#FFE08A', 0.6) +
    hang('sailboat', 132, 496, 50) +
    shape('M-40 556C80 528 230 566 440 542V1000H-40Z', '#F8E3B4') +
    stand('palm-tree', 22, 592, 210) +
    oval(26, 594, 60, 12, '#F8E3B4') +
    at(
      322,
      612,
      oval(0, 0, 74, 9, palette.tealDeep, 0.12) +
        line('M18 0L2 -128', '#FFFFFF', 6) +
        shape('M-80 -96A78 78 0 0 1 72 -122Z', palette.magenta) +
        shape('M-46 -102A80 80 0 0 1 -16 -162A80 80 0 0 1 26 -114Z', '#FFFFFF'),
    ) +
    stand('woman-in-lotus-position-medium-dark', 276, 622, 104) +
    oval(160, 626, 50, 7, palette.tealDeep, 0.14) +
    stand('dog', 160, 628, 134, { flip: true, colors: fur.sand }) +
    stand('black-cat', 352, 630, 84, { flip: false }) +
    heart(222, 520, 20, palette.magenta) +
    heart(240, 500, 12, '#E05A9B') +
    shape('M-40 652C100 636 240 664 440 646V1000H-40Z', '#F3D79B', 0.7) +
    hang('spiral-shell', 96, 690, 26, { turn: -20 }) +
    hang('crab', 318, 704, 38) +
    disc(196, 678, 3, '#FFFFFF') +
    disc(222, 716, 2.5, '#FFFFFF')
  );
}

/**
 * Drawn 100 units wide around its middle, so size is its width in the picture: 104 gives a scale
 * of 1.04. The round stamp reaches a little over the upper right corner and turns with the paper.
 * `mark` has to be the name of a ready-made drawing, otherwise figureShapes throws.
 */
const envelope = (x: number, y: number, size: number, turn: number, mark: string) =>
  at(
    x,
    y,
    rect(-50, -32, 100, 66, '#FFFFFF', 8) +
      line('M-46 -27L0 10L46 -27', palette.greyLight, 4) +
      disc(34, -26, 17, palette.magenta) +
      hang(mark, 34, -26, 22),
    { scale: size / 100, turn },
  );

/**
 * Not lifted, so these numbers are the final places: the dog's feet stay at 770 of 880. The dotted
 * trail ends at (150, 160), underneath the envelope, which is painted after it and hides the end.
 * Move the envelope and the trail together.
 */
function newsOfSits() {
  const random = randomFrom('sits');
  return (
    sky(['#BFE9F4', '#F7FFFC'], 420) +
    sun(330, 96, 30, palette.yellow) +
    cloud(72, 84, 0.9) +
    cloud(250, 176, 0.6) +
    line('M-10 230C80 210 120 190 150 160', '#FFFFFF', 4).replace('/>', ' stroke-dasharray="2 11"/>') +
    envelope(190, 138, 104, -10, 'star') +
    hill(596, 14, '#C3E9DC', random) +
    sea(640, '#8FD6E6', random) +
    shape('M-40 700C80 676 230 706 440 684V900H-40Z', '#F8E3B4') +
    stand('palm-tree', 50, 740, 200) +
    oval(52, 742, 56, 11, '#F8E3B4') +
    stand('luggage', 318, 764, 104) +
    oval(212, 768, 60, 8, palette.tealDeep, 0.14) +
    stand('dog', 208, 770, 150, { colors: fur.chestnut }) +
    stand('cat', 104, 782, 96, { flip: true })
  );
}

/**
 * The hill at 724 comes after the tree and the farmhouse, which stand at 728, and covers their
 * lower edge so that they seem to stand in the grass. The trail comes from the right here and
 * again ends beneath the envelope.
 */
function newsForHomes() {
  const random = randomFrom('homes');
  return (
    sky(['#D9EEE9', '#FFF8E6'], 420) +
    sun(70, 92, 28, '#FFD45C') +
    cloud(320, 78, 0.9) +
    cloud(120, 190, 0.55) +
    line('M410 238C320 214 282 190 254 164', '#FFFFFF', 4).replace('/>', ' stroke-dasharray="2 11"/>') +
    envelope(212, 136, 104, 9, 'house') +
    hill(610, 16, '#CDEBDD', random) +
    hill(660, 10, '#A5DCC8', random) +
    tree(40, 728, 150, random) +
    house('farmhouse', 218, 728, random, {
      scale: 0.98,
      coat: { wall: '#FFE9B8', roof: palette.purple, door: palette.tealDark, trim: '#FFFFFF' },
    }) +
    hill(724, 6, '#6CC9B0', random) +
    flowers(0, 750, 400, 110, 26, random) +
    stand('dog', 296, 790, 118, { colors: fur.sand }) +
    stand('black-cat', 112, 792, 92, { flip: true }) +
    stand('rabbit', 192, 800, 58)
  );
}

/**
 * The keys are the paths of the pictures. Pass the functions themselves, without calling them. A
 * picture that has to keep clear of the pager's dots belongs in `slide`, the others in
 * `fullScreen`.
 */
export const fullScreenPictures: Record<string, Drawing> = {
  'intro/intro_1.jpg': slide(friendsAtHome),
  'intro/intro_2.jpg': slide(offOnAJourney),
  'intro/intro_3.jpg': slide(amazingNewPlaces),
  'img/marketing-emails/email_1.jpg': fullScreen(newsOfSits),
  'img/marketing-emails/email_2.jpg': fullScreen(newsForHomes),
};
