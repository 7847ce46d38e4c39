/*
 * Defines what follows an owner's successful change: toasts, closing pages, reloads and analytics.
 * `ownerAfterEffects` maps the DONE type of a request to its steps, and `runAfterEffect` looks the
 * finished request up there and runs the steps one after another, each with the same `done`. The
 * generators above the table are steps that need more than one effect or read the store. They take
 * their ids from the request data, so a step fits only those requests whose data has the fields it
 * reads.
 */
import { put, select } from 'typed-redux-saga';
import { actions, settings } from '../../../actions/actions';
import type { SitIds } from '../../../actions/app/marketplaceData';
import { track } from '../../../actions/everyday';
import { EVENT_TYPES } from '../../../model/analytics/events';
import type { Assignment } from '../../../model/records/assignments';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { flattenOwnAssignment } from '../../analytics/flatten';
import { refreshShownThread } from '../loads/shownThread';
import { restoreUnsentText } from './messageBox';
import {
  type AfterEffects,
  afterReviewReply,
  type ChangeDone,
  closePages,
  restoreText,
  toastStep,
  trackApplication,
  trackSit,
  updateThread,
} from './steps';

const { api, app } = actions;
/**
 * Supplies the DONE types used as keys in the table, whereas `api` creates the requests
 * themselves.
 */
const { owner } = settings;
const { toast } = texts;

/** The ids come from the request, because the reply may lack them. */
type SentIds = { id: Id; listingId: Id };

/**
 * In this request `assignmentId` names the sit, so it is renamed to `id` for loading. The sit is
 * fetched anew even if the store has it, since the decision may have changed it.
 */
const reloadSit = ({ requestData: { assignmentId: id, listingId } }: ChangeDone<unknown, SitIds>) =>
  put(api.owner.loadAssignment({ forceReload: true, data: { id, listingId } }));

/** Reloads a sit after its sitter was called off, because the owner can choose among its applicants again. */
function* reloadReopenedSit(done: ChangeDone<unknown, SentIds & { applicationId?: Id; message?: string }>) {
  // Here `id` is the sit itself, unlike in `reloadSit`, and `applicationId` is the application of
  // the sitter who was called off.
  const { id, listingId, applicationId, sitterId } = done.requestData;
  const data = { assignmentId: id, listingId };
  // Without an application id the single application can't be requested. The two lists below are
  // reloaded in either case.
  if (applicationId)
    yield* put(api.owner.loadOpenAssignmentApplication({ data: { ...data, id: applicationId } }));
  // `put` doesn't wait for the replies, so the lists load while the following steps go on.
  yield* put(app.owner.loadAssignmentApplications({ id, data }));
  yield* put(app.owner.loadAssignmentInvitations({ id, data }));
  const type = EVENT_TYPES.OWNER_UNCONFIRMED_ASSIGNMENT;
  yield* put(app.trackAnalyticsEvent({ data: { type, assignmentId: id, applicationId } }));
  yield* refreshShownThread('owner', sitterId);
  // Comes last because it may wait for the thread to reload. It needs the whole `done`, from which
  // it reads both the typed message and the mark that an earlier attempt may have made this
  // change.
  yield* restoreUnsentText('owner', sitterId, done);
}

/**
 * Follows both new and changed dates. Private dates for an invitation don't get here, because
 * `savePrivateDates` sends its requests with `noop`, which makes `runAfterEffect` return at once.
 */
const publishListing = ({ requestData: { listingId: id } }: ChangeDone<unknown, SentIds>) =>
  put(api.owner.publishListing({ data: { id } }));

/** The sender passes the removed sit in the data, because the reply may be empty and the store no longer has it. */
function* trackRemoval({ requestData: { id, sit } }: ChangeDone<unknown, { sit?: Partial<Assignment> }>) {
  const properties = flattenOwnAssignment(yield* select(selectors.getAccountId), sit);
  // The id is set after the spread, so the one from the request wins over an `assignmentId` among
  // the flattened properties.
  yield* put(track(EVENT_TYPES.OWNER_REMOVED_ASSIGNMENT, { ...properties, assignmentId: id }));
}

function* trackPause({ requestData: { id } }: ChangeDone<unknown, SentIds>) {
  // The steps run after the reply, so this count is the one the store holds once the pause has
  // succeeded.
  const sit = yield* select(selectors.getOwnerAssignment, id);
  const properties = { applicationCountShown: sit.pendingApplicationsCount };
  const type = EVENT_TYPES.OWNER_PAUSED_ASSIGNMENT;
  yield* put(app.trackAnalyticsEvent({ data: { type, assignmentId: id, properties } }));
}

