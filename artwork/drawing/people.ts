import { hang } from './figure';
import { palette } from './palette';
import { type PetLook, pets } from './pets';
import { at, disc, oval, type Random, randomFrom, rect, shape } from './svg';

const skins = [
  { tone: 'light', skin: '#FFD7C2', shade: '#F4C6AD' },
  { tone: 'medium-light', skin: '#EEBFAA', shade: '#E4B29A' },
  { tone: 'medium', skin: '#C68D7B', shade: '#BB806E' },
  { tone: 'medium-dark', skin: '#966661', shade: '#8B5C56' },
  { tone: 'dark', skin: '#573739', shade: '#4E3233' },
] as const;

export const heads = {
  woman: {
    young: ['woman', 'woman', 'woman-curly-hair', 'woman-red-hair', 'woman-blonde-hair'],
    old: ['old-woman', 'woman-white-hair'],
  },
  man: {
    young: ['man', 'man-beard', 'man-beard', 'man-curly-hair', 'man-bald', 'man-red-hair'],
    old: ['old-man', 'man-white-hair'],
  },
  person: { young: ['person', 'person-curly-hair'], old: ['older-person'] },
} as const;

export const ages = heads.person;

export type PersonKind = keyof typeof heads;

/** The seed settles face, skin and clothes, so somebody is known again on every photo. */
export interface Person {
  kind: PersonKind;
  age?: keyof typeof ages;
  seed: string;
}

const clothes = [
  palette.teal,
  palette.purple,
  palette.magenta,
  palette.blue,
  '#E0A100',
  '#2F8F86',
  '#D5639B',
  '#5E8FD0',
];
const grounds = [
  ['#DAEEE9', '#BFE2DA'],
  ['#FFF1CC', '#FFE3A0'],
  ['#E9DDF8', '#D5C2F0'],
  ['#DDF1FA', '#BDE3F3'],
  ['#FBE0EE', '#F4C6DE'],
] as const;

export const PORTRAIT = { width: 400, height: 400 };

/** Head and shoulders; `x` is the middle, `y` where the picture cuts the body off. */
export function bust(
  x: number,
  y: number,
  random: Random,
  { head, scale = 1, flip = false }: { head: string; scale?: number; flip?: boolean },
) {
  const { tone, skin, shade } = random.pick(skins);
  const cloth = random.pick(clothes);
  const collar = random.chance(0.5);
  const body =
    shape('M-150 60V-8C-150 -62 -104 -84 -56 -92H56C104 -84 150 -62 150 -8V60Z', cloth) +
    shape('M0 -92H56C104 -84 150 -62 150 -8V60H0Z', palette.ink, 0.06) +
    (collar
      ? shape('M-46 -94L0 -36L46 -94L62 -84L24 -26L0 -40L-24 -26L-62 -84Z', '#FFFFFF', 0.9)
      : shape('M-46 -96Q0 -36 46 -96Z', shade)) +
    rect(-32, -132, 64, 62, skin, 28) +
    oval(0, -118, 34, 16, shade);
  return at(x, y, body + hang(`${head}-${tone}`, 0, -206, 236), { scale, flip });
}

export const backdrop = (random: Random) => {
  const [light, dark] = random.pick(grounds);
  return (
    rect(-900, -900, 2200, 2200, light) +
    disc(random.between(20, 90), random.between(60, 150), 120, dark, 0.6) +
    disc(random.between(310, 390), random.between(200, 300), 150, dark, 0.6) +
    disc(-170, 330, 150, dark, 0.4) +
    disc(560, 60, 130, dark, 0.4)
  );
};

function person({ kind, age, seed }: Person, x: number, y: number, scale: number) {
  const random = randomFrom(`person ${seed}`);
  const likelyAge = random.chance(0.15) ? 'old' : 'young';
  return bust(x, y, random, { head: random.pick<string>(heads[kind][age ?? likelyAge]), scale });
}

/** A member, perhaps with a friend who wants to be in the picture too. */
export function portrait(who: Person, friend: PetLook | undefined, random: Random) {
  if (!friend) return backdrop(random) + person(who, 200, 372, 0.98);
  const { kind, draw } = pets[friend];
  // Dogs and cats lean in from the side; the small ones sit on the shoulder.
  const leansIn = kind === 'dog' || kind === 'cat';
  return (
    backdrop(random) +
    person(who, 176, 372, 0.98) +
    (leansIn ? at(346, 452, draw(), { scale: 2.5 }) : at(300, 312, draw(), { scale: 1.15 }))
  );
}

/** Two who sit together. */
export const couple = (first: Person, second: Person, random: Random) =>
  backdrop(random) + person(first, 112, 388, 0.8) + person(second, 290, 396, 0.8);
