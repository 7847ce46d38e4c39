import type { MembershipFlags } from '../../../model/membership';

type Member = MembershipFlags & {
  /** Whether their account has come. */
  hasAccount?: boolean;
};
type Rule = (member: Member) => boolean;

const everybody: Rule = () => true;
const owners: Rule = ({ isOwner }) => isOwner;
const sitters: Rule = ({ isSitter }) => isSitter;
/** Before the account has come, nobody knows the member's side. */
const eitherSide: Rule = ({ isOwner, isSitter }) => isOwner || isSitter;
const neverPaid: Rule = (member) => eitherSide(member) && member.isPartialMember;
/** Who has registered where no plans came may have no side yet, and chooses one with the plan. */
const mayChoosePlan: Rule = (member) => Boolean(member.hasAccount) && member.isPartialMember;
const oncePaid: Rule = (member) => eitherSide(member) && !member.isPartialMember;

/** The rows of the hub in their order, each with who sees it. */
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

/** What needs a running membership. */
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

/** The rows that a member sees. What is closed is grey, and for who has never paid it has a lock too. */
export const getSections = (member: Member) =>
  (Object.keys(SHOWN_TO) as Section[])
    .filter((section) => SHOWN_TO[section](member))
    .map((section) => {
      const isDisabled = !member.isActive && INACTIVE_SECTIONS.includes(section);
      return { section, isDisabled, icon: isDisabled && member.isPartialMember ? 'lock' : 'chevron-right' };
    });
