import type { Side } from '../../../model/records/common';
import {
  loadNewMessage,
  loadOpenConversation,
  navigateToConversation,
  newOwnerMessage,
  newSitterMessage,
} from './conversationSteps';
import { forEachApplication, type Notice, type Step } from './notice';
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
  /** Run in this order. */
  steps: readonly Step[];
  /** The member's side of the conversation that this notification takes out of the archive. */
  unarchives?: Side;
}

const stepsOnly = (...steps: Step[]): Handling => ({ steps });
const toOwner = (...steps: Step[]): Handling => ({ steps, unarchives: 'owner' });
const toSitter = (...steps: Step[]): Handling => ({ steps, unarchives: 'sitter' });

const message = ({ body }: Notice) =>
  body.sentBy === 'sitter'
    ? toOwner(loadNewMessage('owner'), navigateToConversation('owner'), newSitterMessage)
    : toSitter(loadNewMessage('sitter'), navigateToConversation('sitter'), newOwnerMessage);

const showToOwner = [loadOpenConversation('owner'), navigateToConversation('owner')];
const showToSitter = [loadOpenConversation('sitter'), navigateToConversation('sitter')];
const loadForOwner = [newAssignmentNotification, loadOpenAssignmentApplication, loadOwnerAssignment];

const ownerActed = toSitter(loadSitterApplication, ...showToSitter);
const sitterActed = toOwner(newSitterMessage, ...loadForOwner, ...showToOwner);

/** Every notification type that the app handles. If both owners and sitters get a type, a function returns its handling. */
const NOTIFICATION_TYPES: Readonly<Record<string, Handling | ((notice: Notice) => Handling)>> = {
  message,
  'message-photo': message,
  'message-video': message,

  // For sitters, about an owner.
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
  'assignment-unconfirmed': toSitter(unconfirmApplication, loadSitterAssignment, ...ownerActed.steps),
  'welcomeguide-received': stepsOnly(loadSitterAssignment, loadWelcomeGuide, navigateToWelcomeGuide),
  'feedback-response': stepsOnly(loadSitterAssignment, navigateToSitPage('SitterAssignmentFeedback')),
  'feedbackrequest-received': stepsOnly(loadSitterAssignment, navigateToSitPage('SitterAssignment')),
  'review-received': stepsOnly(loadSitterAssignment, navigateToSitPage('SitterAssignmentReview')),

  // For owners, about a sitter.
  'assignment-application': toOwner(newSitterMessage, forEachApplication(...loadForOwner), ...showToOwner),
  'datechange-declined': sitterActed,
  'datechange-accepted': sitterActed,
  'application-cancelled': sitterActed,
  'invitation-declined': sitterActed,
  'invitation-acknowledged': sitterActed,
  'sitconfirmation-declined': sitterActed,
  'assignment-confirmed': toOwner(
    newSitterMessage,
    newAssignmentNotification,
    loadOpenAssignmentApplication,
    loadOpenConversation('owner'),
    loadOwnerAssignment,
    navigateToOwnerAssignment,
  ),
  'assignment-finished': stepsOnly(newAssignmentNotification, loadOwnerAssignment, navigateToOwnerAssignment),
  'welcomeguide-requested': stepsOnly(loadOwnerAssignment, navigateToSitPage('OwnerAssignment')),
  'reviewrequest-received': stepsOnly(loadOwnerAssignment, navigateToSitPage('OwnerAssignment')),
  'feedback-received': stepsOnly(loadOwnerAssignment, navigateToSitPage('OwnerAssignmentFeedback')),
  'review-response': stepsOnly(loadOwnerAssignment, navigateToSitPage('OwnerAssignmentReview')),

  // Reminders.
  'feedback-reminder': stepsOnly(remindOfPastSit('sitter')),
  'review-reminder': stepsOnly(remindOfPastSit('owner')),
  'owner-add-dates': stepsOnly(navigateToAddNewDates),
  'assignment-auto-paused': stepsOnly(navigateToPausedSit),

  // Suggestions and search results.
  'favourite-newdates': stepsOnly(loadAndShowListing),
  'favourite-opendates': stepsOnly(navigateToFavourites),
  'new-sits-today': stepsOnly(navigateToSearch({ focusedTab: 'listings' })),
  'new-recommendations': stepsOnly(navigateToSearch()),
  'recommended-sits': stepsOnly(navigateToSearch()),
  'owner-reach-out': stepsOnly(navigateToSearch()),
  'todays-top-sits': stepsOnly(navigateToSearchListings),
  'sit-search-date-range': stepsOnly(navigateToDateRange),
  'savedsearch-newresults': stepsOnly(navigateToSavedSearchWithNewAssignments),
};

export const HANDLED_TYPES = Object.keys(NOTIFICATION_TYPES);

/** Returns no steps for a type that the table lacks. */
export function getHandling(notice: Notice): Handling {
  const { type = '' } = notice;
  const handling = HANDLED_TYPES.includes(type) ? NOTIFICATION_TYPES[type] : stepsOnly();
  return typeof handling === 'function' ? handling(notice) : handling;
}
