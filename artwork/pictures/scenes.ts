/*
 * Draws the app's larger pictures by joining strings of SVG markup, and exports them in one table
 * from file path to drawing. A drawing holds a frame, a `pixels` number and a `draw` function, so
 * no markup is made until something calls `draw`. Parts are painted in the order in which they are
 * joined, so a later part covers an earlier one. Random details come from generators with fixed
 * seeds, which are created inside `draw`, so a second call returns the same markup. Scene parts
 * share one generator, so adding or moving a part that takes numbers from it also changes the
 * parts after it.
 */
import { animal } from '../drawing/animals';
import { backdrop } from '../drawing/backdrops';
import { hang, inTones, stand } from '../drawing/figure';
import { fur } from '../drawing/fur';
import { FRAME, home, placeOf, type SurroundingsKind } from '../drawing/homes';
import { house } from '../drawing/houses';
import { palette } from '../drawing/palette';
import { paw } from '../drawing/paw';
import { bust, lookOf, PORTRAIT } from '../drawing/people';
import type { AnimalKind } from '../drawing/pets';
import {
  bush,
  cloud,
  fence,
  flowers,
  hill,
  moods,
  mountains,
  pine,
  sky,
  sun,
  tree,
} from '../drawing/scenery';
import { at, disc, line, oval, rect, shape } from '../drawing/svg';
import { type Random, randomFrom } from '../random';
import type { Drawing } from './drawing';

/**
 * A scene returns markup only. Its frame and its seed come from `wide`.
 */
type Scene = (random: Random) => string;

/**
 * The wide scenes are laid out in these units, with y growing downwards. Most figures on the
 * ground are put at about y 346, which leaves 22 units below them.
 */
const WIDE = { width: 600, height: 368 };

/**
 * The name is the seed as well, so renaming a scene such as `benefits_s1` changes the shapes of
 * its hills and trees, not only its path.
 */
const wide = (name: string, draw: Scene): Drawing => ({
  frame: WIDE,
  pixels: 978,
  // A generator shared between calls would carry on where the last call stopped, and the second
  // picture would differ from the first.
  draw: () => draw(randomFrom(name)),
});

/**
 * The path is drawn around its own origin, from -11 to 11 across and down to 9, so x and y give
 * roughly the middle of the heart and scaling doesn't move it. At a scale of 2.6 it is about 57
 * units wide.
 */
const heart = (x: number, y: number, scale: number, color = palette.magenta) =>
  at(x, y, shape('M0 9C-4 5 -11 1 -11 -5A6 6 0 0 1 0 -8A6 6 0 0 1 11 -5C11 1 4 5 0 9Z', color), { scale });

/**
 * The outline reaches 37 units to each side of the origin and 34 up and down. The tick is joined
 * after it, or the fill would cover it. In `benefits_s3` the badge at x 458 with scale 1.15
 * reaches from about 415 to 501, so it straddles the right edge of the white card at 460.
 */
const badge = (x: number, y: number, scale: number, color = palette.teal) =>
  at(
    x,
    y,
    shape(
      'M0 -34L10 -28L22 -29L27 -18L37 -11L34 0L37 11L27 18L22 29L10 28L0 34L-10 28L-22 29L-27 18L-37 11L-34 0L-37 -11L-27 -18L-22 -29L-10 -28Z',
      color,
    ) + line('M-14 1L-4 11L15 -10', '#FFFFFF', 7),
    { scale },
  );

const deep = (top: string, bottom: string) => sky([top, bottom], 360);

