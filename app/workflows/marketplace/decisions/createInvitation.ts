import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import type { InvitationToSend } from '../../../actions/app/marketplaceData';
import { showToast } from '../../../actions/everyday';
import { isSuccess, request } from '../../../actions/requests/request';
import { EVENT_TYPES } from '../../../model/analytics/events';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { done } from '../../taskActions';
import { goOnInConversation, type Sent } from './goOnInConversation';
import { trackSit } from './steps';

const { api, app } = actions;

/** The sits to invite to. New private dates are created first and come last; without them there is no invitation. */
function* prepareSits({ profileId, listingId }: InvitationToSend) {
  const draft = yield* select((state) =>
    selectors.app.getOwnerProfileInvitation(state, profileId, listingId),
  );
  const { ownerId, sitterId, assignments: chosen = [], newAssignment, message } = draft ?? {};
  if (!newAssignment?.startDate) return { sits: chosen, message };

  const data = { ...newAssignment, listingId, isPrivate: true, noop: true };
  const created = yield* request<{ id: string }>(api.owner.createListingOpenAssignment({ data }));
  if (!isSuccess(created) || !created.data) {
    yield* put(showToast(texts.toast.errorCreatingInvitation));
    return { sits: [] };
  }
  const sits = [...chosen, created.data.id];
  // The dates exist now: should the invitation fail, the next try must not create them again.
  yield* put(
    app.owner.updateInvitation({ data: { profileId, listingId, ownerId, sitterId, assignments: sits } }),
  );
  yield* trackSit(EVENT_TYPES.OWNER_CREATED_ASSIGNMENT)({ data: created.data });
  return { sits, message };
}

function* invite(invitation: InvitationToSend) {
  const { sitterId, profileId, listingId, callerScene } = invitation;
  const { sits, message } = yield* prepareSits(invitation);
  if (!sits.length) return;

  const data = { profileId, listingId, message };
  const sent = yield* request<Sent>(
    sits.length > 1
      ? api.owner.createBatchOpenAssignmentInvitation({ data: { ...data, assignmentId: sits } })
      : api.owner.createOpenAssignmentInvitation({ data: { ...data, assignmentId: sits[0] } }),
  );
  if (!isSuccess(sent)) return;
  const ownerId = yield* select(selectors.getAccountId);
  yield* goOnInConversation('owner', sent.data, { ownerId, sitterId, profileId, listingId, callerScene });
}

/** Sends the draft that the owner has written for this sitter and listing. */
export function* createInvitation(action: AppAction<InvitationToSend>) {
  yield* invite(action.data);
  yield* put(done(action));
}
