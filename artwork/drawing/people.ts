import { randomFrom } from '../random';
import { type Backdrop, backdrop, type Ground, grounds, type Motif, motifs } from './backdrops';
import { type Cloth, cloths, dress, type Garment, garments } from './clothes';
import { type HairColor, type HairStyle, hairColors, hairdos } from './hair';
import { beards, glasses, type Head, headParts, type Skin, shadeOf, skins } from './heads';
import { type Pet, type PetLook, pets } from './pets';
import { at, isIn, keysOf, oval, rect } from './svg';

export const PORTRAIT = { width: 400, height: 400 };

export const sexes = { woman: true, man: false, person: false } as const;

export type Sex = keyof typeof sexes;

/** A feature of a person. Their order doesn't matter. */
export type Feature =
  | Skin
  | `${HairColor}-${HairStyle}`
  | `${Cloth}-${Garment}`
  | `${Ground}-${Motif}`
  | keyof typeof beards
  | keyof typeof glasses
  | 'old';

export interface Look extends Head {
  cloth: Cloth;
  garment: Garment;
}

/** Splits a word such as "honey-waves" into its two parts, if each is in its table. */
const pairIn =
  <First extends object, Second extends object>(first: First, second: Second) =>
  (word: string): [keyof First & string, keyof Second & string] | undefined => {
    const cut = word.indexOf('-');
    const [one, other] = [word.slice(0, cut), word.slice(cut + 1)];
    return isIn(first)(one) && isIn(second)(other) ? [one, other] : undefined;
  };

const firstOf = <Found>(words: readonly string[], read: (word: string) => Found | undefined) => {
  for (const word of words) {
    const found = read(word);
    if (found) return found;
  }
  return undefined;
};

const hairOf: Record<Sex, Record<'young' | 'old', readonly HairStyle[]>> = {
  woman: {
    young: ['waves', 'bob', 'ponytail', 'curls', 'long', 'pixie', 'bun', 'lob', 'plaits'],
    old: ['bob', 'bun', 'waves', 'pixie', 'lob'],
  },
  man: {
    young: ['crop', 'quiff', 'ringlets', 'parted', 'buzz', 'shaggy', 'knot', 'bald', 'beanie'],
    old: ['parted', 'thinning', 'crop', 'cap', 'bald'],
  },
  person: { young: ['shaggy', 'pixie', 'ringlets', 'bob', 'crop'], old: ['pixie', 'crop', 'shaggy'] },
};

const hairColorsOf = (skin: Skin): readonly HairColor[] =>
  (
    ({
      pale: ['ginger', 'blonde', 'brown', 'auburn'],
      fair: ['brown', 'honey', 'chestnut', 'blonde', 'dark'],
      olive: ['dark', 'black', 'chestnut'],
      tan: ['black', 'dark', 'brown'],
      brown: ['black', 'dark'],
      deep: ['black', 'dark'],
      ebony: ['black'],
    }) as const
  )[skin];

/** Colours of hats, in the order of the clothes that they match. */
const HATS: readonly Cloth[] = [
  'mustard',
  'rust',
  'pink',
  'azure',
  'teal',
  'mustard',
  'magenta',
  'blue',
  'teal',
  'magenta',
  'rust',
];

const OLD_HAIR = ['silver', 'grey', 'white'] as const;

/** `step` must have no common divisor with the table's length. People with consecutive numbers then differ in everything. */
const pickInTurn = <Item>(items: readonly Item[], nth: number, step: number): Item =>
  items[(nth * step) % items.length];

/** The seed of a member is their id, which is a number. */
const numberOf = (seed: string) =>
  /^\d+$/.test(seed) ? Number(seed) : Math.floor(randomFrom(seed).between(0, 9999));

