import { put, select } from 'typed-redux-saga';
import { actions, settings } from '../../../actions/actions';
import type { SitAddress } from '../../../actions/app/marketplaceData';
import { track } from '../../../actions/everyday';
import { EVENT_TYPES } from '../../../model/analytics/events';
import type { Assignment } from '../../../model/records/assignments';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { flattenOwnAssignment } from '../../analytics/flatten';
import { refreshShownThread } from '../loads/shownThread';
import { keepNewWords } from './messageBox';
import {
  type AfterEffects,
  type Answer,
  goBack,
  keepWords,
  reply,
  say,
  tellThread,
  trackApplication,
  trackSit,
} from './steps';

const { api, app } = actions;
const { owner } = settings;
const { toast } = texts;

/** The ids that were sent: an answer may lack them. */
type Sent = { id: Id; listingId: Id };

const reloadSit = ({ requestData: { assignmentId: id, listingId } }: Answer<unknown, SitAddress>) =>
  put(api.owner.loadAssignment({ forceReload: true, data: { id, listingId } }));

/** The sit has no sitter any more, and its applicants come back into play. */
function* reopenSit(answer: Answer<unknown, Sent & { applicationId?: Id; message?: string }>) {
  const { id, listingId, applicationId, sitterId } = answer.requestData;
  const data = { assignmentId: id, listingId };
  if (applicationId)
    yield* put(api.owner.loadOpenAssignmentApplication({ data: { ...data, id: applicationId } }));
  yield* put(app.owner.loadAssignmentApplications({ id, data }));
  yield* put(app.owner.loadAssignmentInvitations({ id, data }));
  const type = EVENT_TYPES.OWNER_UNCONFIRMED_ASSIGNMENT;
  yield* put(app.trackAnalyticsEvent({ data: { type, assignmentId: id, applicationId } }));
  yield* refreshShownThread('owner', sitterId);
  yield* keepNewWords('owner', sitterId, answer);
}

const publishListing = ({ requestData: { listingId: id } }: Answer<unknown, Sent>) =>
  put(api.owner.publishListing({ data: { id } }));

/** The answer to a removal may be empty, and the store no longer has the sit: its sender hands it over. */
function* trackRemoval({ requestData: { id, sit } }: Answer<unknown, { sit?: Partial<Assignment> }>) {
  const properties = flattenOwnAssignment(yield* select(selectors.getAccountId), sit);
  yield* put(track(EVENT_TYPES.OWNER_REMOVED_ASSIGNMENT, { ...properties, assignmentId: id }));
}

function* trackPause({ requestData: { id } }: Answer<unknown, Sent>) {
  const sit = yield* select(selectors.getOwnerAssignment, id);
  const properties = { applicationCountShown: sit.pendingApplicationsCount };
  const type = EVENT_TYPES.OWNER_PAUSED_ASSIGNMENT;
  yield* put(app.trackAnalyticsEvent({ data: { type, assignmentId: id, properties } }));
}

export const ownerAfterEffects: AfterEffects = {
  [owner.declineOpenAssignmentApplication.DONE]: {
    success: [
      say(toast.applicationDeclined),
      goBack,
      reloadSit,
      trackApplication(EVENT_TYPES.OWNER_DECLINED_APPLICATION),
      tellThread('owner', 'application-declined'),
    ],
  },
  [owner.confirmOpenAssignmentApplication.DONE]: {
    success: [
      say(toast.sitterConfirmationRequested),
      goBack,
      trackApplication(EVENT_TYPES.OWNER_CONFIRMED_APPLICATION),
      tellThread('owner', 'application-confirmed'),
    ],
  },
  [owner.unconfirmOpenAssignmentApplication.DONE]: {
    success: [
      say(toast.applicationUnconfirmed),
      goBack,
      trackApplication(EVENT_TYPES.OWNER_UNCONFIRMED_APPLICATION),
      keepWords('owner'),
    ],
  },
  [owner.shortlistOpenAssignmentApplication.DONE]: {
    success: [say(toast.sitterShortlisted)],
    isPrivate: true,
  },
  [owner.unshortlistOpenAssignmentApplication.DONE]: {
    success: [say(toast.sitterUnShortlisted)],
    isPrivate: true,
  },
  [owner.cancelOpenAssignmentInvitation.DONE]: {
    success: [
      say(toast.invitationCancelled),
      goBack,
      tellThread('owner', 'invitation-cancelled'),
      trackApplication(EVENT_TYPES.OWNER_CANCELLED_INVITATION),
    ],
  },
  [owner.unconfirmConfirmedAssignment.DONE]: { success: [say(toast.sitUnconfirmed), goBack, reopenSit] },
  [owner.notifyConfirmedAssignmentUnconfirmedApplicants.DONE]: {
    success: [say(toast.batchNotificationSent), goBack],
  },

  [owner.createListingOpenAssignment.DONE]: {
    success: [
      say(toast.datesPublished),
      goBack,
      trackSit(EVENT_TYPES.OWNER_CREATED_ASSIGNMENT),
      publishListing,
    ],
    isPrivate: true,
  },
  [owner.updateListingOpenAssignment.DONE]: {
    success: [
      say(toast.datesUpdated),
      goBack,
      trackSit(EVENT_TYPES.OWNER_UPDATED_ASSIGNMENT),
      publishListing,
    ],
  },
  [owner.removeListingOpenAssignment.DONE]: {
    success: [say(toast.datesDeleted), goBack, trackRemoval],
  },
  [owner.pauseOpenAssignment.DONE]: { success: [trackPause, say(toast.datesPause)], isPrivate: true },
  [owner.resumeOpenAssignment.DONE]: {
    success: [trackSit(EVENT_TYPES.OWNER_RESUME_ASSIGNMENT), say(toast.datesResumed)],
    isPrivate: true,
  },

  [owner.createPastAssignmentReview.DONE]: {
    success: [say(toast.reviewSubmitted), goBack],
  },
  [owner.updatePastAssignmentFeedback.DONE]: reply(toast.feedbackReplySent),
  [owner.createPastAssignmentFeedbackRequest.DONE]: { success: [say(toast.feedbackRequested)] },
  [owner.shareAssignmentWelcomeGuide.DONE]: { success: [say(toast.welcomeGuideShared)] },
  [owner.createFavourite.DONE]: {
    success: [say(toast.savedToFavourites), () => put(track(EVENT_TYPES.SAVED_PROFILE_FAVOURITE))],
    isPrivate: true,
  },
};
