import type { Day } from './clock';
import type { Location, Place } from './places';

/** The marketplace's own records. `views/` turns them into the records that clients get. */

export type MembershipType = 'homeowner' | 'housesitter' | 'combined';
export type Tier = 'classic' | 'basic' | 'standard' | 'premium';
export type Side = 'owner' | 'sitter';

export interface Photo {
  id: string;
  publicId: string;
  description?: string;
}

export interface Settings {
  firstName: string;
  lastName: string;
  email: string;
  phone: string;
  alerts: 'daily' | 'real' | 'none';
  canContactPhone: boolean;
  hasAcceptedPrivacyPolicy: boolean;
  hasAcceptedTnc: boolean;
  hasAcceptedCodeOfConduct: boolean;
  /** Null if the member hasn't been asked. */
  hasAcceptedMarketingComms: boolean | null;
  /** GeoNames id of the member's country. */
  country: string;
}

export interface Plan {
  id: number;
  membershipType: MembershipType;
  tier: Tier;
  months: number;
  price: number;
  originalPrice: number;
  currencyCode: string;
  /** The length of a free trial with a promo code. */
  freeDays?: number;
  freeMonths?: number;
}

export interface Membership extends Omit<Plan, 'tier'> {
  /** Absent in memberships from before there were tiers. */
  tier?: Tier;
  /** Both are absent until the member has paid once. */
  startDate?: Day;
  expiryDate?: Day;
  promoCode?: { code: string };
  discount: number;
  transactionId: string;
  isOnFreeTrial: boolean;
  isAutorenewing: boolean;
}

export interface IncompletePlan {
  membershipPlanId: number;
  currencyCode: string;
  promoCode?: string;
}

export interface SavedSearch {
  id: string;
  name: string;
  filters: Record<string, unknown>;
}

export interface Member {
  id: string;
  password: string;
  /** A change of password ends every session that began before it. */
  passwordChanges: number;
  isStaff: boolean;
  /** The member has requested to be deleted. */
  deletionRequestedOn?: Day;
  /** The member has left; name and photo are gone. */
  isRedacted: boolean;
  settings: Settings;
  photo?: Photo;
  joinDate: string;
  facebookUserId?: string;
  referAFriendCode: string;
  referAFriendMonthsEarned: number;
  subscriptions: Record<string, boolean>;
  membership: Membership;
  incompletePlan?: IncompletePlan;
  devices: Record<string, unknown>[];
  /** An owner saves ids of profiles, a sitter saves ids of listings. */
  favourites: Record<Side, string[]>;
  savedSearches: SavedSearch[];
}

export interface Pet {
  id: string;
  name?: string;
  animal: string;
  breedName?: string;
  yearOfBirth?: number;
  description?: string;
  photos: Photo[];
  /** Further fields, which are sent unchanged. */
  details: Record<string, unknown>;
}

export interface PlaceOfInterest {
  id: string;
  /** Clients have texts for "shop", "walk", "restaurant_or_pub", "attraction" and "cafe". */
  category: string;
  name: string;
  whyRecommended: string;
  phoneNumber?: string;
  website?: string;
  petFriendly: boolean;
}

export interface WelcomeGuide {
  homeDetails: Record<string, unknown>;
  petsDetails: Record<string, unknown>;
  transportDetails: Record<string, unknown>;
  neighbourhoodDetails: Record<string, unknown>;
  emergencyDetails: Record<string, unknown>;
}

/** A task that the sitter must not forget. */
export interface Reminder {
  id: string;
  /** "daily", or a day of the week such as "monday". */
  day: string;
  time?: string;
  text: string;
}

export interface Listing {
  id: string;
  ownerId: string;
  title: string;
  introduction: string;
  home: string;
  features: string;
  responsibilities: string;
  location?: Location;
  /** The six questions about the home are null until the owner answers them. */
  homeType: 'house' | 'apartment' | null;
  wifiAvailable: 'none' | 'basic' | 'high speed' | null;
  localAttractions: ('countryside' | 'city' | 'beach' | 'mountain')[];
  disabledAccess: boolean | null;
  familyFriendly: boolean | null;
  carRequired: boolean | null;
  carIncluded: boolean | null;
  isApproved: boolean;
  inReview: boolean;
  isIncomplete: boolean;
  publishedDate?: string;
  photos: Photo[];
  pets: Pet[];
  welcomeGuide?: WelcomeGuide;
  placesOfInterest: PlaceOfInterest[];
  reminders?: Reminder[];
}

