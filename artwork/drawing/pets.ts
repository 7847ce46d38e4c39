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
  horse: pet('horse', 'horse', 1.45),
  donkey: pet('horse', 'horse', 1.2, { '#a56953': '#A9A6B4', '#7d4533': '#7F7C8D', '#6d4534': '#7F7C8D' }),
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
