import type { Random } from '../random';
import { hang, stand } from './figure';
import { fur } from './fur';
import { palette } from './palette';
import { type AnimalKind, type PetLook, pets } from './pets';
import { bush, cloud, flowers, hill, moods, sky, sun, tree } from './scenery';
import { at, disc, line, oval, rect, shape } from './svg';

const meadow = (random: Random) => {
  const mood = moods[random.pick(['day', 'morning', 'autumn', 'evening'] as const)];
  return (
    sky(mood.sky, 300) +
    sun(random.pick([66, 334]), 128, 25, mood.light) +
    cloud(random.between(140, 260), 104, 0.8, 0.95) +
    hill(236, 22, mood.hills[0], random) +
    hill(272, 12, mood.hills[1], random) +
    tree(10, 312, 170, random) +
    tree(412, 306, 140, random) +
    hill(304, 8, mood.hills[2], random) +
    bush(330, 318, 60) +
    flowers(-400, 318, 1200, 120, 60, random)
  );
};

const rugs = [palette.purple, palette.teal, palette.magenta, palette.blue, palette.yellow];

const parlour = (random: Random) => {
  const wall = random.pick(['#FBEBD0', '#E4F4EF', '#EFE6FA', '#FBE4EE', '#E3F1FA']);
  const rug = random.pick(rugs);
  const mood = moods.day;
  return (
    rect(-900, -900, 2200, 2200, wall) +
    rect(-900, 290, 2200, 1200, '#E2B48E') +
    rect(-900, 282, 2200, 10, '#FFFFFF') +
    rect(30, 60, 130, 130, '#FFFFFF', 8) +
    rect(39, 69, 112, 112, mood.sky[0], 4) +
    disc(122, 108, 14, palette.yellow) +
    shape('M39 156Q70 132 100 150T151 144V177Q151 181 147 181H43Q39 181 39 177Z', mood.hills[2]) +
    rect(92, 69, 6, 112, '#FFFFFF') +
    oval(200, 344, 210, 40, rug, 0.35) +
    oval(200, 344, 178, 31, rug, 0.35) +
    stand('potted-plant', 372, 300, 130)
  );
};

const aquarium = (random: Random) => {
  let all = rect(-900, -900, 2200, 2200, '#A8E6F2') + rect(-900, 150, 2200, 2000, '#7FD6E8');
  for (let i = 0; i < 26; i++) {
    all += disc(random.between(-300, 700), random.between(0, 320), random.between(4, 11), '#FFFFFF', 0.5);
  }
  for (let x = -300; x < 700; x += random.between(38, 70)) {
    const tall = random.between(60, 150);
    all += line(
      `M${x} 360q-16 ${-tall / 4} 0 ${-tall / 2}t0 ${-tall / 2}`,
      random.pick(['#1B9484', '#2DA88F', '#56C6A8', '#B07FC6']),
      12,
    );
  }
  return (
    all +
    shape('M-900 344Q-200 322 100 342T700 336T1400 340V1600H-900Z', '#F3DDA4') +
    stand('coral', 330, 352, 90)
  );
};

const terrarium = (random: Random) => {
  let all = rect(-900, -900, 2200, 2200, '#E9F5DF') + disc(330, 70, 60, '#FFE08A', 0.7);
  for (let x = -300; x < 720; x += 70) {
    all += stand(
      random.pick(['herb', 'potted-plant', 'cactus', 'seedling']),
      x,
      318,
      random.between(80, 150),
    );
  }
  // Makes the plants paler, because reptiles are just as green.
  all += shape('M-900 -900H1400V340H-900Z', '#E9F5DF', 0.6);
  return all + shape('M-900 306Q-200 286 100 304T700 298T1400 302V1600H-900Z', '#EBCB8E');
};

/** The habitat of each kind of animal. */
export const animals: Record<AnimalKind, (random: Random) => string> = {
  dog: meadow,
  cat: parlour,
  reptile: terrarium,
  horse: meadow,
  fish: aquarium,
  bird: parlour,
  poultry: meadow,
  'farm animal': meadow,
  'small pet': parlour,
};

/** `figure` is 100 high, with its feet on the origin. */
function inHabitat(kind: AnimalKind, figure: string, random: Random) {
  const flip = random.chance(0.5);
  const put = (x: number, y: number, scale: number) => at(x, y, figure, { scale, flip });
  return (
    animals[kind](random) +
    (kind === 'fish'
      ? put(196, 288, 2.1) + put(330, 119, 0.66)
      : oval(200, 352, 96, 12, palette.tealDeep, 0.18) + put(200, 354, 2.62))
  );
}

/** Figures without a body. They look over a cushion. */
const faces = ['dog-face', 'hamster'];

const cushion = (color: string) =>
  rect(40, 296, 320, 130, color, 50) +
  rect(40, 296, 320, 130, '#FFFFFF', 50, 0.12) +
  line('M76 334Q200 356 324 334', '#FFFFFF', 5, 0.5);

export function animal(kind: AnimalKind, random: Random, figure: string) {
  const colors = kind === 'dog' || kind === 'cat' ? random.pick(Object.values(fur)) : {};
  if (!faces.includes(figure)) return inHabitat(kind, stand(figure, 0, 0, 100, { colors }), random);
  const face = hang(figure, 200, 208, 236, { colors, flip: random.chance(0.5) });
  return animals[kind](random) + face + cushion(random.pick(rugs));
}

export const petPortrait = (look: PetLook, random: Random) =>
  inHabitat(pets[look].kind, pets[look].draw(), random);
