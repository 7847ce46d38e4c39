/*
 * Links the end of each listed sitter change to the steps that follow its success. A step is a
 * function that gets the finished change, with its request data and reply, and returns a
 * generator, so one list can mix toasts, page closing, analytics and updates of the conversation.
 * The entries share no state and differ only in the steps that their change needs.
 */
import { put } from 'typed-redux-saga';
import { actions, settings } from '../../../actions/actions';
import { track } from '../../../actions/everyday';
import { WITHOUT_PROGRESS } from '../../../actions/requests/withoutProgress';
import { EVENT_TYPES } from '../../../model/analytics/events';
import { texts } from '../../../texts/texts';
import {
  type AfterEffects,
  afterReviewReply,
  closePages,
  restoreText,
  showInThread,
  toastStep,
  trackApplication,
  updateThread,
} from './steps';

const { api } = actions;
const { sitter } = settings;
const { toast } = texts;

/**
 * The `put` of typed-redux-saga returns a generator, which can run only once. The step is
 * therefore a function that makes a new one for each confirmed application, not a shared constant.
 */
const reloadUpcomingSits = () =>
  put(api.sitter.loadUpcomingAssignments({ ...WITHOUT_PROGRESS, allPages: true }));

/**
 * Keys are plain strings, so the compiler doesn't report a change without an entry. Choose the
 * thread step by what the conversation needs: `updateThread` adds the decision, reloads the
 * conversation and rescues unsent text. `showInThread` adds the decision, but reloads only a
 * conversation that hasn't loaded yet and leaves the message box alone. `restoreText` does nothing
 * but rescue the text.
 */
export const sitterAfterEffects: AfterEffects = {
  [sitter.declineInvitation.DONE]: {
    success: [
      toastStep(toast.invitationDeclined),
      closePages,
      trackApplication(EVENT_TYPES.SITTER_DECLINED_INVITATION),
      updateThread('sitter', 'invitation-declined'),
    ],
  },
  [sitter.confirmInvitation.DONE]: {
    success: [
      toastStep(toast.applicationSent),
      trackApplication(EVENT_TYPES.SITTER_CONFIRMED_INVITATION),
      updateThread('sitter', 'invitation-acknowledged'),
    ],
  },
  [sitter.declineAssignmentDateChange.DONE]: {
    success: [
      toastStep(toast.dateChangeDeclined),
      closePages,
      trackApplication(EVENT_TYPES.SITTER_DECLINED_DATE_CHANGE),
      restoreText('sitter'),
    ],
  },
  [sitter.confirmAssignmentDateChange.DONE]: {
    success: [
      toastStep(toast.availabilityConfirmed),
      trackApplication(EVENT_TYPES.SITTER_CONFIRMED_DATE_CHANGE),
      updateThread('sitter', 'datechange-accepted'),
    ],
  },
  [sitter.declineSitConfirmation.DONE]: {
    success: [
      toastStep(toast.sitConfirmationDeclined),
      closePages,
      trackApplication(EVENT_TYPES.SITTER_DECLINED_SIT_CONFIRMATION),
      updateThread('sitter', 'sitconfirmation-declined'),
    ],
  },
  [sitter.cancelApplication.DONE]: {
    success: [
      toastStep(toast.applicationCancelled),
      closePages,
      trackApplication(EVENT_TYPES.SITTER_CANCELLED_APPLICATION),
      updateThread('sitter', 'application-cancelled'),
    ],
  },
  [sitter.confirmApplication.DONE]: {
    success: [
      toastStep(toast.applicationConfirmed),
      trackApplication(EVENT_TYPES.SITTER_CONFIRMED_APPLICATION),
      showInThread('sitter', 'assignment-confirmed'),
      reloadUpcomingSits,
    ],
  },

  // No `closePages`: the feedback pages close by themselves, without waiting for the reply.
  [sitter.createPastAssignmentFeedback.DONE]: {
    success: [toastStep(toast.feedbackSubmitted)],
  },
  [sitter.updatePastAssignmentReview.DONE]: afterReviewReply(toast.reviewReplySent),
  [sitter.createPastAssignmentReviewRequest.DONE]: { success: [toastStep(toast.reviewRequested)] },
  [sitter.requestAssignmentWelcomeGuide.DONE]: { success: [toastStep(toast.welcomeGuideRequested)] },
  [sitter.createFavourite.DONE]: {
    success: [toastStep(toast.savedToFavourites), () => put(track(EVENT_TYPES.SAVED_LISTING_FAVOURITE))],
    isInboxUnaffected: true,
  },
};
