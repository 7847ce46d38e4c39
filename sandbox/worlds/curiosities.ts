/*
 * Adds homes and sitters whose data tests the edges of what a client can display: absent names,
 * odd photos, escaped text, overlapping periods and scores next to a rounding limit. The homes
 * have to be created before the sitters, because curiousSitters finds one of them by its title and
 * attaches past sits and reviews to it. The homes with one kind of animal are separate from both
 * and go through createHomes, like those of the community.
 */
import { SITE } from '../marketplace/site';
import type { Builders } from './builders';
import { type CreatedHome, createHomes } from './community';
import { homesOfOneKind } from './homes/curious';
import { signInSitters } from './sitters/signIns';
import { petSubject } from './subjects';
import { writtenProfile } from './written';

/** Records with extreme values that clients must be able to show. The search finds all of them. */
export const curiousHomes = (make: Builders): void => {
  const { marketplace } = make;
  // One photo is used twice, as Bracken's picture and in the listing's own gallery, so a client
  // meets the same photo in two places of one home.
  const shared = make.photoOf(petSubject('brown-dog', 'shared'));

  const farmer = make.owner({
    name: 'Fern Calloway',
    email: 'farm@example.com',
    tier: 'premium',
    joinedDaysAgo: 1,
  });
  // The clock counts back in minutes, so this home was published an hour and a half ago, after its
  // owner joined a day ago. The introduction contains an HTML entity that has to be decoded before
  // it is shown. The pets cover gaps in the data: Bracken's age is 0, which must not be taken for
  // a missing age, the fish has no name, the canary has an empty list of photos, and the lizard
  // carries its kind only in a nested animal, with animalSlug undefined.
  make.listing(farmer, {
    publishedDate: marketplace.clock.ago(90),
    town: 'Keswick',
    surroundings: 'countryside',
    title: 'Little farm with one of everybody',
    introduction: 'Nine kinds of animals &amp; one kettle. You will know them all by Tuesday.',
    home: 'A farmhouse at the end of a track, with a boot room bigger than the kitchen. You sleep over the stable, and it’s the warmest bed in Cumbria.',
    features:
      'Fells at the back, the lane at the front, and Keswick four miles along it. The feed merchant delivers.',
    responsibilities:
      'Everybody eats at seven and at five, in the order that’s painted on the barn door. Bracken’s a puppy and goes out every two hours. Count ten at bedtime; the fish count as one.',
    pets: [
      make.pet('brown-dog', 'Bracken', { age: 0, description: 'Chews, then thinks', photos: [shared] }),
      make.pet('cat', 'Thimble', { age: 1, description: 'Asleep in the hay' }),
      make.pet('horse', 'Juniper', { age: 10, description: 'The sensible one' }),
      make.pet('fish', undefined, { description: 'Still nameless' }),
      make.pet('canary', 'Whistle', { description: 'Camera-shy', photos: [] }),
      make.pet('lizard', 'Pebble', { details: { animal: { slug: 'lizard' }, animalSlug: undefined } }),
      make.pet('poultry', 'Henrietta', { description: 'Lays in the trailer' }),
      make.pet('goat', 'Dumpling', { description: 'Eats the timetable' }),
      make.pet('guinea-pig', 'Acorn', { description: 'Smallest, loudest' }),
      make.pet('alpaca', 'Sir Fluff', { animal: 'alpaca', description: 'Looks down on us' }),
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
  // The photos differ in shape, file extension and form of publicId. Three are written by hand
  // with just an id and a publicId, and take the id from partId as they don't pass through the
  // photo builders. One of these has a publicId that begins with SITE instead of being a plain
  // path, and another is the picture that "never arrived". An ordinary photo comes after it, so a
  // client that gives up at the failing one would show too few.
  make.listing(photographer, {
    town: 'Edinburgh',
    surroundings: 'city',
    title: 'Photographer’s loft, odd pictures',
    introduction: 'Wide ones, tall ones, tiny ones, and one that never arrived.',
    home: 'One room under the roof, with a darkroom where you’d expect the bath and a bath where you’d expect the wardrobe.',
    features: 'Leith, above the chandler’s. The Shore is two minutes off, with more restaurants than boats.',
    responsibilities:
      'Flash has a pouch at eight and at six. She isn’t allowed in the darkroom, and please knock before you go in yourself, it’s a habit worth having.',
    pets: [make.pet('black-cat', 'Flash', { age: 5, description: 'Won’t pose' })],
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
  // The title must go on beginning with "One room", because curiousSitters looks for this home by
  // those words. The reviews written there also mention Ett and the chair, so they fit no other
  // home.
  make.listing(minimalist, {
    town: 'Gothenburg',
    surroundings: 'beach',
    title: 'One room, one photo, one cat',
    introduction: 'That is all you need.',
    home: 'A bed, a table, a chair. The sea is in the window.',
    features: 'Rocks, water, a bus.',
    responsibilities: 'Feed Ett at seven and at six. Sit with him.',
    pets: [make.pet('cat', 'Ett', { age: 8, description: 'One will do' })],
    photoCount: 1,
  });
};

/** In days. These members come last in the search, which begins with the newest ones. */
const LONG_AGO = 1000;

/**
 * Creates three sitters, one with a crowded calendar and two whose mean scores lie on either side
 * of a rounding limit. Run it after curiousHomes, since the reviews need a home to belong to.
 */
export const curiousSitters = (make: Builders): void => {
  const { clock } = make.marketplace;
  const planner = make.sitter({
    name: 'Calendula Frey',
    email: 'calendar@example.com',
    joinedDaysAgo: LONG_AGO,
  });
  // The experience appears word for word in two fields, and the partner's first name is in lower
  // case. The periods aren't sorted: the first spans today, while the second began earlier and is
  // already over. Days 40 to 45 are busy inside a free period, and two free periods meet at day
  // 80. From day 100 two free periods together reach day 120, with days 104 to 110 taken out by
  // the busy one. The last period replaces its start with a timestamp of local midnight, as a date
  // and time without an offset is read in the time zone of the process.
  make.profile(planner, {
    town: 'Andorra la Vella',
    age: 64,
    occupation: 'Retired stationmaster',
    title: 'Busy calendar, open heart',
    introduction:
      'Lists are my love language. I have one for your plants, one for your post and one for what your dog thinks of me, which improves from day to day. For thirty-eight years I ran a railway station in a country that hasn’t got a railway; it was a bus station, but I never let it feel like one. My friend Mary Ann comes along and does the talking. We get up at six, we’re out by seven, and by eight we have usually met everybody in your street. If a week is marked in my calendar it’s because somebody’s cat is already counting on us, so do write early, and do send me your lists. I shall answer with mine.',
    motivation: 'A timetable with nobody waiting in it is only a piece of paper. We like to be waited for.',
    experience: 'We have shared three cats, a mule and a great many sparrows at platform 2.',
    relevantExperience: 'We have shared three cats, a mule and a great many sparrows at platform 2.',
    animals: ['cat', 'dog'],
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
  const middling = make.sitter({ name: 'Percy Trimble', joinedDaysAgo: LONG_AGO });
  // The empty list replaces any periods among Percy's texts, so he is the sitter with nothing in
  // his calendar, the opposite of Calendula.
  writtenProfile(make, middling, signInSitters.percy, { availabilities: [] });
  const better = make.sitter({ name: 'Quincy Marlow', joinedDaysAgo: LONG_AGO });
  writtenProfile(make, better, signInSitters.quincy);
  const [home] = make.marketplace.listings.where(({ title }) => title.startsWith('One room'));
  // Without the home the three sitters still exist with their profiles, but Percy and Quincy have
  // no reviews and therefore no scores to compare.
  if (!home) return;
  // The app rounds scores to whole stars. The mean scores are 3.4 and 3.5, so one sitter has three stars and the other has
  // four.
  make.review(make.sit(home, { from: -30, to: -25, sitter: middling }), {
    description: 'He forgot the bins and found my glasses. Ett has put on weight.',
    organised: 3,
    reliable: 3,
    selfSufficient: 4,
    tidy: 3,
    petCare: 4,
  });
  // The mean of 3.5 holds only if a petCare of 0 counts as no score: 3 + 4 + 3 + 4 is 14, and 14 /
  // 4 is 3.5, which rounds to four stars. Counted as a score it would give 14 / 5 = 2.8 and three
  // stars, the same as Percy, whose 17 / 5 is 3.4. This sit ends before Percy's begins, so the
  // home never has two sitters at once.
  make.review(make.sit(home, { from: -50, to: -45, sitter: better }), {
    description:
      'Came a day late, stayed a day longer. The chair is now by the other wall. It’s better there.',
    organised: 3,
    reliable: 4,
    selfSufficient: 3,
    tidy: 4,
    petCare: 0,
  });
};

/**
 * Creates homes with a single kind of animal, such as only horses. Without them a search for horses would find nothing: it
 * excludes homes with other animals, and in all other homes horses live with dogs or cats.
 */
export const createHomesOfOneKind = (make: Builders): CreatedHome[] => createHomes(make, homesOfOneKind);
