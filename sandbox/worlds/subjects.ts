import { pets as drawnPets, isPetLook, looksOf, type PetLook } from '../../artwork/drawing/pets';
import { roomKinds, type Subject } from '../../artwork/photos';
import { pictureOf } from '../marketplace/photos';
import type { Listing, Member, Profile } from '../marketplace/records';
import { sexOf } from './names';
import { pickText } from './texts';

/** What the photos of a record show, so that they never contradict it. */

/** A pet without a photo of its own is on no other either. */
const petsOf = ({ pets }: Listing): PetLook[] =>
  pets.flatMap(({ photos: [first] }) => pictureOf(first?.publicId ?? '')?.details.find(isPetLook) ?? []);

const HOUSES = [
  [/flat|apartment|loft|floor/i, 'apartments'],
  [/cabin|chalet|wooden|boathouse/i, 'cabin'],
  [/cottage|thatched|bungalow/i, 'cottage'],
  [/farm|rectory|holding/i, 'farmhouse'],
  [/villa|finca|adobe|white house/i, 'villa'],
] as const;

/** The kind of house that a title speaks of. */
export const houseIn = (title: string) => HOUSES.find(([words]) => words.test(title))?.[1];

/** The house, then a tour of its rooms. */
export const homeSubjects = (listing: Listing, count: number): Subject[] => {
  const [around = 'countryside'] = listing.localAttractions;
  const hasPalms = Math.abs(listing.location?.coordinates?.lat ?? 0) < 45;
  const outside = around === 'beach' && !hasPalms ? 'coast' : around;
  const house = houseIn(listing.title) ?? (outside === 'city' ? 'terrace' : []);
  const pets = petsOf(listing).slice(0, 4);
  const [livingRoom, garden, ...others] = roomKinds;
  // Short galleries differ in their last room.
  const tour = [
    livingRoom,
    garden,
    ...(Number(listing.id) % 2 === 0 ? others : [others[1], others[0], ...others.slice(2)]),
  ];
  return Array.from({ length: count }, (_, index) =>
    index === 0
      ? { kind: outside, seed: listing.id, details: [house, pets].flat() }
      : { kind: pickText(tour, index - 1), seed: `${listing.id}-${index}`, details: [outside, ...pets] },
  );
};

const personCalled = (firstName: string) =>
  (({ female: 'woman', male: 'man', other: 'person' }) as const)[sexOf(firstName) ?? 'other'];

const ageWords = (profile: Profile | undefined, today: string): string[] => {
  if (!profile?.birthDate) return [];
  return [Number.parseInt(today, 10) - Number.parseInt(profile.birthDate, 10) >= 60 ? 'old' : 'young'];
};

/** Every other owner has a pet in the picture. */
export const portraitSubject = (
  { id, settings }: Member,
  known: { home?: Listing; profile?: Profile; today: string },
): Subject => ({
  kind: personCalled(settings.firstName),
  seed: id,
  details: [
    ...ageWords(known.profile, known.today),
    ...(known.home && Number(id) % 2 === 1 ? petsOf(known.home).slice(0, 1) : []),
  ],
});

/** The sitter with a partner or with an animal, and an animal that was looked after. */
export const profileSubjects = (sitter: Member, profile: Profile, today: string): Subject[] => {
  const own = portraitSubject(sitter, { profile, today });
  const age = ageWords(profile, today);
  const [friend, charge] = [0, 1].map((nth) => {
    const looks = looksOf(profile.animals[nth] ?? 'dog');
    return pickText(looks.length > 0 ? looks : looksOf('dog'), Number(sitter.id) + nth);
  });
  return [
    profile.partner
      ? { ...own, kind: 'couple', details: [own.kind, personCalled(profile.partner.firstName), ...age] }
      : { ...own, details: [...age, friend] },
    petSubject(charge, sitter.id),
  ];
};

export const petSubject = (look: PetLook, seed: string): Subject => ({
  kind: drawnPets[look].kind,
  seed,
  details: [look],
});