/** These two have a dark upper edge, because the white back arrow is on top of it. */
const headers: Record<string, Scene> = {
  'refer-friends-header': () => {
    // These looks are fixed and the scene ignores the generator, so the key of this header can
    // change without changing the picture.
    const left = lookOf('woman', ['deep', 'black-curls', 'pink-blouse'], 'friend');
    const right = lookOf('man', ['fair', 'auburn-quiff', 'beard', 'blue-tee'], 'friend');
    // The dog comes after the two people and so stands in front of them, with the hearts above.
    // The people at y 372 and the dog at y 392 are anchored below the frame's lower edge at 368,
    // so no gap shows beneath them.
    return (
      deep('#00756F', '#3CBFAE') +
      disc(70, 330, 150, '#FFFFFF', 0.08) +
      disc(540, 90, 130, '#FFFFFF', 0.08) +
      bust(172, 372, left, { scale: 0.82 }) +
      bust(428, 372, right, { scale: 0.82 }) +
      stand('dog-face', 300, 392, 150, { colors: fur.sand }) +
      heart(300, 130, 2.6, palette.yellow) +
      heart(262, 92, 1.4, '#FFFFFF') +
      heart(340, 84, 1.7, '#F2A7D0')
    );
  },
  'free-months-header': (random) =>
    deep('#5B3473', '#B48AD0') +
    disc(300, 210, 170, '#FFFFFF', 0.1) +
    disc(300, 210, 120, '#FFFFFF', 0.1) +
    Array.from({ length: 40 }, () =>
      at(
        random.between(0, 600),
        random.between(10, 300),
        rect(-4, -8, 8, 16, random.pick([palette.yellow, palette.turquoise, '#F2A7D0', '#FFFFFF']), 2),
        { turn: random.between(0, 180) },
      ),
    ).join('') +
    stand('wrapped-gift', 300, 344, 200) +
    stand('cat', 158, 346, 130, { flip: true, colors: fur.silver }) +
    stand('dog', 448, 346, 150, { colors: fur.ginger }),
};

/**
 * The content is placed relative to the phone's origin and painted last, over the screen. The
 * screen reaches from -65 to 65 across and from -130 to 150 down, so the origin is 10 units above
 * its middle. Nothing here clips the content, so the caller has to keep it within those limits.
 */
const phone = (x: number, y: number, content: string) =>
  at(
    x,
    y,
    rect(-74, -140, 148, 300, palette.ink, 24) +
      rect(-65, -130, 130, 280, '#FFFFFF', 16) +
      rect(-20, -124, 40, 7, palette.ink, 4) +
      content,
  );

/**
 * Made for the screen of `phone`: a width of 108 leaves 11 units free on each side of the 130 wide
 * screen. A card is 62 high and `benefits_s2` starts one every 70 units, so there are 8 between
 * them, and the last ends at 102, well above the screen's end at 150. The two white bars take the
 * place of text beside the figure.
 */
const card = (y: number, color: string, what: string) =>
  rect(-54, y, 108, 62, color, 8) +
  stand(what, -24, y + 56, 46) +
  rect(4, y + 16, 42, 7, '#FFFFFF', 3) +
  rect(4, y + 30, 30, 7, '#FFFFFF', 3);

/**
 * Only the two farther hills are drawn here. The callers add the nearest one, `hills[2]`,
 * themselves, so that they can put trees and houses between it and the others. The hills take
 * numbers from the caller's generator, so whatever a scene draws afterwards depends on them too.
 */
const meadow = (random: Random, mood: keyof typeof moods = 'day') =>
  sky(moods[mood].sky, 300) +
  sun(500, 74, 28, moods[mood].light) +
  cloud(110, 70, 0.9) +
  cloud(300, 46, 0.6) +
  hill(210, 22, moods[mood].hills[0], random) +
  hill(250, 12, moods[mood].hills[1], random);

/**
 * Each key is both a file name and a seed, but `benefits_s2` and `benefits_s3` ignore the
 * generator, so a new key would change only their paths. The portrait in `benefits_s3` is cut to
 * its rounded box through the id `face`, which therefore has to be unique in the markup. In
 * `benefits_c` the ground is the top of a huge oval: its centre at 1090 less its radius of 830
 * puts the highest point at y 260, and the outer houses are turned by 8 degrees each way to follow
 * the curve.
 */
