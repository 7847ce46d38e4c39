import { add } from 'date-fns/add';
import { startOfMinute } from 'date-fns/startOfMinute';
import type { Flags } from '../../actions/app/settings';
import { parseDate } from '../../model/dates';
import { lookUp } from '../../model/lookUp';
import type { Id } from '../../model/records/common';
import { APP_REVIEWS_TIME_BETWEEN_SHOWING_POPUP } from '../../model/reviewPrompt';
import { storeReview } from '../../platform/storeReview';
import type { RootState } from '../../store/types';
import { noFields } from '../empty';

const noFlags: Flags = noFields;

export const getWelcomeGuideMessageReadStatus = ({ settings }: RootState, assignmentId: Id) =>
  lookUp(settings.welcomeGuideMessageRead, assignmentId);
/** @public */
export const getSitConfirmationDeclinedRead = ({ settings }: RootState, applicationId: Id) =>
  lookUp(settings.sitConfirmationDeclinedRead, applicationId);
/** @public */
export const getIntroShown = ({ settings }: RootState) => settings.introShown;
export const getReviewPopupLastShownDate = ({ settings }: RootState) => settings.reviewPopupLastShown;
export const getUserAuthenticatedCount = ({ settings }: RootState) => settings.userAuthenticatedCount;
export const getPopUpSeenInAssignments = ({ settings }: RootState) => settings.popUpSeenInAssignments;

export const getAssignmentStatus = ({ settings }: RootState, assignmentId: Id) =>
  lookUp(settings.assignmentStatus, assignmentId) ?? noFlags;
/** @public */
export const getApplicationStatus = ({ settings }: RootState, applicationId: Id) =>
  lookUp(settings.applicationStatus, applicationId) ?? noFlags;
/** @public */
export const getListingsStatus = ({ settings }: RootState) => settings.listingsStatus;
/** @public */
export const getListingStatus = ({ settings }: RootState, listingId: Id) =>
  lookUp(settings.listingStatus, listingId) ?? noFlags;
/** @public */
export const getProfileStatus = ({ settings }: RootState) => settings.profileStatus;

/**
 * When the new results were last counted. Undefined if they never were, null if the phone has no entry for the saved search.
 */
export function getSavedSearchLastRunTime({ settings }: RootState, id: Id) {
  const entry = lookUp(settings.savedSearch, id);
  return entry ? entry.time : null;
}
export const getSavedSearchNewResultsCount = ({ settings }: RootState, id: Id) =>
  lookUp(settings.savedSearch, id)?.total ?? 0;
/**
 * The place that the saved search is for: false if no place was found, undefined before the lookup, null if the phone has no
 * entry for the saved search.
 */
export function getSavedSearchNewResultsPlace({ settings }: RootState, id: Id) {
  const entry = lookUp(settings.savedSearch, id);
  return entry ? entry.place : null;
}

export const getSessionValidationTimestamp = ({ settings }: RootState) => settings.sessionValidationTimestamp;
/** The own token of a staff member who is signed in as a customer. */
export const getOriginAuthenticationToken = ({ settings }: RootState) =>
  settings.originUserAuthenticationToken;

/** Whether the app may ask for a review in the app store: not at the first sign-in, and not again for half a year. */
export function shouldShowReviewPopup(state: RootState) {
  if (getUserAuthenticatedCount(state) < 2 || !storeReview.isAvailable()) return false;
  const lastShown = getReviewPopupLastShownDate(state);
  if (!lastShown) return true;
  const { amount, unit } = APP_REVIEWS_TIME_BETWEEN_SHOWING_POPUP;
  return startOfMinute(Date.now()) > add(parseDate(lastShown), { [unit]: amount });
}
