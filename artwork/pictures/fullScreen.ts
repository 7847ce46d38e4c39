import { hang, stand } from '../drawing/figure';
import { fur } from '../drawing/fur';
import { house, houses } from '../drawing/houses';
import { palette } from '../drawing/palette';
import { bush, cloud, fence, flowers, hill, mountains, pine, sea, sky, sun, tree } from '../drawing/scenery';
import { at, disc, line, oval, rect, shape } from '../drawing/svg';
import { type Random, randomFrom } from '../random';
import type { Drawing } from './drawing';

/**
 * Backgrounds for a whole screen. The upper third is behind a title and its text, and the lower quarter behind buttons, so both
 * are plain and light. Small phones cut off the edges, so everything important is in the middle.
 */
const SCREEN = { width: 400, height: 880 };
const PIXELS = 1080;

const fullScreen = (draw: () => string): Drawing => ({ frame: SCREEN, pixels: PIXELS, draw });

/** Moves the drawing up, so that the pager's dots and the buttons don't cover anybody's feet, even on the smallest phone. */
const slide = (draw: () => string) => fullScreen(() => at(0, -84, draw()));

const heart = (x: number, y: number, size: number, color: string, opacity = 1) =>
  at(x, y, shape('M0 9C-4 5 -11 1 -11 -5A6 6 0 0 1 0 -8A6 6 0 0 1 11 -5C11 1 4 5 0 9Z', color, opacity), {
    scale: size / 20,
  });

/** Flowers at even distances, because random ones would form heaps. There are none behind the buttons. */
const verge = (from: number, to: number, random: Random) =>
  Array.from({ length: Math.floor((to - from) / 24) }, (_, n) =>
    flowers(from + n * 24, n % 2 ? 650 : 664, 10, 8, 1, random),
  ).join('');

/** A plain foreground behind the buttons. */
const foreground = (color: string, nearer: string) =>
  shape('M-40 748C90 716 250 770 440 724V1000H-40Z', color) +
  shape('M-40 836C120 880 280 810 440 846V1000H-40Z', nearer);

const path =
  'M188 522C186 570 156 600 150 650C144 720 70 820 30 980H400C370 820 268 720 250 650C238 600 214 570 212 522Z';

function friendsAtHome() {
  const random = randomFrom('friends');
  return (
    sky(['#D9F5F1', '#FFF6DF'], 560) +
    sun(326, 372, 28, '#FFD45C') +
    cloud(84, 366, 0.7, 0.95) +
    hill(440, 16, '#CDEBDD', random) +
    hill(478, 12, '#A5DCC8', random) +
    tree(52, 524, 150, random, ['#2DA88F', '#56C6A8']) +
    tree(352, 520, 130, random, ['#1B9484', '#2FB49F']) +
    hill(512, 6, '#86D2BB', random) +
    house('cottage', 200, 524, random, {
      scale: 1.02,
      coat: { wall: '#FFF3D6', roof: palette.magenta, door: '#00857D', trim: '#FFFFFF' },
    }) +
    bush(92, 540, 54) +
    bush(318, 538, 50, '#56C6A8') +
    fence(8, 562, 4) +
    fence(330, 562, 4) +
    hill(640, 6, '#9BDCC6', random) +
    foreground('#AFE3D1', '#C3EADC') +
    shape(path, '#F7E7BF') +
    verge(278, 400, random) +
    oval(300, 622, 56, 8, palette.tealDeep, 0.14) +
    stand('dog', 298, 624, 148) +
    oval(112, 620, 42, 7, palette.tealDeep, 0.14) +
    stand('cat', 112, 622, 112, { flip: true, colors: fur.silver }) +
    heart(196, 564, 26, palette.magenta) +
    heart(214, 542, 13, '#E05A9B') +
    hang('butterfly', 22, 384, 26, { turn: 14 })
  );
}

function offOnAJourney() {
  const random = randomFrom('journey');
  return (
    sky(['#C9EEF8', '#F4FFFB'], 560) +
    sun(214, 448, 26, '#FFD45C') +
    cloud(356, 462, 0.6, 0.95) +
    cloud(70, 424, 0.7, 0.95) +
    line('M120 486C180 482 250 474 292 450', '#FFFFFF', 4, 0.95, '2 11') +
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
    tree(176, 540, 110, random, ['#1B9484', '#2FB49F']) +
    pine(372, 540, 120, random, ['#2DA88F', '#56C6A8']) +
    hill(560, 5, '#7CCDB5', random) +
    shape('M-40 600C90 560 220 600 440 574V640C260 650 120 620 -40 660Z', '#F7E7BF', 0.9) +
    line('M-20 630C120 590 230 626 420 606', '#FFFFFF', 4, 1, '16 16') +
    hill(650, 6, '#9BDCC6', random) +
    foreground('#AFE3D1', '#C3EADC') +
    verge(160, 400, random) +
    oval(314, 620, 34, 6, palette.tealDeep, 0.16) +
    stand('woman-walking-facing-right-medium', 314, 622, 150) +
    stand('luggage', 256, 622, 62) +
    oval(114, 617, 80, 6, palette.tealDeep, 0.16) +
    stand('man-walking-medium-light', 172, 618, 144) +
    stand('dog', 84, 618, 84, { flip: true, colors: fur.chestnut }) +
    heart(132, 560, 18, palette.magenta) +
    heart(118, 546, 10, '#E05A9B')
  );
}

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
    foreground('#F7E1B0', '#FBEBC6') +
    hang('spiral-shell', 222, 664, 20, { turn: -20 }) +
    hang('crab', 318, 662, 30)
  );
}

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

function newsOfSits() {
  const random = randomFrom('sits');
  return (
    sky(['#BFE9F4', '#F7FFFC'], 420) +
    sun(334, 138, 28, '#FFD45C') +
    cloud(68, 134, 0.8) +
    line('M-10 246C70 238 104 222 134 202', '#FFFFFF', 4, 1, '2 11') +
    envelope(194, 178, 104, -10, 'star') +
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

function newsForHomes() {
  const random = randomFrom('homes');
  return (
    sky(['#D9EEE9', '#FFF8E6'], 420) +
    sun(66, 138, 28, '#FFD45C') +
    cloud(336, 126, 0.8) +
    line('M410 246C330 238 296 222 266 202', '#FFFFFF', 4, 1, '2 11') +
    envelope(204, 178, 104, 9, 'house') +
    hill(610, 16, '#CDEBDD', random) +
    hill(660, 10, '#A5DCC8', random) +
    tree(40, 728, 150, random) +
    house('farmhouse', 218, 728, random, {
      scale: 0.98,
      coat: { wall: '#FFE9B8', roof: palette.purple, door: palette.tealDark, trim: '#FFFFFF' },
    }) +
    hill(724, 6, '#6CC9B0', random) +
    flowers(0, 796, 400, 76, 14, random) +
    stand('dog', 300, 780, 112, { colors: fur.sand }) +
    stand('black-cat', 112, 780, 88, { flip: true }) +
    stand('rabbit', 196, 782, 54)
  );
}

export const fullScreenPictures: Record<string, Drawing> = {
  'intro/intro_1.jpg': slide(friendsAtHome),
  'intro/intro_2.jpg': slide(offOnAJourney),
  'intro/intro_3.jpg': slide(amazingNewPlaces),
  'img/marketing-emails/email_1.jpg': fullScreen(newsOfSits),
  'img/marketing-emails/email_2.jpg': fullScreen(newsForHomes),
};
