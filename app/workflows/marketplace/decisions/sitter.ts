import { put } from 'typed-redux-saga';
import { actions, settings } from '../../../actions/actions';
import { track } from '../../../actions/everyday';
import { QUIETLY } from '../../../actions/requests/quietly';
import { EVENT_TYPES } from '../../../model/analytics/events';
import { texts } from '../../../texts/texts';
import {
  type AfterEffects,
  goBack,
  keepWords,
  reply,
  say,
  showInThread,
  tellThread,
  trackApplication,
} from './steps';

const { api } = actions;
const { sitter } = settings;
const { toast } = texts;

const reloadUpcomingSits = () => put(api.sitter.loadUpcomingAssignments(QUIETLY));

export const sitterAfterEffects: AfterEffects = {
  [sitter.declineInvitation.DONE]: {
    success: [
      say(toast.invitationDeclined),
      goBack,
      trackApplication(EVENT_TYPES.SITTER_DECLINED_INVITATION),
      tellThread('sitter', 'invitation-declined'),
    ],
  },
  [sitter.confirmInvitation.DONE]: {
    success: [
      say(toast.applicationSent),
      trackApplication(EVENT_TYPES.SITTER_CONFIRMED_INVITATION),
      tellThread('sitter', 'invitation-acknowledged'),
    ],
  },
  [sitter.declineAssignmentDateChange.DONE]: {
    success: [
      say(toast.dateChangeDeclined),
      goBack,
      trackApplication(EVENT_TYPES.SITTER_DECLINED_DATE_CHANGE),
      keepWords('sitter'),
    ],
  },
  [sitter.confirmAssignmentDateChange.DONE]: {
    success: [
      say(toast.availabilityConfirmed),
      trackApplication(EVENT_TYPES.SITTER_CONFIRMED_DATE_CHANGE),
      tellThread('sitter', 'datechange-accepted'),
    ],
  },
  [sitter.declineSitConfirmation.DONE]: {
    success: [
      say(toast.sitConfirmationDeclined),
      goBack,
      trackApplication(EVENT_TYPES.SITTER_DECLINED_SIT_CONFIRMATION),
      tellThread('sitter', 'sitconfirmation-declined'),
    ],
  },
  [sitter.cancelApplication.DONE]: {
    success: [
      say(toast.applicationCancelled),
      goBack,
      trackApplication(EVENT_TYPES.SITTER_CANCELLED_APPLICATION),
      tellThread('sitter', 'application-cancelled'),
    ],
  },
  [sitter.confirmApplication.DONE]: {
    success: [
      say(toast.applicationConfirmed),
      trackApplication(EVENT_TYPES.SITTER_CONFIRMED_APPLICATION),
      showInThread('sitter', 'assignment-confirmed'),
      reloadUpcomingSits,
    ],
  },

  // Its pages close by themselves, without waiting for the answer.
  [sitter.createPastAssignmentFeedback.DONE]: {
    success: [say(toast.feedbackSubmitted)],
  },
  [sitter.updatePastAssignmentReview.DONE]: reply(toast.reviewReplySent),
  [sitter.createPastAssignmentReviewRequest.DONE]: { success: [say(toast.reviewRequested)] },
  [sitter.requestAssignmentWelcomeGuide.DONE]: { success: [say(toast.welcomeGuideRequested)] },
  [sitter.createFavourite.DONE]: {
    success: [say(toast.savedToFavourites), () => put(track(EVENT_TYPES.SAVED_LISTING_FAVOURITE))],
    isPrivate: true,
  },
};
