import type { MembershipType, Side, Tier } from '../marketplace/records';
import { capitalised } from './markup';

type SoldTier = Exclude<Tier, 'classic'>;

/** The benefits that each tier adds to the previous one, as in the app. */
const ADDED: Record<SoldTier, Record<Side | 'both', readonly string[]>> = {
  basic: {
    owner: ['A sitter for every trip, however often you’re away'],
    sitter: ['As many sits as you like, anywhere', 'Saved searches, with news of each match'],
    both: ['The Vet Advice Line, day and night'],
  },
  standard: {
    owner: ['See which sitters have saved your home'],
    sitter: ['50 saved searches instead of 10'],
    both: [],
  },
  premium: {
    owner: ['The Premium label on your listing'],
    sitter: ['The Premium label on your profile'],
    both: [],
  },
};

const SIDES: Record<MembershipType, readonly Side[]> = {
  homeowner: ['owner'],
  housesitter: ['sitter'],
  combined: ['owner', 'sitter'],
};

const SOLD: readonly SoldTier[] = ['basic', 'standard', 'premium'];

const addedBy = (tier: SoldTier, type: MembershipType): string[] => [
  ...SIDES[type].flatMap((side) => ADDED[tier][side]),
  ...ADDED[tier].both,
];

/** Classic memberships, which are older than the tiers, have the benefits of the first tier. */
const RANKS: Record<Tier, number> = { classic: 0, basic: 0, standard: 1, premium: 2 };

export const includedIn = (type: MembershipType, tier: Tier = 'classic'): string[] =>
  SOLD.slice(0, RANKS[tier] + 1).flatMap((sold) => addedBy(sold, type));

/** The benefits that a tier adds to the previous one, for a list of all tiers. */
export const addedBenefits = (type: MembershipType, tier: Tier): string[] => {
  const before = SOLD[RANKS[tier] - 1];
  return [
    ...(before ? [`All of ${capitalised(before)}`] : []),
    ...addedBy(tier === 'classic' ? 'basic' : tier, type),
  ];
};
