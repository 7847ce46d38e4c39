import type { Listing, Member } from '../marketplace/records';
import { type Builders, MINUTES_A_DAY } from './builders';
import type { Community } from './community';
import {
  CARMENS_APPLICATIONS,
  type Line,
  OLIVIA_AND_HANNA,
  OLIVIA_AND_SAM,
  SAMS_APPLICATIONS,
  SAMS_HOSTS,
  STRANGERS_TO_OLIVIA,
  TO_CARMEN,
  TO_OLIVIA,
  WILFS_APPLICATIONS,
} from './conversations';
import type { Step } from './history';
import { pilotsCottage } from './homes/curious';
import { signInHomes } from './homes/signIns';
import type { MainMembers } from './signIns';
import { signInSitters } from './sitters/signIns';
import { writtenListing, writtenProfile } from './written';

/** The active owner: an upcoming sit, dates with applicants, paused dates, and past sits at every stage of review. */
export const ownerStory = (
  make: Builders,
  { owner, ownerHome, sitter }: MainMembers,
  { sitter: sitterNamed }: Community,
) => {
  const [nora, clara, hanna, hugo, poppy] = [
    'Nora Lindqvist',
    'Clara Duval',
    'Hanna Weiss',
    'Hugo Mercer',
    'Poppy Ellison',
  ].map(sitterNamed) as [Member, Member, Member, Member, Member];
  const repliedAt = make.marketplace.clock.ago(114 * MINUTES_A_DAY);

  const answered = make.sit(ownerHome, { from: -130, to: -118, sitter: nora, message: TO_OLIVIA.norasFirst });
  make.review(answered, {
    description:
      'We came home to a happy spaniel, a cat who’d been drawn from all sides, and a kitchen cleaner than I’ve ever had it. Biscuit still brings a slipper to the door at six, when Emil used to put his boots on.',
    reply: 'Thank you! Give Biscuit a kiss from us, and Mabel a respectful nod.',
    replySentAt: repliedAt,
  });
  make.feedback(answered, {
    description:
      'Twelve days, one sketchbook each. The bath on feet is as good as it looks, and so is the walk to the canal. Mabel sat for us on the ninth day, facing the wall.',
    reply: 'The drawing hangs in the hall. Come back whenever you like.',
    replySentAt: repliedAt,
  });
  make.sit(ownerHome, { from: -80, to: -74, sitter: clara, message: TO_OLIVIA.clarasFirst });
  const toBeReviewed = make.sit(ownerHome, { from: -40, to: -31, sitter, message: TO_OLIVIA.samsFirst });
  toBeReviewed.reviewRequest = make.request('Would you write a few words about our stay?', 28);
  make.feedback(toBeReviewed, {
    description: 'The kindest dog in England, and a garden to match. We’re still a slipper short.',
  });
  for (const [daysAgo, lines] of OLIVIA_AND_SAM) make.talk(owner, sitter, lines, { daysAgo, isRead: true });
  for (const [name, daysAgo, lines] of STRANGERS_TO_OLIVIA) {
    make.talk(owner, sitterNamed(name), lines, { daysAgo, isRead: daysAgo > 30 });
  }

  const next = make.sit(ownerHome, { from: 20, to: 27, sitter: hanna, message: TO_OLIVIA.hannasFirst });
  next.guide = { shared: false, requested: true };
  make.application(next, sitterNamed('Ravi Menon'), { message: TO_OLIVIA.ravi, daysAgo: 18, isRead: true });
  make.talk(owner, hanna, OLIVIA_AND_HANNA);

  const popular = make.sit(ownerHome, { from: 45, to: 54 });
  make.application(popular, sitterNamed('Marcus Bell'), {
    message: TO_OLIVIA.marcus,
    history: ['application-declined'],
    daysAgo: 5,
    isRead: true,
  });
  make.application(popular, poppy, { message: TO_OLIVIA.poppy, daysAgo: 4 });
  make.application(popular, hugo, { message: TO_OLIVIA.hugo, isShortlisted: true, daysAgo: 3 });
  make.application(popular, sitter, { message: TO_OLIVIA.samAgain, daysAgo: 1 });
  make.invitation(popular, sitterNamed('Beatrix Stone'), { message: TO_OLIVIA.beatrixInvited, daysAgo: 2 });

  const paused = make.sit(ownerHome, { from: 80, to: 94, isReviewing: true });
  Object.entries(TO_OLIVIA.forPausedDates).forEach(([name, message], index) => {
    make.application(paused, sitterNamed(name), { message, daysAgo: 10 - index, isRead: true });
  });
  make.sit(ownerHome, { from: 120, to: 127, isApproximateDates: true });
  make.sit(ownerHome, { from: 150, to: 155, isPrivate: true });
  for (const admirer of [nora, poppy, clara]) admirer.favourites.sitter.push(ownerHome.id);
  owner.favourites.owner = [hugo, nora, sitterNamed('Beatrix Stone')].flatMap(
    ({ id }) => make.marketplace.profileOf(id)?.id ?? [],
  );
};

