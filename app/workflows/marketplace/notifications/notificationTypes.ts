import type { Side } from '../../../model/records/common';
import {
  loadNewMessage,
  loadOpenConversation,
  navigateToConversation,
  newOwnerMessage,
  newSitterMessage,
} from './conversationSteps';
import { forApplication, forEachApplication, type Notice, type Step } from './notice';
import {
  loadAndShowListing,
  navigateToDateRange,
  navigateToFavourites,
  navigateToSavedSearchWithNewAssignments,
  navigateToSearch,
  navigateToSearchListings,
} from './searchSteps';
import {
  loadOpenAssignmentApplication,
  loadOwnerAssignment,
  loadSitterApplication,
  loadSitterAssignment,
  loadWelcomeGuide,
  navigateToAddNewDates,
  navigateToOwnerAssignment,
  navigateToPausedSit,
  navigateToSitPage,
  navigateToWelcomeGuide,
  newAssignmentNotification,
  remindOfPastSit,
  unconfirmApplication,
} from './sitSteps';

interface Handling {
  /** In this order. */
  steps: readonly Step[];
  /** The member's side of the conversation that the notification brings back from the archive. */
  unarchives?: Side;
}

const only = (...steps: Step[]): Handling => ({ steps });
const toOwner = (...steps: Step[]): Handling => ({ steps, unarchives: 'owner' });
const toSitter = (...steps: Step[]): Handling => ({ steps, unarchives: 'sitter' });

const message = ({ body }: Notice) =>
  body.sentBy === 'sitter'
    ? toOwner(loadNewMessage('owner'), navigateToConversation('owner'), newSitterMessage)
    : toSitter(loadNewMessage('sitter'), navigateToConversation('sitter'), newOwnerMessage);

const showToOwner = [loadOpenConversation('owner'), navigateToConversation('owner')];
const showToSitter = [loadOpenConversation('sitter'), navigateToConversation('sitter')];
const loadForOwner = [newAssignmentNotification, loadOpenAssignmentApplication, loadOwnerAssignment];

const ownerActed = toSitter(forApplication(loadSitterApplication, ...showToSitter));
const sitterActed = toOwner(newSitterMessage, forApplication(...loadForOwner, ...showToOwner));

/** Every type that the app does something about. A type that either side may get is a function of the notice. */
const NOTIFICATION_TYPES: Readonly<Record<string, Handling | ((notice: Notice) => Handling)>> = {
  message,
  'message-photo': message,
  'message-video': message,

  // What a sitter hears of an owner.
  'assignment-invitation': toSitter(
    forEachApplication(loadSitterApplication, loadSitterAssignment),
    ...showToSitter,
  ),
  'assignment-datechange': ownerActed,
  'assignment-datedeleted': ownerActed,
  'assignment-deleted': ownerActed,
  'application-declined': ownerActed,
  'application-confirmed': ownerActed,
  'invitation-cancelled': ownerActed,
  'assignment-unconfirmed': toSitter(
    forApplication(unconfirmApplication, loadSitterAssignment),
    ...ownerActed.steps,
  ),
  'welcomeguide-received': only(loadSitterAssignment, loadWelcomeGuide, navigateToWelcomeGuide),
  'feedback-response': only(loadSitterAssignment, navigateToSitPage('SitterAssignmentFeedback')),
  'feedbackrequest-received': only(loadSitterAssignment, navigateToSitPage('SitterAssignment')),
  'review-received': only(loadSitterAssignment, navigateToSitPage('SitterAssignmentReview')),

  // What an owner hears of a sitter.
  'assignment-application': toOwner(newSitterMessage, forEachApplication(...loadForOwner), ...showToOwner),
  'datechange-declined': sitterActed,
  'datechange-accepted': sitterActed,
  'application-cancelled': sitterActed,
  'invitation-declined': sitterActed,
  'invitation-acknowledged': sitterActed,
  'sitconfirmation-declined': sitterActed,
  'assignment-confirmed': toOwner(
    newSitterMessage,
    forApplication(
      newAssignmentNotification,
      loadOpenAssignmentApplication,
      loadOpenConversation('owner'),
      loadOwnerAssignment,
      navigateToOwnerAssignment,
    ),
  ),
  'assignment-finished': only(newAssignmentNotification, loadOwnerAssignment, navigateToOwnerAssignment),
  'welcomeguide-requested': only(loadOwnerAssignment, navigateToSitPage('OwnerAssignment')),
  'reviewrequest-received': only(loadOwnerAssignment, navigateToSitPage('OwnerAssignment')),
  'feedback-received': only(loadOwnerAssignment, navigateToSitPage('OwnerAssignmentFeedback')),
  'review-response': only(loadOwnerAssignment, navigateToSitPage('OwnerAssignmentReview')),

  // What the marketplace reminds of.
  'feedback-reminder': only(remindOfPastSit('sitter')),
  'review-reminder': only(remindOfPastSit('owner')),
  'owner-add-dates': only(navigateToAddNewDates),
  'assignment-auto-paused': only(navigateToPausedSit),

  // What it has found.
  'favourite-newdates': only(loadAndShowListing),
  'favourite-opendates': only(navigateToFavourites),
  'new-sits-today': only(navigateToSearch({ focusedTab: 'listings' })),
  'new-recommendations': only(navigateToSearch()),
  'recommended-sits': only(navigateToSearch()),
  'owner-reach-out': only(navigateToSearch()),
  'todays-top-sits': only(navigateToSearchListings),
  'sit-search-date-range': only(navigateToDateRange),
  'savedsearch-newresults': only(navigateToSavedSearchWithNewAssignments),
};

export const HANDLED_TYPES = Object.keys(NOTIFICATION_TYPES);

/** A type that the table doesn't name has no steps. */
export function getHandling(notice: Notice): Handling {
  const { type = '' } = notice;
  const handling = HANDLED_TYPES.includes(type) ? NOTIFICATION_TYPES[type] : only();
  return typeof handling === 'function' ? handling(notice) : handling;
}
