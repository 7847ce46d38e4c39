import { SITE } from '../marketplace/site';
import type { Builders } from './builders';

/** Records at the edges of what clients must be able to show; all can be found by searching. */
export const curiousHomes = (make: Builders): void => {
  const { marketplace } = make;
  const year = marketplace.clock.now().getFullYear();
  const shared = make.photo('dog', 'shared');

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
      make.pet('reptile', 'Pebble', { details: { animal: { slug: 'lizard' }, animalSlug: undefined } }),
      make.pet('poultry', 'Henrietta'),
      make.pet('farm animal', 'Dumpling'),
      make.pet('small pet', 'Acorn'),
      make.pet('alpaca', 'Sir Fluff', { photos: [make.photo('farm animal', 'alpaca')] }),
    ],
    photos: [make.photo('countryside', 'farm'), shared, make.photo('room', 'farm')],
  });

  const photographer = make.owner({ name: 'Iris Lennox' });
  make.listing(photographer, {
    town: 'Edinburgh',
    surroundings: 'city',
    title: 'Photographer’s loft with pictures of every shape',
    introduction: 'Wide ones, tall ones, tiny ones, and one that never arrived.',
    pets: [make.pet('cat', 'Pixel')],
    photos: [
      make.photo('city', 'loft-2000x1000'),
      make.photo('room', 'loft-300x1400', '.png'),
      make.photo('room', 'loft-200x100', '.heic'),
      { id: marketplace.partId(), publicId: 'remote_media/media/room/loft-again.jpg' },
      { id: marketplace.partId(), publicId: `${SITE}/image/upload/remote_media/media/cat/loft-whole.jpg` },
      { id: marketplace.partId(), publicId: 'media/missing/loft.jpg' },
      make.photo('cat', 'loft'),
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

export const curiousSitters = (make: Builders): void => {
  const { clock } = make.marketplace;
  const period = (from: number, to: number, isAvailable: boolean) => ({
    id: make.marketplace.partId(),
    startDate: clock.day(from),
    endDate: clock.day(to),
    isAvailable,
  });

  make.profile(make.sitter({ name: 'Calendula Frey', email: 'calendar@example.com' }), {
    town: 'Andorra la Vella',
    age: 64,
    title: 'Busy calendar, open heart',
    introduction: `I plan well. ${'Lists are my love language. '.repeat(18)}`,
    partner: { firstName: 'mary ann' },
    verificationLevel: 'enhanced',
    countries: [
      { countryName: 'Andorra', countrySlug: 'andorra' },
      { countryName: 'Bosnia and Herzegovina', countrySlug: 'bosnia-and-herzegovina' },
      { countryName: 'Saint Vincent and the Grenadines', countrySlug: 'saint-vincent-and-the-grenadines' },
    ],
    availabilities: [
      period(-7, 5, true),
      period(-9, -1, true),
      period(30, 60, true),
      period(40, 45, false),
      period(70, 80, true),
      period(80, 90, true),
      // Two free periods that overlap, and a busy one across both.
      period(100, 112, true),
      period(106, 120, true),
      period(104, 110, false),
      { ...period(130, 140, true), startDate: Date.parse(`${clock.day(130)}T00:00:00`) },
    ],
  });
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
  make.profile(better, {
    town: 'Rosario',
    age: 28,
    title: 'Better every time',
    introduction: 'Ask the cat.',
  });
  make.review(make.sit(home, { from: -50, to: -45, sitter: better }), {
    organised: 3,
    reliable: 4,
    selfSufficient: 3,
    tidy: 4,
    petCare: 0,
  });
};
