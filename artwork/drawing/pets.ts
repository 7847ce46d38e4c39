/*
 * Builds the SVG markup of pets as strings, in local units where the origin lies on the ground and
 * y becomes negative upwards. A table maps each look to a kind, a size and drawing functions,
 * which run only when a picture needs them. Ready-made figures get new colours through maps from
 * source colour to replacement, and the other animals are composed of basic shapes. Portraits take
 * `face`, or `draw` where there is none, while `resident` combines `draw` with size and kind.
 * Later pieces cover earlier ones, so the order of concatenation is the order of depth.
 */
import { hang, stand } from './figure';
import { fur } from './fur';
import { palette } from './palette';
import { at, disc, line, oval, rect, shape } from './svg';

/**
 * The kind also controls behaviour: it decides who lives indoors, who goes outdoors and who gets a
 * perch or a bowl. A hen is poultry, not a bird, so it stands on the ground.
 */
export type AnimalKind =
  'dog' | 'cat' | 'reptile' | 'horse' | 'fish' | 'bird' | 'poultry' | 'farm animal' | 'small pet';

export interface Pet {
  kind: AnimalKind;
  /** The pet looks to the left, is 100 high, and has its feet on the origin. */
  draw: () => string;
  /** The size relative to a dog, which has the size 1. */
  size: number;
  /** The pet's face, 100 high, as it looks over the lower edge of a picture. */
  face?: () => string;
}

/**
 * The keys of `colors` are the colours inside the named figure. The result has no face, so a
 * portrait shows the whole animal unless the caller adds one.
 */
const pet = (kind: AnimalKind, figure: string, size: number, colors?: Record<string, string>): Pet => ({
  kind,
  size,
  draw: () => stand(figure, 0, 0, 100, { colors }),
});

/**
 * The chest comes first so that the head covers its top. It runs down to y 600, far past the edge
 * of a portrait, so that its lower end never shows.
 */
const face = (figure: string, colors: Record<string, string>, chest: string) => () =>
  shape('M-38 -40Q-50 0 -52 600H52Q50 0 38 -40Z', chest) + stand(figure, 0, 0, 100, { colors });

/** The three browns that dogs and cats are drawn in. */
interface Browns {
  main: string;
  /**
   * Also used for the legs on the far side, which sets them apart from the near ones.
   */
  dark: string;
  light: string;
}

type Coat = keyof typeof fur;

const brownsOf = (coat: Coat): Browns => {
  // The keys are the source colours by which the coats are listed, so they must match `fur`
  // exactly.
  const { '#f3ad61': main, '#d3883e': dark, '#ffdea7': light } = fur[coat];
  return { main, dark, light };
};

const dogOf = (draw: (browns: Browns) => string, coat: Coat, size = 1): Pet => {
  const browns = brownsOf(coat);
  const { main, dark, light } = browns;
  // The face figure has source colours of its own, so the map for the body can't be reused here.
  // Both are filled from the same coat and therefore match.
  const colors = { '#f3c07b': main, '#6d4534': dark, '#ffdea7': light };
  return { kind: 'dog', size, draw: () => draw(browns), face: face('dog-face', colors, dark) };
};

const dog = (coat: Coat) => dogOf(() => stand('dog', 0, 0, 100, { colors: fur[coat] }), coat);

/**
 * The ear is painted over the standard dog. Its coordinates fit only that figure at a height of
 * 100 on the origin.
 */
const spaniel = (coat: Coat) =>
  dogOf(
    ({ dark }) =>
      stand('dog', 0, 0, 100, { colors: fur[coat] }) +
      shape(
        'M-22 -71H-12Q-5 -71 -5 -62Q-2 -50 -6 -42Q-11 -33 -17 -36Q-24 -38 -24 -48Q-26 -60 -22 -71Z',
        dark,
      ),
    coat,
  );

const muzzle = (x: number, y: number) => oval(x, y, 4, 3.2, '#212121');