const benefits: Record<string, Scene> = {
  // Unlimited adventures
  benefits_s1: (random) =>
    sky(moods.morning.sky, 300) +
    sun(330, 120, 34, '#FFC94A') +
    cloud(120, 70, 0.9) +
    mountains(252, 170, '#B9DDE0', random) +
    hill(254, 10, moods.morning.hills[1], random) +
    pine(60, 300, 150, random) +
    pine(108, 306, 110, random) +
    pine(560, 300, 160, random) +
    hill(300, 6, moods.morning.hills[2], random) +
    stand('tent', 440, 334, 140) +
    stand('man-walking-facing-right-medium-dark', 236, 346, 176) +
    stand('dog', 338, 348, 92, { flip: true, colors: fur.chestnut }) +
    stand('backpack', 154, 346, 74),
  // Exclusive access & alerts
  benefits_s2: () =>
    sky(['#E9DDF8', '#FFF3FA'], 360) +
    disc(120, 290, 130, '#DCC8FF', 0.5) +
    disc(520, 100, 110, '#DCC8FF', 0.5) +
    phone(
      300,
      190,
      card(-100, palette.teal, 'house') +
        card(-30, palette.blue, 'cat') +
        card(40, palette.purple, 'house-with-garden'),
    ) +
    hang('bell', 402, 84, 92, { turn: 14 }) +
    disc(438, 52, 17, palette.magenta) +
    line('M438 44V54M438 60V60.5', '#FFFFFF', 5) +
    stand('dog', 124, 346, 150, { flip: true, colors: fur.ginger }) +
    stand('luggage', 486, 346, 110),
  // Stand out with verifications
  benefits_s3: () =>
    sky(['#D3F0EA', '#F5FFFC'], 360) +
    disc(90, 100, 110, '#BFE6DD', 0.7) +
    disc(530, 300, 130, '#BFE6DD', 0.7) +
    rect(140, 44, 320, 290, '#FFFFFF', 22) +
    `<clipPath id="face"><rect x="164" y="68" width="150" height="170" rx="14"/></clipPath>` +
    `<g clip-path="url(#face)">${rect(164, 68, 150, 170, '#FFE9B8')}${bust(239, 238, lookOf('woman', ['tan', 'dark-lob', 'teal-shirt'], 'verified'), { scale: 0.56 })}</g>` +
    rect(336, 84, 96, 12, palette.ink, 6) +
    rect(336, 108, 66, 10, palette.greyLight, 5) +
    [0, 1, 2, 3, 4].map((n) => hang('star', 344 + n * 21, 146, 22)).join('') +
    rect(164, 262, 268, 10, '#EAEAEC', 5) +
    rect(164, 286, 200, 10, '#EAEAEC', 5) +
    badge(458, 70, 1.15) +
    badge(472, 190, 0.7, palette.purple) +
    badge(462, 276, 0.7, palette.blue) +
    stand('cat', 104, 352, 120, { flip: true, colors: fur.ginger }),
  // Unlimited home & pet care
  benefits_o1: (random) =>
    meadow(random) +
    tree(70, 296, 160, random) +
    tree(548, 296, 130, random) +
    house('cottage', 300, 300, random, {
      scale: 1.12,
      coat: { wall: '#FFF3D6', roof: palette.magenta, door: '#00857D', trim: '#FFFFFF' },
    }) +
    hill(304, 5, moods.day.hills[2], random) +
    flowers(0, 316, 600, 50, 30, random) +
    stand('woman-standing-medium-light', 434, 346, 150) +
    stand('dog', 500, 350, 96, { colors: fur.chestnut }) +
    stand('cat', 168, 350, 84, { flip: true, colors: fur.silver }) +
    stand('rabbit', 100, 352, 58),
  // Happy pets
  benefits_o2: (random) =>
    meadow(random, 'morning') +
    tree(40, 290, 150, random) +
    bush(560, 296, 80) +
    hill(290, 6, moods.morning.hills[2], random) +
    flowers(0, 306, 600, 60, 36, random) +
    oval(196, 338, 88, 10, palette.tealDeep, 0.14) +
    stand('dog', 196, 340, 224, { flip: true, colors: fur.ginger }) +
    oval(414, 340, 66, 9, palette.tealDeep, 0.14) +
    stand('cat', 414, 342, 170, { colors: fur.silver }) +
    hang('tennis', 310, 322, 40) +
    heart(308, 142, 2.2) +
    heart(342, 108, 1.3, '#E05A9B') +
    hang('butterfly', 470, 130, 42, { turn: 12 }),
  // Feel safe & secure
  benefits_o3: (random) =>
    sky(['#25549C', '#B9A6E2'], 320) +
    Array.from({ length: 30 }, () =>
      disc(random.between(0, 600), random.between(0, 170), random.between(1, 2.6), '#FFFFFF', 0.8),
    ).join('') +
    hang('crescent-moon', 500, 74, 74) +
    hill(230, 18, '#8FA3D6', random) +
    hill(268, 10, '#4E8FA8', random) +
    pine(70, 302, 160, random) +
    pine(540, 300, 140, random) +
    house('farmhouse', 300, 304, random, {
      scale: 1.1,
      coat: { wall: '#FFF3D6', roof: palette.purple, door: palette.teal, trim: '#FFFFFF' },
    }) +
    hill(306, 5, '#2C8791', random) +
    at(
      462,
      250,
      shape(
        'M0 -78C24 -62 46 -58 62 -58V4C62 46 32 70 0 84C-32 70 -62 46 -62 4V-58C-46 -58 -24 -62 0 -78Z',
        '#FFFFFF',
      ) +
        shape(
          'M0 -64C20 -51 36 -47 51 -46V4C51 38 28 58 0 71C-28 58 -51 38 -51 4V-46C-36 -47 -20 -51 0 -64Z',
          palette.teal,
        ) +
        line('M-22 4L-6 20L24 -14', '#FFFFFF', 11),
    ) +
    stand('black-cat', 150, 350, 96, { flip: true }),
  // Never-ending adventures
  benefits_c: (random) =>
    sky(['#A5E6F2', '#F3FFFB'], 340) +
    sun(96, 74, 28, palette.yellow) +
    cloud(560, 130, 0.7) +
    cloud(230, 120, 0.6) +
    oval(300, 1090, 1300, 830, '#3DB59F') +
    at(104, 286, house('cottage', 0, 0, random, { scale: 0.78 }), { turn: -8 }) +
    at(300, 272, house('villa', 0, 0, random, { scale: 0.78 })) +
    at(496, 286, house('cabin', 0, 0, random, { scale: 0.78 }), { turn: 8 }) +
    tree(200, 274, 90, random) +
    tree(404, 274, 96, random) +
    oval(300, 1130, 1300, 830, '#1FA08E') +
    line('M60 150C200 60 350 40 440 62', '#FFFFFF', 5, 1, '2 13') +
    hang('airplane', 478, 74, 82, { turn: 50 }) +
    stand('dog', 210, 350, 96, { flip: true, colors: fur.sand }) +
    stand('luggage', 286, 350, 70) +
    stand('cat', 372, 352, 80, { colors: fur.ginger }),
};

