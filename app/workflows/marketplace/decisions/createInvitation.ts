import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import type { InvitationToSend } from '../../../actions/app/marketplaceData';
import { showToast } from '../../../actions/everyday';
import { isErrorReply, isSuccess, request } from '../../../actions/requests/request';
import { EVENT_TYPES } from '../../../model/analytics/events';
import type { Assignment } from '../../../model/records/assignments';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { texts } from '../../../texts/texts';
import { showErrorToast } from '../../changes/errorReplies';
import { isGroupOpen } from '../../changes/pageGroup';
import { openConversationAfterSending, type SendContext } from './openConversationAfterSending';
import { discardDraft, type SentApplications, sendApplication } from './sendApplication';
import { trackSit } from './steps';

const { api, app } = actions;

type CreateInvitationAction = AppAction<InvitationToSend>;
type NewDates = { listingId: Id; startDate?: string | null; endDate?: string | null };

/**
 * Creates private dates for the invitation. Dates that an earlier attempt has created (`created`) are changed instead,
 * unless somebody has been invited or has applied to them since.
 */
function* savePrivateDates(data: NewDates, created?: Id) {
  const { loadAssignment, createListingOpenAssignment, updateListingOpenAssignment } = api.owner;
  const ids = { id: created ?? '', listingId: data.listingId };
  const existing = created && (yield* request<Assignment>(loadAssignment({ data: ids, forceReload: true })));
  if (existing && !isSuccess(existing) && !isErrorReply(existing)) return undefined;
  const sit = existing && isSuccess(existing) ? existing.data : undefined;
  const mayChange = sit && !sit.isDeleted && !sit.invitationsCount && !sit.applicationsCount;
  const saved = yield* request<{ id: string }>(
    mayChange
      ? updateListingOpenAssignment({ data: { ...data, id: sit.id } })
      : createListingOpenAssignment({ data }),
  );
  return isSuccess(saved) ? saved.data : undefined;
}

/**
 * Returns the draft to send. If it has new private dates, these are created first and added to its sits. If that fails, no
 * draft is returned, and no invitation is sent.
 */
function* prepareDraft({ profileId, listingId }: InvitationToSend) {
  const getDraft = (state: RootState) => selectors.app.getOwnerProfileInvitation(state, profileId, listingId);
  const draft = yield* select(getDraft);
  const { ownerId, sitterId, assignments = [], newAssignment, createdAssignment } = draft ?? {};
  if (!newAssignment?.startDate) return { draft, getDraft };

  const data = { ...newAssignment, listingId, isPrivate: true, noop: true };
  const created = yield* savePrivateDates(data, createdAssignment);
  if (!created) {
    yield* put(showToast(texts.toast.errorCreatingInvitation));
    return { getDraft };
  }
  // The dates exist now. If the invitation fails, the next attempt must not create them again.
  const sits = [...assignments, created.id];
  const parties = { profileId, listingId, ownerId, sitterId };
  yield* put(
    app.owner.updateInvitation({ data: { ...parties, assignments: sits, createdAssignment: created.id } }),
  );
  if (created.id !== createdAssignment)
    yield* trackSit(EVENT_TYPES.OWNER_CREATED_ASSIGNMENT)({ data: created });
  return { draft: yield* select(getDraft), getDraft };
}

function* finishSending(sent: SentApplications | null, context: SendContext<CreateInvitationAction>) {
  const { sitterId, profileId, listingId } = context.action.data;
  const ownerId = yield* select(selectors.getAccountId);
  yield* openConversationAfterSending('owner', sent, { ownerId, sitterId, profileId, listingId }, context);
}

/** Sends the draft that the owner has written for this sitter and listing. */
export function* createInvitation(action: CreateInvitationAction) {
  const { profileId, listingId, sitterId } = action.data;
  const { draft, getDraft } = yield* prepareDraft(action.data);
  if (!draft?.assignments?.length) {
    // If no draft is stored, an earlier attempt has arrived (see `useAlreadySent`). Then nothing is sent, and only the
    // conversation opens.
    if (!(yield* select(getDraft)) && (yield* isGroupOpen(action)))
      yield* finishSending(null, { action, getDraft });
    return;
  }

  const { message } = draft;
  const data = { profileId, listingId, message };
  const { sent, hasOtherText, failure } = yield* sendApplication({
    sits: draft.assignments,
    createRequest: (sits) =>
      sits.length > 1
        ? api.owner.createBatchOpenAssignmentInvitation({ data: { ...data, assignmentId: sits } })
        : api.owner.createOpenAssignmentInvitation({ data: { ...data, assignmentId: sits[0] } }),
    getApplications: (state) =>
      selectors.getOwnerSitterApplicationsInvitations(state, profileId).filter(({ isInvited }) => isInvited),
    side: 'owner',
    contactId: sitterId,
    text: message,
  });
  if (failure) yield* showErrorToast(failure);
  if (sent === undefined) return;
  const unsentText = yield* discardDraft(
    draft,
    getDraft,
    app.owner.discardInvitation({ data: { profileId, listingId } }),
  );
  yield* finishSending(sent, {
    action,
    getDraft,
    unsentText: unsentText || (hasOtherText ? message : undefined),
  });
}
