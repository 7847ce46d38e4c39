import { animals, petPortrait } from './drawing/animals';
import { FRAME, home, isLandmark, placeOf, type SurroundingsKind, surroundings } from './drawing/homes';
import { houses, paints } from './drawing/houses';
import { backdropOf, lookOf, PORTRAIT, portrait, type Sex, sexes } from './drawing/people';
import {
  type AnimalKind,
  goesOutdoors,
  isPetLook,
  livesIndoors,
  looksOf,
  type PetLook,
  pets,
  resident,
} from './drawing/pets';
import { type RoomKind, room, rooms } from './drawing/rooms';
import { settings } from './drawing/settings';
import { at, isIn, keysOf, picture } from './drawing/svg';
import { type Random, randomFrom } from './random';

/** "room" shows any room of a home. A kind of surroundings, such as "beach", shows a house there. */
export type PhotoKind = 'room' | 'couple' | RoomKind | Sex | SurroundingsKind | AnimalKind;

export const roomKinds = keysOf(rooms);

export const photoKinds: readonly PhotoKind[] = [
  'room',
  'couple',
  ...roomKinds,
  ...keysOf(sexes),
  ...keysOf(surroundings),
  ...keysOf(animals),
];

export interface Subject {
  kind: PhotoKind;
  seed: string;
  /**
   * Known details in any order: looks of pets, a kind of house, the surroundings of a room, features of a face. For a couple,
   * the features of each person begin with "woman", "man" or "person". The photo shows only pets that are named here.
   */
  details?: readonly string[];
}

/** The positions of pets in front of a house or in a garden, and whether they look to the right. */
const PLACES = [
  [418, false],
  [176, true],
  [528, false],
  [70, true],
] as const;

const outdoors = (looks: readonly PetLook[]) =>
  looks
    .filter(goesOutdoors)
    .slice(0, PLACES.length)
    .map((look, index) => resident(look, PLACES[index][0], 380, 104, PLACES[index][1]))
    .join('');

/** The pets in a room: up to three in the living room, none in the bathroom, and a different one in each other room. */
function indoors(kind: RoomKind, looks: readonly PetLook[], random: Random) {
  const inside = kind === 'bathroom' ? [] : looks.filter(livesIndoors);
  const here =
    kind === 'living-room'
      ? inside.slice(0, 3)
      : inside.filter((_, index) => index === roomKinds.indexOf(kind) % inside.length);
  return here
    .map((look, index) =>
      resident(look, [380, 170, 500][index] + random.between(-16, 16), 372, 116, index === 1),
    )
    .join('');
}

const mirrored = (content: string, random: Random) =>
  random.chance(0.5) ? at(FRAME.width, 0, content, { flip: true }) : content;

/** Draws one or two people, and a pet if there is one in `words`. The features of each person begin with a word for the sex. */
function people(words: readonly string[], seed: string) {
  const starts = words.flatMap((word, index) => (isIn(sexes)(word) ? index : []));
  const looks = starts.map((start, nth) => {
    const [sex, ...said] = words.slice(start, starts[nth + 1]);
    return lookOf(sex as Sex, said, nth === 0 ? seed : `${seed} partner`);
  });
  const friend = words.find(
    (word): word is PetLook =>
      isPetLook(word) && ['dog', 'cat', 'bird', 'small pet'].includes(pets[word].kind),
  );
  return portrait({ looks, background: backdropOf(words, seed), friend });
}

function draw({ kind, seed, details = [] }: Subject) {
  const random = randomFrom(`${kind} ${seed}`);
  const looks = details.filter(isPetLook);
  if (kind === 'couple' || isIn(sexes)(kind)) {
    const described = details.some(isIn(sexes)) ? details : ['person', ...details, 'person'];
    return { frame: PORTRAIT, content: people(kind === 'couple' ? described : [kind, ...details], seed) };
  }
  if (isIn(animals)(kind)) {
    return { frame: PORTRAIT, content: petPortrait(looks[0] ?? random.pick(looksOf(kind)), random) };
  }
  // The seeds of a home's photos begin with the home's number.
  const shared = randomFrom(`house ${seed.split('-')[0]}`);
  const isOutside = isIn(surroundings)(kind);
  const place = placeOf(isOutside ? kind : (details.find(isIn(surroundings)) ?? 'countryside'), shared, {
    house: details.find(isIn(houses)),
    paint: details.find(isIn(paints)),
    setting: details.find(isIn(settings)),
    landmark: details.find(isLandmark),
  });
  if (isOutside) {
    return { frame: FRAME, content: mirrored(home(place, random, outdoors(looks)), random) };
  }
  const layout = kind === 'room' ? random.pick(roomKinds) : kind;
  const residents = layout === 'garden' ? outdoors(looks) : indoors(layout, looks, random);
  return { frame: FRAME, content: mirrored(room(layout, place, shared, random) + residents, random) };
}

/** Draws a photo for the marketplace as SVG. The same subject always gives the same picture, at any size and shape. */
export function photo(subject: Subject, width: number, height: number): string {
  const { frame, content } = draw(subject);
  return picture(frame, width, height, content);
}
