import type { MembershipStateClass, MembershipType, PlanTier } from '../enums';
import type { Media } from './common';

export interface AccountSettings {
  firstName?: string;
  lastName?: string;
  email?: string;
  phone?: string;
  /** E-mails about sits: for the chosen countries, a daily summary of all, or none. */
  alerts?: 'real' | 'daily' | 'none';
  canContactPhone?: boolean;
  /** The GeoNames id of the member's country. */
  country?: string;
  yearOfBirth?: number;
  hasAcceptedPrivacyPolicy?: boolean;
  hasAcceptedTnc?: boolean;
  hasAcceptedCodeOfConduct?: boolean;
  /** Null until the member has been asked. */
  hasAcceptedMarketingComms?: boolean | null;
  isStaff?: boolean;
}

export interface AccountDetails {
  /** The one record id that is a number: compare other ids with `getAccountId`. */
  id?: number;
  /** Present when the account is linked to Facebook. */
  facebookUserId?: string;
  hasAccessToVetHelp?: boolean;
  joinDate?: string;
  profilePhoto?: Media;
  referAFriendCode?: string;
  /** The member's own link for friends, as a whole address. */
  referAFriendUrl?: string;
  /** Free months that friends have brought. */
  referAFriendMonthsEarned?: number;
}

export interface PromoCode {
  code?: string;
}

/** What a plan offers, and for how much. */
interface Terms {
  membershipType?: MembershipType;
  tier?: PlanTier;
  months?: number;
  price?: number;
  /** Before any promotion. */
  originalPrice?: number;
  currencyCode?: string;
  promoCode?: PromoCode;
  /** How long a trial costs nothing; 0 or absent without one. */
  freeDays?: number;
  freeMonths?: number;
}

export interface MembershipPlan extends Terms {
  id?: string | number;
  userId?: string | number;
  /** The id of the plan on offer that this membership began as. */
  membershipPlanId?: number;
  startDate?: string;
  /** The last paid day, "YYYY-MM-DD"; absent for a member who never paid. */
  expiryDate?: string;
  isAutorenewing?: boolean;
  discount?: number;
  transactionId?: string;
  isOnFreeTrial?: boolean;
}

/** A plan on offer, priced for the member. */
export interface Plan extends Terms {
  id: number;
  /** Loaded by a request of their own. */
  switchPrice?: number | null;
  membershipStateClass?: (typeof MembershipStateClass)[keyof typeof MembershipStateClass] | null;
}

export interface PushNotificationSubscriptions {
  applicationUpdates?: boolean;
  sitApplicationUpdates?: boolean;
  dailySits?: boolean;
  messages?: boolean;
  recommendations?: boolean;
  personalisedRecommendations?: boolean;
  notificationsAndNews?: boolean;
}

/** The token of the live channel. */
export interface WSToken {
  timestamp?: string;
  token?: string;
}

export interface Card {
  expiryMonth?: number;
  expiryYear?: number;
}

/** The signed-in member's own account, as one reply gives it; the store keeps each part by itself. */
export interface Account {
  id?: number;
  settings?: AccountSettings;
  details?: AccountDetails;
  membershipPlan?: MembershipPlan;
  wsToken?: WSToken;
  pushNotificationSubscriptions?: PushNotificationSubscriptions;
  validateEmail?: Record<string, unknown>;
}

/** What signing in, and validating a stored session, gives. */
export interface Session {
  token: string;
}
