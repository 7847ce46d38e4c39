import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import type { InvitationToSend } from '../../../actions/app/marketplaceData';
import { showToast } from '../../../actions/everyday';
import { isRefusal, isSuccess, request } from '../../../actions/requests/request';
import { EVENT_TYPES } from '../../../model/analytics/events';
import type { Assignment } from '../../../model/records/assignments';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { texts } from '../../../texts/texts';
import { isOpen } from '../../changes/leading';
import { sayRefusal } from '../../changes/refusals';
import { goOnInConversation, type Writing } from './goOnInConversation';
import { discard, type Sent, sendLetter } from './sendLetter';
import { trackSit } from './steps';

const { api, app } = actions;

type Sending = AppAction<InvitationToSend>;
type NewDates = { listingId: Id; startDate?: string | null; endDate?: string | null };

/** Those that an earlier try has created may change, unless somebody has been invited to them since. */
function* savePrivateDates(data: NewDates, created?: Id) {
  const { loadAssignment, createListingOpenAssignment, updateListingOpenAssignment } = api.owner;
  const address = { id: created ?? '', listingId: data.listingId };
  const held = created && (yield* request<Assignment>(loadAssignment({ data: address, forceReload: true })));
  if (held && !isSuccess(held) && !isRefusal(held)) return undefined;
  const sit = held && isSuccess(held) ? held.data : undefined;
  const mayChange = sit && !sit.isDeleted && !sit.invitationsCount && !sit.applicationsCount;
  const saved = yield* request<{ id: string }>(
    mayChange
      ? updateListingOpenAssignment({ data: { ...data, id: sit.id } })
      : createListingOpenAssignment({ data }),
  );
  return isSuccess(saved) ? saved.data : undefined;
}

/** Gives the draft with its dates. New private ones are created first and come last; without them there is no invitation. */
function* prepareDraft({ profileId, listingId }: InvitationToSend) {
  const read = (state: RootState) => selectors.app.getOwnerProfileInvitation(state, profileId, listingId);
  const draft = yield* select(read);
  const { ownerId, sitterId, assignments = [], newAssignment, createdAssignment } = draft ?? {};
  if (!newAssignment?.startDate) return { draft, read };

  const data = { ...newAssignment, listingId, isPrivate: true, noop: true };
  const created = yield* savePrivateDates(data, createdAssignment);
  if (!created) {
    yield* put(showToast(texts.toast.errorCreatingInvitation));
    return { read };
  }
  // The dates exist now: should the invitation fail, the next try must not create them again.
  const sits = [...assignments, created.id];
  const parties = { profileId, listingId, ownerId, sitterId };
  yield* put(
    app.owner.updateInvitation({ data: { ...parties, assignments: sits, createdAssignment: created.id } }),
  );
  if (created.id !== createdAssignment)
    yield* trackSit(EVENT_TYPES.OWNER_CREATED_ASSIGNMENT)({ data: created });
  return { draft: yield* select(read), read };
}

function* goOn(sent: Sent | null, writing: Writing<Sending>) {
  const { sitterId, profileId, listingId } = writing.action.data;
  const ownerId = yield* select(selectors.getAccountId);
  yield* goOnInConversation('owner', sent, { ownerId, sitterId, profileId, listingId }, writing);
}

/** Sends the draft that the owner has written for this sitter and listing. */
export function* createInvitation(action: Sending) {
  const { profileId, listingId, sitterId } = action.data;
  const { draft, read } = yield* prepareDraft(action.data);
  if (!draft?.assignments?.length) {
    // The server has listed it meanwhile.
    if (!(yield* select(read)) && (yield* isOpen(action))) yield* goOn(null, { action, read });
    return;
  }

  const { message } = draft;
  const data = { profileId, listingId, message };
  const { sent, isEarlier, failure } = yield* sendLetter({
    sits: draft.assignments,
    to: (sits) =>
      sits.length > 1
        ? api.owner.createBatchOpenAssignmentInvitation({ data: { ...data, assignmentId: sits } })
        : api.owner.createOpenAssignmentInvitation({ data: { ...data, assignmentId: sits[0] } }),
    held: (state) =>
      selectors.getOwnerSitterApplicationsInvitations(state, profileId).filter(({ isInvited }) => isInvited),
    side: 'owner',
    contactId: sitterId,
    words: message,
  });
  if (failure) yield* sayRefusal(failure);
  if (sent === undefined) return;
  const newWords = yield* discard(
    draft,
    read,
    app.owner.discardInvitation({ data: { profileId, listingId } }),
  );
  yield* goOn(sent, { action, read, newWords: newWords || (isEarlier ? message : undefined) });
}
