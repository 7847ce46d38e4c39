import { animals, petPortrait } from './drawing/animals';
import { FRAME, home, type SurroundingsKind, surroundings } from './drawing/homes';
import { houses } from './drawing/houses';
import { ages, couple, heads, type PersonKind, PORTRAIT, portrait } from './drawing/people';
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
import { at, picture, type Random, randomFrom } from './drawing/svg';

/** `room` is any of the rooms; the surroundings are homes that stand there. */
export type PhotoKind = 'room' | 'couple' | RoomKind | PersonKind | SurroundingsKind | AnimalKind;

const namesOf = <Table extends object>(table: Table) => Object.keys(table) as (keyof Table & string)[];

export const roomKinds = namesOf(rooms);

export const photoKinds: readonly PhotoKind[] = [
  'room',
  'couple',
  ...roomKinds,
  ...namesOf(heads),
  ...namesOf(surroundings),
  ...namesOf(animals),
];

export interface Subject {
  kind: PhotoKind;
  seed: string;
  /**
   * What else is known, in any order: the looks of pets, a kind of house, the surroundings of a room, "young" or
   * "old", who the two of a couple are. No pet is drawn that isn't named here.
   */
  details?: readonly string[];
}

const isIn =
  <Table extends object>(table: Table) =>
  (word: string): word is keyof Table & string =>
    Object.hasOwn(table, word);

/** Where pets stand in front of a house or in a garden, and whether they look to the right. */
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

/** The pets take turns, and keep out of the bathroom. */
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

function draw({ kind, seed, details = [] }: Subject) {
  const random = randomFrom(`${kind} ${seed}`);
  const looks = details.filter(isPetLook);
  const age = details.find(isIn(ages));
  if (kind === 'couple') {
    const [first = 'person', second = 'person'] = details.filter(isIn(heads));
    return {
      frame: PORTRAIT,
      content: couple({ kind: first, age, seed }, { kind: second, age, seed: `${seed} partner` }, random),
    };
  }
  if (isIn(heads)(kind)) {
    const friend = looks.find((look) => ['dog', 'cat', 'bird', 'small pet'].includes(pets[look].kind));
    return {
      frame: PORTRAIT,
      content: portrait({ kind, age, seed }, friend, randomFrom(`${seed} ${details}`)),
    };
  }
  if (isIn(animals)(kind)) {
    return { frame: PORTRAIT, content: petPortrait(looks[0] ?? random.pick(looksOf(kind)), random) };
  }
  if (isIn(surroundings)(kind)) {
    return {
      frame: FRAME,
      content: mirrored(home(kind, random, outdoors(looks), details.find(isIn(houses))), random),
    };
  }
  const layout = kind === 'room' ? random.pick(roomKinds) : kind;
  const residents = layout === 'garden' ? outdoors(looks) : indoors(layout, looks, random);
  return {
    frame: FRAME,
    content: mirrored(
      room(layout, details.find(isIn(surroundings)) ?? 'countryside', random) + residents,
      random,
    ),
  };
}

/** A photo for the marketplace, as SVG: the same subject always gives the same picture, at any size and shape. */
export function photo(subject: Subject, width: number, height: number): string {
  const { frame, content } = draw(subject);
  return picture(frame, width, height, content);
}
