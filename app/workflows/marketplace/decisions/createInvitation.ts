import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { ApiDone, AppAction } from '../../../actions/actionTypes';
import type { InvitationToSend } from '../../../actions/app/marketplaceData';
import { showToast } from '../../../actions/everyday';
import { isRefusal, isSuccess, request } from '../../../actions/requests/request';
import { isAboutContent } from '../../../actions/requests/verdict';
import { EVENT_TYPES } from '../../../model/analytics/events';
import type { Assignment } from '../../../model/records/assignments';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { texts } from '../../../texts/texts';
import { sayRefusal } from '../../changes/refusals';
import { done } from '../../taskActions';
import { findSent } from './findSent';
import { goOnInConversation, type Sent } from './goOnInConversation';
import { trackSit } from './steps';

const { api, app } = actions;

type NewDates = { listingId: Id; startDate?: string | null; endDate?: string | null };

/** Dates that the server has, although the answer to their creation was lost: it refuses them a second time. */
function* findPrivateDates({ listingId, startDate, endDate }: NewDates) {
  const load = api.owner.loadListingOpenAssignments({ data: { listingId }, forceReload: true });
  const held = yield* request<{ results: readonly Assignment[] }>(load);
  const isSame = (sit: Assignment) => sit.isPrivate && sit.startDate === startDate && sit.endDate === endDate;
  return isSuccess(held) ? held.data?.results.find(isSame) : undefined;
}

/** An earlier try, whose invitation has failed, may have created private dates: they would stand in the way of others. */
function* savePrivateDates(data: NewDates, created?: Id) {
  const changed = created
    ? yield* request<{ id: string }>(
        api.owner.updateListingOpenAssignment({ data: { ...data, id: created } }),
      )
    : null;
  const saved =
    changed && !isRefusal(changed)
      ? changed
      : yield* request<{ id: string }>(api.owner.createListingOpenAssignment({ data }));
  if (isRefusal(saved)) return yield* findPrivateDates(data);
  return isSuccess(saved) ? saved.data : undefined;
}

/** The sits to invite to. New private dates are created first and come last; without them there is no invitation. */
function* prepareSits({ profileId, listingId }: InvitationToSend) {
  const draft = yield* select((state) =>
    selectors.app.getOwnerProfileInvitation(state, profileId, listingId),
  );
  const {
    ownerId,
    sitterId,
    assignments: chosen = [],
    newAssignment,
    createdAssignment,
    message,
  } = draft ?? {};
  if (!newAssignment?.startDate) return { sits: chosen, message };

  const data = { ...newAssignment, listingId, isPrivate: true, noop: true };
  const created = yield* savePrivateDates(data, createdAssignment);
  if (!created) {
    yield* put(showToast(texts.toast.errorCreatingInvitation));
    return { sits: [] };
  }
  const sits = [...chosen, created.id];
  // The dates exist now: should the invitation fail, the next try must not create them again.
  const parties = { profileId, listingId, ownerId, sitterId };
  yield* put(
    app.owner.updateInvitation({
      data: { ...parties, assignments: sits, createdAssignment: created.id },
    }),
  );
  if (created.id !== createdAssignment)
    yield* trackSit(EVENT_TYPES.OWNER_CREATED_ASSIGNMENT)({ data: created });
  return { sits, message };
}

/** What the server has of an invitation that it refuses. */
function* findInvitations(answer: ApiDone | null, profileId: Id, sits: readonly Id[]) {
  if (!isRefusal(answer)) return null;
  const list = api.owner.loadOwnerSitterInvitations({ data: { id: profileId } });
  const read = (state: RootState) => selectors.getOwnerSitterInvitations(state, profileId);
  const sent = isAboutContent(answer) ? yield* findSent(list, read, sits) : null;
  if (!sent) yield* sayRefusal(answer);
  return sent;
}

function* invite({ data: invitation, sentFrom }: AppAction<InvitationToSend>) {
  const { sitterId, profileId, listingId, callerScene } = invitation;
  const { sits, message } = yield* prepareSits(invitation);
  if (!sits.length) return;

  const data = { profileId, listingId, message };
  const sent = yield* request<Sent>(
    sits.length > 1
      ? api.owner.createBatchOpenAssignmentInvitation({ data: { ...data, assignmentId: sits } })
      : api.owner.createOpenAssignmentInvitation({ data: { ...data, assignmentId: sits[0] } }),
  );
  const invitations = isSuccess(sent) ? sent.data : yield* findInvitations(sent, profileId, sits);
  if (!invitations) return;
  const ownerId = yield* select(selectors.getAccountId);
  yield* goOnInConversation(
    'owner',
    invitations,
    { ownerId, sitterId, profileId, listingId, callerScene },
    { sentFrom },
  );
}

/** Sends the draft that the owner has written for this sitter and listing. */
export function* createInvitation(action: AppAction<InvitationToSend>) {
  yield* invite(action);
  yield* put(done(action));
}
