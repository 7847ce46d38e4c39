import { hang, stand } from './figure';
import { palette } from './palette';
import { at, disc, oval, type Random, rect, shape } from './svg';

const skins = [
  { tone: 'light', skin: '#FFD7C2', shade: '#F4C6AD' },
  { tone: 'medium-light', skin: '#EEBFAA', shade: '#E4B29A' },
  { tone: 'medium', skin: '#C68D7B', shade: '#BB806E' },
  { tone: 'medium-dark', skin: '#966661', shade: '#8B5C56' },
  { tone: 'dark', skin: '#573739', shade: '#4E3233' },
] as const;

const women = [
  'woman',
  'woman-curly-hair',
  'woman-white-hair',
  'woman-red-hair',
  'woman-blonde-hair',
  'old-woman',
] as const;
const men = [
  'man',
  'man-beard',
  'man-curly-hair',
  'man-bald',
  'man-red-hair',
  'man-white-hair',
  'old-man',
] as const;

const heads = { woman: women, man: men, person: [...women, ...men, 'person', 'person-curly-hair'] } as const;

export type PersonKind = keyof typeof heads;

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
  { head = random.pick<string>(heads.person), scale = 1, flip = false } = {},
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

const companions = ['dog-face', 'cat-face', 'rabbit-face', 'black-cat', 'parrot'] as const;

/** A member, now and then with a friend who wants to be in the picture too. */
export function portrait(kind: PersonKind, random: Random) {
  const head = random.pick<string>(heads[kind]);
  const friend = random.chance(0.45);
  const who = random.pick(companions);
  const left = random.chance(0.5);
  return (
    backdrop(random) +
    bust(friend ? (left ? 222 : 178) : 200, 372, random, { head, scale: 0.98 }) +
    (friend
      ? who === 'parrot'
        ? stand('parrot', left ? 98 : 302, 304, 120, { flip: !left })
        : stand(who, left ? 88 : 312, 408, 150, { flip: left })
      : '')
  );
}

/** Two who sit together. */
export const couple = (random: Random) =>
  backdrop(random) +
  bust(118, 388, random, { scale: 0.76 }) +
  bust(284, 396, random, { scale: 0.8 }) +
  (random.chance(0.5) ? stand('dog-face', 204, 410, 104) : '');
