/*
 * Declares the actions that record what a member has seen, closed or done, from guides and popups
 * to the flags of sits, applications, listings and profiles. Some flags belong to one record,
 * named by `id`, others to no particular one. A few rows use the names `SEARCH_SAVED` and `APP`
 * instead, for saved searches and an authentication token.
 */
import type { Id } from '../../model/records/common';
import { generateAppActions, withData } from '../generateAppAction';

/** Prompts that a member has closed and steps already done, such as `sitAgreedOwnerClosed`. */
export type Flags = Readonly<Record<string, unknown>>;
/**
 * Only `id` is checked by the compiler; any other key may hold any value.
 */
type FlagsOfRecord = Flags & { id: Id };

/**
 * `updateAssignmentStatus` accepts just these flags, so a misspelt one in an object literal is a
 * type error. The other records take any flag name.
 */
export type SitPrompt =
  | 'sitAgreedClosed'
  | 'sitCompletedClosed'
  | 'requestReviewClosed'
  | 'sitAgreedOwnerClosed'
  | 'sitCompletedOwnerClosed'
  | 'requestFeedbackClosed'
  | 'notifiedOtherApplicants';

/**
 * `updateListingStatus` requires an `id`, `updateListingsStatus` does not. Mixing them up can go
 * unnoticed, because `Flags` also accepts an `id`.
 */
export const settings = generateAppActions({
  welcomeGuideMessageRead: ['SETTINGS_WELCOME_GUIDE', 'MARK_AS_READ', withData<{ assignmentId: Id }>()],
  sitConfirmationDeclinedRead: [
    'SETTINGS_SIT_CONFIRMATION',
    'MARK_AS_READ',
    withData<{ applicationId: Id }>(),
  ],
  introViewed: ['SETTINGS_INTRO', 'MARK_AS_VIEWED'],
  updateReviewPopupShownDate: ['SETTINGS_REVIEW_POPUP', 'UPDATE_SHOWN_DATE', withData<{ date: string }>()],
  /** Takes `assignmentId` as an option, not in its `data`. */
  updatePopUpSeenInAssignments: ['SETTINGS_POP_UP_SEEN_IN_ASSIGNMENTS', 'ADD_ASSIGNMENT'],
  resetPopUpSeenInAssignments: ['SETTINGS_POP_UP_SEEN_IN_ASSIGNMENTS', 'RESET_ASSIGNMENTS'],
  incrementUserAuthenticatedCount: ['SETTINGS_USER_AUTHENTICATED', 'INCREMENT_COUNT'],
  resetUserAuthenticatedCount: ['SETTINGS_USER_AUTHENTICATED', 'RESET'],
  updateAssignmentStatus: [
    'SETTINGS_ASSIGNMENT',
    'UPDATE_ASSIGNMENT_STATUS',
    withData<{ id: Id } & Partial<Record<SitPrompt, boolean>>>(),
  ],
  updateApplicationStatus: ['SETTINGS_APPLICATION', 'UPDATE_APPLICATION_STATUS', withData<FlagsOfRecord>()],
  updateListingsStatus: ['SETTINGS_LISTINGS', 'UPDATE_LISTINGS_STATUS', withData<Flags>()],
  updateListingStatus: ['SETTINGS_LISTING', 'UPDATE_LISTING_STATUS', withData<FlagsOfRecord>()],
  updateProfileStatus: ['SETTINGS_PROFILE', 'UPDATE_PROFILE_STATUS', withData<Flags>()],
  setNewResultsForSavedSearch: ['SEARCH_SAVED', 'NEW_RESULTS', withData<{ id: Id; total: number }>()],
  setPlaceForSavedSearch: ['SEARCH_SAVED', 'SET_PLACE', withData<{ id: Id; place?: object | false }>()],
  setOriginAuthenticationToken: ['APP', 'ORIGIN_AUTHENTICATION_TOKEN', withData<{ token: string | null }>()],
});