export interface Availability {
  id: string;
  /** Old entries have a time in ms. */
  startDate: Day | number;
  endDate: Day;
  isAvailable: boolean;
}

export interface Partner {
  firstName: string;
  sex?: 'male' | 'female';
  birthDate?: Day;
  occupation?: string;
  occupationType?: string;
}

export interface Reference {
  id: string;
  firstName: string;
  type: 'character' | 'employment' | 'house' | 'landlord';
  reference: string;
  sentAt: string;
  organised: number;
  reliable: number;
  selfSufficient: number;
  tidy: number;
  petCare: number;
}

export interface Profile {
  id: string;
  sitterId: string;
  title: string;
  location?: Place;
  sex?: 'male' | 'female';
  birthDate?: Day;
  occupation: string;
  occupationType: string;
  introduction: string;
  motivation: string;
  experience: string;
  relevantExperience: string;
  hasExperience: boolean;
  partner?: Partner;
  travellingWithChildren?: string[];
  localAttractions: string[];
  countries: { countryName: string; countrySlug: string }[];
  animals: string[];
  verificationLevel: 'basic' | 'standard' | 'enhanced';
  /** Accounts on other websites, by platform. */
  socialVerifications: Partial<Record<'linkedin' | 'airbnb', { platformIdentifier: string }>>;
  photos: Photo[];
  references: Reference[];
  availabilities: Availability[];
  isIncomplete: boolean;
  isPartiallyFilled: boolean;
}

interface Opinion {
  id: string;
  description: string;
  sentAt: string;
  reply?: string;
  replySentAt?: string;
}

/** A text by the owner about the sitter. */
export interface Review extends Opinion {
  organised: number;
  reliable: number;
  selfSufficient: number;
  tidy: number;
  petCare: number;
}

/** A text by the sitter about the sit. */
export interface Feedback extends Opinion {
  recommended: number;
}

export interface Request {
  id: string;
  message: string;
  sentAt: string;
}

/** One set of dates of a listing: open, confirmed with a sitter, or over. */
export interface Sit {
  id: string;
  listingId: string;
  startDate: Day;
  endDate: Day;
  isPrivate: boolean;
  /** The owner has paused applications. */
  isReviewing: boolean;
  isApproximateDates: boolean;
  isDeleted: boolean;
  /** The confirmed sitter's profile. */
  profileId?: string;
  review?: Review;
  reviewRequest?: Request;
  feedback?: Feedback;
  feedbackRequest?: Request;
  /** Absent until the owner prepares the welcome guide for these dates. */
  guide?: { shared: boolean; requested: boolean; publishedAt?: string };
  boostedCount: number;
}

/** A sitter's application for a sit, or an owner's invitation to one. */
export interface Application {
  id: string;
  sitId: string;
  profileId: string;
  isInvited: boolean;
  isInvitationAcknowledged: boolean;
  isShortlisted: boolean;
  hasOwnerConfirmed: boolean;
  hasSitterConfirmed: boolean;
  hasAssignmentDatesChanged: boolean;
  hasOwnerDeclined: boolean;
  hasOwnerCancelled: boolean;
  hasSitterDeclined: boolean;
  hasSitterCancelled: boolean;
  createdAt: string;
}

export interface Message {
  id: string;
  ownerId: string;
  sitterId: string;
  sentBy: Side;
  type: string;
  subType: 'text' | 'json';
  body: unknown;
  photo?: Photo;
  /** The preview image of a video. Clients never load the video itself. */
  video?: Photo;
  sendDate: string;
  isRead: boolean;
  listingId?: string;
  profileId?: string;
}

export interface Notification {
  id: string;
  /** The member who gets the notification. */
  memberId: string;
  /** The member whose action it is about. */
  userId: string;
  type: string;
  subType: 'text' | 'json';
  body: Record<string, unknown>;
  sendDate: string;
  isRead: boolean;
}

/** A conversation that one of its two members has archived. */
export interface ArchivedConversation {
  ownerId: string;
  sitterId: string;
  by: Side;
}

export interface Upload {
  id: string;
  publicId: string;
  memberId: string;
  content: Buffer;
}
