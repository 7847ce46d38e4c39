import type { Listing, Member } from '../marketplace/records';
import type { Builders } from './builders';
import type { Step } from './history';
import type { Leads } from './signIns';

interface Community {
  sitters: Member[];
  homes: Listing[];
}

/** The owner of a home. */
const hostOf = (make: Builders, listing: Listing): Member => make.marketplace.members.get(listing.ownerId);

/** A long friendship: more messages than a conversation shows at once. */
const CHAT = [
  'How is Biscuit today?',
  'Asleep on your slippers, I am afraid.',
  'They are his now. I know when I have lost.',
  'He also met a swan. They agreed to disagree.',
  'Very wise. And Mabel?',
  'On top of the wardrobe, ruling over everything.',
  'Good. Then all is as it should be.',
  'The tomatoes are ripe, by the way. Shall I freeze some?',
  'Please eat them! They wait for nobody.',
  'With pleasure. Soup tonight, then.',
] as const;

/** The active owner: one sit to come, dates with applicants, paused dates, past sits at every stage of review. */
export const ownerStory = (make: Builders, { owner, ownerHome, sitter }: Leads, { sitters }: Community) => {
  const [nora, hugo, hanna, marcus, poppy, beatrix, ravi, clara] = sitters as [
    Member,
    Member,
    Member,
    Member,
    Member,
    Member,
    Member,
    Member,
  ];
  const answered = make.sit(ownerHome, { from: -130, to: -118, sitter: nora });
  make.review(answered, {
    reply: 'Thank you! Give Biscuit a kiss from me.',
    replySentAt: make.marketplace.clock.ago(150_000),
  });
  make.feedback(answered, {
    reply: 'Come back whenever you like.',
    replySentAt: make.marketplace.clock.ago(150_000),
  });
  const toBeReviewed = make.sit(ownerHome, { from: -40, to: -31, sitter });
  toBeReviewed.reviewRequest = make.request('Would you write a few words about our stay?', 28);
  make.feedback(toBeReviewed, { description: 'The kindest dog in England, and a garden to match.' });
  make.sit(ownerHome, { from: -80, to: -74, sitter: clara });
  for (const daysAgo of [38, 36, 34]) {
    const lines = CHAT.map((line, index) => [index % 2 === 0 ? 'owner' : 'sitter', line] as const);
    make.talk(owner, sitter, lines, { daysAgo, isRead: true });
  }
  for (const [index, stranger] of sitters.slice(10, 20).entries()) {
    make.talk(
      owner,
      stranger,
      [['sitter', 'Hello! Are there more dates coming up? Biscuit looks wonderful.']],
      {
        daysAgo: 12 + index * 9,
        isRead: index > 7,
      },
    );
  }

  const next = make.sit(ownerHome, { from: 20, to: 27, sitter: hanna });
  next.guide = { shared: false, requested: true };
  make.application(next, ravi, { daysAgo: 25, isRead: true });
  make.talk(owner, hanna, [
    ['sitter', 'We are already looking forward to Biscuit. Does he travel by train?'],
    ['owner', 'He loves it! He sits by the window and judges the cows.'],
    ['sitter', 'Perfect. Could you send us the welcome guide when you have a moment?'],
  ]);

  const popular = make.sit(ownerHome, { from: 45, to: 54 });
  make.application(popular, sitter, {
    message: 'Biscuit again? Yes, please! We have kept these dates free.',
    daysAgo: 1,
  });
  make.application(popular, hugo, { isShortlisted: true, daysAgo: 3 });
  make.application(popular, poppy, { daysAgo: 4 });
  make.application(popular, marcus, { history: ['application-declined'], daysAgo: 5, isRead: true });
  make.invitation(popular, beatrix, { daysAgo: 2 });

  const paused = make.sit(ownerHome, { from: 80, to: 94, isReviewing: true });
  for (const applicant of [nora, hugo, ravi, clara, beatrix]) {
    make.application(paused, applicant, { daysAgo: 6, isRead: true });
  }
  make.sit(ownerHome, { from: 120, to: 127, isApproximateDates: true });
  make.sit(ownerHome, { from: 150, to: 155, isPrivate: true });
  for (const admirer of [nora, poppy, clara]) admirer.favourites.sitter.push(ownerHome.id);
  owner.favourites.owner = [hugo, nora, beatrix].flatMap(
    ({ id }) => make.marketplace.profileOf(id)?.id ?? [],
  );
};