/** Pale, so that it doesn't look like a photo of the pet, and changes little when the photo has loaded. */
const placeholderPet = (figure: string): Drawing => ({
  frame: PORTRAIT,
  pixels: 600,
  // The seed contains the figure and not the key in the table, so `bird` depends on `parrot`. The
  // background reaches from -900 to 1300 in both directions, so its colour has no edge near the
  // pet.
  draw: () => {
    const random = randomFrom(`placeholder ${figure}`);
    return (
      rect(-900, -900, 2200, 2200, '#DAEEE9') +
      disc(200, 196, 150, '#EDF8F5') +
      hill(318, 8, '#BFE3DB', random) +
      stand(figure, 200, 342, 232, { colors: inTones(figure, '#00756F', '#FFFFFF') })
    );
  },
});

const TILE = { width: 420, height: 420 };

/**
 * Unlike `wide`, this passes no generator. The tiles that need one make it from a seed of their
 * own, so a key in `recommendations` can be renamed without changing the picture.
 */
const tile = (draw: () => string): Drawing => ({ frame: TILE, pixels: 420, draw });

const homeTile = (kind: SurroundingsKind, seed: number) =>
  tile(() => {
    // One generator first chooses the place and then draws it, so the small seed numbers in
    // `recommendations` decide which home appears. Taking a number before `placeOf` would give
    // every one of these tiles another sequence for its home.
    const random = randomFrom(`tile ${seed}`);
    return at(
      -90,
      20,
      home(
        placeOf(kind, random),
        random,
        stand('dog', 410, 376, 96, { colors: fur.chestnut }) + stand('cat', 194, 384, 74, { flip: true }),
      ),
    );
  });

