import { SITE } from '../marketplace/site';
import type { Builders } from './builders';
import { petSubject } from './subjects';

/** Records at the edges of what clients must be able to show; all can be found by searching. */
export const curiousHomes = (make: Builders): void => {
  const { marketplace } = make;
  const year = marketplace.clock.now().getFullYear();
  const shared = make.photoOf(petSubject('brown-dog', 'shared'));

  const farmer = make.owner({ name: 'Fern Calloway', email: 'farm@example.com', tier: 'premium' });
  make.listing(farmer, {
    town: 'Keswick',
    surroundings: 'countryside',
    title: 'Little farm with one of everybody',
    introduction: 'Nine kinds of animals &amp; one kettle. You will know them all by Tuesday.',
    pets: [
      make.pet('dog', 'Bracken', { yearOfBirth: year, photos: [shared] }),
      make.pet('cat', 'Thimble', { yearOfBirth: year - 1 }),
      make.pet('horse', 'Juniper', { yearOfBirth: year - 10 }),
      make.pet('fish', undefined),
      make.pet('bird', 'Whistle', { photos: [] }),
      make.pet('lizard', 'Pebble', { details: { animal: { slug: 'lizard' }, animalSlug: undefined } }),
      make.pet('poultry', 'Henrietta'),
      make.pet('goat', 'Dumpling'),
      make.pet('small pet', 'Acorn'),
      make.pet('alpaca', 'Sir Fluff', { animal: 'alpaca' }),
    ],
    photos: [
      make.photoOf({
        kind: 'countryside',
        seed: 'farm',
        details: ['farmhouse', 'brown-dog', 'alpaca', 'hen', 'goat'],
      }),
      shared,
      make.photo('kitchen', 'farm'),
    ],
  });

  const photographer = make.owner({ name: 'Iris Lennox' });
  make.listing(photographer, {
    town: 'Edinburgh',
    surroundings: 'city',
    title: 'Photographer’s loft with pictures of every shape',
    introduction: 'Wide ones, tall ones, tiny ones, and one that never arrived.',
    pets: [make.pet('black-cat', 'Pixel')],
    photos: [
      make.photo('city', 'loft-2000x1000'),
      make.photo('room', 'loft-300x1400', '.png'),
      make.photo('room', 'loft-200x100', '.heic'),
      { id: marketplace.partId(), publicId: 'remote_media/media/room/loft-again.jpg' },
      {
        id: marketplace.partId(),
        publicId: `${SITE}/image/upload/remote_media/media/cat/whole_black-cat.jpg`,
      },
      { id: marketplace.partId(), publicId: 'media/missing/loft.jpg' },
      make.photoOf(petSubject('black-cat', 'loft')),
    ],
  });
  const minimalist = make.owner({ name: 'Linus Ekberg', tier: 'standard' });
  make.listing(minimalist, {
    town: 'Gothenburg',
    surroundings: 'beach',
    title: 'One room, one photo, one cat',
    introduction: 'That is all you need.',
    pets: [make.pet('cat', 'Ett')],
    photoCount: 1,
  });
};

const ofLength = (length: number, sentence: string) => `${''.padEnd(length - 1, sentence)}…`;

export const curiousSitters = (make: Builders): void => {
  const { clock } = make.marketplace;

  const planner = make.profile(make.sitter({ name: 'Calendula Frey', email: 'calendar@example.com' }), {
    town: 'Andorra la Vella',
    age: 64,
    title: 'Busy calendar, open heart',
    partner: { firstName: 'mary ann' },
    verificationLevel: 'enhanced',
    countries: [
      { countryName: 'Andorra', countrySlug: 'andorra' },
      { countryName: 'Bosnia and Herzegovina', countrySlug: 'bosnia-and-herzegovina' },
      { countryName: 'Saint Vincent and the Grenadines', countrySlug: 'saint-vincent-and-the-grenadines' },
    ],
    availabilities: [
      make.period(-7, 5),
      make.period(-9, -1),
      make.period(30, 60),
      make.period(40, 45, false),
      make.period(70, 80),
      make.period(80, 90),
      // Two free periods that overlap, and a busy one across both.
      make.period(100, 112),
      make.period(106, 120),
      make.period(104, 110, false),
      { ...make.period(130, 140), startDate: Date.parse(`${clock.day(130)}T00:00:00`) },
    ],
  });
  planner.introduction = ofLength(600, 'Lists are my love language. ');
  const middling = make.sitter({ name: 'Percy Trimble' });
  make.profile(middling, {
    town: 'Mostar',
    age: 65,
    title: 'Learning fast',
    introduction: 'Fish &amp; cats.',
    references: [],
    availabilities: [],
  });
  const [home] = make.marketplace.listings.where(({ title }) => title.startsWith('One room'));
  if (!home) return;
  // Means of 3.4 and 3.5, on both sides of the rounding of stars.
  make.review(make.sit(home, { from: -30, to: -25, sitter: middling }), {
    organised: 3,
    reliable: 3,
    selfSufficient: 4,
    tidy: 3,
    petCare: 4,
  });
  const better = make.sitter({ name: 'Quincy Marlow' });
  const learner = make.profile(better, {
    town: 'Rosario',
    age: 28,
    title: 'Better every time',
  });
  learner.introduction = ofLength(200, 'Just ask the cat. ');
  make.review(make.sit(home, { from: -50, to: -45, sitter: better }), {
    organised: 3,
    reliable: 4,
    selfSufficient: 3,
    tidy: 4,
    petCare: 0,
  });
};

/** A search for one kind of animal excludes all others, and in the community these kinds live with dogs or cats. */
export const homesOfOneKind = (make: Builders): void => {
  const homes = [
    ['Maeve Tully', 'Galway', 'horse', 'Bramble', 'Stone cottage with a pony at the gate'],
    ['Nils Strand', 'Bergen', 'fish', 'Bubbles', 'Boathouse with a very calm aquarium'],
    ['Hazel Birtle', 'York', 'poultry', 'Marigold', 'Orchard house, breakfast egg included'],
    ['Bruna Greco', 'Lecce', 'sheep', 'Ricotta', 'Small holding with an elderly sheep'],
    ['Karel Dusek', 'Prague', 'rabbit', 'Knedlik', 'Garden flat ruled by a rabbit'],
  ] as const;
  for (const [index, [name, town, animal, pet, title]] of homes.entries()) {
    const pets = [make.pet(animal, pet)];
    const home = make.listing(make.owner({ name }), { town, surroundings: 'countryside', title, pets });
    make.sit(home, { from: 30 + index * 9, to: 38 + index * 9 });
  }
};
