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
  /** Null until the member has decided. */
  hasAcceptedMarketingComms?: boolean | null;
  isStaff?: boolean;
}

export interface AccountDetails {
  /** A number, unlike most ids. To compare it with them, use `getAccountId`. */
  id?: number;
  /** Present when the account is linked to Facebook. */
  facebookUserId?: string;
  hasAccessToVetHelp?: boolean;
  joinDate?: string;
  profilePhoto?: Media;
  referAFriendCode?: string;
  /** The complete URL of the member's own link for inviting friends. */
  referAFriendUrl?: string;
  /** Free months that the member has earned by inviting friends. */
  referAFriendMonthsEarned?: number;
}

export interface PromoCode {
  code?: string;
}

/** The content of a plan and its price. */
interface Terms {
  membershipType?: MembershipType;
  tier?: PlanTier;
  months?: number;
  price?: number;
  /** The price before any promotion. */
  originalPrice?: number;
  currencyCode?: string;
  promoCode?: PromoCode;
  /** The length of a free trial; 0 or absent if the plan has none. */
  freeDays?: number;
  freeMonths?: number;
}

export interface MembershipPlan extends Terms {
  id?: string | number;
  userId?: string | number;
  /** The id of the `Plan` that the member has chosen or bought. */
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
  /** This field and the next come from a separate request. */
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

/** The token for the server's live channel, which the app doesn't use. */
export interface WSToken {
  timestamp?: string;
  token?: string;
}

export interface Card {
  expiryMonth?: number;
  expiryYear?: number;
}

/** The signed-in member's own account, as it comes in a single reply. The store has each part separately. */
export interface Account {
  id?: number;
  settings?: AccountSettings;
  details?: AccountDetails;
  membershipPlan?: MembershipPlan;
  wsToken?: WSToken;
  pushNotificationSubscriptions?: PushNotificationSubscriptions;
  validateEmail?: Record<string, unknown>;
}

/** The reply to signing in, and to validating a stored session. */
export interface Session {
  token: string;
}
