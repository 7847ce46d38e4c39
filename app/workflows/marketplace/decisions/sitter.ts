import { put, select } from 'typed-redux-saga';
import { actions, settings } from '../../../actions/actions';
import { track } from '../../../actions/everyday';
import { QUIETLY } from '../../../actions/requests/quietly';
import { EVENT_TYPES } from '../../../model/analytics/events';
import { generateMessageJsonData } from '../../../model/localMessages';
import type { Application } from '../../../model/records/assignments';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { refreshShownThread } from '../loads/shownThread';
import {
  type AfterEffects,
  type Answer,
  contactOf,
  goBack,
  keepWords,
  reloadThread,
  reply,
  say,
  trackApplication,
} from './steps';

const { api, app } = actions;
const { sitter } = settings;
const { toast } = texts;

const AGREED = 'assignment-confirmed';

type Ids = Record<'id' | 'assignmentId' | 'listingId', string>;

/** The agreement shows in the thread at once, as of now, without a reload. A push may have brought the server's own. */
function* showSitAgreed({ data, requestData }: Answer<Application | null, Ids>) {
  const { id, assignmentId, listingId } = requestData;
  const { profileId, assignment } = data ?? {};
  const ownerId = contactOf('sitter', { data });
  if (!ownerId || !assignment) return yield* refreshShownThread('sitter', ownerId);
  const [newest] = yield* select(selectors.getSitterConversation, ownerId);
  if (newest?.type === AGREED) return;
  const application = {
    id,
    assignmentId,
    listingId,
    startDate: assignment.startDate,
    endDate: assignment.endDate,
  };
  const message = generateMessageJsonData({
    type: AGREED,
    listingId,
    profileId,
    recipientId: ownerId,
    senderId: yield* select(selectors.getAccountId),
    data: { application },
  });
  yield* put(app.sitter.createConversation({ data: message }));
}

const reloadUpcomingSits = () => put(api.sitter.loadUpcomingAssignments(QUIETLY));

export const sitterAfterEffects: AfterEffects = {
  [sitter.declineInvitation.DONE]: {
    success: [
      say(toast.invitationDeclined),
      goBack,
      trackApplication(EVENT_TYPES.SITTER_DECLINED_INVITATION),
      reloadThread('sitter'),
    ],
  },
  [sitter.confirmInvitation.DONE]: {
    success: [
      say(toast.applicationSent),
      trackApplication(EVENT_TYPES.SITTER_CONFIRMED_INVITATION),
      reloadThread('sitter'),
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
      reloadThread('sitter'),
    ],
  },
  [sitter.declineSitConfirmation.DONE]: {
    success: [
      say(toast.sitConfirmationDeclined),
      goBack,
      trackApplication(EVENT_TYPES.SITTER_DECLINED_SIT_CONFIRMATION),
      reloadThread('sitter'),
    ],
  },
  [sitter.cancelApplication.DONE]: {
    success: [
      say(toast.applicationCancelled),
      goBack,
      trackApplication(EVENT_TYPES.SITTER_CANCELLED_APPLICATION),
      reloadThread('sitter'),
    ],
  },
  [sitter.confirmApplication.DONE]: {
    success: [
      say(toast.applicationConfirmed),
      trackApplication(EVENT_TYPES.SITTER_CONFIRMED_APPLICATION),
      showSitAgreed,
      reloadUpcomingSits,
    ],
  },

  // Its page closes the flow itself, without waiting for the answer.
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
