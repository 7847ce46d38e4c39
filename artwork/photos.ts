import { type AnimalKind, animal, animals } from './drawing/animals';
import { stand } from './drawing/figure';
import { FRAME, home, room, type SurroundingsKind, surroundings } from './drawing/homes';
import { couple, type PersonKind, PORTRAIT, portrait } from './drawing/people';
import { at, picture, type Random, randomFrom } from './drawing/svg';

const landscapes = Object.keys(surroundings) as SurroundingsKind[];

/** `room` is the inside of a home; the four surroundings are homes that stand there. */
export type PhotoKind = 'listing' | 'room' | 'couple' | PersonKind | SurroundingsKind | AnimalKind;

const outdoors = ['dog', 'cat', 'poodle', 'service-dog', 'rabbit', 'black-cat', 'rooster', 'goat', 'ewe'];
const indoors = ['dog', 'cat', 'poodle', 'service-dog', 'rabbit', 'black-cat'];
const small = ['cat', 'dog', 'hedgehog', 'duck', 'turtle', 'rabbit'];

const residents = (first: readonly string[], y: number, random: Random) =>
  stand(random.pick(first), random.between(390, 450), y, 92, { flip: random.chance(0.3) }) +
  (random.chance(0.6) ? stand(random.pick(small), random.between(140, 210), y + 10, 68, { flip: true }) : '');

const mirrored = (content: string, random: Random) =>
  random.chance(0.5) ? at(FRAME.width, 0, content, { flip: true }) : content;

function draw(kind: PhotoKind, random: Random) {
  if (kind === 'couple') {
    return { frame: PORTRAIT, content: couple(random) };
  }
  if (kind === 'person' || kind === 'woman' || kind === 'man') {
    return { frame: PORTRAIT, content: portrait(kind, random) };
  }
  if (kind in animals) {
    return { frame: PORTRAIT, content: animal(kind as AnimalKind, random) };
  }
  if (kind === 'room') {
    return { frame: FRAME, content: mirrored(room(random, residents(indoors, 372, random)), random) };
  }
  const place = kind === 'listing' ? random.pick(landscapes) : (kind as SurroundingsKind);
  return { frame: FRAME, content: mirrored(home(place, random, residents(outdoors, 376, random)), random) };
}

/**
 * A photo for the marketplace, as SVG: the same kind and seed always give the same picture, at any size and
 * shape.
 */
export function photo(kind: PhotoKind, seed: string | number, width: number, height: number): string {
  const { frame, content } = draw(kind, randomFrom(`${kind} ${seed}`));
  return picture(frame, width, height, content);
}