/** The active sitter: a current sit, an upcoming one with its guide, applications, and an invitation to answer. */
export const sitterStory = (make: Builders, { sitter }: MainMembers, { home }: Community) => {
  const [keswick, tavira, annecy, florence] = [
    home('Keswick'),
    home('Tavira'),
    home('Annecy'),
    home('Florence'),
  ];
  const { clock, members } = make.marketplace;
  const talkWithHost = (
    listing: Listing,
    lines: readonly Line[],
    when?: { daysAgo: number; isRead: boolean },
  ) => make.talk(members.get(listing.ownerId), sitter, lines, when);

  talkWithHost(home('Whitby'), SAMS_HOSTS.whitby, { daysAgo: 70, isRead: true });

  const current = make.sit(keswick, { from: -2, to: 1, sitter, message: SAMS_APPLICATIONS.keswick });
  current.guide = { shared: true, requested: false, publishedAt: clock.ago(10 * MINUTES_A_DAY) };
  talkWithHost(keswick, SAMS_HOSTS.keswick, { daysAgo: 2, isRead: true });
  const next = make.sit(tavira, { from: 14, to: 24, sitter, message: SAMS_APPLICATIONS.tavira });
  next.guide = { shared: true, requested: true, publishedAt: clock.ago(2 * MINUTES_A_DAY) };
  talkWithHost(tavira, SAMS_HOSTS.tavira);

  make.invitation(make.sit(annecy, { from: 62, to: 71, isPrivate: true }), sitter, {
    message: SAMS_APPLICATIONS.annecyInvites,
    daysAgo: 1,
  });
  make.application(make.sit(florence, { from: 84, to: 98 }), sitter, {
    message: SAMS_APPLICATIONS.florence,
    history: ['application-confirmed'],
    daysAgo: 8,
    isRead: true,
  });
  talkWithHost(florence, SAMS_HOSTS.florence);

  sitter.favourites.sitter = [home('St Ives'), home('Kyoto'), tavira, home('Wellington')].map(({ id }) => id);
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
  make.notification(sitter, 'favourite-newdates', { about: home('Kyoto') });
};

/**
 * The combined member as a sitter, with one owner and an application in every state. One sit ends today and another one
 * starts today. Two of the applications have the ids 95 and 120, because sorting those as texts gives a wrong order.
 */
