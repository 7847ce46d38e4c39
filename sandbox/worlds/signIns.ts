/*
 * Creates the members behind the fixed sign-in addresses, in the states that a membership can be
 * in. createMainMembers returns the active ones with their homes so that the caller can build on
 * them, while createOtherSignIns returns nothing and leaves its members with the builders. In
 * both, a member is created first, because listings and profiles are attached to it. The addresses
 * are repeated by hand in SIGN_INS and no type ties the two together, so change them in both
 * places.
 */
import type { Listing, Member } from '../marketplace/records';
import { emptyGuide } from '../marketplace/welcomeGuides';
import type { Builders } from './builders';
import { signInHomes } from './homes/signIns';
import { signInSitters } from './sitters/signIns';
import { writtenListing, writtenProfile } from './written';

/** The sign-ins for each kind of member, with a description. */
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

/**
 * The sitter has no listing, so there are homes for the owner and the combined member alone.
 */
export interface MainMembers {
  owner: Member;
  ownerHome: Listing;
  sitter: Member;
  combined: Member;
  combinedHome: Listing;
}

/** Creates one active member of each kind, with a home and a profile but no dates. */
export const createMainMembers = (make: Builders): MainMembers => {
  const owner = make.owner({ name: 'Olivia Hart', email: 'owner@example.com', tier: 'premium' });
  const sitter = make.sitter({ name: 'Sam Whitlock', email: 'sitter@example.com' });
  const combined = make.combined({ name: 'Carmen Reyes', email: 'combined@example.com' });
  writtenProfile(make, sitter, signInSitters.sam);
  writtenProfile(make, combined, signInSitters.carmen);
  const ownerHome = writtenListing(make, owner, signInHomes.olivia, { photoCount: 7 });
  const combinedHome = writtenListing(make, combined, signInHomes.carmen);
  return { owner, ownerHome, sitter, combined, combinedHome };
};

/** Members whose membership ended or never began, one with open agreements, and staff. */
export const createOtherSignIns = (make: Builders): void => {
  // A negative value puts the end of the membership in the past, whereas null below stands for one
  // that never began.
  const expired = { expiresIn: -30 };
  const unpaid = { expiresIn: null, joinedDaysAgo: 3 };

  const expiredOwner = make.owner({ name: 'Edith Moss', email: 'expired-owner@example.com', ...expired });
  writtenListing(make, expiredOwner, signInHomes.edith);
  const expiredSitter = make.sitter({ name: 'Ezra Lind', email: 'expired-sitter@example.com', ...expired });
  writtenProfile(make, expiredSitter, signInSitters.ezra);
  const expiredBoth = make.combined({
    name: 'Elena Conti',
    email: 'expired-combined@example.com',
    ...expired,
  });
  writtenListing(make, expiredBoth, signInHomes.elena);
  writtenProfile(make, expiredBoth, signInSitters.elena);

  // Shared by both unpaid homes. "as const" keeps 'beach' a literal type instead of a plain
  // string.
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
  const unfinished = { isIncomplete: true, isPartiallyFilled: true };
  const partialSitter = make.sitter({ name: 'Pavel Novak', email: 'partial-sitter@example.com', ...unpaid });
  partialSitter.settings.hasAcceptedCodeOfConduct = false;
  writtenProfile(make, partialSitter, signInSitters.pavel, unfinished);
  const partialBoth = make.combined({ name: 'Priya Shah', email: 'partial-combined@example.com', ...unpaid });
  // Keys after the spread win, so this home is in London and the city, yet stays unpublished and
  // unapproved.
  make.listing(partialBoth, {
    ...draft,
    town: 'London',
    surroundings: 'city',
    title: 'Our flat',
    isIncomplete: true,
  });
  writtenProfile(make, partialBoth, signInSitters.priya, unfinished);
  // Runs once all three unpaid members exist. Each gets its own object, which takes the plan id
  // from that member's membership.
  for (const member of [partialOwner, partialSitter, partialBoth]) {
    member.incompletePlan = { membershipPlanId: member.membership.id, currencyCode: 'GBP' };
  }

  const undecided = make.owner({ name: 'Agnes Holm', email: 'agreements@example.com', hasAgreed: false });
  writtenListing(make, undecided, signInHomes.agnes);
  // Staff is a combined member with a flag set afterwards, so it has both a profile and a home.
  const staff = make.combined({ name: 'Stella Frost', email: 'staff@example.com', joinedDaysAgo: 1000 });
  staff.isStaff = true;
  writtenProfile(make, staff, signInSitters.stella);
  writtenListing(make, staff, signInHomes.stella);
};