/**
 * The seed is the figure, because a kind can occur twice: `rabbit` and `hamster` are both a `small
 * pet`. The friend is painted last, so it stands in front. Without one, an empty string is joined,
 * since `undefined` would end up in the markup as text.
 */
const petTile = (kind: AnimalKind, figure: string, friend?: string) =>
  tile(() =>
    at(
      10,
      14,
      animal(kind, randomFrom(`tile ${figure}`), figure) +
        (friend ? stand(friend, 320, 378, 110, { flip: true }) : ''),
    ),
  );

/**
 * This scene is laid out in the tile's own 420 units, so it isn't shifted as the farm is.
 */
const clockTile = (random: Random) =>
  sky(['#C7B2EE', '#FFE3E6'], 340) +
  cloud(90, 90, 0.8) +
  cloud(330, 60, 0.6) +
  hill(310, 12, '#8FB3CF', random) +
  hill(346, 6, '#3E9E9C', random) +
  hang('alarm-clock', 214, 212, 200) +
  stand('luggage', 80, 386, 110) +
  stand('dog', 336, 390, 130, { colors: fur.sand });

const recommendations: Record<string, Drawing> = {
  beach: homeTile('beach', 3),
  city: homeTile('city', 4),
  countryside: homeTile('countryside', 2),
  mountains: homeTile('mountain', 8),
  farm_life: tile(() => {
    // The meadow is laid out for a width of 600. The tile shows 420 of that, so a shift of -90
    // cuts off the same amount on both sides. Everything inside `at` uses the coordinates from
    // before the shift: the cow at 410, 384 ends up at 320, 404.
    const random = randomFrom('farm');
    return at(
      -90,
      20,
      meadow(random, 'morning') +
        tree(130, 300, 130, random) +
        house('farmhouse', 320, 306, random, {
          scale: 1.05,
          coat: { wall: '#F9DCEB', roof: palette.magenta, door: palette.tealDark, trim: '#FFFFFF' },
        }) +
        hill(306, 6, moods.morning.hills[2], random) +
        stand('tractor', 196, 356, 120) +
        stand('cow', 410, 384, 120) +
        stand('rooster', 300, 392, 66),
    );
  }),
  last_minute: tile(() => clockTile(randomFrom('clock'))),
  new_referenced: tile(() => {
    // The sitter's y of 400 and the shift of 20 add up to 420, exactly the tile's lower edge, so
    // there is no gap under the shoulders.
    const sitter = lookOf('woman', ['pale', 'auburn-waves', 'purple-jumper'], 'referenced');
    return at(10, 20, backdrop(['mint', 'plain']) + bust(200, 400, sitter) + badge(322, 84, 1.3));
  }),
  short_brake: tile(() => {
    // Only the meadow and its nearest hill are shifted, because they are laid out for the wide
    // frame. The rest is in tile units. The suitcase comes before the car, which covers any part
    // that overlaps, and the dog's face comes after the car, so that it isn't hidden behind it.
    const random = randomFrom('break');
    return (
      at(-90, 20, meadow(random) + hill(300, 6, moods.day.hills[2], random)) +
      tree(50, 330, 150, random) +
      hang('luggage', 226, 236, 84, { turn: 90 }) +
      stand('automobile', 214, 384, 250) +
      stand('dog-face', 156, 292, 62) +
      flowers(0, 386, 420, 26, 10, random)
    );
  }),
  tiny_friends: petTile('small pet', 'rabbit', 'hedgehog'),
  dogs: petTile('dog', 'dog-face'),
  cats: petTile('cat', 'cat'),
  reptiles: petTile('reptile', 'snake'),
  horse: petTile('horse', 'horse'),
  fish: petTile('fish', 'tropical-fish'),
  birds: petTile('bird', 'parrot'),
  poultry: petTile('poultry', 'rooster', 'baby-chick'),
  farm_animals: petTile('farm animal', 'cow'),
  small_pets: petTile('small pet', 'hamster'),
};

