/*
 * Turns the details of a registration into a complete member record and adds it to the
 * marketplace's table. The membership comes from the chosen plan, marked as unpaid. No listing or
 * profile is created here.
 */
import type { Marketplace } from './marketplace';
import { planOf } from './plans';
import type { Member, Membership, MembershipType, Settings, Tier } from './records';

export interface NewMember {
  firstName: string;
  email: string;
  password: string;
  membershipType: MembershipType;
  tier?: Tier;
  currencyCode?: string;
  settings?: Partial<Settings>;
  facebookUserId?: string;
}

/**
 * The plan is spread first, so the fields below it win if it has the same ones.
 */
const unpaid = (type: MembershipType, tier: Tier, currencyCode: string): Membership => ({
  ...planOf(type, tier, currencyCode),
  discount: 0,
  transactionId: '',
  isOnFreeTrial: false,
  isAutorenewing: false,
});

/** A member right after registration. They have paid nothing, and accepted only the privacy policy. */
export const newMember = (marketplace: Marketplace, given: NewMember): Member => {
  const id = marketplace.members.newId();
  // `given.settings` is spread over the defaults, so it can replace any of them, even the name and
  // email given separately. The default country is the id of the United Kingdom in the table of
  // places. Lists and settings are new objects for each member, so changing one member's leaves
  // the others alone.
  return marketplace.members.add({
    id,
    password: given.password,
    passwordChanges: 0,
    isStaff: false,
    isRedacted: false,
    settings: {
      firstName: given.firstName,
      lastName: '',
      email: given.email,
      phone: '',
      alerts: 'daily',
      canContactPhone: false,
      hasAcceptedPrivacyPolicy: true,
      hasAcceptedTnc: false,
      hasAcceptedCodeOfConduct: false,
      hasAcceptedMarketingComms: null,
      country: '2635167',
      ...given.settings,
    },
    joinDate: marketplace.clock.ago(0),
    facebookUserId: given.facebookUserId,
    referAFriendCode: `RAF${id}`,
    referAFriendMonthsEarned: 0,
    subscriptions: {
      applicationUpdates: true,
      dailySits: true,
      messages: true,
      recommendations: true,
      notificationsAndNews: true,
    },
    membership: unpaid(given.membershipType, given.tier ?? 'basic', given.currencyCode ?? 'GBP'),
    devices: [],
    favourites: { owner: [], sitter: [] },
    savedSearches: [],
  });
};
