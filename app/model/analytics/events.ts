import type { Id, Side } from '../records/common';

/** The names by which the analytics reports know the events, spelling mistakes included. */
export const EVENT_TYPES = {
  AUTHENTICATED_WITH_EMAIL: 'Authenticated With Email',
  AUTHENTICATED_WITH_FACEBOOK: 'Authenticated With Facebook',
  AUTHENTICATED_WITH_APPLE: 'Authenticated With Apple',
  AUTHENTICATED_WITH_GOOGLE: 'Authenticated With Google',
  REGISTERED_WITH_EMAIL: 'Registered With Email',
  REGISTERED_WITH_FACEBOOK: 'Registered With Facebook',
  REGISTERED_WITH_APPLE: 'Registered With Apple',
  REGISTERED_WITH_GOOGLE: 'Registered With Google',
  SEARCHED_LISTINGS: 'Searched Listings',
  SWIPING_UP_ANYWHERE_LISTINGS: 'Swiping Up Searched Listings',
  SEARCHED_PROFILES: 'Searched Profiles',
  SAVED_LISTINGS_SEARCH: 'Saved Listings Search',
  OPENED_LISTINGS_SEARCH_MAP_VIEW: 'Opened Listings Search Map View',
  REFRESHED_SIT_SEARCH_MAP_VIEW: 'Refreshed Sit Search Map View',
  VIEWED_LISTING_FROM_MAP_VIEW: 'Viewed Listing From Map View',
  INTERACTION: 'Interaction',
  SHARED_LISTING: 'Shared Listing',
  SHARED_PROFILE: 'Shared Profile',
  SENT_RAF_EMAILS: 'Sent RAF Emails',
  ORDER_COMPLETED: 'Order Completed',
  PAYED_WITH_FREE_PROMO: 'Payed With Free Promo',
  PAYED_WITH_CREDIT_CARD: 'Payed With Credit Card',
  PAYED_WITH_APPLE_PAY: 'Payed With Apple Pay',
  PAYED_WITH_ANDROID_PAY: 'Payed With Android Pay',
  APP_REVIEW_REQUESTED: 'App review requested',
  PERFORMED_ACTION_ON_APP_FEEDBACK_MODAL: 'Performed Action On App Feedback Modal',
  VIEWED_FAVOURITE_LISTING: 'Viewed Favourite Listing',
  VIEWED_FAVOURITE_PROFILE: 'Viewed Favourite Profile',
  VIEWED_FAVOURITE_SAVED_YOUR_LISTING_PROFILE: 'Viewed Saved Your Listing Profile',
  SAVED_LISTING_FAVOURITE: 'Saved New Listing Favourite',
  SAVED_PROFILE_FAVOURITE: 'Sitter New Profile Favourite',
  OWNER_CREATED_ASSIGNMENT: 'Owner Created Assignment',
  OWNER_CREATED_INVITATION: 'Owner Created Invitation',
  OWNER_DECLINED_APPLICATION: 'Owner Declined Application',
  OWNER_CONFIRMED_APPLICATION: 'Owner Confirmed Application',
  OWNER_UNCONFIRMED_APPLICATION: 'Owner Unconfirmed Application',
  OWNER_UNCONFIRMED_ASSIGNMENT: 'Owner Unconfirmed Assignment',
  OWNER_UPDATED_ASSIGNMENT: 'Owner Updated Assignment',
  OWNER_REMOVED_ASSIGNMENT: 'Owner Removed Assignment',
  OWNER_CANCELLED_INVITATION: 'Owner Cancelled Invitation',
  OWNER_PAUSED_ASSIGNMENT: 'Owner Paused Assignment',
  OWNER_RESUME_ASSIGNMENT: 'Owner Unpaused Assignment',
  SITTER_DECLINED_INVITATION: 'Sitter Declined Invitation',
  SITTER_CONFIRMED_INVITATION: 'Sitter Confirmed Invitation',
  SITTER_DECLINED_SIT_CONFIRMATION: 'Sitter Declined Sit Confirmation',
  SITTER_CREATED_APPLICATION: 'Sitter Created Application',
  SITTER_CANCELLED_APPLICATION: 'Sitter Cancelled Application',
  SITTER_CONFIRMED_APPLICATION: 'Sitter Confirmed Application',
  SITTER_CONFIRMED_DATE_CHANGE: 'Sitter Confirmed Date Change',
  SITTER_DECLINED_DATE_CHANGE: 'Sitter Declined Date Change',
  NOTIFICATION_PRESSED: 'Notification Pressed',
  VIEWED_EXPERIMENTAL_FEATURE: 'Viewed Experimental Feature',
} as const;

const namesOf = (side: 'OWNER_' | 'SITTER_') =>
  Object.entries(EVENT_TYPES)
    .filter(([key]) => key.startsWith(side))
    .map(([, name]) => name);

const ofBothSides = [
  EVENT_TYPES.AUTHENTICATED_WITH_EMAIL,
  EVENT_TYPES.AUTHENTICATED_WITH_FACEBOOK,
  EVENT_TYPES.REGISTERED_WITH_EMAIL,
  EVENT_TYPES.REGISTERED_WITH_FACEBOOK,
  EVENT_TYPES.SEARCHED_LISTINGS,
  EVENT_TYPES.SEARCHED_PROFILES,
  EVENT_TYPES.SAVED_LISTINGS_SEARCH,
  EVENT_TYPES.OPENED_LISTINGS_SEARCH_MAP_VIEW,
  EVENT_TYPES.REFRESHED_SIT_SEARCH_MAP_VIEW,
  EVENT_TYPES.VIEWED_LISTING_FROM_MAP_VIEW,
  EVENT_TYPES.SENT_RAF_EMAILS,
  EVENT_TYPES.PAYED_WITH_FREE_PROMO,
  EVENT_TYPES.PAYED_WITH_CREDIT_CARD,
  EVENT_TYPES.PAYED_WITH_APPLE_PAY,
  EVENT_TYPES.PAYED_WITH_ANDROID_PAY,
  EVENT_TYPES.VIEWED_FAVOURITE_LISTING,
  EVENT_TYPES.VIEWED_FAVOURITE_PROFILE,
  EVENT_TYPES.VIEWED_FAVOURITE_SAVED_YOUR_LISTING_PROFILE,
  EVENT_TYPES.SAVED_LISTING_FAVOURITE,
  EVENT_TYPES.SAVED_PROFILE_FAVOURITE,
  EVENT_TYPES.APP_REVIEW_REQUESTED,
  EVENT_TYPES.SWIPING_UP_ANYWHERE_LISTINGS,
];

/**
 * Event types by the side whose records add properties to the event. For an event in both lists these are the owner's.
 */
export const MEMBER_EVENT_TYPES: Readonly<Record<Side, readonly string[]>> = {
  owner: [...namesOf('OWNER_'), ...ofBothSides],
  sitter: [...namesOf('SITTER_'), ...ofBothSides],
};

export type EventType = (typeof EVENT_TYPES)[keyof typeof EVENT_TYPES];

export type AnalyticsEventData = {
  type: EventType;
  /** These override the properties that come from the records. */
  properties?: object;
  applicationId?: Id;
  assignmentId?: Id;
  /** For the event of a search: the search type whose filters are reported. */
  searchType?: string;
};