/** Long dogs with short legs. */
const low = (coat: Coat, ear: (browns: Browns) => string) =>
  dogOf(
    (browns) => {
      // Tail and far legs lie behind the body, near legs in front. The body ends at y -12, so just
      // 12 units of leg show below it. The ear comes last, because a hanging one must cover the
      // head.
      const { main, dark, light } = browns;
      return (
        line('M40 -32Q54 -36 54 -50', main, 6) +
        rect(-16, -18, 9, 18, dark, 2) +
        rect(24, -18, 9, 18, dark, 2) +
        rect(-32, -40, 78, 28, main, 14) +
        rect(-16, -17, 40, 5, light, 2) +
        rect(-30, -24, 10, 24, main, 2) +
        rect(35, -24, 10, 24, main, 2) +
        shape('M-32 -26Q-34 -44 -34 -54H-14Q-14 -42 -6 -38L-16 -14Z', main) +
        shape(
          'M-34 -68Q-16 -70 -14 -54Q-14 -42 -30 -42H-54Q-60 -42 -60 -47Q-60 -52 -54 -53L-44 -56Q-42 -66 -34 -68Z',
          main,
        ) +
        muzzle(-58, -50) +
        oval(-35, -57, 1.8, 3, '#212121') +
        ear(browns)
      );
    },
    coat,
    0.94,
  );

const hanging = ({ dark }: Browns) =>
  shape('M-28 -68Q-16 -70 -14 -56Q-12 -40 -17 -34Q-25 -30 -28 -40Q-30 -54 -28 -68Z', dark);

/**
 * Besides the ears this adds the light chest, which must also lie on top of the finished body.
 */
const upright = ({ main, dark, light }: Browns) =>
  shape('M-32 -64L-28 -84L-16 -64Z', main) +
  shape('M-29 -66L-27 -78L-20 -66Z', dark) +
  shape('M-34 -42H-20L-22 -14Q-32 -18 -34 -30Z', light);

/** Slim dogs with long legs. */
const slim = (coat: Coat) =>
  dogOf(
    ({ main, dark, light }) =>
      line('M34 -58Q48 -42 42 -24', main, 4) +
      rect(-13, -46, 6, 46, dark, 2) +
      shape('M16 -56H30L26 -24L29 0H23L19 -24Z', dark) +
      shape(
        'M-27 -62Q-8 -70 10 -71Q32 -73 37 -60Q38 -50 30 -46Q16 -50 6 -42Q-4 -31 -16 -33Q-30 -38 -27 -62Z',
        main,
      ) +
      shape('M18 -62H37Q41 -50 33 -40L37 -23L34 0H27L30 -23L20 -42Z', main) +
      rect(-23, -44, 7, 44, main, 2) +
      shape('M-28 -52L-35 -84L-20 -90L-6 -66Z', main) +
      shape('M-27 -58Q-18 -54 -14 -33Q-29 -37 -28 -58Z', light, 0.8) +
      shape('M-18 -90Q-28 -99 -39 -90L-58 -81Q-63 -76 -57 -74L-38 -73Q-21 -75 -18 -90Z', main) +
      muzzle(-59, -79) +
      oval(-37, -85, 1.8, 2.8, '#212121') +
      shape('M-27 -95Q-12 -96 -8 -87Q-16 -81 -26 -86Z', dark),
    coat,
    1.06,
  );

const cat = (coat: Coat): Pet => {
  const { main, dark, light } = brownsOf(coat);
  // `none` is the SVG paint that leaves a shape unfilled, so the parts in that source colour
  // disappear.
  const colors = { '#ffb02e': main, '#ff822d': dark, '#ff6723': light, '#bb1d80': 'none' };
  return { ...pet('cat', 'cat', 0.8, fur[coat]), face: face('cat-face', colors, dark) };
};

const poodleFace = () => {
  const curls = (places: readonly (readonly [x: number, y: number, radius: number])[], color: string) =>
    places.map(([x, y, radius]) => disc(x, y, radius, color)).join('');
  const plain = face(
    'dog-face',
    { '#f3c07b': '#FFFFFF', '#6d4534': 'none', '#ffdea7': '#F1EAE4' },
    '#EFE8E1',
  );
  // The highest curl reaches -94 - 15 = -109. Moving everything down by 12 brings it to -97,
  // within the 100 units of a face.
  return at(
    0,
    12,
    plain() +
      curls(
        [
          [-36, -66, 13],
          [-42, -50, 13],
          [-40, -34, 11],
          [36, -66, 13],
          [42, -50, 13],
          [40, -34, 11],
        ],
        '#E3DAD2',
      ) +
      curls(
        [
          [-22, -86, 13],
          [-4, -94, 15],
          [16, -90, 14],
          [-10, -80, 12],
          [8, -80, 12],
        ],
        '#FFFFFF',
      ),
  );
};

/**
 * This drawing is only 58 units high, so at size 0.6 it reaches about 35 beside a dog of 100. The
 * pale band from x -8 to 16 stays within the straight top edge of the rounded body, -9 to 17; a
 * wider one would stick out at the corners.
 */
