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
  hasAcceptedPrivacyPolicy?: boolean;
  hasAcceptedTnc?: boolean;
  hasAcceptedCodeOfConduct?: boolean;
  /** Null until the member has been asked. */
  hasAcceptedMarketingComms?: boolean | null;
  isStaff?: boolean;
}

export interface AccountDetails {
  /** The one record id that is a number. */
  id?: number;
  /** Present when the account is linked to Facebook. */
  facebookUserId?: string;
  hasAccessToVetHelp?: boolean;
  joinDate?: string;
  profilePhoto?: Media;
  referAFriendCode?: string;
}

export interface PromoCode {
  code?: string;
}

export interface MembershipPlan {
  id?: string | number;
  userId?: string | number;
  /** The id of the plan on offer that this membership began as. */
  membershipPlanId?: number;
  membershipType?: MembershipType;
  tier?: PlanTier;
  startDate?: string;
  /** The last paid day, "YYYY-MM-DD"; absent for a member who never paid. */
  expiryDate?: string;
  isAutorenewing?: boolean;
  currencyCode?: string;
  promoCode?: PromoCode;
  months?: number;
  price?: number;
  discount?: number;
  transactionId?: string;
  isOnFreeTrial?: boolean;
}

/** A plan on offer, priced for the member. */
export interface Plan {
  id: number;
  membershipType?: MembershipType;
  tier?: PlanTier;
  months?: number;
  price?: number;
  currencyCode?: string;
  promoCode?: PromoCode;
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