/** Creates a look from the given features. All others depend on the seed. */
export function lookOf(sex: Sex, words: readonly string[], seed: string): Look {
  const nth = numberOf(seed);
  const isOld = words.includes('old');
  const skin = words.find(isIn(skins)) ?? pickInTurn(keysOf(skins), nth, 3);
  const [hairColor, hair] = firstOf(words, pairIn(hairColors, hairdos)) ?? [
    pickInTurn(isOld ? OLD_HAIR : hairColorsOf(skin), Math.floor(nth / 7) + nth, 1),
    pickInTurn(hairOf[sex][isOld ? 'old' : 'young'], nth, 7),
  ];
  const [cloth, garment] = firstOf(words, pairIn(cloths, garments)) ?? [
    pickInTurn(keysOf(cloths), nth, 3),
    pickInTurn(keysOf(garments), nth, 7),
  ];
  // A full description always names the skin. It then also decides about beard and glasses.
  const isDescribed = words.some((word) => isIn(skins)(word));
  return {
    isSoft: sexes[sex],
    isOld,
    skin,
    hair,
    hairColor,
    cloth,
    hat: cloths[pickInTurn(HATS, keysOf(cloths).indexOf(cloth), 1)],
    garment: sex === 'man' && garment === 'blouse' ? 'shirt' : garment,
    beard:
      words.find(isIn(beards)) ??
      (sex === 'man' && !isDescribed
        ? pickInTurn([undefined, 'beard', undefined, 'stubble', 'moustache'], nth, 3)
        : undefined),
    glasses:
      words.find(isIn(glasses)) ??
      (isDescribed
        ? undefined
        : pickInTurn(
            [
              undefined,
              'glasses',
              undefined,
              undefined,
              sex === 'woman' ? 'red-glasses' : undefined,
              undefined,
              undefined,
            ],
            nth,
            3,
          )),
  };
}

/** The scale of the heads, which are drawn in a square of 32. */
const HEAD = 7.375;

/** Head and shoulders. `x` is the middle, and `y` is the lower edge. */
export function bust(x: number, y: number, look: Look, { scale = 1, flip = false, lean = 0 } = {}) {
  const { behind, before } = headParts(look);
  const shade = shadeOf(look.skin);
  const head = (content: string) => at(0, -206, content, { scale: HEAD, turn: lean });
  const neck = rect(-31, -132, 62, 66, skins[look.skin], 28) + oval(0, -112, 31, 15, shade);
  const shoulders = at(0, 0, dress(look.garment, look.cloth, shade));
  return at(
    x,
    y,
    head(behind) + (isHighNeck(look.garment) ? neck + shoulders : shoulders + neck) + head(before),
    { scale, flip },
  );
}

const isHighNeck = (garment: Garment) => garment === 'jumper' || garment === 'scarf';

export const isBackdrop = (word: string) => pairIn(grounds, motifs)(word) !== undefined;

export const backdropOf = (words: readonly string[], seed: string): Backdrop =>
  firstOf(words, pairIn(grounds, motifs)) ?? [
    pickInTurn(keysOf(grounds), numberOf(seed), 5),
    pickInTurn(keysOf(motifs), numberOf(seed), 3),
  ];

/** A pet beside the person. Dogs and cats show their faces in the corner, small pets sit on the shoulder. */
function friendOf(look: PetLook) {
  const { face, draw }: Pet = pets[look];
  return face ? at(292, 396, face(), { scale: 1.5 }) : at(300, 316, draw(), { scale: 1.1 });
}

export interface PortraitContent {
  /** One or two people. */
  looks: readonly Look[];
  background: Backdrop;
  friend?: PetLook;
}

export function portrait({ looks: [first, second], background, friend }: PortraitContent) {
  const people = second
    ? bust(280, 382, second, { scale: 0.83, lean: -3 }) + bust(130, 398, first, { scale: 0.83, lean: 3 })
    : bust(friend ? 176 : 200, 394, first, { scale: 1.06 });
  return (
    backdrop(background) + people + (friend ? at(second ? -86 : 0, second ? 20 : 0, friendOf(friend)) : '')
  );
}
