import { generateAppActions } from '../generateAppAction';

export const settings = generateAppActions({
  welcomeGuideMessageRead: ['SETTINGS_WELCOME_GUIDE', 'MARK_AS_READ'],
  sitConfirmationDeclinedRead: ['SETTINGS_SIT_CONFIRMATION', 'MARK_AS_READ'],
  introViewed: ['SETTINGS_INTRO', 'MARK_AS_VIEWED'],
  updateReviewPopupShownDate: ['SETTINGS_REVIEW_POPUP', 'UPDATE_SHOWN_DATE'],
  updatePopUpSeenInAssignments: ['SETTINGS_POP_UP_SEEN_IN_ASSIGNMENTS', 'ADD_ASSIGNMENT'],
  resetPopUpSeenInAssignments: ['SETTINGS_POP_UP_SEEN_IN_ASSIGNMENTS', 'RESET_ASSIGNMENTS'],
  incrementUserAuthenticatedCount: ['SETTINGS_USER_AUTHENTICATED', 'INCREMENT_COUNT'],
  resetUserAuthenticatedCount: ['SETTINGS_USER_AUTHENTICATED', 'RESET'],
  updateAssignmentStatus: ['SETTINGS_ASSIGNMENT', 'UPDATE_ASSIGNMENT_STATUS'],
  updateApplicationStatus: ['SETTINGS_APPLICATION', 'UPDATE_APPLICATION_STATUS'],
  updateListingsStatus: ['SETTINGS_LISTINGS', 'UPDATE_LISTINGS_STATUS'],
  updateListingStatus: ['SETTINGS_LISTING', 'UPDATE_LISTING_STATUS'],
  updateProfileStatus: ['SETTINGS_PROFILE', 'UPDATE_PROFILE_STATUS'],
  setNewResultsForSavedSearch: ['SEARCH_SAVED', 'NEW_RESULTS'],
  setPlaceForSavedSearch: ['SEARCH_SAVED', 'SET_PLACE'],
  setOriginAuthenticationToken: ['APP', 'ORIGIN_AUTHENTICATION_TOKEN'],
});
