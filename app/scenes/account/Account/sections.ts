import type { MembershipFlags } from '../../../model/membership';

type Member = MembershipFlags & {
  /** Whether the member's account has been loaded. */
  hasAccount?: boolean;
};
type Rule = (member: Member) => boolean;

const everybody: Rule = () => true;
const owners: Rule = ({ isOwner }) => isOwner;
const sitters: Rule = ({ isSitter }) => isSitter;
/** False until the account has been loaded, because the member's side is unknown before. */
const eitherSide: Rule = ({ isOwner, isSitter }) => isOwner || isSitter;
const neverPaid: Rule = (member) => eitherSide(member) && member.isPartialMember;
/**
 * If the plans could not be loaded during registration, a member may have no side yet. They choose it together with the
 * plan.
 */
const mayChoosePlan: Rule = (member) => Boolean(member.hasAccount) && member.isPartialMember;
const oncePaid: Rule = (member) => eitherSide(member) && !member.isPartialMember;

/** The rows of `Account` in their order, each with the rule that decides who sees it. */
const SHOWN_TO = {
  aboutTheOwnerMembershipPlan: (member) => neverPaid(member) && !member.isSitter,
  aboutTheSitterMembershipPlan: (member) => neverPaid(member) && !member.isOwner,
  aboutTheCombinedMembershipPlan: (member) => neverPaid(member) && member.isCombinedMember,
  allMembershipPlans: (member) => neverPaid(member) || mayChoosePlan(member),
  howKindlewickWorks: neverPaid,
  viewAndEditListing: owners,
  viewAndEditProfile: sitters,
  referFriends: oncePaid,
  myVerifications: sitters,
  reviews: eitherSide,
  feedback: eitherSide,
  myWelcomeGuide: owners,
  myCalendarReminders: owners,
  settings: everybody,
  communityForum: everybody,
  helpAndSupport: everybody,
  vetAdviceLine: eitherSide,
  appFeedback: eitherSide,
} satisfies Record<string, Rule>;

export type Section = keyof typeof SHOWN_TO;

/** The rows that need an active membership. */
const INACTIVE_SECTIONS: readonly Section[] = [
  'viewAndEditListing',
  'viewAndEditProfile',
  'referFriends',
  'myVerifications',
  'reviews',
  'feedback',
  'myWelcomeGuide',
  'myCalendarReminders',
  'vetAdviceLine',
];

/**
 * The rows that a member sees. Without an active membership some are grey, and for a member who has never paid they also
 * have a lock.
 */
export const getSections = (member: Member) =>
  (Object.keys(SHOWN_TO) as Section[])
    .filter((section) => SHOWN_TO[section](member))
    .map((section) => {
      const isDisabled = !member.isActive && INACTIVE_SECTIONS.includes(section);
      return { section, isDisabled, icon: isDisabled && member.isPartialMember ? 'lock' : 'chevron-right' };
    });
