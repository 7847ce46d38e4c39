import { hang, stand } from './figure';
import { fur } from './fur';
import { palette } from './palette';
import { at, disc, line, oval, rect, shape } from './svg';

export type AnimalKind =
  'dog' | 'cat' | 'reptile' | 'horse' | 'fish' | 'bird' | 'poultry' | 'farm animal' | 'small pet';

export interface Pet {
  kind: AnimalKind;
  /** Looks to the left, 100 high, with its feet on the origin. */
  draw: () => string;
  /** Beside a dog of 1. */
  size: number;
  /** Looks at us over the lower edge of a picture, 100 high. */
  face?: () => string;
}

const pet = (kind: AnimalKind, figure: string, size: number, colors?: Record<string, string>): Pet => ({
  kind,
  size,
  draw: () => stand(figure, 0, 0, 100, { colors }),
});

const face = (figure: string, colors: Record<string, string>, chest: string) => () =>
  shape('M-38 -40Q-50 0 -52 600H52Q50 0 38 -40Z', chest) + stand(figure, 0, 0, 100, { colors });

const dog = (coat: keyof typeof fur): Pet => {
  const { '#f3ad61': main, '#d3883e': dark, '#ffdea7': light } = fur[coat];
  return {
    ...pet('dog', 'dog', 1, fur[coat]),
    face: face('dog-face', { '#f3c07b': main, '#6d4534': dark, '#ffdea7': light }, dark),
  };
};

const cat = (coat: keyof typeof fur): Pet => {
  const { '#f3ad61': main, '#d3883e': dark, '#ffdea7': light } = fur[coat];
  const colors = { '#ffb02e': main, '#ff822d': dark, '#ff6723': light, '#bb1d80': 'none' };
  return { ...pet('cat', 'cat', 0.8, fur[coat]), face: face('cat-face', colors, dark) };
};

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
  muzzle: string;
  isDonkey?: boolean;
}

/** Horses and donkeys stand still, so that one of them looks at home in a garden. */
const equine =
  ({ coat, shade, mane, muzzle, isDonkey = false }: Equine) =>
  () => {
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
  poodle: pet('dog', 'poodle', 0.92, {
    '#9b9b9b': '#E3DAD2',
    '#636363': '#BFB2A8',
    '#d3d3d3': '#FFFFFF',
    '#e6e6e6': '#FFFFFF',
  }),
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

export type PetLook = keyof typeof pets;

export const isPetLook = (word: string): word is PetLook => Object.hasOwn(pets, word);

export const looksOf = (kind: string): PetLook[] =>
  (Object.keys(pets) as PetLook[]).filter((look) => pets[look].kind === kind);

export const livesIndoors = (look: PetLook) => !['horse', 'farm animal', 'poultry'].includes(pets[look].kind);

export const goesOutdoors = (look: PetLook) => pets[look].kind !== 'fish';

const WOOD = '#A5705A';

/** A pet as it is met at home, at the size that it has beside a dog of `dogSize`: birds perch, fish have a bowl. */
export function resident(look: PetLook, x: number, y: number, dogSize: number, flip = false) {
  const { kind, size, draw } = pets[look];
  const raised = (height: number) => at(0, -height, draw(), { scale: size });
  const stool = (height: number) => line(`M0 -2V${-height}M-16 -2H16M-20 ${-height}H20`, WOOD, 5);
  const bowl = () =>
    shape('M-20 -92H20A32 32 0 0 1 14 -36H-14A32 32 0 0 1 -20 -92Z', '#A8E6F2') +
    line('M-22 -92H22', '#FFFFFF', 4);
  const figure =
    kind === 'bird' ? stool(44) + raised(46) : kind === 'fish' ? stool(34) + bowl() + raised(50) : raised(0);
  return at(x, y, oval(0, 0, 42 * size, 5, palette.tealDeep, 0.16) + figure, { scale: dogSize / 100, flip });
}