/** The active sitter: a sit going on, one to come with its guide, applications and an invitation to answer. */
export const sitterStory = (make: Builders, { owner, sitter }: Leads, { homes }: Community) => {
  const at = (town: string): Listing => {
    const home = homes.find(({ location }) => location?.name === town);
    if (!home) throw new Error(`Nobody in the community lives in "${town}".`);
    return home;
  };
  const [tavira, annecy, keswick, florence] = [at('Tavira'), at('Annecy'), at('Keswick'), at('Florence')];

  const past = make.sit(at('Whitby'), { from: -200, to: -190, sitter });
  make.review(past);
  make.feedback(past);
  make.sit(at('St Ives'), { from: -250, to: -243, sitter });
  make.review(make.sit(at('Galway'), { from: -300, to: -286, sitter }), { organised: 4, tidy: 4 });

  const current = make.sit(keswick, { from: -2, to: 1, sitter });
  current.guide = { shared: true, requested: false, publishedAt: make.marketplace.clock.ago(10 * 1440) };
  const next = make.sit(tavira, { from: 300, to: 312, sitter });
  next.guide = { shared: true, requested: true, publishedAt: make.marketplace.clock.ago(2 * 1440) };
  make.talk(hostOf(make, tavira), sitter, [
    ['owner', 'The guide is ready for you. The cats have read it and approve.'],
    ['sitter', 'Wonderful! Is the roof terrace safe for Sardinha?'],
    ['owner', 'She is the only one of us who never fell off it.'],
  ]);

  make.invitation(make.sit(annecy, { from: 310, to: 320, isPrivate: true }), sitter, { daysAgo: 1 });
  make.application(make.sit(florence, { from: 400, to: 414 }), sitter, {
    history: ['application-confirmed'],
    daysAgo: 8,
    isRead: true,
  });
  make.talk(hostOf(make, florence), sitter, [
    ['owner', 'We would love to have you. Please confirm when you can!'],
  ]);
  make.talk(owner, sitter, [
    ['owner', 'Biscuit has been sitting by the door since you left.'],
    ['sitter', 'Tell him that we miss him too. Here is to the next time!'],
    ['owner', 'I have new dates in the calendar, have a look.'],
  ]);

  sitter.favourites.sitter = [at('St Ives'), at('Kyoto'), tavira, at('Wellington')].map(({ id }) => id);
  const anyDates = { activeMembership: true, assignments: {} };
  make.savedSearch(sitter, 'Cats by the sea', {
    ...anyDates,
    pets: [{ type: 'cat' }],
    localAttractions: ['beach'],
  });
  make.savedSearch(sitter, 'Anywhere in England', {
    ...anyDates,
    geoHierarchy: { countrySlug: 'united-kingdom', admin1Slug: 'england' },
  });
  make.notification(sitter, 'favourite-newdates', { about: at('Kyoto') });
};

/**
 * The combined member as a sitter, with one owner: an application in every state that there is, among them a
 * sit that ends today, one that starts today, and ids of two and of three digits.
 */
export const everyState = (make: Builders, { combined }: Leads): void => {
  const host = make.owner({ name: 'Theo Marchetti', email: 'theo@example.com' });
  const villa = make.listing(host, {
    town: 'Lecce',
    surroundings: 'beach',
    title: 'Villa among lemon trees with two clever goats',
    introduction: 'The goats open gates. Otherwise life here is slow, sunny and smells of lemons.',
    pets: [make.pet('goat', 'Aldo'), make.pet('goat', 'Bice'), make.pet('cat', 'Limone')],
  });
  const casetta = make.listing(host, {
    town: 'Lecce',
    surroundings: 'city',
    title: 'Little town house next to the theatre',
    introduction: 'One room, one balcony, one very musical canary.',
    pets: [make.pet('canary', 'Puccini')],
  });
  const old = { daysAgo: 12, isRead: true };
  make.review(make.sit(villa, { from: -70, to: -60, sitter: combined }));
  make.sit(villa, { from: -6, to: 0, sitter: combined });
  make.application(make.sit(casetta, { from: 0, to: 5 }), combined, old);
  make.sit(villa, { from: 12, to: 19, sitter: combined });
  make.application(make.sit(villa, { from: 30, to: 37 }), combined, { ...old, id: '95' });
  make.application(make.sit(villa, { from: 40, to: 47 }), combined, { ...old, id: '120' });
  make.invitation(make.sit(villa, { from: 50, to: 56, isPrivate: true }), combined, { daysAgo: 2 });
  make.application(make.sit(villa, { from: 60, to: 66 }), combined, {
    ...old,
    history: ['application-confirmed'],
  });
  make.application(make.sit(villa, { from: 70, to: 79 }), combined, {
    ...old,
    history: ['assignment-datechange'],
  });
  make.application(make.sit(villa, { from: 90, to: 95 }), combined, {
    ...old,
    history: ['application-declined'],
  });
  make.invitation(make.sit(villa, { from: 100, to: 108 }), combined, {
    ...old,
    history: ['invitation-declined'],
  });
  make.application(make.sit(villa, { from: 115, to: 121 }), combined, {
    ...old,
    history: ['application-cancelled'],
  });
};