export const applicationsInEveryState = (make: Builders, { combined }: MainMembers): void => {
  const host = make.owner({ name: 'Theo Marchetti', email: 'theo@example.com' });
  const villa = writtenListing(make, host, signInHomes.theosVilla);
  const townHouse = writtenListing(make, host, signInHomes.theosTownHouse);
  const old = { daysAgo: 12, isRead: true };
  const texts = CARMENS_APPLICATIONS;

  const first = make.sit(villa, { from: -70, to: -60, sitter: combined, message: texts.firstTime });
  make.review(first, {
    description:
      'Carmen counted five gates each evening and found five shut. Nobody has managed that, me included. Limone now sleeps in the guitar case.',
  });
  make.sit(villa, { from: -6, to: 0, sitter: combined, message: texts.now });
  make.application(make.sit(townHouse, { from: 0, to: 5 }), combined, { ...old, message: texts.townHouse });
  make.sit(villa, { from: 12, to: 19, sitter: combined, message: texts.nextTime });
  const apply = (from: number, to: number, message: string, more: { id?: string; history?: Step[] } = {}) =>
    make.application(make.sit(villa, { from, to }), combined, { ...old, message, ...more });
  apply(30, 37, texts.later, { id: '95' });
  apply(40, 47, texts.afterThat, { id: '120' });
  make.invitation(make.sit(villa, { from: 50, to: 56, isPrivate: true }), combined, {
    message: texts.invited,
    daysAgo: 2,
  });
  apply(60, 66, texts.confirmed, { history: ['application-confirmed'] });
  apply(70, 79, texts.moved, { history: ['assignment-datechange'] });
  apply(90, 95, texts.declined, { history: ['application-declined'] });
  make.invitation(make.sit(villa, { from: 100, to: 108 }), combined, {
    ...old,
    message: texts.invitedInVain,
    history: ['invitation-declined'],
  });
  apply(115, 121, texts.cancelled, { history: ['application-cancelled'] });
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

/**
 * Two members whose plans keep changing. Together with `applicationsInEveryState` their conversation has every type of
 * message.
 */
export const changingPlans = (make: Builders): void => {
  const host = make.owner({ name: 'Dorothy Vane', email: 'plans-owner@example.com' });
  const guest = make.sitter({ name: 'Wilf Harker', email: 'plans-sitter@example.com', joinedDaysAgo: 1000 });
  writtenProfile(make, guest, signInSitters.wilf);
  const home = writtenListing(make, host, pilotsCottage);
  const dates = (nth: number) => make.sit(home, { from: 35 + nth * 14, to: 41 + nth * 14, isPrivate: true });
  [...STEPS_AFTER_APPLYING, ...STEPS_AFTER_INVITING].forEach((history, nth) => {
    const begin = nth < STEPS_AFTER_APPLYING.length ? 'application' : 'invitation';
    make[begin](dates(nth), guest, {
      message: WILFS_APPLICATIONS[nth],
      daysAgo: 40 - nth * 4,
      isRead: true,
      history,
    });
  });
  make.message(host, guest, {
    by: 'owner',
    video: make.photo('coast', home.id),
    minutesAgo: 95,
    isRead: true,
  });
  make.message(host, guest, {
    by: 'owner',
    photo: home.pets[0]?.photos[0],
    body: 'She is sorry about all the changes.',
    minutesAgo: 90,
  });
};

/** The combined member as an owner. */
export const combinedStory = (
  make: Builders,
  { combinedHome }: MainMembers,
  { sitter: sitterNamed }: Community,
): void => {
  const past = make.sit(combinedHome, {
    from: -90,
    to: -80,
    sitter: sitterNamed('Ignacio Lugo'),
    message: TO_CARMEN.ignacio,
  });
  make.feedback(past, { description: TO_CARMEN.feedback });
  make.application(make.sit(combinedHome, { from: 25, to: 33 }), sitterNamed('Lorenzo Gatti'), {
    message: TO_CARMEN.lorenzo,
    daysAgo: 1,
  });
  make.sit(combinedHome, {
    from: 140,
    to: 150,
    sitter: sitterNamed('Odette Blanc'),
    message: TO_CARMEN.odette,
  });
};

/** Members that have left, or whose membership has ended, in the conversations of the active ones. */
export const goneMembers = (make: Builders, { owner, sitter }: MainMembers): void => {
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
