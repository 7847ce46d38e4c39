import type { Id } from '../../model/records/common';
import { carrying, generateAppActions } from '../generateAppAction';

/** Prompts that a member has closed and steps already done, such as `sitAgreedOwnerClosed`. */
export type Flags = Readonly<Record<string, unknown>>;
type FlagsOfRecord = Flags & { id: Id };

export type SitPrompt =
  | 'sitAgreedClosed'
  | 'sitCompletedClosed'
  | 'requestReviewClosed'
  | 'sitAgreedOwnerClosed'
  | 'sitCompletedOwnerClosed'
  | 'requestFeedbackClosed'
  | 'notifiedOtherApplicants';

export const settings = generateAppActions({
  welcomeGuideMessageRead: ['SETTINGS_WELCOME_GUIDE', 'MARK_AS_READ', carrying<{ assignmentId: Id }>()],
  sitConfirmationDeclinedRead: [
    'SETTINGS_SIT_CONFIRMATION',
    'MARK_AS_READ',
    carrying<{ applicationId: Id }>(),
  ],
  introViewed: ['SETTINGS_INTRO', 'MARK_AS_VIEWED'],
  updateReviewPopupShownDate: ['SETTINGS_REVIEW_POPUP', 'UPDATE_SHOWN_DATE', carrying<{ date: string }>()],
  /** Takes `assignmentId` beside the data, not in it. */
  updatePopUpSeenInAssignments: ['SETTINGS_POP_UP_SEEN_IN_ASSIGNMENTS', 'ADD_ASSIGNMENT'],
  resetPopUpSeenInAssignments: ['SETTINGS_POP_UP_SEEN_IN_ASSIGNMENTS', 'RESET_ASSIGNMENTS'],
  incrementUserAuthenticatedCount: ['SETTINGS_USER_AUTHENTICATED', 'INCREMENT_COUNT'],
  resetUserAuthenticatedCount: ['SETTINGS_USER_AUTHENTICATED', 'RESET'],
  updateAssignmentStatus: [
    'SETTINGS_ASSIGNMENT',
    'UPDATE_ASSIGNMENT_STATUS',
    carrying<{ id: Id } & Partial<Record<SitPrompt, boolean>>>(),
  ],
  updateApplicationStatus: ['SETTINGS_APPLICATION', 'UPDATE_APPLICATION_STATUS', carrying<FlagsOfRecord>()],
  updateListingsStatus: ['SETTINGS_LISTINGS', 'UPDATE_LISTINGS_STATUS', carrying<Flags>()],
  updateListingStatus: ['SETTINGS_LISTING', 'UPDATE_LISTING_STATUS', carrying<FlagsOfRecord>()],
  updateProfileStatus: ['SETTINGS_PROFILE', 'UPDATE_PROFILE_STATUS', carrying<Flags>()],
  setNewResultsForSavedSearch: ['SEARCH_SAVED', 'NEW_RESULTS', carrying<{ id: Id; total: number }>()],
  setPlaceForSavedSearch: ['SEARCH_SAVED', 'SET_PLACE', carrying<{ id: Id; place?: object | false }>()],
  setOriginAuthenticationToken: ['APP', 'ORIGIN_AUTHENTICATION_TOKEN', carrying<{ token: string | null }>()],
});