/** A phone with an updated app. */
const upgrade: Drawing = {
  frame: { width: 400, height: 400 },
  pixels: 264,
  // The white disc has a radius of 66 and the magenta one on it 56, which leaves a ring of 10
  // units that separates the arrow's button from the phone behind it.
  draw: () =>
    disc(200, 200, 196, '#DAEEE9') +
    phone(200, 190, at(-46, -62, paw(palette.teal, palette.yellow), { scale: 0.46 })) +
    disc(292, 300, 66, '#FFFFFF') +
    disc(292, 300, 56, palette.magenta) +
    line('M292 330V272M266 296L292 270L318 296', '#FFFFFF', 13) +
    hang('sparkles', 92, 108, 76),
};

/**
 * Turns `benefits_s1` into `img/membership/benefits_s1.jpg`, for example. The ending goes only
 * into the key, and the drawing itself is passed on unchanged.
 */
const under = (folder: string, ending: string, drawings: Record<string, Drawing>) =>
  Object.fromEntries(
    Object.entries(drawings).map(([name, drawing]) => [`${folder}/${name}.${ending}`, drawing]),
  );

/**
 * The seed is the short name, because `under` adds the folder only afterwards. Moving the pictures
 * to another folder therefore leaves them as they are.
 */
const allWide = (scenes: Record<string, Scene>) =>
  Object.fromEntries(Object.entries(scenes).map(([name, scene]) => [name, wide(name, scene)]));

/**
 * Paths are plain strings here, so the compiler doesn't notice a misspelt one. If two entries had
 * the same path, the later would silently replace the earlier.
 */
export const scenePictures: Record<string, Drawing> = {
  'img/upgrade.png': upgrade,
  ...under('img/headers', 'jpg', allWide(headers)),
  ...under('img/membership', 'jpg', allWide(benefits)),
  ...under('img/recommendation', 'png', recommendations),
  ...under('img/placeholders', 'jpg', {
    bird: placeholderPet('parrot'),
    cat: placeholderPet('cat'),
    dog: placeholderPet('dog'),
    farm: placeholderPet('ewe'),
    fish: placeholderPet('fish'),
    horse: placeholderPet('horse'),
    poultry: placeholderPet('rooster'),
    reptile: placeholderPet('lizard'),
    smalla: placeholderPet('rabbit'),
    listing: {
      frame: { width: FRAME.width, height: 375 },
      pixels: 900,
      // The upper third ends at y 125, so the clouds are as low as 160 and 178 and the hills start
      // from 230. Trees and house get pale colours of their own in place of the usual ones. All
      // parts share one generator, in this order.
      draw: () => {
        const random = randomFrom('placeholder');
        return (
          // The upper third is behind white icons.
          sky(['#8FCFC7', '#F6FFFC'], 300) +
          cloud(176, 178, 0.8) +
          cloud(452, 160, 0.6) +
          hill(230, 24, '#D5EEE7', random) +
          hill(268, 10, '#B9E2D7', random) +
          tree(104, 312, 140, random, ['#7CCBB9', '#9ADACA']) +
          tree(496, 312, 130, random, ['#7CCBB9', '#9ADACA']) +
          house('cottage', 300, 318, random, {
            scale: 1.15,
            coat: { wall: '#FFFFFF', roof: '#00A69B', door: '#006263', trim: '#DAEEE9' },
          }) +
          hill(316, 5, '#9AD6C7', random) +
          fence(30, 346, 6) +
          fence(458, 346, 6)
        );
      },
    },
    profile: {
      frame: PORTRAIT,
      pixels: 480,
      // The mouth is a curve without a fill, and its stroke is added by replacing the end of the
      // tag. That works only while `shape` returns an element that ends in `/>`: otherwise nothing
      // is replaced and the mouth can't be seen. The body continues down to y 1000, so that no
      // lower edge shows.
      draw: () =>
        rect(-900, -900, 2200, 2200, '#DAEEE9') +
        disc(200, 164, 76, '#7FCFC3') +
        shape('M40 400C40 304 112 262 200 262S360 304 360 400V1000H40Z', '#7FCFC3') +
        shape('M164 172Q200 206 236 172', 'none').replace(
          '/>',
          ' stroke="#DAEEE9" stroke-width="9" stroke-linecap="round"/>',
        ) +
        disc(174, 148, 7, '#DAEEE9') +
        disc(226, 148, 7, '#DAEEE9'),
    },
  }),
};