const STEPS_AFTER_APPLYING: readonly (readonly Step[])[] = [
  ['assignment-datechange', 'datechange-accepted'],
  ['assignment-datechange', 'datechange-declined'],
  ['application-confirmed', 'sitconfirmation-declined'],
  ['application-confirmed', 'assignment-confirmed', 'assignment-unconfirmed'],
  ['assignment-datedeleted'],
  ['assignment-deleted'],
];
const STEPS_AFTER_INVITING: readonly (readonly Step[])[] = [
  ['invitation-acknowledged'],
  ['invitation-cancelled'],
];

/** Two members whose plans keep changing: with `everyState`, their conversation completes the kinds of message. */
export const changingPlans = (make: Builders): void => {
  const host = make.owner({ name: 'Dorothy Vane', email: 'plans-owner@example.com' });
  const guest = make.sitter({ name: 'Wilf Harker', email: 'plans-sitter@example.com' });
  make.profile(guest, {
    town: 'York',
    age: 44,
    occupation: 'Tour guide',
    title: 'Flexible, within reason',
    animals: ['dog'],
  });
  const pet = make.pet('dog', 'Maybe');
  const home = make.listing(host, {
    town: 'Whitby',
    surroundings: 'beach',
    title: 'Pilot’s cottage with a patient dog',
    introduction: 'I fly for a living, so my dates move. Maybe takes it calmly.',
    pets: [pet],
  });
  const dates = (nth: number) => make.sit(home, { from: 35 + nth * 14, to: 41 + nth * 14, isPrivate: true });
  const told = (nth: number) => ({ daysAgo: 40 - nth * 4, isRead: true });
  [...STEPS_AFTER_APPLYING, ...STEPS_AFTER_INVITING].forEach((history, nth) => {
    const begin = nth < STEPS_AFTER_APPLYING.length ? 'application' : 'invitation';
    make[begin](dates(nth), guest, { ...told(nth), history });
  });
  make.message(host, guest, {
    by: 'owner',
    video: make.photo('coast', home.id),
    minutesAgo: 95,
    isRead: true,
  });
  make.message(host, guest, {
    by: 'owner',
    photo: pet.photos[0],
    body: 'She is sorry about all the changes.',
    minutesAgo: 90,
  });
};

/** The combined member as an owner. */
export const combinedStory = (make: Builders, { combinedHome }: Leads, { sitters }: Community): void => {
  const [first, second] = sitters.slice(20) as [Member, Member];
  make.feedback(make.sit(combinedHome, { from: -90, to: -80, sitter: first }));
  make.application(make.sit(combinedHome, { from: 25, to: 33 }), second, { daysAgo: 1 });
  make.sit(combinedHome, { from: 140, to: 150, sitter: first });
};

/** Members that have left, or whose membership has ended, in the conversations of the active ones. */
export const goneMembers = (make: Builders, { owner, sitter }: Leads): void => {
  const leftSitter = make.sitter({ name: 'Rory Gone', expiresIn: -200, isRemoved: true });
  make.profile(leftSitter, { town: 'Dublin', age: 30 });
  const leftOwner = make.owner({ name: 'Greta Gone', expiresIn: -200, isRemoved: true });
  const { marketplace } = make;
  const member = (email: string) => marketplace.memberByEmail(email) as Member;
  const long = { daysAgo: 220, isRead: true };
  make.talk(owner, leftSitter, [['sitter', 'Thank you for the lovely week!']], long);
  make.talk(leftOwner, sitter, [['owner', 'It was a pleasure to meet you both.']], long);
  make.talk(
    owner,
    member('expired-sitter@example.com'),
    [['sitter', 'I hope that we meet again next year.']],
    long,
  );
  make.talk(member('expired-owner@example.com'), sitter, [['owner', 'Tansy says hello.']], long);
  make.archive(leftOwner, sitter, 'sitter');
};
