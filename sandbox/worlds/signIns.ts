import type { Listing, Member } from '../marketplace/records';
import { emptyGuide } from '../marketplace/welcomeGuides';
import type { Builders } from './builders';

/** The members that stand for each kind: the addresses that people type most, and what each is. */
export const SIGN_INS: Record<string, string> = {
  'owner@example.com': 'pet parent',
  'sitter@example.com': 'sitter',
  'combined@example.com': 'combined',
  'expired-owner@example.com': 'pet parent, expired',
  'expired-sitter@example.com': 'sitter, expired',
  'expired-combined@example.com': 'combined, expired',
  'partial-owner@example.com': 'pet parent, never paid',
  'partial-sitter@example.com': 'sitter, never paid',
  'partial-combined@example.com': 'combined, never paid',
  'agreements@example.com': 'pet parent with every agreement open',
  'staff@example.com': 'staff',
};

export interface Leads {
  owner: Member;
  ownerHome: Listing;
  sitter: Member;
  combined: Member;
  combinedHome: Listing;
}

/** One active member of each kind, with a home and a profile, and no dates yet. */
export const leads = (make: Builders): Leads => {
  const owner = make.owner({ name: 'Olivia Hart', email: 'owner@example.com', tier: 'premium' });
  const sitter = make.sitter({ name: 'Sam Whitlock', email: 'sitter@example.com' });
  const combined = make.combined({ name: 'Carmen Reyes', email: 'combined@example.com' });
  make.profile(sitter, {
    town: 'Bristol',
    age: 36,
    occupation: 'Furniture maker',
    title: 'Steady hands, soft voice, pockets full of treats',
    introduction:
      'Hello, we are Sam and Nell. I build chairs, Nell writes about food, and between us we have looked after eleven dogs, nineteen cats and a tortoise with strong feelings about lettuce.',
    verificationLevel: 'standard',
    partner: { firstName: 'Nell', birthDate: '1990-03-02', occupation: 'Food writer' },
    animals: ['dog', 'cat', 'small pet', 'reptile'],
    countries: [
      { countryName: 'Portugal', countrySlug: 'portugal' },
      { countryName: 'Italy', countrySlug: 'italy' },
    ],
    references: [make.reference(3), make.reference(5, { firstName: 'Gwen', type: 'character' })],
  });
  make.profile(combined, {
    town: 'Granada',
    age: 42,
    occupation: 'Guitar teacher',
    title: 'A home of my own and a weakness for other people’s dogs',
    introduction: 'I know both sides of the door: I look for sitters and I love to sit.',
    verificationLevel: 'enhanced',
    animals: ['dog', 'cat', 'bird'],
    countries: [{ countryName: 'Italy', countrySlug: 'italy' }],
  });
  const ownerHome = make.listing(owner, {
    town: 'Bath',
    surroundings: 'city',
    title: 'Georgian terrace with a cheerful spaniel',
    introduction:
      'Honey-coloured stone, a secret garden and Biscuit, who greets the postman like a long-lost brother. Mabel the cat pretends not to know him.',
    pets: [
      make.pet('golden-dog', 'Biscuit', { breedName: 'Cocker spaniel' }),
      make.pet('grey-cat', 'Mabel', { breedName: 'British shorthair' }),
    ],
    photoCount: 7,
  });
  const combinedHome = make.listing(combined, {
    town: 'Granada',
    surroundings: 'mountain',
    title: 'White house under the Alhambra',
    introduction: 'Jasmine on the patio, guitars on the wall, and Paco, who sleeps through both.',
    pets: [make.pet('red-dog', 'Paco', { breedName: 'Podenco' })],
  });
  return { owner, ownerHome, sitter, combined, combinedHome };
};

/** Members whose membership ended or never began, one with open agreements, and staff. */
export const otherKinds = (make: Builders): void => {
  const expired = { expiresIn: -30 };
  const unpaid = { expiresIn: null, joinedDaysAgo: 3 };
  const home = { surroundings: 'countryside' } as const;
  const about = { age: 40, title: 'Glad to help', occupation: 'Baker', animals: ['dog', 'cat'] };

  const expiredOwner = make.owner({ name: 'Edith Moss', email: 'expired-owner@example.com', ...expired });
  make.listing(expiredOwner, {
    ...home,
    town: 'York',
    title: 'Walled garden and a cat called Tansy',
    pets: [make.pet('cat', 'Tansy')],
  });
  const expiredSitter = make.sitter({ name: 'Ezra Lind', email: 'expired-sitter@example.com', ...expired });
  make.profile(expiredSitter, { ...about, town: 'Bergen' });
  const expiredBoth = make.combined({
    name: 'Elena Conti',
    email: 'expired-combined@example.com',
    ...expired,
  });
  make.listing(expiredBoth, {
    ...home,
    town: 'Lecce',
    title: 'Olive press turned family home',
    pets: [make.pet('dog', 'Otto')],
  });
  make.profile(expiredBoth, { ...about, town: 'Lecce' });

  const draft = {
    town: 'Galway',
    surroundings: 'beach',
    publishedDate: undefined,
    isApproved: false,
  } as const;
  const partialOwner = make.owner({ name: 'Peggy Dunn', email: 'partial-owner@example.com', ...unpaid });
  make.listing(partialOwner, {
    ...draft,
    title: '',
    isIncomplete: true,
    photoCount: 1,
    welcomeGuide: emptyGuide(),
  });
  const partialSitter = make.sitter({ name: 'Pavel Novak', email: 'partial-sitter@example.com', ...unpaid });
  make.profile(partialSitter, { ...about, town: 'Prague', isIncomplete: true, isPartiallyFilled: true });
  const partialBoth = make.combined({ name: 'Priya Shah', email: 'partial-combined@example.com', ...unpaid });
  make.listing(partialBoth, { ...draft, town: 'London', title: 'Our flat', isIncomplete: true });
  make.profile(partialBoth, { ...about, town: 'London', isIncomplete: true, isPartiallyFilled: true });
  for (const member of [partialOwner, partialSitter, partialBoth]) {
    member.incompletePlan = { membershipPlanId: member.membership.id, currencyCode: 'GBP' };
  }

  const undecided = make.owner({ name: 'Agnes Holm', email: 'agreements@example.com', hasAgreed: false });
  make.listing(undecided, {
    ...home,
    town: 'Aarhus',
    title: 'Thatched house by the woods',
    pets: [make.pet('cat', 'Ibsen')],
  });
  const staff = make.combined({ name: 'Stella Frost', email: 'staff@example.com' });
  staff.isStaff = true;
  make.profile(staff, { ...about, town: 'Oxford' });
  make.listing(staff, {
    ...home,
    town: 'Oxford',
    title: 'Boat-house cottage on the river',
    pets: [make.pet('black-dog', 'Inkwell')],
  });
};
