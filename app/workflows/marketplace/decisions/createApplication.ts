/*
 * Sends the sitter's stored draft for a listing, as one application or as a batch, then replaces
 * the pages it was written on with the conversation with the owner. The ids come from the action,
 * the sits and the message from the store. `sendApplication` reports the outcome: a failure goes
 * to `handleFailure`, while an arrival goes through `discardDraft` to `finishSending`. That order
 * is needed, because the last step leaves the pages open as long as `getDraft` still finds a
 * draft.
 */
import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { ApiDone, AppAction } from '../../../actions/actionTypes';
import type { ApplicationToSend } from '../../../actions/app/marketplaceData';
import { showToast } from '../../../actions/everyday';
import { isSuccess, request } from '../../../actions/requests/request';
import { isFinalRejection } from '../../../actions/requests/statusCodes';
import { WITHOUT_PROGRESS } from '../../../actions/requests/withoutProgress';
import { isOpenPublishedAssignment } from '../../../model/assignments';
import { getMembershipType } from '../../../model/membership';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { texts } from '../../../texts/texts';
import { showErrorToast } from '../../changes/errorReplies';
import { isGroupOpen, resetToTab } from '../../changes/pageGroup';
import { openConversationAfterSending, type SendContext } from './openConversationAfterSending';
import {
  discardDraft,
  type GetDraft,
  isReplaced,
  type SentApplications,
  sendApplication,
} from './sendApplication';

const { api, app } = actions;

type CreateApplicationAction = AppAction<ApplicationToSend>;

/** Whether none of the sits takes applications any longer. */
function* areAllSitsUnavailable(listingId: Id, sits: readonly Id[]) {
  const listing = api.search.loadListing({ ...WITHOUT_PROGRESS, data: { id: listingId } });
  const done = yield* request(listing);
  // A failed load counts as unavailable just for a 404. After another failure the state of the
  // sits is unknown, so the answer is false and the pages stay open.
  if (!isSuccess(done)) return done?.statusCode === 404;
  const { openAssignments = [] } = yield* select(selectors.getSearchListing, listingId);
  const open = openAssignments.filter(isOpenPublishedAssignment);
  // Comparing as strings lets 5 match '5'. For sits 4 and 5, an open sit 5 gives false, while a
  // listing with only sit 7 open, or with none, gives true.
  return !sits.some((sit) => open.some(({ id }) => String(id) === String(sit)));
}

function* returnToSearch(action: CreateApplicationAction) {
  const { isOwner } = getMembershipType(yield* select(selectors.getAccountCurrentMembershipPlan));
  yield* resetToTab(isOwner ? 'Search' : 'SitterSearchListings', action);
}

/**
 * Shows the error and keeps the pages open for another try. The preview then lists only the sits that still take
 * applications. If none of them does, it returns to the search instead, unless the sitter has begun a draft for other sits.
 */
function* handleFailure(
  action: CreateApplicationAction,
  failure: ApiDone,
  draft: { assignments: readonly Id[]; message?: string },
  getDraft: GetDraft,
) {
  // The listing is loaded only after a final rejection. Other failures go straight to the error
  // toast, without a further request.
  if (!isFinalRejection(failure) || !(yield* areAllSitsUnavailable(action.data.listingId, draft.assignments)))
    return yield* showErrorToast(failure);
  yield* put(showToast(texts.toast.applicationError));
  if (!(yield* isReplaced(draft, getDraft))) yield* returnToSearch(action);
}

/**
 * The sitter is the current account, so that id comes from the store. With null for `sent` no
 * application is tracked, but the conversation opens all the same.
 */
function* finishSending(sent: SentApplications | null, context: SendContext<CreateApplicationAction>) {
  const { listingId, profileId, ownerId } = context.action.data;
  const sitterId = yield* select(selectors.getAccountId);
  yield* openConversationAfterSending('sitter', sent, { ownerId, sitterId, profileId, listingId }, context);
}

/** Sends the draft that the sitter has written for this listing. */
export function* createApplication(action: CreateApplicationAction) {
  const { listingId, profileId, ownerId } = action.data;
  // Kept as a selector because it runs again after sending, to see whether another draft has been
  // begun meanwhile.
  const getDraft = (state: RootState) => selectors.app.getApplication(state, listingId);
  const draft = yield* select(getDraft);
  if (!draft?.assignments.length) {
    // If no draft is stored, an earlier attempt has arrived (see `useAlreadySent`). Then nothing is sent, and only the
    // conversation opens.
    if (!draft && (yield* isGroupOpen(action))) yield* finishSending(null, { action, getDraft });
    return;
  }

  const { message } = draft;
  const data = { listingId, profileId, message };
  const { sent, hasOtherText, failure } = yield* sendApplication({
    sits: draft.assignments,
    // Two or more sits go out as one batch with numeric ids, so '12' and '15' become [12, 15]. A
    // single sit keeps its id as stored.
    createRequest: (sits) =>
      sits.length > 1
        ? api.sitter.createBatchApplications({ data: { ...data, assignmentId: sits.map(Number) }, ownerId })
        : api.sitter.createApplication({ data: { ...data, assignmentId: sits[0] }, ownerId }),
    getApplications: (state) => selectors.getSitterOwnerApplications(state, ownerId),
    side: 'sitter',
    contactId: ownerId,
    text: message,
  });
  if (failure) yield* handleFailure(action, failure, draft, getDraft);
  // Only undefined stops here. Null passes, and leads to the conversation without any tracking.
  if (sent === undefined) return;
  const unsentText = yield* discardDraft(
    draft,
    getDraft,
    app.sitter.discardApplication({ data: { listingId } }),
  );
  yield* finishSending(sent, {
    action,
    getDraft,
    unsentText: unsentText || (hasOtherText ? message : undefined),
  });
}