/**
 * Steps run in the order listed, and each finishes before the next begins. Without
 * `isInboxUnaffected` a success also marks the inbox stale before the first step. The flag has no
 * effect on a reply in doubt: the inbox is then marked stale anyway, for instance after
 * shortlisting, although no step runs unless the change succeeded. The sitter's table is spread
 * after this one, so an equal key there would replace the entry here.
 */
export const ownerAfterEffects: AfterEffects = {
  [owner.declineOpenAssignmentApplication.DONE]: {
    success: [
      toastStep(toast.applicationDeclined),
      closePages,
      reloadSit,
      trackApplication(EVENT_TYPES.OWNER_DECLINED_APPLICATION),
      updateThread('owner', 'application-declined'),
    ],
  },
  [owner.confirmOpenAssignmentApplication.DONE]: {
    success: [
      toastStep(toast.sitterConfirmationRequested),
      closePages,
      trackApplication(EVENT_TYPES.OWNER_CONFIRMED_APPLICATION),
      updateThread('owner', 'application-confirmed'),
    ],
  },
  [owner.unconfirmOpenAssignmentApplication.DONE]: {
    success: [
      toastStep(toast.applicationUnconfirmed),
      closePages,
      trackApplication(EVENT_TYPES.OWNER_UNCONFIRMED_APPLICATION),
      restoreText('owner'),
    ],
  },
  [owner.shortlistOpenAssignmentApplication.DONE]: {
    success: [toastStep(toast.sitterShortlisted)],
    isInboxUnaffected: true,
  },
  [owner.unshortlistOpenAssignmentApplication.DONE]: {
    success: [toastStep(toast.sitterUnShortlisted)],
    isInboxUnaffected: true,
  },
  [owner.cancelOpenAssignmentInvitation.DONE]: {
    success: [
      toastStep(toast.invitationCancelled),
      closePages,
      updateThread('owner', 'invitation-cancelled'),
      trackApplication(EVENT_TYPES.OWNER_CANCELLED_INVITATION),
    ],
  },
  [owner.unconfirmConfirmedAssignment.DONE]: {
    success: [toastStep(toast.sitUnconfirmed), closePages, reloadReopenedSit],
  },
  [owner.notifyConfirmedAssignmentUnconfirmedApplicants.DONE]: {
    success: [toastStep(toast.batchNotificationSent), closePages],
  },

  [owner.createListingOpenAssignment.DONE]: {
    success: [
      toastStep(toast.datesPublished),
      closePages,
      trackSit(EVENT_TYPES.OWNER_CREATED_ASSIGNMENT),
      publishListing,
    ],
    isInboxUnaffected: true,
  },
  [owner.updateListingOpenAssignment.DONE]: {
    success: [
      toastStep(toast.datesUpdated),
      closePages,
      trackSit(EVENT_TYPES.OWNER_UPDATED_ASSIGNMENT),
      publishListing,
      // The applications contain the dates, and each applicant is asked about the new ones.
      () => put(app.reloadAll()),
    ],
  },
  [owner.removeListingOpenAssignment.DONE]: {
    success: [toastStep(toast.datesDeleted), closePages, trackRemoval],
  },
  [owner.pauseOpenAssignment.DONE]: {
    success: [trackPause, toastStep(toast.datesPause)],
    isInboxUnaffected: true,
  },
  [owner.resumeOpenAssignment.DONE]: {
    success: [trackSit(EVENT_TYPES.OWNER_RESUME_ASSIGNMENT), toastStep(toast.datesResumed)],
    isInboxUnaffected: true,
  },

  [owner.createPastAssignmentReview.DONE]: {
    success: [toastStep(toast.reviewSubmitted), closePages],
  },
  [owner.updatePastAssignmentFeedback.DONE]: afterReviewReply(toast.feedbackReplySent),
  [owner.createPastAssignmentFeedbackRequest.DONE]: { success: [toastStep(toast.feedbackRequested)] },
  [owner.shareAssignmentWelcomeGuide.DONE]: { success: [toastStep(toast.welcomeGuideShared)] },
  [owner.createFavourite.DONE]: {
    success: [toastStep(toast.savedToFavourites), () => put(track(EVENT_TYPES.SAVED_PROFILE_FAVOURITE))],
    isInboxUnaffected: true,
  },
};