const guineaPig = () =>
  rect(-24, -8, 12, 8, '#F2A7B5', 4) +
  rect(16, -8, 12, 8, '#F2A7B5', 4) +
  rect(-36, -58, 80, 54, '#C9824F', 27) +
  rect(-8, -58, 24, 54, '#FFF3DC') +
  oval(-26, -30, 22, 21, '#C9824F') +
  oval(-38, -24, 11, 11, '#FFF3DC') +
  oval(-17, -50, 7, 8, '#8F5335') +
  disc(-32, -35, 2.8, '#212121') +
  disc(-47, -27, 2.8, '#E0788F');

interface Equine {
  coat: string;
  shade: string;
  mane: string;
  /**
   * A colour, which hides the function `muzzle` inside `equine`. Donkeys also have it on the belly
   * and inside the ears.
   */
  muzzle: string;
  isDonkey?: boolean;
}

/** Horses and donkeys. They stand still, so that they fit into a garden. */
const equine =
  ({ coat, shade, mane, muzzle, isDonkey = false }: Equine) =>
  () => {
    // `x` is the left edge of the leg. The hoof is one unit wider on both sides and covers the
    // leg's lower end.
    const leg = (x: number, color: string) =>
      rect(x, -44, 8, 42, color, 3) + rect(x - 1, -7, 10, 7, '#4A3B45', 2);
    const ear = (x: number, turn: number) =>
      at(
        x,
        -88,
        isDonkey
          ? oval(0, -10, 4, 12, coat) + oval(0, -10, 1.8, 8.5, muzzle)
          : shape('M-4 2L0 -12L5 2Z', coat),
        { turn },
      );
    // The far ear is drawn before the body and head, the near ear after the mane. Moving either
    // would put it on the wrong side of the head.
    return (
      leg(-11, shade) +
      leg(22, shade) +
      (isDonkey
        ? line('M39 -58Q47 -48 45 -32', shade, 3) + oval(45, -29, 3.4, 7, mane)
        : shape('M36 -64Q52 -62 50 -38Q50 -26 44 -20Q40 -30 40 -42Z', mane)) +
      ear(-20, 14) +
      shape(
        'M-24 -50Q-28 -34 -12 -32Q8 -28 28 -32Q42 -36 41 -52Q40 -66 24 -66Q8 -63 -4 -66L-16 -90Q-24 -96 -32 -90L-30 -70Z',
        coat,
      ) +
      (isDonkey ? oval(8, -34, 20, 4.5, muzzle) : '') +
      leg(-22, coat) +
      leg(32, coat) +
      shape(
        'M-16 -92Q-26 -98 -34 -90L-52 -70Q-57 -61 -49 -58Q-42 -57 -37 -63L-22 -72Q-10 -82 -16 -92Z',
        coat,
      ) +
      shape('M-47 -76L-52 -70Q-57 -61 -49 -58Q-42 -57 -38 -62Q-38 -72 -47 -76Z', muzzle) +
      disc(-50, -65, 1.2, '#4A3B45') +
      disc(-33, -79, 2.2, '#212121') +
      shape(
        isDonkey
          ? 'M-18 -95Q-8 -84 0 -66H-7Q-14 -80 -21 -90Z'
          : 'M-28 -96Q-14 -100 -8 -86Q2 -80 4 -62Q-6 -58 -10 -64Q-10 -78 -18 -84Q-26 -86 -28 -96Z',
        mane,
      ) +
      (isDonkey ? line('M4 -65V-50', shade, 3.4) : '') +
      ear(-15, 22)
    );
  };

