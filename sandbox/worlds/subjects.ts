import { isBackdrop } from '../../artwork/drawing/people';
import { pets as drawnPets, isPetLook, looksOf, type PetLook } from '../../artwork/drawing/pets';
import { roomKinds, type Subject } from '../../artwork/photos';
import { pictureOf } from '../marketplace/photos';
import type { Listing, Member, Profile } from '../marketplace/records';
import { featuresOf } from './cast';
import { hasGarden, homeWords } from './homeWords';
import { sexOf } from './names';
import { pickText } from './texts';

/** Chooses the content of photos, so that they fit the record. */

/** The pets that can be in the home's photos. A pet without its own photo isn't in others either. */
const petsOf = ({ pets }: Listing): PetLook[] =>
  pets.flatMap(({ photos: [first] }) => pictureOf(first?.publicId ?? '')?.details.find(isPetLook) ?? []);

/** The house, then a tour of its rooms. */
export const homeSubjects = (listing: Listing, count: number): Subject[] => {
  const [around = 'countryside'] = listing.localAttractions;
  const { coordinates, name } = listing.location ?? {};
  const hasPalms = Math.abs(coordinates?.lat ?? 0) < 45 && name !== 'New York City';
  const outside = around === 'beach' && !hasPalms ? 'coast' : around;
  const known = [...homeWords(listing), ...petsOf(listing).slice(0, 4)];
  const missing = hasGarden(listing) ? 'balcony' : 'garden';
  const [livingRoom, outdoors, ...others] = roomKinds.filter((kind) => kind !== missing);
  // Short galleries differ in their last room.
  const tour = [
    livingRoom,
    outdoors,
    ...(Number(listing.id) % 2 === 0 ? others : [others[1], others[0], ...others.slice(2)]),
  ];
  return Array.from({ length: count }, (_, index) =>
    index === 0
      ? { kind: outside, seed: listing.id, details: known }
      : { kind: pickText(tour, index - 1), seed: `${listing.id}-${index}`, details: [outside, ...known] },
  );
};

const sexCalled = (firstName: string) =>
  (({ female: 'woman', male: 'man', other: 'person' }) as const)[sexOf(firstName) ?? 'other'];

/** From this age on, portraits show old people, unless `CAST` defines the member's look. */
const OLD_AGE = 60;

interface Known {
  home?: Listing;
  profile?: Profile;
  today: string;
}

/** The member, and their partner if they sit together. */
const peopleIn = ({ id: seed, settings: { firstName, lastName } }: Member, { profile, today }: Known) => {
  const name = `${firstName} ${lastName}`;
  const isOld =
    profile?.birthDate && Number.parseInt(today, 10) - Number.parseInt(profile.birthDate, 10) >= OLD_AGE;
  const byAge = isOld ? ['old'] : [];
  const [kind, features] = [sexCalled(firstName), featuresOf(name) ?? byAge];
  const partner = profile?.partner?.firstName;
  if (!partner) return { kind, seed, details: features };
  const second = [sexCalled(partner), ...(featuresOf(`${name} & ${partner}`) ?? byAge)];
  return { kind: 'couple' as const, seed, details: [kind, ...features, ...second] };
};

/** Every other owner has a pet in the picture. */
export const portraitSubject = (member: Member, known: Known): Subject => {
  const people = peopleIn(member, known);
  const friend = known.home && Number(member.id) % 2 === 1 ? petsOf(known.home).slice(0, 1) : [];
  return { ...people, details: [...people.details, ...friend] };
};

/** The sitter with an animal, in another place than in the portrait, and an animal from a past sit. */
export const profileSubjects = (sitter: Member, profile: Profile, today: string): Subject[] => {
  const people = peopleIn(sitter, { profile, today });
  const [friend, charge] = [0, 1].map((nth) => {
    const looks = looksOf(profile.animals[nth] ?? 'dog');
    return pickText(looks.length > 0 ? looks : looksOf('dog'), Number(sitter.id) + nth);
  });
  return [
    { ...people, details: [...people.details.filter((word) => !isBackdrop(word)), friend] },
    petSubject(charge, sitter.id),
  ];
};

export const petSubject = (look: PetLook, seed: string): Subject => ({
  kind: drawnPets[look].kind,
  seed,
  details: [look],
});