/** The pets that photos can show. A pet looks the same on its own photo and in every room of its home. */
export const pets = {
  'golden-dog': dog('sand'),
  'red-dog': dog('ginger'),
  'brown-dog': dog('chestnut'),
  'black-dog': dog('black'),
  'white-dog': dog('white'),
  'grey-dog': dog('silver'),
  'golden-spaniel': spaniel('sand'),
  'brown-spaniel': spaniel('chestnut'),
  'brown-dachshund': low('chestnut', hanging),
  'golden-basset': low('sand', hanging),
  'red-corgi': low('ginger', upright),
  'grey-greyhound': slim('silver'),
  'golden-greyhound': slim('sand'),
  'black-greyhound': slim('black'),
  poodle: {
    ...pet('dog', 'poodle', 0.92, {
      '#9b9b9b': '#E3DAD2',
      '#636363': '#BFB2A8',
      '#d3d3d3': '#FFFFFF',
      '#e6e6e6': '#FFFFFF',
    }),
    face: poodleFace,
  },
  'ginger-cat': cat('ginger'),
  'grey-cat': cat('silver'),
  'black-cat': cat('black'),
  'white-cat': cat('white'),
  'brown-cat': cat('chestnut'),
  parrot: pet('bird', 'parrot', 0.62),
  canary: pet('bird', 'bird', 0.46, { '#ca0b4a': '#FFCF33', '#f9c23c': '#F39A4A' }),
  horse: {
    kind: 'horse',
    size: 1.55,
    draw: equine({ coat: '#A9674A', shade: '#874E39', mane: '#3A2A2C', muzzle: '#C98F74' }),
  },
  donkey: {
    kind: 'horse',
    size: 1.25,
    draw: equine({ coat: '#A4A0AE', shade: '#827E8F', mane: '#4A4453', muzzle: '#F1EBE4', isDonkey: true }),
  },
  goat: pet('farm animal', 'goat', 1.05, fur.white),
  sheep: pet('farm animal', 'ewe', 1.05),
  alpaca: pet('farm animal', 'llama', 1.35),
  hen: pet('poultry', 'rooster', 0.62, { '#44911b': '#A56953' }),
  tortoise: pet('reptile', 'turtle', 0.7, {
    '#008463': '#8F6A45',
    '#00d26a': '#D9B77E',
    '#c3ef3c': '#B9B36A',
  }),
  lizard: {
    kind: 'reptile',
    size: 0.62,
    draw: () => hang('lizard', 0, -28, 100, { turn: -70, colors: { '#00d26a': '#D98A3D' } }),
  },
  rabbit: pet('small pet', 'rabbit', 0.58),
  'guinea-pig': { kind: 'small pet', size: 0.6, draw: guineaPig },
  goldfish: pet('fish', 'fish', 0.3, { '#00a6ed': '#F39A4A', '#0074ba': '#D9772B' }),
} satisfies Record<string, Pet>;

/**
 * `satisfies` checks the entries but keeps their literal names, so a new entry in the table
 * extends this type by itself.
 */
export type PetLook = keyof typeof pets;

/**
 * `Object.hasOwn` rejects inherited names such as "toString", which `in` would accept.
 */
export const isPetLook = (word: string): word is PetLook => Object.hasOwn(pets, word);

/**
 * Keeps the order of the table, so "horse" gives horse and donkey. An unknown kind gives an empty
 * list.
 */
export const looksOf = (kind: string): PetLook[] =>
  (Object.keys(pets) as PetLook[]).filter((look) => pets[look].kind === kind);

export const livesIndoors = (look: PetLook) => !['horse', 'farm animal', 'poultry'].includes(pets[look].kind);

/**
 * Not the opposite of `livesIndoors`: a dog passes both tests, a goldfish only the other one.
 */
export const goesOutdoors = (look: PetLook) => pets[look].kind !== 'fish';

const WOOD = '#A5705A';

/** A pet in its home, in proportion to a dog of `dogSize`. Birds have a perch, and fish a bowl. */
export function resident(look: PetLook, x: number, y: number, dogSize: number, flip = false) {
  const { kind, size, draw } = pets[look];
  const raised = (height: number) => at(0, -height, draw(), { scale: size });
  const stool = (height: number) => line(`M0 -2V${-height}M-16 -2H16M-20 ${-height}H20`, WOOD, 5);
  // The glass spans y -92 to -36. A goldfish of size 0.3 raised by 50 fills 50 to 80, and so stays
  // inside; it is drawn after the bowl to remain visible.
  const bowl = () =>
    shape('M-20 -92H20A32 32 0 0 1 14 -36H-14A32 32 0 0 1 -20 -92Z', '#A8E6F2') +
    line('M-22 -92H22', '#FFFFFF', 4);
  const figure =
    kind === 'bird' ? stool(44) + raised(46) : kind === 'fish' ? stool(34) + bowl() + raised(50) : raised(0);
  // Both scales multiply: with a `dogSize` of 200, a horse of size 1.55 becomes 310 high. The
  // shadow comes first and widens with the pet's size, but stays on the ground even if the pet is
  // raised.
  return at(x, y, oval(0, 0, 42 * size, 5, palette.tealDeep, 0.16) + figure, { scale: dogSize / 100, flip });
}
